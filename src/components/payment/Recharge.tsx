import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ShownContext, useRouter } from '#shell/router/hooks.tsx';
import { useHere } from '#shell/router/use_here.ts';
import { Toast } from '#shell/services/toast.ts';
import { useOnce } from '../buttons/use_once';
import type { AlertPopupRef } from '../popups/AlertPopup';
import { Text, TextInput } from '../text/Text';
import type { PayChannel, PayFields, Payment } from './pay_orders';
import { WalletSheet } from './WalletSheet';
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
  /** Gets what was paid, in fen, and when that began. */
  onPaid?: (amount: number, startedAt: number) => void;
  /** The same for a sheet of the same kind that was opened before. */
  onEarlierPaid?: (amount: number, startedAt: number) => void;
  /** Asked before a wallet opens: whether it is still to be paid, though a colleague may have done so. */
  isWanted?: () => Promise<boolean>;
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
  /** Off in a mini app without the scenes for it, which asks the user in its own way. */
  hasResults?: boolean;
}

/**
 * The sheet on which a payment to the platform is made. It ends in the scenes `rechargeSuccess` and
 * `rechargeFailure` of the mini app.
 */
export function Recharge({ ref, main_host, hasResults = true }: RechargeProps) {
  const [isVisible, setVisible] = useState(false);
  const [purchase, setPurchase] = useState('');
  const [options, setOptions] = useState<RechargeOptions>({});
  const { money = '', payRequestParams, scene, rechargeFn, modifiable } = options;
  const alert = useRef<AlertPopupRef>(null);
  const router = useRouter();

  /** A failure's scene lies under the sheet; the next result takes its place. */
  const isFailureBelow = useRef(false);
  const openResult = (key: string, { amount, channel }: Payment, more?: object) => {
    if (!hasResults) return;
    const way = isFailureBelow.current ? 'backTo' : 'open';
    router[way](key, { money: amount / 100, channel, scene, ...more });
    isFailureBelow.current = key === 'rechargeFailure';
  };
  const { isBusy, pay, callOff, tell } = useWalletPayment({
    purchase,
    account: accountOf(options),
    source: main_host?.includes('corvan') ? 'corvan' : 'velora',
    alert,
    onPaid(payment) {
      options.onPaid?.(payment.amount, payment.startedAt);
      setVisible(false);
      openResult('rechargeSuccess', payment);
    },
    onEarlierPaid({ purchase: earlier, amount, startedAt }) {
      if (!earlier.startsWith(`${payRequestParams?.busi_type}/`)) return;
      options.onEarlierPaid?.(amount, startedAt);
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

  const here = useHere(isVisible);
  const [payBy, isAsking] = useOnce(async (channel: PayChannel) => {
    const amount = Number(money);
    if (!(amount > 0 && Number.isFinite(amount))) return tell('请输入正确的金额');
    if (options.isWanted && !(await here(options.isWanted()))) return;
    void pay(channel, { ...payRequestParams, amount: money }, () => payBy(channel));
  });

  return (
    // A failure is told by a scene below it, and the next wallet can be tried at once.
    <ShownContext value={true}>
      <WalletSheet
        visible={isVisible}
        label="充值金额"
        isBusy={isBusy || isAsking}
        alert={alert}
        onPay={payBy}
        onHide={hide}
      >
        <Text style={local.sign}>￥</Text>
        {modifiable ? (
          <TextInput
            value={String(money)}
            // What shows is what is being paid.
            editable={!isBusy && !isAsking}
            onChangeText={(text) => setOptions({ ...options, money: Regex.formatAmount(text) })}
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
      </WalletSheet>
    </ShownContext>
  );
}

/** A business order may be paid once, wherever it is opened; without one each opening stands for itself. */
function purchaseOf({ payRequestParams }: RechargeOptions): string {
  const { busi_type, business_order_no } = payRequestParams ?? {};
  return business_order_no ? `${busi_type}/${business_order_no}` : String(Math.random());
}

/** Whoever pays what it owes, it is owed once. */
function accountOf({ payRequestParams }: RechargeOptions): string | undefined {
  const { account_type, account_code } = payRequestParams ?? {};
  return account_code && `${account_type}/${account_code}`;
}

const local = StyleSheet.create({
  sign: { fontSize: 24, color: Theme.TEXT_COLOR },
  figures: { ...styles.number, flexShrink: 1, fontSize: 44, color: Theme.TEXT_COLOR },
  input: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: 20 },
});
