import { useContext, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { FieldLabelContext } from './Field';

type Value = string | number | boolean;

interface SharedProps<OptionValue> {
  options: readonly { label: string; value: OptionValue }[];
  /** Drawn before the options, and read out by screen readers as the name of the group. */
  title?: string;
  /** Keeps the title for screen readers only. */
  hideTitle?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Style of each option. */
  radioButtonStyle?: StyleProp<ViewStyle>;
  radioButtonGroupStyle?: StyleProp<ViewStyle>;
}

interface OneChoice<OptionValue> extends SharedProps<OptionValue> {
  multi?: false;
  value?: Value | null;
  onSelect?: (value: OptionValue) => void;
}

interface ManyChoices<OptionValue> extends SharedProps<OptionValue> {
  multi: true;
  /** The chosen values, as a list or as text separated by commas. */
  value?: Value[] | string | null;
  onSelect?: (values: OptionValue[]) => void;
}

export type RadioButtonGroupProps<OptionValue = Value> =
  OneChoice<OptionValue> | ManyChoices<OptionValue>;

/** Compares two values as texts, because the back-end may send a number as a text. */
const isSame = (a: unknown, b: unknown) => String(a) === String(b);

function chosenValues({ value, multi }: Pick<RadioButtonGroupProps, 'value' | 'multi'>): Value[] {
  if (value === undefined || value === null || (multi && value === '')) return [];
  if (Array.isArray(value)) return value;
  return multi ? String(value).split(',') : [value];
}

/**
 * A row of options to choose one, or with `multi` several. Inside a `Field` the group needs no `title`: screen readers
 * use the label of the field.
 */
export function RadioButtonGroup<OptionValue extends Value>(
  props: RadioButtonGroupProps<OptionValue>,
) {
  const { options, title, hideTitle, multi } = props;
  const fieldLabel = useContext(FieldLabelContext);
  const isInField = fieldLabel !== null;
  // A pressed option shows at once. As soon as the screen passes new properties, their `value` counts.
  const [pressed, setPressed] = useState<{ props: object; values: Value[] }>();
  const values = pressed?.props === props ? pressed.values : chosenValues(props);
  const isChosen = (value: OptionValue) => values.some((other) => isSame(other, value));

  const press = (value: OptionValue) => {
    if (!props.multi) {
      if (isChosen(value)) return;
      setPressed({ props, values: [value] });
      props.onSelect?.(value);
      return;
    }
    const others = values.filter((other) => !isSame(other, value));
    const next = isChosen(value) ? others : [...values, value];
    setPressed({ props, values: next });
    props.onSelect?.(next as OptionValue[]);
  };
  return (
    <View
      accessibilityRole={multi ? undefined : 'radiogroup'}
      accessibilityLabel={title || fieldLabel || undefined}
      style={[local.group, isInField && local.groupInField, props.radioButtonGroupStyle]}
    >
      {!hideTitle && !!title && <Text style={[local.text, props.titleStyle]}>{title}</Text>}
      {options.map(({ label, value }, index) => {
        const chosen = isChosen(value);
        return (
          <Touchable
            key={index}
            accessibilityRole={multi ? 'checkbox' : 'radio'}
            accessibilityState={{ checked: chosen }}
            hitSlop={{ top: 9, bottom: 9, left: isInField ? 10 : 0 }}
            onPress={() => press(value)}
            style={[local.option, isInField && local.optionInField, props.radioButtonStyle]}
          >
            <View style={[local.circle, chosen && local.chosen]} />
            <Text style={[local.text, local.label, isInField && local.labelInField]}>{label}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const local = StyleSheet.create({
  group: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: 10,
    paddingVertical: 5,
    paddingHorizontal: 10,
  },
  // Lines the options up with other inputs in a row of the same height.
  groupInField: { marginVertical: -2 },
  optionInField: { marginRight: 20, paddingVertical: 2, paddingLeft: 0 },
  labelInField: { lineHeight: Theme.CELL_LINE_HEIGHT },
  circle: {
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: Theme.GRAY_5,
    backgroundColor: Theme.WHITE,
  },
  chosen: { borderColor: Theme.DEPUTY_COLOR, backgroundColor: Theme.DEPUTY_COLOR },
  label: { marginLeft: 5 },
});
