/*
 * Shows the name and number of the account for offline recharges, each with a copy button, above a
 * fixed list of questions and answers. The account comes from `Settings`, while the answers are
 * constants in the code. The home screen leads here from its bar and also after the user reports a
 * problem with a payment.
 */
import { StyleSheet, View } from 'react-native';
import { Questions } from '#apps/finance/Questions.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { copyText } from '#shell/services/copy_text.ts';

/**
 * The first answer refers to the payee account "above", so the panel has to stay on top of the
 * questions. The time a withdrawal takes is also stated in `WithdrawForm`; a change to that rule
 * touches both texts.
 */
const questions = [
  {
    title: '如何线下充值？',
    contents:
      '请从您的银行账户转账到上面的收款账户，并在备注中写明商户名称。到账后由平台工作人员核实并计入平台账户。',
  },
  {
    title: '线上支付后余额没有增加怎么办？',
    contents:
      '支付结果可能会有延迟，请稍后下拉刷新账户页面。确认已扣款但长时间未到账时，请联系岚拓工作人员，切勿重复支付。',
  },
  {
    title: '提现多久到账？',
    contents: '提现申请在后台核账完一个工作日后到账，收款账户需为对公账户。',
  },
  {
    title: '为什么可用余额是负数？',
    contents: '需要您支付的费用超出了可用余额。请及时充值，以免影响后续铺货。',
  },
];

/** The bank account for recharges, and common questions. */
export const ServiceFeeHelpScreen = () => (
  <ScrollView style={styles.fullScreen} contentContainerStyle={local.content}>
    <View style={local.payee}>
      <Text style={local.title}>线下充值收款账户</Text>
      <CopyableLine label="账户名" text={Settings.rechargePayee} />
      <CopyableLine label="账号" text={Settings.rechargeAccount} />
    </View>
    <Questions questions={questions} />
  </ScrollView>
);

/**
 * The label is part of the button's accessibility label, so a screen reader can tell the two copy
 * buttons apart. What is copied is the same text that is shown.
 */
const CopyableLine = ({ label, text }: { label: string; text: string }) => (
  <View style={local.line}>
    <Text style={local.label}>{label}</Text>
    <Text style={local.value}>{text}</Text>
    <Button
      plain
      size="mini"
      color={Theme.PRIMARY_COLOR}
      text="复制"
      accessibilityLabel={`复制${label}`}
      style={local.copy}
      onPress={() => copyText(text)}
    />
  </View>
);

export const serviceFeeHelpScene = scene({
  key: 'helper',
  title: '常见问题',
  screen: ServiceFeeHelpScreen,
});

/**
 * The fixed width of `label` lines up the two values. `value` takes the rest and wraps, so a long
 * company name doesn't push the copy button out of the row.
 */
const local = StyleSheet.create({
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  payee: { gap: 6, padding: Theme.PADDING_LG, borderRadius: 10, backgroundColor: Theme.WHITE },
  title: { fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, minHeight: 36 },
  label: { width: 48, fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  copy: { paddingHorizontal: Theme.PADDING_SM },
});
