/*
 * Draws a sheet as high as the window that shows an amount and offers two wallets to pay it with.
 * It keeps no payment state: visibility, the busy flag, the alert and both callbacks come from the
 * caller, and a press on a wallet only hands its channel to `onPay`. The progress display lies
 * inside the body, below the navigation bar, while the alert is placed after both, so its `ref`
 * can be the one that `useWalletPayment` returns.
 */
import type { ReactNode, RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { NavBar } from '../bars/NavBar';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { PayIcons } from '../icon/PayIcons';
import { ScrollView } from '../list/ScrollView';
import { Overlay } from '../overlay/Overlay';
import { AlertPopup, type AlertPopupRef } from '../popups/AlertPopup';
import { ProgressHUD } from '../popups/ProgressHUD';
import { Text } from '../text/Text';
import type { PayChannel } from './pay_orders';

/**
 * Everything the sheet shows is controlled from outside, so the caller decides when it opens,
 * waits and closes.
 */
interface WalletSheetProps {
  visible: boolean;
  /** Label above the amount. */
  label: string;
  /** The amount, or an input for it. */
  children: ReactNode;
  /**
   * With `useWalletPayment` this is true while an order is created or a result is loaded, but not
   * while the wallet is open.
   */
  isBusy: boolean;
  /** Controls the alert above the sheet. */
  alert: RefObject<AlertPopupRef | null>;
  /**
   * Typed `unknown` so that an async function such as `pay` fits. Nothing here awaits it or
   * catches a rejection, so the handler must deal with its own errors.
   */
  onPay: (channel: PayChannel) => unknown;
  /**
   * Called by the back button. The sheet stays until the caller sets `visible` to false.
   */
  onHide: () => void;
}

/** A sheet with an amount and the wallets to pay it with. */
export function WalletSheet({
  visible,
  label,
  children,
  isBusy,
  alert,
  onPay,
  onHide,
}: WalletSheetProps) {
  // Read through the hook, so that the sheet is drawn again with the new height when the window is
  // resized or turned.
  const { height } = useWindowDimensions();
  return (
    <Overlay visible={visible}>
      <View style={[local.sheet, { height }]}>
        <NavBar border={false} onBack={onHide} />
        <View style={local.body}>
          <ScrollView contentContainerStyle={local.cards}>
            <View style={local.card}>
              <Text style={local.label}>{label}</Text>
              <View style={local.amount}>{children}</View>
            </View>
            <View style={local.card}>
              <Text style={local.label}>选择支付方式</Text>
              <Method
                name="微信支付"
                icon={<PayIcons.WechatPay size={28} />}
                onPress={() => onPay('wxpay')}
              />
              <View style={styles.bt} />
              <Method
                name="支付宝"
                icon={<PayIcons.AliPay size={28} />}
                onPress={() => onPay('alipay')}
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

/**
 * One wallet as a pressable row. The name takes the free width, which pushes the chevron to the
 * right edge.
 */
function Method({
  name,
  icon,
  onPress,
}: {
  name: string;
  icon: ReactNode;
  onPress: () => unknown;
}) {
  return (
    <Touchable accessibilityLabel={name} onPress={onPress} style={local.method}>
      {icon}
      <Text style={local.name}>{name}</Text>
      <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
    </Touchable>
  );
}

/**
 * The components above read these styles only when they render, after the module has loaded, so
 * the order in the file does no harm.
 */
const local = StyleSheet.create({
  sheet: { flexShrink: 1, backgroundColor: Theme.WHITE },
  body: { flex: 1, backgroundColor: Theme.BACKGROUND_COLOR },
  cards: { padding: Theme.PADDING_MD, gap: Theme.PADDING_MD },
  card: { padding: Theme.PADDING_LG, borderRadius: 8, backgroundColor: Theme.WHITE },
  label: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  amount: { flexDirection: 'row', alignItems: 'center', height: 64 },
  method: { ...styles.layoutRow, alignItems: 'center', height: 56, gap: Theme.PADDING_MD },
  name: { flex: 1, fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
});
