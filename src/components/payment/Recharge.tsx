import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { NavBar } from '../bars/NavBar';
import { Glyph } from '../icon/Glyph';
import { PayIcons } from '../icon/PayIcons';
import { ScrollView } from '../list/ScrollView';
import { Overlay } from '../overlay/Overlay';
import { AlertPopup, type AlertPopupRef } from '../popups/AlertPopup';
import { ProgressHUD } from '../popups/ProgressHUD';
import { Toast } from '../popups/Toast';
import { Text, TextInput } from '../text/Text';
import type { PayChannel, PayFields, Payment } from './pay_orders';
import { useWalletPayment } from './wallet_payment';

export interface RechargeOptions {
  /** In yuan. */
  money?: string | number;
  /** Further fields of the payment order. */
  payRequestParams?: PayFields;
  /** Says to the result scenes what is paid for. */
  scene?: string;
  /** For the failure scene: starts paying anew. */
  rechargeFn?: () => void;
  /** The user may change the amount. */
  modifiable?: boolean;
}

export interface RechargeRef {
  _show(options: RechargeOptions): void;
  _hide(): void;
}

export interface RechargeProps {
  ref?: Ref<RechargeRef>;
  main_host?: string;
}

/**
 * The sheet on which a payment to the platform is made. It ends in the scenes `rechargeSuccess` and
 * `rechargeFailure` of the mini app.
 */
export function Recharge({ ref, main_host }: RechargeProps) {
  const [isVisible, setVisible] = useState(false);
  const [purchase, setPurchase] = useState('');
  const [options, setOptions] = useState<RechargeOptions>({});
  const { money = '', payRequestParams, scene, rechargeFn, modifiable } = options;
  const alert = useRef<AlertPopupRef>(null);
  const router = useRouter();

  /** A failure's scene lies under the sheet; the next result takes its place. */
  const isFailureBelow = useRef(false);
  const openResult = (key: string, { amount, channel }: Payment, more?: object) => {
    const way = isFailureBelow.current ? 'backTo' : 'open';
    router[way](key, { money: amount / 100, channel, scene, ...more });
    isFailureBelow.current = key === 'rechargeFailure';
  };
  const { isBusy, pay, callOff, tell } = useWalletPayment({
    purchase,
    source: main_host?.includes('corvan') ? 'corvan' : 'velora',
    alert,
    onPaid(payment) {
      setVisible(false);
      openResult('rechargeSuccess', payment);
    },
    onFailed(payment) {
      // The scene opens under the sheet, which stays for another try.
      Toast.fail('支付失败');
      openResult('rechargeFailure', payment, { rechargeFn });
    },
  });

  const hide = () => {
    isFailureBelow.current = false;
    callOff();
    alert.current?.hide();
    setVisible(false);
  };
  useImperativeHandle(ref, () => ({
    _show(next) {
      hide();
      setOptions(next);
      setPurchase(purchaseOf(next));
      setVisible(true);
    },
    _hide: hide,
  }));

  function payBy(channel: PayChannel) {
    const amount = Number(money);
    if (amount > 0 && Number.isFinite(amount)) pay(channel, { ...payRequestParams, amount: money });
    else tell('请输入正确的金额');
  }

  const { height } = useWindowDimensions();
  return (
    <Overlay visible={isVisible}>
      <View style={[local.sheet, { height }]}>
        <NavBar border={false} onBack={hide} />
        <View style={local.body}>
          <ScrollView contentContainerStyle={local.cards}>
            <View style={local.card}>
              <Text style={local.label}>充值金额</Text>
              <View style={local.amount}>
                <Text style={local.sign}>￥</Text>
                {modifiable ? (
                  <TextInput
                    value={String(money)}
                    onChangeText={(text) =>
                      setOptions({ ...options, money: Regex.formatAmount(text) })
                    }
                    keyboardType="decimal-pad"
                    placeholder="请输入充值金额"
                    placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
                    accessibilityLabel="充值金额"
                    style={[local.input, money !== '' && local.figures]}
                  />
                ) : (
                  <Text adjustsFontSizeToFit numberOfLines={1} style={local.figures}>
                    {money}
                  </Text>
                )}
              </View>
            </View>
            <View style={local.card}>
              <Text style={local.label}>选择支付方式</Text>
              <Method
                name="微信支付"
                icon={<PayIcons.WechatPay size={28} />}
                onPress={() => payBy('wxpay')}
              />
              <View style={styles.bt} />
              <Method
                name="支付宝"
                icon={<PayIcons.AliPay size={28} />}
                onPress={() => payBy('alipay')}
              />
            </View>
          </ScrollView>
          <ProgressHUD isVisible={isBusy} message="支付中" />
        </View>
        <AlertPopup ref={alert} />
      </View>
    </Overlay>
  );
}

/** A business order may be paid once, wherever it is opened; without one each opening stands for itself. */
function purchaseOf({ payRequestParams }: RechargeOptions): string {
  const { busi_type, business_order_no } = payRequestParams ?? {};
  return business_order_no ? `${busi_type}/${business_order_no}` : String(Math.random());
}

function Method({ name, icon, onPress }: { name: string; icon: ReactNode; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      onPress={onPress}
      style={({ pressed }) => [local.method, pressed && styles.pressed]}
    >
      {icon}
      <Text style={local.name}>{name}</Text>
      <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
    </Pressable>
  );
}

const local = StyleSheet.create({
  sheet: { flexShrink: 1, backgroundColor: Theme.WHITE },
  body: { flex: 1, backgroundColor: Theme.BACKGROUND_COLOR },
  cards: { padding: Theme.PADDING_MD, gap: Theme.PADDING_MD },
  card: { padding: Theme.PADDING_LG, borderRadius: 8, backgroundColor: Theme.WHITE },
  label: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  amount: { flexDirection: 'row', alignItems: 'center', height: 64 },
  sign: { fontSize: 24, color: Theme.TEXT_COLOR },
  figures: { ...styles.number, flexShrink: 1, fontSize: 44, color: Theme.TEXT_COLOR },
  input: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: 20 },
  method: { ...styles.layoutRow, alignItems: 'center', height: 56, gap: Theme.PADDING_MD },
  name: { flex: 1, fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
});
