/*
 * Presents one person's transfer details in two forms: a card with a copy button on each line, and
 * a plain text sent to a WeChat chat. Both take the amount through `amountToCopy`, so a copied and
 * a shared amount read the same, while the card displays a separately formatted one. Reporting a
 * transfer is left to the caller through `onReport`.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { fenToYuanText, formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { copyText } from '#shell/services/copy_text.ts';
import { Toast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import type { LegalPersonRepayment } from '../store/pay_backs';

/** Formats an amount for copying, without separators or trailing zeros. */
const amountToCopy = (fen?: number) => (fen === undefined ? '-' : fenToYuanText(fen));

interface RepaymentCardProps {
  /**
   * A row of the unpaid summary. Its fields may be missing, which is why the amount helper accepts
   * undefined.
   */
  person: LegalPersonRepayment;
  /** Opens the form to report the transfer. */
  onReport: () => void;
}

/** The amount that a legal person has to transfer, and the bank account for it. */
export function RepaymentCard({ person, onReport }: RepaymentCardProps) {
  const { borrower_name, need_repay_amount, account_no, bank_name } = person;
  // Just the amount passes its own `textToCopy`: the displayed text carries the ￥ sign, which a
  // bank's input field has no use for. The account and bank lines are copied as displayed.
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={local.name}>{borrower_name}</Text>
        <Button
          size="mini"
          color={Theme.PRIMARY_COLOR}
          text="提交打款记录"
          style={local.report}
          onPress={onReport}
        />
      </View>
      <CopyableLine
        label="还款金额"
        text={formatPlainMoney(need_repay_amount, '￥')}
        textToCopy={amountToCopy(need_repay_amount)}
      />
      <CopyableLine label="账户" text={account_no} />
      <CopyableLine label="账户银行" text={bank_name} />
    </View>
  );
}

interface CopyableLineProps {
  label: string;
  text: string;
  /**
   * When left out, the displayed text is copied.
   */
  textToCopy?: string;
}

/**
 * The default for `textToCopy` refers to the `text` parameter before it, so the order of the two
 * in the pattern matters. The toast runs as a callback of `copyText`. As the three buttons share
 * the visible word 复制, the accessibility label adds the line's label, and `hitSlop` widens the
 * small touch area by 10 on each side.
 */
const CopyableLine = ({ label, text, textToCopy = text }: CopyableLineProps) => (
  <View style={local.line}>
    <Text style={[local.text, styles.fill]}>
      {label}：<Text style={local.value}>{text}</Text>
    </Text>
    <Touchable
      accessibilityLabel={`复制${label}`}
      hitSlop={10}
      onPress={() => copyText(textToCopy, () => Toast.info('已复制到剪贴板', 1))}
    >
      <Text style={local.link}>复制</Text>
    </Touchable>
  </View>
);

/** Shares the amount and the bank account as a text in WeChat. */
export function shareInstructions(person: LegalPersonRepayment) {
  // One field per line, joined with CRLF. Without an amount the first line ends in "-", as on the
  // clipboard.
  const text = [
    `需转金额：${amountToCopy(person.need_repay_amount)}`,
    `目标账户：${person.borrower_name}`,
    `目标账号：${person.account_no}`,
    `账号银行：${person.bank_name}`,
  ].join('\r\n');
  // The result is returned so that `useAsyncAction` in the instructions screen can follow the
  // share and report a failure.
  return WeChatShare.share('session', { type: 'Text', text });
}

/**
 * In `value` and the other styles with a spread, the own properties come after it, so they win
 * over the same properties from the shared style.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_SM,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  name: { flexShrink: 1, fontSize: 18, fontWeight: '600', color: Theme.TEXT_COLOR },
  report: { paddingHorizontal: Theme.PADDING_SM },
  line: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM, minHeight: 28 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  value: { ...styles.number, color: Theme.TEXT_COLOR },
  link: { fontSize: 14, color: Theme.PRIMARY_COLOR },
});
