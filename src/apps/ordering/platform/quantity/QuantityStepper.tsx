/*
 * Shows a quantity that the parent owns and proposes new ones from two buttons or the keypad. They
 * go through `change`, which fits the number to the product's rules before it calls `onChange`.
 * The last proposal is kept in a ref, so the next tap goes on from it even before the parent has
 * rendered it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { QuantityLimits } from '../product_records';
import { QuantityKeypad, type QuantityKeypadRef } from './QuantityKeypad';
import { quantityRules, validQuantity } from './quantity_rules';

interface QuantityStepperProps {
  /** The product or cart line, with the limits for the quantity. */
  goods: QuantityLimits & { package_unit?: string };
  value?: number;
  onChange: (quantity: number) => void;
}

/** A quantity with a minus and a plus button. A press on the number opens a keypad. */
export function QuantityStepper({ goods, value = 0, onChange }: QuantityStepperProps) {
  const keypad = useRef<QuantityKeypadRef>(null);
  // A second tap can come before `value` has changed.
  const latest = useRef(value);
  // Each render takes over the parent's value again, so a proposal that the parent turned down
  // doesn't linger after it.
  latest.current = value;
  const rules = quantityRules(goods);
  const { step, packSize } = rules;
  // With a step of 12 and no maximum, two quick taps on plus at 12 propose 24 and 36. Minus at 12
  // asks for 0 and gets 12, and a typed 13 becomes 24. An emptied entry counts as 0 and so becomes
  // one step. `onChange` is called even if the result is the old quantity.
  const change = (quantity: number) => {
    latest.current = validQuantity(quantity, rules);
    onChange(latest.current);
  };
  return (
    <View style={local.frame}>
      <Touchable
        accessibilityLabel="减少"
        hitSlop={HIT_SLOP}
        onPress={() => change(latest.current - step)}
        style={local.side}
      >
        <SvgIcon.Minus size={14} color={Theme.PARAGRAPH_TEXT_COLOR} />
      </Touchable>
      <Touchable
        accessibilityLabel={`数量${value}`}
        hitSlop={HIT_SLOP}
        onPress={() => keypad.current?.show(latest.current)}
        style={local.number}
      >
        <Text style={local.figure}>{value}</Text>
      </Touchable>
      <Touchable
        accessibilityLabel="增加"
        hitSlop={HIT_SLOP}
        onPress={() => change(latest.current + step)}
        style={local.side}
      >
        <SvgIcon.Add size={14} color={Theme.PARAGRAPH_TEXT_COLOR} />
      </Touchable>
      <QuantityKeypad
        ref={keypad}
        packUnit={goods.package_unit}
        packSize={packSize}
        onChange={(entry) => change(Number(entry))}
      />
    </View>
  );
}

/**
 * Half of it is the corner radius, which makes the ends of the frame half circles.
 */
const HEIGHT = 30;
const HIT_SLOP = { top: 7, bottom: 7 };

const local = StyleSheet.create({
  frame: {
    ...styles.layoutRow,
    // Stays at the right edge, also when a narrow row wraps.
    marginLeft: 'auto',
    height: HEIGHT,
    borderWidth: 1,
    borderColor: Theme.GRAY_4,
    borderRadius: HEIGHT / 2,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  side: { ...styles.layoutCenterCenter, width: 34 },
  number: {
    ...styles.layoutCenterCenter,
    minWidth: 40,
    paddingHorizontal: Theme.PADDING_XS,
    borderLeftWidth: 1,
    borderRightWidth: 1,
    borderColor: Theme.GRAY_4,
  },
  figure: { ...styles.number, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
