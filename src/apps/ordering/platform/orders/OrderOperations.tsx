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
import { useSaving } from '#store/use_saving.ts';
import { type Operation, operationsOf } from '../order_buttons';
import type { EosOrder } from '../order_records';
import { changeAmountScene } from '../screens/ChangeAmountScreen';
import { operateOrder } from '../store/order_operations';
import { shareOrder } from './share_order';

export const openBills = (creditAccountId: EosOrder['credit_account_id']) => {
  if (!creditAccountId) return;
  Page.jump(urlAppend('/rn.html?app=OwnerBillApp', { creditAccountId }));
};

interface OrderOperationsProps {
  order: EosOrder;
  onPay: (order: EosOrder) => void;
  onDeleted?: () => void;
  size?: ButtonProps['size'];
  /** Draws the buttons outlined. */
  plain?: boolean;
}

/** The buttons of an order, by its state and by the signed-in side. */
export function OrderOperations({
  order,
  onPay,
  onDeleted,
  size = 'small',
  plain = true,
}: OrderOperationsProps) {
  const router = useRouter();
  const sheet = useRef<ActionSheetRef>(null);
  const running = useRef<Operation>(undefined);
  const [operate, isOperating] = useSaving(operateOrder, { stay: true });
  const launch = useLaunch();
  const all = operationsOf(order, launch.isCorvan);
  const buttons = all.filter(({ isSecondary }) => !isSecondary);
  const others = all.filter(({ isSecondary }) => isSecondary);
  if (!buttons.length) return null;

  async function run(operation: Operation) {
    const question = operation.question?.(order);
    if (question && !(await Notification.confirm(question))) return;
    const { does } = operation;
    if (does === 'pay') return onPay(order);
    if (does === 'repay') return openBills(order.credit_account_id);
    if (does === 'share') return shareOrder(launch, order);
    if (does === 'changeAmount') return router.open(changeAmountScene, { order });
    running.current = operation;
    const outcome = await operate({ id: order.id, operation: does, seen: order });
    if (!outcome || outcome.error) return;
    if (does === 'again') router.open('tmpCart');
    if (does === 'delete') onDeleted?.();
  }

  return (
    <View style={local.bar}>
      {others.length > 0 && (
        <Button
          circle
          plain
          size={size}
          icon={<SvgIcon.More size={16} />}
          accessibilityLabel="更多操作"
          disabled={isOperating}
          onPress={() => sheet.current?.show()}
        />
      )}
      {buttons.map((operation, index) => (
        <Button
          key={operation.label}
          round
          plain={plain}
          size={size}
          type={index === buttons.length - 1 ? 'primary' : 'default'}
          text={operation.label}
          loading={isOperating && running.current === operation}
          loadingText={operation.busyText}
          disabled={isOperating || operation.isDisabled?.(order)}
          onPress={() => run(operation)}
          style={local.button}
        />
      ))}
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        cancelText="取消"
        actions={others.map((operation) => ({ name: operation.label, operation }))}
        onSelect={({ operation }) => run(operation)}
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
