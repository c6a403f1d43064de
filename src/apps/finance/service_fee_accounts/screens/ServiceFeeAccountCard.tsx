/*
 * Draws an account on a coloured card: the balance, its split into available and locked money, and
 * the buttons to recharge and to withdraw. The card holds no state. The account, the handlers of
 * the two buttons and their loading flags come from the parent, while the card itself uses the
 * router for its two links. The link in the header opens the list of statements, and a press on
 * the balance opens the statement of the current month.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { WalletIcon } from '#apps/finance/cycle_bills/AccountCard.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { ServiceFeeAccount } from '../store/service_fees';
import { serviceFeeBillsScene } from './ServiceFeeBillsScreen';
import { serviceFeeDetailScene } from './ServiceFeeDetailScreen';

/**
 * The props of a button that the parent controls. They are spread into `Button`, so the names must
 * stay those of its props.
 */
interface CardButton {
  onPress: () => void;
  loading: boolean;
}

interface ServiceFeeAccountCardProps {
  account: ServiceFeeAccount;
  /**
   * Loading while the parent creates the order and opens the payment sheet.
   */
  recharge: CardButton;
  /**
   * Loading while the parent looks up the bank cards, hence the loading text about querying the
   * account.
   */
  withdraw: CardButton;
}

export function ServiceFeeAccountCard({ account, recharge, withdraw }: ServiceFeeAccountCardProps) {
  const router = useRouter();
  // `available_amount` can be below zero when fees exceed the money, and it is drawn as it is.
  // `withdrawing_amount` appears in brackets under it when it is above zero; at 0 `Part` gets an
  // empty string and leaves that line out.
  const { balance, available_amount, lock_amount, withdrawing_amount } = account;
  // The month is worked out at the press, not at the render, so a card that stays open into a new
  // month opens the right statement. In May 2024 it passes "2024-05", the form that the detail
  // scene expects.
  const openMonth = () =>
    router.open(serviceFeeDetailScene, { bill_month: dayjs().format('YYYY-MM') });
  return (
    <View style={local.card}>
      <View style={local.line}>
        <WalletIcon />
        <Text style={[local.title, styles.fill]}>循环支用</Text>
        <Touchable
          hitSlop={10}
          onPress={() => router.open(serviceFeeBillsScene)}
          style={local.line}
        >
          <Text style={local.text}>查账单</Text>
          <Glyph name="chevron-right" size={18} color={Theme.WHITE} />
        </Touchable>
      </View>
      <Touchable accessibilityLabel="本月账单" onPress={openMonth} style={local.balance}>
        <View style={styles.fill}>
          <Text style={local.text}>账户余额</Text>
          <Text adjustsFontSizeToFit numberOfLines={1} style={local.total}>
            {formatPlainMoney(balance, '￥')}
          </Text>
        </View>
        <Glyph name="chevron-right" color={Theme.WHITE} />
      </Touchable>
      <View style={local.parts}>
        <Part
          title="可用余额："
          amount={available_amount}
          more={
            withdrawing_amount > 0 ? `（提现中${formatPlainMoney(withdrawing_amount, '￥')}）` : ''
          }
          hint="可在下次铺货时使用"
        />
        <Part title="锁定余额：" amount={lock_amount} hint="锁定用于贴息" />
      </View>
      <View style={local.buttons}>
        <Button {...recharge} text="充值" loadingText="支付中..." style={styles.fill} />
        <Button
          {...withdraw}
          type="primary"
          text="提现"
          loadingText="正在查询账户..."
          style={[withdraw.loading ? local.running : styles.fill, local.withdraw]}
        />
      </View>
    </View>
  );
}

interface PartProps {
  title: string;
  amount: number;
  more?: string;
  hint: string;
}

/**
 * `!!more` turns an empty or missing text into false. Without it, an empty string would become a
 * child of the `View`, and React Native accepts strings just inside `Text`.
 */
const Part = ({ title, amount, more, hint }: PartProps) => (
  <View style={styles.fill}>
    <Text style={local.text}>{title}</Text>
    <Text adjustsFontSizeToFit numberOfLines={1} style={local.amount}>
      {formatPlainMoney(amount, '￥')}
    </Text>
    {!!more && <Text style={local.small}>{more}</Text>}
    <View style={local.hint}>
      <Glyph name="lightbulb" size={14} color={Theme.WHITE} />
      <Text style={local.small}>{hint}</Text>
    </View>
  </View>
);

/**
 * `small` may shrink, so a long hint wraps beside its icon instead of running out of its half of
 * the card. `line` lays out both the header and the link within it.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 12,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  title: { fontSize: 16, fontWeight: '600', color: Theme.WHITE },
  text: { fontSize: 13, lineHeight: 18, color: Theme.WHITE },
  balance: styles.layoutRowStartCenter,
  total: { ...styles.number, fontSize: 28, lineHeight: 38, color: Theme.WHITE },
  parts: { flexDirection: 'row', gap: Theme.PADDING_MD },
  amount: { ...styles.number, fontSize: 17, lineHeight: 24, color: Theme.WHITE },
  small: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.WHITE },
  hint: { ...styles.layoutRowStartCenter, gap: 2 },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD },
  withdraw: { borderColor: Theme.WHITE },
  // The button may grow: on a small phone, half the width is too little for the longer text and the spinner.
  running: { minWidth: '48%', paddingHorizontal: 4 },
});
