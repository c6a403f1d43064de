/*
 * Shows the typed amount over a keypad and turns key presses into actions of the cashier store.
 * The store keeps the amount and starts the scan, so this screen holds no payment state of its
 * own. On loading it signs the employee in and loads the shops, and the keypad stays hidden until
 * the shops are there. Refunds and instalments are offered only if the launch parameters allow
 * instalment payments.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { refundScene } from '#apps/cashier/shared/refund/RefundScreen.tsx';
import { RefundAction } from '#apps/cashier/shared/refund/refund.ts';
import { ShopHeader } from '#apps/cashier/shared/ShopHeader.tsx';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { CashierAction, cashier } from '../store/cashier';
import { CashierKeypad } from './CashierKeypad';
import { instalmentFormScene } from './InstalmentFormScreen';

/** The home of the cashier: a keypad for the amount, with a key that scans the buyer's payment code. */
export function CashierHome() {
  const { staff, params } = useLaunch();
  // The amount is kept as text, because "12." and "12.5" are steps on the way to a number.
  const { displayText } = useSlice({ cashier });
  const dispatch = useDispatch();
  const router = useRouter();
  useSceneBar({
    right: <NavBarButton text="交易历史" onPress={() => router.open('history')} />,
  });
  // Passes the employee and the retailer from the launch data to the store, which needs them
  // before a payment starts. A retailer without a name is signed in with an empty one.
  useLoad(() => {
    const { name, nick_name, org } = staff;
    dispatch(
      // For the payment platform, each employee is a device.
      CashierAction.signIn({
        device_no: name,
        device_name: nick_name,
        retailer_code: org.code,
        retailer_name: org.name ?? '',
      }),
    );
  });
  const { loading, refreshing, error, reload } = useLoaded(shops, {});
  // The refund screen opens from the callback, once there is a code to hand over, and not when the
  // button is pressed.
  const scanAndOpenRefund = () =>
    dispatch(
      RefundAction.scanRefundCode({
        callbackFn: (refundCode) => router.open(refundScene, { refundCode }),
      }),
    );

  // Tested before the error, so a retry shows the loading view and not the old message.
  if (loading || refreshing) return <LoadingView />;
  if (error) return <ErrorIndicator message={error} onRetry={reload} style={local.page} />;
  // An empty display is drawn as 0. The scan key needs an amount above zero: "" and "0." both
  // count as 0 and disable it, while "005" counts as 5 and is accepted.
  return (
    <View style={local.page}>
      <ShopHeader />
      <View style={local.display}>
        <Text style={local.sign}>￥</Text>
        <Text style={local.amount}>{displayText || '0'}</Text>
      </View>
      <CashierKeypad
        valid={Number(displayText) > 0}
        onKeyPress={(keyType, key) => dispatch(CashierAction.typeKey(keyType, key))}
        onDone={() => dispatch(CashierAction.scanAuthCode())}
      />
      {params.instalment_pay ? (
        <ActionBar style={local.bar}>
          <Button round type="primary" text="智慧收银扫码退" onPress={scanAndOpenRefund} />
          <Button round text="花呗分期付" onPress={() => router.open(instalmentFormScene)} />
        </ActionBar>
      ) : (
        <View style={local.foot} />
      )}
    </View>
  );
}

/**
 * The display takes the height that the keypad and the bar leave over, and aligns the amount to
 * the bottom right. Without the bar, `foot` keeps some space below the keypad.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  display: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    padding: Theme.PADDING_LG,
  },
  sign: { fontSize: 24, lineHeight: 48, color: Theme.TEXT_COLOR },
  amount: { ...styles.number, fontSize: 56, lineHeight: 64, color: Theme.TEXT_COLOR },
  bar: { marginTop: Theme.PADDING_SM },
  foot: { height: 40 },
});
