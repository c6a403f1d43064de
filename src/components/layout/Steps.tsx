/*
 * Lays out steps in a row or column and completes their props from its own. Each child is cloned
 * with the shared direction, background and icons, and with a status derived from its index. A
 * status or icon set on the step itself wins, but `direction`, `backgroundColor` and `last` are
 * overwritten.
 */
import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Step, type StepIcons, type StepProps, StepStatus } from './Step';

export interface StepsProps extends StepIcons, Pick<StepProps, 'direction' | 'backgroundColor'> {
  /** Index of the current step. */
  active?: number;
  /** Another name for `active`. */
  current?: number;
  style?: StyleProp<ViewStyle>;
  /** The steps, in order. */
  children?: ReactNode;
}

/** Shows how far a process has come. */
function BaseSteps({
  current = 0,
  active = current,
  direction = 'horizontal',
  backgroundColor,
  activeIcon,
  waitIcon,
  finishIcon,
  errorIcon,
  style,
  children,
}: StepsProps) {
  // Dropping text and empty children first keeps `index` and `last` right. A fragment counts as a
  // single step, because `toArray` doesn't open it.
  const steps = Children.toArray(children).filter((child) => isValidElement<StepProps>(child));
  return (
    <View style={[local[direction], style]}>
      {steps.map((step, index) =>
        cloneElement(step, {
          direction,
          backgroundColor,
          last: index === steps.length - 1,
          status: step.props.status ?? statusAt(index, active),
          activeIcon: step.props.activeIcon ?? activeIcon,
          waitIcon: step.props.waitIcon ?? waitIcon,
          finishIcon: step.props.finishIcon ?? finishIcon,
          errorIcon: step.props.errorIcon ?? errorIcon,
        }),
      )}
    </View>
  );
}

export const Steps = Object.assign(BaseSteps, { Step });

/**
 * With `active` 2, steps 0 and 1 are finished, 2 is active and later ones wait. An index past the
 * end finishes all steps, and a negative one leaves all waiting.
 */
function statusAt(index: number, active: number): StepStatus {
  if (index < active) return StepStatus.FINISH;
  return index === active ? StepStatus.ACTIVE : StepStatus.WAIT;
}

const local = StyleSheet.create({
  horizontal: { flexDirection: 'row' },
  vertical: { paddingHorizontal: 16, paddingVertical: 8 },
});
