/*
 * Shows the loans of one credit account on two screens: the unsettled ones with a band of totals,
 * and from there the settled ones. The account id is passed along, so both screens stay with the
 * same person. The used amount comes from the account and the number of loans from the list, so
 * the first screen works with two stores.
 */
import { StyleSheet, View } from 'react-native';
import { Total, TotalBand } from '#apps/finance/TotalBand.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { settledLoans, unsettledLoans } from '../store/loans';
import { SettledLoanRow, UnsettledLoanRow } from './loan_rows';
import { useCreditAccount } from './use_credit_account';

/**
 * Shared by both screens, so that the history opens for the account being viewed.
 */
interface AccountProps {
  /** Id of the credit account. */
  account_id?: Id;
}

interface AmountUsedScreenProps extends AccountProps {
  /** Shown until the account is loaded. */
  used_amount?: number;
}

/** The loans that a legal person still has to repay. */
export function AmountUsedScreen({ account_id, used_amount = 0 }: AmountUsedScreenProps) {
  const router = useRouter();
  const store = useLoaded(unsettledLoans, { org_code: useLaunch().staff.org.code, account_id });
  const account = useCreditAccount(account_id);
  // `settledLoansScene` is defined further down, which works because it is read on a press, after
  // the module has loaded.
  useSceneBar({
    right: (
      <NavBarButton
        text="历史借款"
        onPress={() => router.open(settledLoansScene, { account_id })}
      />
    ),
  });
  // `??` keeps a loaded amount of 0: with 12300 handed in and 0 loaded, the band shows 0. The
  // count is a dash until the list has loaded, so that it can't be taken for no loans.
  return (
    <SimplePagedList
      store={store}
      refresh={() => {
        // Both stores are refreshed, or the amount and the count in the band could disagree after
        // a repayment.
        store.refresh();
        account.refresh();
      }}
      itemView={UnsettledLoanRow}
      onEndReachedThreshold={2}
      empty="暂无记录~"
      ListHeaderComponent={
        <TotalBand sums={{ '已用额度(元)': account.used_amount ?? used_amount }}>
          <Total title="未结清订单(笔)">{store.loaded ? store.total : '-'}</Total>
        </TotalBand>
      }
    />
  );
}

/** The loans that a legal person has repaid. */
function HistoryOrderScreen({ account_id }: AccountProps) {
  return (
    <SimplePagedList
      store={useLoaded(settledLoans, { org_code: useLaunch().staff.org.code, account_id })}
      itemView={SettledLoanRow}
      empty={<NoLoans />}
    />
  );
}

const NoLoans = () => (
  <View style={local.none}>
    <Glyph name="receipt-text-outline" size={96} color={Theme.GRAY_4} />
    <Text style={local.text}>您还没有历史订单~</Text>
  </View>
);

export const amountUsedScene = scene({
  key: 'amountUsed',
  title: '已用额度',
  screen: AmountUsedScreen,
});

/**
 * Not exported, as the button above is the way to it.
 */
const settledLoansScene = scene({
  key: 'historyOrder',
  title: '历史借款',
  screen: HistoryOrderScreen,
});

/**
 * `minHeight` gives the notice room to be centred even if the list doesn't stretch it.
 */
const local = StyleSheet.create({
  none: { ...styles.layoutCenterCenter, flex: 1, gap: Theme.PADDING_MD, minHeight: 300 },
  text: { fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
});
