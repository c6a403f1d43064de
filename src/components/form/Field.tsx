import { createContext, type ReactElement, type Ref, useRef } from 'react';
import {
  type DimensionValue,
  type KeyboardTypeOptions,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import { Helper } from '#shell/common/helper.ts';
import { Theme } from '#shell/common/theme.ts';
import { Cell, type CellProps, type CellRef } from '../layout/Cell';
import { Text, TextInput, type TextInputProps } from '../text/Text';

type FieldType = 'text' | 'textarea' | 'tel' | 'email' | 'number' | 'digit';

export interface FieldProps extends Omit<CellProps, 'ref' | 'title' | 'value' | 'label' | 'icon'> {
  label?: string | ReactElement;
  /** Width of the label. By default all labels are equally wide, so that the inputs line up. */
  labelWidth?: DimensionValue;
  /** Chooses the keyboard. A "textarea" also takes several lines. */
  type?: FieldType;
  value?: string | null;
  placeholder?: string;
  /** Height of the input in lines. */
  rows?: number;
  maxLength?: number;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  inputAlign?: 'left' | 'center' | 'right';
  readonly?: boolean;
  disabled?: boolean;
  /** Rewrites the text on every change. */
  formatter?: (text: string) => string;
  /** Has no effect: the formatter always runs on every change. */
  formatTrigger?: 'onBlur' | 'onChange';
  onChange?: (text: string) => void;
  /** Runs when the text input loses the focus. */
  onBlur?: () => void;
  /** Drawn in place of the text input. */
  input?: ReactElement;
  /** A picker that opens when the row is pressed. */
  popup?: ReactElement<{ ref?: Ref<{ show(): void }> }>;
  leftIcon?: CellProps['icon'];
  inputStyle?: StyleProp<TextStyle>;
}

/** The label of the `Field` around a component. Empty if the label is an element, null outside a field. */
export const FieldLabelContext = createContext<string | null>(null);

function FormRow({
  label,
  labelWidth = Theme.FIELD_LABEL_WIDTH,
  type = 'text',
  value,
  placeholder,
  rows = 1,
  maxLength,
  autoCapitalize,
  inputAlign = 'left',
  readonly = false,
  disabled = false,
  formatter,
  formatTrigger: _,
  onChange,
  onBlur,
  onPress,
  input,
  popup,
  leftIcon,
  inputStyle,
  titleStyle,
  titleTextStyle,
  valueTextStyle,
  ...cell
}: FieldProps) {
  const row = useRef<CellRef<{ show(): void }>>(null);
  const textInput = useRef<TextInput>(null);

  const change = (text: string) => {
    // A mobile number is complete with its 11th digit.
    if (type === 'tel' && text.length === 11) textInput.current?.blur();
    onChange?.(formatter ? formatter(text) : text);
  };
  const textStyle = [
    local.text,
    { textAlign: inputAlign },
    disabled && local.disabled,
    inputStyle,
    valueTextStyle,
  ];
  const multiline = type === 'textarea' || rows > 1;

  const drawInput = () => {
    if (input) {
      const justifyContent = Helper.align2justify(inputAlign);
      return (
        <FieldLabelContext value={typeof label === 'string' ? label : ''}>
          <View style={[local.customInput, { justifyContent }]}>{input}</View>
        </FieldLabelContext>
      );
    }
    // Unlike an input, a text wraps, and leaves presses to the row.
    if (readonly || disabled) {
      return (
        <Text style={[local.lines, textStyle, !value && local.placeholder]}>
          {value || placeholder}
        </Text>
      );
    }
    return (
      <TextInput
        ref={textInput}
        value={value ?? ''}
        onChangeText={change}
        onBlur={onBlur}
        placeholder={placeholder}
        placeholderTextColor={PLACEHOLDER_COLOR}
        accessibilityLabel={typeof label === 'string' ? label : placeholder}
        keyboardType={keyboards[type]}
        maxLength={maxLength}
        autoCapitalize={autoCapitalize}
        multiline={multiline}
        numberOfLines={rows}
        clearButtonMode="while-editing"
        underlineColorAndroid="transparent"
        textAlignVertical={multiline ? 'top' : 'center'}
        style={[
          // A single line would stand too low with a line height.
          multiline && local.lines,
          textStyle,
          local.input,
          { height: rows * Theme.CELL_LINE_HEIGHT + 2 * Theme.CELL_VERTICAL_PADDING },
        ]}
      />
    );
  };
  const openPopup = disabled ? undefined : () => row.current?.extra?.show();
  return (
    <Cell
      {...cell}
      ref={row}
      icon={leftIcon}
      title={label}
      titleStyle={[local.label, { width: labelWidth, maxWidth: labelWidth }, titleStyle]}
      titleTextStyle={[local.labelText, titleTextStyle]}
      value={drawInput()}
      extra={popup}
      onPress={popup ? openPopup : onPress}
    />
  );
}

/**
 * A form row with a label and a text input, or another element as `input`. To choose a value on another screen:
 * `<Field readonly isLink label="接班人" value={name} onPress={choose} />`. To choose a value in a picker, pass the
 * picker as `popup`. A `CellGroup` recognises its cells by `isCell`.
 */
export const Field = Object.assign(FormRow, { isCell: true });

const PLACEHOLDER_COLOR = '#d3d3d3';

const keyboards: Record<FieldType, KeyboardTypeOptions> = {
  text: 'default',
  textarea: 'default',
  tel: 'phone-pad',
  email: 'email-address',
  number: 'numeric',
  digit: Platform.OS === 'ios' ? 'number-pad' : 'numeric',
};

const local = StyleSheet.create({
  // The label keeps its width. Where the row gets narrow, the input shrinks.
  label: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', paddingRight: Theme.PADDING_SM },
  labelText: { fontSize: Theme.BASE_FONT_SIZE },
  text: {
    flex: 1,
    minWidth: 0,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.TEXT_COLOR,
  },
  lines: { lineHeight: Theme.CELL_LINE_HEIGHT },
  disabled: { color: Theme.GRAY_5 },
  placeholder: { color: PLACEHOLDER_COLOR },
  customInput: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  // The input is as high as the row, so that a press anywhere beside the label starts typing.
  input: {
    marginVertical: -Theme.CELL_VERTICAL_PADDING,
    paddingVertical: Theme.CELL_VERTICAL_PADDING,
    paddingHorizontal: 0,
  },
});
