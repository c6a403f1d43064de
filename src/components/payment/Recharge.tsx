import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { SceneVisibleContext, useRouter } from '#shell/router/hooks.tsx';
import { Text, TextInput } from '../text/Text';
import { FAILED, PAID, type PayChannel, type PayFields } from './pay_orders';
import { WalletSheet } from './WalletSheet';
import { useWalletPayment } from './wallet_payment';

export interface RechargeOptions {
  /** The amount in yuan. */
  money?: string | number;
  /** Additional fields of the payment order. */
  payRequestParams?: PayFields;
  /** Purpose of the payment, passed to the result scenes. */
  scene?: string;
  /** Passed to the failure scene, which calls `rechargeFn` to start another payment. */
  rechargeFn?: () => void;
  /** Lets the user change the amount. */
  modifiable?: boolean;
}

export interface RechargeRef {
  _show(options: RechargeOptions): void;
  _hide(): void;
}

export interface RechargeProps {
  ref?: Ref<RechargeRef>;
  /** Address of the back-end. It tells whether the payment belongs to "corvan" or "velora". */
  main_host?: string;
  /** Whether the mini app has the scenes `rechargeSuccess` and `rechargeFailure`. */
  hasResultScenes?: boolean;
}

/**
 * The sheet for a payment to the platform. The result is shown in the scenes `rechargeSuccess` and
 * `rechargeFailure` of the mini app.
 */
export function Recharge({ ref, main_host, hasResultScenes = true }: RechargeProps) {
  const router = useRouter();
  const [isVisible, setVisible] = useState(false);
  const [options, setOptions] = useState<RechargeOptions>({});
  const { money = '', payRequestParams, scene: purpose, rechargeFn, modifiable } = options;
  const { isBusy, pay, showMessage, alert } = useWalletPayment({
    source: main_host?.includes('corvan') ? 'corvan' : 'velora',
    onClosed({ state, amount, channel }) {
      const result = { money: amount && amount / 100, channel, scene: purpose };
      if (state === PAID) setVisible(false);
      if (!hasResultScenes) return;
      if (state === PAID) {
        // The failure scene of an earlier try is replaced, so that the user can't go back to its "继续支付".
        const show = router.isShown() ? router.open : router.backTo;
        show('rechargeSuccess', result);
      }
      if (state === FAILED) router.open('rechargeFailure', { ...result, rechargeFn });
    },
  });
  useImperativeHandle(ref, () => ({
    _show(next) {
      setOptions(next);
      setVisible(true);
    },
    _hide: () => setVisible(false),
  }));

  const startPayment = (channel: PayChannel) =>
    Number(money) > 0
      ? pay(channel, { ...payRequestParams, amount: money })
      : showMessage('请输入正确的金额');

  return (
    // A scene that opens usually hides the sheets of the scene below. This sheet stays visible above the failure
    // scene, so that the user can pay with the other wallet.
    <SceneVisibleContext value={true}>
      <WalletSheet
        visible={isVisible}
        label="充值金额"
        isBusy={isBusy}
        alert={alert}
        onPay={startPayment}
        onHide={() => setVisible(false)}
      >
        <Text style={local.sign}>￥</Text>
        {modifiable ? (
          <TextInput
            value={String(money)}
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
    </SceneVisibleContext>
  );
}

const local = StyleSheet.create({
  sign: { fontSize: 24, color: Theme.TEXT_COLOR },
  figures: { ...styles.number, flexShrink: 1, fontSize: 44, color: Theme.TEXT_COLOR },
  input: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: 20 },
});
