/*
 * Turns the operations that an order allows into a row of buttons, small and outlined in the list,
 * larger and filled on the detail screen. `operationsOf` decides which buttons there are, and
 * `useOrderOperations` supplies what each of them does and whether they are busy. A refusal from
 * an operation comes back through a callback and opens the fee popup, which exists only for
 * reviewers.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { DepositFeePopup, type DepositFeePopupRef } from '../partner/DepositFeePopup';
import { type Operation, operationsOf } from '../store/order_operations';
import { type OperationsProps, useOrderOperations } from './use_order_operations';

const labels: Record<Operation, string> = {
  confirm: '确认采购',
  plan: '查看还款计划',
  receipt: '查看收据',
  voucher: '查看打款证明',
  approve: '审核通过',
  reject: '审核不通过',
};

/** The buttons below an order, in the list and on its own screen. */
export function DistributionOperations(props: OperationsProps) {
  const { isBoss } = useLaunch().partner;
  const operations = operationsOf(props.item, props.scene, isBoss);
  // The bar is a component of its own, so its hooks run only if there is a button to draw. Without
  // any, no empty padded bar is left behind.
  return operations.length > 0 ? <BottomBar {...props} operations={operations} /> : null;
}

function BottomBar({ operations, ...props }: OperationsProps & { operations: Operation[] }) {
  const { roles } = useLaunch().partner;
  const feePopup = useRef<DepositFeePopupRef>(null);
  // The ref is read when a refusal arrives and not during the render, when the popup isn't mounted
  // yet. Outside the review view there is no popup, and the call does nothing.
  const { run, isBusy } = useOrderOperations(props, (refusal) => feePopup.current?.show(refusal));
  const isReview = props.scene === 'review';
  // Reviewers with a second role other than "tp_partner" see the buttons, but can't press them.
  const canOnlyRead = isReview && !!roles[1] && roles[1] !== 'tp_partner';
  const isOnList = props.page === 'list';
  return (
    <View style={isOnList ? local.row : local.bar}>
      {operations.map((operation) => {
        const color = operation === 'reject' ? 'yellow' : 'theme';
        const look = isOnList ? outlined[color] : filled[color];
        // `isBusy` belongs to the whole bar, so it disables all buttons of this order together. An
        // empty look, as for the theme color on the detail screen, leaves the button with its own
        // styles.
        const button = {
          label: labels[operation],
          onPress: run[operation],
          disabled: isBusy || canOnlyRead,
          ...look,
        };
        return <BottomButton key={operation} button={button} />;
      })}
      {isReview && <DepositFeePopup ref={feePopup} />}
    </View>
  );
}

/** A look that a disabled button keeps. */
const lookOf = (button: object, label?: object) => ({
  btnWrapStyle: button,
  labelStyle: label,
  disabledBtnWrapStyle: button,
  disabledLabelStyle: label,
});

const outline = (color: string) => {
  // With a basis of 92 and no growth the buttons in a card start from the same width, whatever the
  // length of their labels, and stay at the right edge of the row.
  const size = { flexGrow: 0, flexBasis: 92, minHeight: 30, paddingVertical: 4 };
  return lookOf(
    { ...size, backgroundColor: Theme.WHITE, borderColor: color },
    { fontSize: 12, color },
  );
};
const outlined = {
  theme: outline(Theme.CORVAN_DEPUTY_COLOR),
  yellow: outline(Theme.WARNING_COLOR),
};
const filled = {
  theme: {},
  yellow: lookOf({ backgroundColor: Theme.WARNING_COLOR, borderColor: Theme.WARNING_COLOR }),
};

const local = StyleSheet.create({
  row: { ...styles.layoutRowEndCenter },
  bar: {
    ...styles.layoutRowCenterCenter,
    paddingVertical: Theme.PADDING_SM,
    paddingLeft: Theme.PADDING_XS,
    paddingRight: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
});
