/*
 * Turns the buttons that buttonsOf gives for an order into a bar, with the secondary ones in an
 * action sheet behind a round button. Both ways lead to press, which asks for confirmation where
 * needed and then either hands the action to another part of the app or sends it through
 * operateOrder. While an operation runs, or while the order is outdated, the whole bar is
 * disabled.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import { buttonsOf, type OrderButton } from '../order_buttons';
import type { EosOrder } from '../order_records';
import { changeAmountScene } from '../screens/ChangeAmountScreen';
import { operateOrder } from '../store/order_operations';
import { shareOrder } from './share_order';

/** Opens the bills of a credit account, where its loans are paid back. */
export function openBills(creditAccountId?: Id) {
  // An order without a credit account has no bills to open, so the call does nothing.
  if (!creditAccountId) return;
  Page.jump(urlAppend('/rn.html?app=OwnerBillApp', { creditAccountId }));
}

interface OrderOperationsProps {
  order: EosOrder;
  onPay: (order: EosOrder) => void;
  /**
   * Called only after a delete has succeeded, so that a screen showing the order can react.
   */
  onDeleted?: () => void;
  size?: ButtonProps['size'];
  /** Draws the buttons outlined. */
  plain?: boolean;
}

/** The buttons that a shop or a distributor has for an order in its present state. */
export function OrderOperations({
  order,
  onPay,
  onDeleted,
  size = 'small',
  plain = true,
}: OrderOperationsProps) {
  const router = useRouter();
  const sheet = useRef<ActionSheetRef>(null);
  // The button whose operation runs, so that only this one shows its loading state. It is compared
  // by identity, so buttonsOf must return the same button objects from one render to the next.
  const pressedButton = useRef<OrderButton>(undefined);
  const [operate, isOperating] = useSaving(operateOrder, { stay: true });
  const isWaiting = isOperating || order.isOutdated;
  const launch = useLaunch();
  const allButtons = buttonsOf(order, launch.isCorvan);
  // The filter keeps the order of buttonsOf, and the last main button is drawn as primary: of
  // three, the one at index 2.
  const mainButtons = allButtons.filter(({ isSecondary }) => !isSecondary);
  const moreButtons = allButtons.filter(({ isSecondary }) => isSecondary);
  // Secondary buttons alone aren't shown.
  if (!mainButtons.length) return null;

  // The first four actions return early and never reach operate. Any other action is sent under
  // its own name as the operation, so a new kind of button needs a branch here only if it does
  // something else or has a follow-up.
  async function press(button: OrderButton) {
    const question = button.question?.(order);
    if (question && !(await Notification.confirm(question))) return;
    const { action } = button;
    if (action === 'pay') return onPay(order);
    if (action === 'repay') return openBills(order.credit_account_id);
    if (action === 'share') return shareOrder(launch, order);
    if (action === 'changeAmount') return router.open(changeAmountScene, { order });
    // Set before operate starts, because the render reads it together with isOperating. A ref
    // doesn't cause a render by itself.
    pressedButton.current = button;
    const outcome = await operate({ id: order.id, operation: action });
    // Without an outcome, or with an error in it, the follow-ups below must not run: the cart
    // wouldn't have the goods, and the order would still exist.
    if (!outcome || outcome.error) return;
    // The goods of the order are now in the cart.
    if (action === 'again') router.open('tmpCart');
    if (action === 'delete') onDeleted?.();
  }

  // Each sheet action carries its button object, so onSelect can pass it straight to press without
  // looking it up by label.
  return (
    <View style={local.bar}>
      {moreButtons.length > 0 && (
        <Button
          circle
          plain
          size={size}
          icon={<SvgIcon.More size={16} />}
          accessibilityLabel="更多操作"
          disabled={isWaiting}
          onPress={() => sheet.current?.show()}
        />
      )}
      {mainButtons.map((button, index) => (
        <Button
          key={button.label}
          round
          plain={plain}
          size={size}
          type={index === mainButtons.length - 1 ? 'primary' : 'default'}
          text={button.label}
          loading={isOperating && pressedButton.current === button}
          loadingText={button.busyText}
          disabled={isWaiting || button.isDisabled?.(order)}
          onPress={() => press(button)}
          style={local.button}
        />
      ))}
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        cancelText="取消"
        actions={moreButtons.map((button) => ({ name: button.label, button }))}
        onSelect={({ button }) => press(button)}
      />
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowEndCenter,
    flexWrap: 'wrap',
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  button: { paddingHorizontal: Theme.PADDING_MD },
});
