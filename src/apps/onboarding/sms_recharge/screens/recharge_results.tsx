/*
 * Shows how a payment ended, with one scene for success and one for failure. Both hand the amount
 * and the channel to a shared Result, along with their own picture, wording and buttons. Result
 * also asks for the message allowance again when it loads. The ways out lead back to the home
 * screen, except for paying again, which runs a callback that comes with the payment.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { PayIcons } from '#components/icon/PayIcons.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { NoteRechargeAction } from '#features/sms_allowance/sms_allowance.ts';
import { formatYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoad } from '#store/hooks.ts';

/** The payment, as the payment sheet passes it to the success or the failure scene. */
interface PaymentProps {
  /** In yuan. */
  money: number;
  /**
   * Only "alipay" is told apart; any other value is shown as WeChat payment.
   */
  channel: string;
  /** The purpose of the payment: "sms" for text messages. */
  scene?: string;
}

/**
 * `scene` is renamed to `purpose` because the imported function `scene` has the same name. Taking
 * it out here also keeps it from being spread into Result.
 */
function RechargeSuccessScreen({ scene: purpose, ...payment }: PaymentProps) {
  const router = useRouter();
  return (
    <Result
      {...payment}
      picture={<Glyph name="check-circle" size={72} color={Theme.SUCCESS_COLOR} />}
      text={purpose === 'sms' ? '支付成功' : '充值成功'}
    >
      <Button
        plain
        round
        color={Theme.CORVAN_DEPUTY_COLOR}
        text="返回"
        style={local.button}
        onPress={() => router.backTo('home')}
      />
    </Result>
  );
}

interface FailureProps extends PaymentProps {
  /** Lets the user pay again. Comes from the screen that opened the payment sheet. */
  rechargeFn?: () => void;
}

function RechargeFailureScreen({ scene: purpose, rechargeFn, ...payment }: FailureProps) {
  // For text messages, usePlanPayment supplies a `rechargeFn` that goes back to the home screen
  // too, so the user orders a plan afresh instead of paying the failed order again.
  const router = useRouter();
  const isSms = purpose === 'sms';
  // Serves both the balance button and the row with the payment channel: from the home screen the
  // user can pick a plan again, and with it another way of payment.
  const goHome = () => router.backTo('home');
  return (
    <Result
      {...payment}
      picture={<Glyph name="close-circle" size={72} color={Theme.DANGER_COLOR} />}
      text="充值失败，您可以选择其他支付方式充值或使用大额充值"
      textColor={Theme.DANGER_COLOR}
      onChangeChannel={goHome}
    >
      <Button
        plain
        round
        color={Theme.CORVAN_DEPUTY_COLOR}
        text={isSms ? '查看余量' : '查看余额'}
        style={local.button}
        onPress={goHome}
      />
      <Button
        round
        color={Theme.CORVAN_DEPUTY_COLOR}
        text={isSms ? '继续支付' : '继续充值'}
        style={local.button}
        onPress={rechargeFn}
      />
    </Result>
  );
}

/**
 * The purpose of the payment isn't part of these props. The two scenes turn it into wording before
 * Result is drawn.
 */
interface ResultProps extends Pick<PaymentProps, 'money' | 'channel'> {
  picture: ReactNode;
  text: string;
  textColor?: string;
  /** Leads to where the user can choose another way of payment. */
  onChangeChannel?: () => void;
  children: ReactNode;
}

/**
 * The channel row doubles as a button. With `onChangeChannel` it can be pressed and has the button
 * role; without it, as after a success, it is disabled and the role is undefined, so it only
 * displays the channel.
 */
function Result({
  picture,
  text,
  textColor = Theme.TEXT_COLOR,
  money,
  channel,
  onChangeChannel,
  children,
}: ResultProps) {
  const dispatch = useDispatch();
  // The allowance is requested after a failure as well, since both scenes draw Result. A recharge
  // that is booked after the answer isn't in it; the tests expect the home screen to show such a
  // recharge on return all the same.
  const org_code = useLaunch().staff.org.code;
  // The home screen still has the message allowance from before the payment.
  useLoad(() => void dispatch(NoteRechargeAction.searchAllowance({ org_code })));
  const isAlipay = channel === 'alipay';
  // The capital letter matters: JSX takes a lower-case name for a built-in element and not for a
  // variable holding a component.
  const Logo = isAlipay ? PayIcons.AliPay : PayIcons.WechatPay;
  return (
    <ScrollView style={local.page} contentContainerStyle={local.content}>
      {picture}
      <Text style={[local.text, { color: textColor }]}>{text}</Text>
      <Text style={[styles.number, local.money]}>
        {formatYuan(money, { sign: '￥', commas: false })}
      </Text>
      <Touchable
        accessibilityRole={onChangeChannel && 'button'}
        disabled={!onChangeChannel}
        onPress={onChangeChannel}
        style={local.channel}
      >
        <Text style={local.label}>支付方式</Text>
        <Logo size={20} />
        <Text style={local.name}>{isAlipay ? '支付宝支付' : '微信支付'}</Text>
      </Touchable>
      <View style={local.buttons}>{children}</View>
    </ScrollView>
  );
}

export const rechargeSuccessScene = scene({
  key: 'rechargeSuccess',
  title: '充值成功',
  screen: RechargeSuccessScreen,
  ...lightBar,
});
export const rechargeFailureScene = scene({
  key: 'rechargeFailure',
  title: '充值失败',
  screen: RechargeFailureScreen,
  ...lightBar,
});

/**
 * `button` has flex 1, so the two buttons after a failure share the row equally and the single one
 * after a success fills it.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { alignItems: 'center', padding: 24 },
  text: {
    marginTop: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_LG,
    lineHeight: Theme.LINE_HEIGHT_LG,
    textAlign: 'center',
  },
  money: { marginVertical: Theme.PADDING_MD, fontSize: 32, color: Theme.TEXT_COLOR },
  channel: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    alignSelf: 'stretch',
    paddingVertical: Theme.PADDING_LG,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  label: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  name: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: Theme.PADDING_MD,
    marginTop: Theme.PADDING_LG,
  },
  button: { flex: 1 },
});
