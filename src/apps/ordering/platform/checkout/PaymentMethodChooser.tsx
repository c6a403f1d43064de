/*
 * Lets the buyer pick how an order is paid: from a credit account, by wallet or offline. The
 * choice lives in the parent, which passes it in as `value` and gets a new one through `onChange`.
 * For a credit account, `accountAction` settles both whether its row can be pressed and what the
 * press does, so an account that can't pay yet leads to another page or a message instead of being
 * chosen. `accountTexts` supplies the matching words and tag, so the two functions have to agree
 * on the states.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { isSameId } from '#store/answer.ts';
import { type PaymentMethod, PaymentTypes } from '../order_records';
import { creditGuideScene } from '../screens/CreditGuideScreen';
import { CreditGuideCodes } from '../store/credit_guides';
import { accountAction, accountTexts } from './account_texts';
import { type CheckoutAccount, type CheckoutInfo, isUsable } from './payment_methods';

interface PaymentMethodChooserProps {
  /**
   * The accounts are drawn in the order given here. `checkoutInfo` sorts them by available credit,
   * largest first.
   */
  info: CheckoutInfo;
  /** Whether the buyer can defer earlier loans. The order can then be paid only from a credit account. */
  offersDeferral: boolean;
  value: PaymentMethod;
  /**
   * Gets a complete method that replaces the earlier one. For wallet and offline payment it holds
   * only the type, without a `creditAccount`.
   */
  onChange: (method: PaymentMethod) => void;
}

const { UNIPAY, OFFLINE_PAY, FINANCE_PAY } = PaymentTypes;

export function PaymentMethodChooser({
  info,
  offersDeferral,
  value,
  onChange,
}: PaymentMethodChooserProps) {
  const router = useRouter();
  const { accounts, supportFinance, supportUnipay } = info;
  // Serves both the row shown when there are no accounts and the button for further legal persons
  // below existing ones.
  const applyForCredit = () => router.open(creditGuideScene, { code: CreditGuideCodes.APPLY });
  // A row gets this handler only if `accountAction` isn't null and all goods support a loan, so
  // the switch needs no default case.
  const pressAccount = (account: CheckoutAccount) => {
    switch (accountAction(account)) {
      case 'choose':
        // The only case that changes the payment method. The others leave the current choice as it
        // is.
        return onChange({ type: FINANCE_PAY, creditAccount: account });
      case 'openDepositOrder':
        return Page.jump('/rn.html?app=DistributionManagementApp');
      case 'explainFailedDeposit':
        // A press only explains the failed activation and opens nothing. `void` discards what
        // `alert` returns, so that the handler gives back undefined here.
        return void Notification.alert({
          message: '激活失败，请联系平台工作人员，经确认后，重新支付',
          okText: '确定',
        });
      case 'openDepositGuide':
        return router.open(creditGuideScene, {
          code: CreditGuideCodes.ACTIVATE,
          creditAccountId: account.id,
        });
      case 'openMaterial':
        return Page.jump('/rn.html?app=RetailerMaterial&from=eos');
    }
  };
  // An account is ticked only if the type is FINANCE_PAY as well. The default method can carry a
  // `creditAccount` although a wallet pays, and comparing ids alone would then tick the account
  // and the wallet together.
  return (
    <>
      <CellGroup inset title={() => <CreditTitle isSupported={supportFinance} />}>
        {accounts.map((account) => (
          <AccountRow
            key={account.id}
            account={account}
            isChosen={value.type === FINANCE_PAY && isSameId(value.creditAccount?.id, account.id)}
            onPress={
              supportFinance && accountAction(account) ? () => pressAccount(account) : undefined
            }
          />
        ))}
        {!accounts.length && (
          <Cell isLink title="尚未获得金融额度" value="申请额度" onPress={applyForCredit} />
        )}
      </CellGroup>
      {accounts.length > 0 && (
        <Button link size="small" type="primary" text="申请更多法人额度" onPress={applyForCredit} />
      )}
      {!offersDeferral && (
        <CellGroup inset title="其他支付方式">
          <Cell
            center
            title="手机微信/支付宝支付"
            label="一次付清，不支持分期"
            value={
              supportUnipay ? (
                <Checkbox touchable={false} value={value.type === UNIPAY} />
              ) : (
                <Tag type="danger" style={local.tag}>
                  部分商品不支持
                </Tag>
              )
            }
            onPress={supportUnipay ? () => onChange({ type: UNIPAY }) : undefined}
          />
          <Cell
            center
            title="线下支付"
            label="下单后联系经销商现结/转账"
            value={<Checkbox touchable={false} value={value.type === OFFLINE_PAY} />}
            onPress={() => onChange({ type: OFFLINE_PAY })}
          />
        </CellGroup>
      )}
    </>
  );
}

/**
 * The accounts stay listed if some goods can't be paid with a loan. The second text then says so
 * in the warning colour, which explains why the rows don't react.
 */
const CreditTitle = ({ isSupported }: { isSupported: boolean }) => (
  <View style={local.title}>
    <Text style={local.titleText}>禾信金支付</Text>
    <Text style={[local.subtitle, !isSupported && { color: Theme.WARNING_COLOR }]}>
      {isSupported ? '可享受免息分期，逾期还款按日计息' : '部分商品不支持分期支付'}
    </Text>
  </View>
);

interface AccountRowProps {
  account: CheckoutAccount;
  isChosen: boolean;
  /** Set by the `CellGroup`. */
  border?: boolean;
  onPress?: () => void;
}

function AccountRow({ account, isChosen, border, onPress }: AccountRowProps) {
  const { suffix, quota, tag, isBad } = accountTexts(account);
  // Shown only if there is no tag. A usable account can have one too: while its
  // `quota_activation_state` is "paying", the tag takes the place of the checkbox. An account in
  // an unknown state has neither.
  const checkbox = isUsable(account) ? <Checkbox touchable={false} value={isChosen} /> : null;
  return (
    <Cell
      center
      border={border}
      title={[account.person_name, suffix].filter(Boolean).join(' ')}
      label={quota}
      value={
        tag ? (
          <Tag type={isBad ? 'danger' : 'primary'} style={local.tag}>
            {tag}
          </Tag>
        ) : (
          checkbox
        )
      }
      onPress={onPress}
    />
  );
}
// A `CellGroup` recognises its cells by `isCell`, and removes the border of the last one.
AccountRow.isCell = true;

const local = StyleSheet.create({
  title: {
    ...styles.layoutRowStartCenter,
    flexWrap: 'wrap',
    columnGap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingTop: Theme.PADDING_MD,
  },
  tag: { alignSelf: 'center' },
  titleText: { fontSize: Theme.BASE_FONT_SIZE, fontWeight: '600', color: Theme.TEXT_COLOR },
  subtitle: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
