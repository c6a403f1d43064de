import { useContext, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { FieldLabelContext } from './Field';

type Value = string | number | boolean;

interface Choice<Own> {
  options: readonly { label: string; value: Own }[];
  /** Stands before the options, and names the group for screen readers. */
  title?: string;
  /** Keeps the title for screen readers only. */
  hideTitle?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Style of each option. */
  radioButtonStyle?: StyleProp<ViewStyle>;
  radioButtonGroupStyle?: StyleProp<ViewStyle>;
}

interface OneChoice<Own> extends Choice<Own> {
  multi?: false;
  value?: Value | null;
  onSelect?: (value: Own) => void;
}

interface ManyChoices<Own> extends Choice<Own> {
  multi: true;
  /** The chosen values, as a list or as text separated by commas. */
  value?: Value[] | string | null;
  onSelect?: (values: Own[]) => void;
}

export type RadioButtonGroupProps<Own = Value> = OneChoice<Own> | ManyChoices<Own>;

/** Compares as text, because stores and back-ends may turn numbers into texts. */
const same = (a: unknown, b: unknown) => String(a) === String(b);

function chosenValues({ value, multi }: Pick<RadioButtonGroupProps, 'value' | 'multi'>): Value[] {
  if (value === undefined || value === null || (multi && value === '')) return [];
  if (Array.isArray(value)) return value;
  return multi ? String(value).split(',') : [value];
}

/**
 * A row of options to choose one, or with `multi` several. As the `input` of a `Field` it needs no title: the label
 * of the field names it.
 */
export function RadioButtonGroup<Own extends Value>(props: RadioButtonGroupProps<Own>) {
  const { options, title, hideTitle, multi } = props;
  const fieldLabel = useContext(FieldLabelContext);
  const isInField = fieldLabel !== null;
  // Shows a press at once, until the next render of the screen.
  const [pressed, setPressed] = useState<{ props: object; values: Value[] }>();
  const values = pressed?.props === props ? pressed.values : chosenValues(props);

  const press = (value: Own) => {
    const chosen = values.some((other) => same(other, value));
    if (!multi && chosen) return;
    const next = !multi
      ? [value]
      : chosen
        ? values.filter((other) => !same(other, value))
        : [...values, value];
    setPressed({ props, values: next });
    if (multi) props.onSelect?.(next as Own[]);
    else props.onSelect?.(value);
  };
  return (
    <View
      accessibilityRole={multi ? undefined : 'radiogroup'}
      accessibilityLabel={title || fieldLabel || undefined}
      style={[local.group, isInField && local.groupInField, props.radioButtonGroupStyle]}
    >
      {!hideTitle && !!title && <Text style={[local.text, props.titleStyle]}>{title}</Text>}
      {options.map(({ label, value }, index) => {
        const chosen = values.some((other) => same(other, value));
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
