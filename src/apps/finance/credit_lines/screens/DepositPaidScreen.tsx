/*
 * Shows the deposits of one credit account as a paged list under a band with the activated quota
 * and the paid total. The list and the band have separate sources: `paidDeposits` supplies the
 * rows, `useCreditAccount` the two amounts. Until the account is there, the band falls back on the
 * amounts passed by the opening page, so it has figures from the start. Each row shows its
 * vouchers only where the deposit has an address for them.
 */
import { StyleSheet, View } from 'react-native';
import { TotalBand } from '#apps/finance/TotalBand.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { type CreditDeposit, paidDeposits } from '../store/loans';
import { Fact, FactCard } from './loan_rows';
import { useCreditAccount } from './use_credit_account';

/**
 * Every prop is optional, so the page also opens without any of them. The amounts then start at 0
 * and the title lacks the name.
 */
interface DepositPaidScreenProps {
  /** Id of the credit account. */
  account_id?: Id;
  /** Name of the legal person. */
  cust_name?: string;
  // Shown until the account is loaded.
  activate_amount?: number;
  activate_deposit_amount?: number;
}

/** The deposits that a legal person has paid to activate a quota. */
export function DepositPaidScreen({
  account_id,
  cust_name,
  activate_amount = 0,
  activate_deposit_amount = 0,
}: DepositPaidScreenProps) {
  const store = useLoaded(paidDeposits, { org_code: useLaunch().staff.org.code, account_id });
  const account = useCreditAccount(account_id);
  // Empty parts are dropped before joining, so no stray hyphen appears. With the name 'A' the
  // title is 'A-保证金明细', without a name just '保证金明细'.
  useSceneBar({ title: [cust_name, '保证金明细'].filter(Boolean).join('-') });
  // The band uses `??` rather than `||`, so a loaded amount of 0 counts. If 500 was passed in and
  // the account then loads with 0, the band changes to 0 instead of keeping 500.
  return (
    <SimplePagedList
      store={store}
      refresh={() => {
        // A refresh has to reload the account as well, since the list store does not hold the
        // amounts in the header.
        store.refresh();
        account.refresh();
      }}
      itemView={DepositRow}
      onEndReachedThreshold={2}
      empty="暂无记录~"
      ListHeaderComponent={
        <TotalBand
          sums={{
            已激活额度: account.activate_amount ?? activate_amount,
            已缴纳保证金: account.activate_deposit_amount ?? activate_deposit_amount,
          }}
        />
      }
    />
  );
}

function DepositRow({ item }: { item: CreditDeposit }) {
  const { pay_time, amount, state, refund_time, pay_url, refund_url } = item;
  // Only 'draft' is shown as 正常. Any other state is shown as 已退款, whether or not there is a
  // `refund_time`; the refund date is a separate line that depends on that time alone.
  const isHeld = state === 'draft';
  return (
    <FactCard>
      <Fact label="缴纳日期" text={Formatter.formatDay(pay_time)} />
      <Fact label="缴纳金额" text={`${formatPlainMoney(amount)}元`} />
      <Fact
        label="保证金状态:"
        color={isHeld ? Theme.SUCCESS_COLOR : Theme.GRAY_6}
        text={isHeld ? '正常' : '已退款'}
      />
      {!!refund_time && <Fact label="退款日期" text={Formatter.formatDay(refund_time)} />}
      {!!(pay_url || refund_url) && (
        <View style={local.vouchers}>
          <Voucher text="查看付款凭证" url={pay_url} />
          <Voucher text="查看退款凭证" url={refund_url} />
        </View>
      )}
    </FactCard>
  );
}

/**
 * Renders nothing for an empty address, so `DepositRow` can list both vouchers without checking
 * each. It checks only that at least one exists, as the surrounding view would otherwise leave a
 * bare border line.
 */
const Voucher = ({ text, url }: { text: string; url: string }) =>
  url ? (
    <Button
      plain
      size="mini"
      color={Theme.PRIMARY_COLOR}
      text={text}
      style={local.voucher}
      onPress={() => Page.jump(url)}
    />
  ) : null;

export const depositPaidScene = scene({
  key: 'depositPaid',
  title: '已缴纳保证金',
  screen: DepositPaidScreen,
});

const local = StyleSheet.create({
  vouchers: {
    ...styles.bt,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: Theme.PADDING_SM,
    width: '100%',
    paddingTop: Theme.PADDING_MD,
  },
  voucher: { paddingHorizontal: Theme.PADDING_SM },
});
