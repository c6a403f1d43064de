import { createContext, type ReactElement, type Ref, useRef } from 'react';
import {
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
  labelWidth?: TextStyle['maxWidth'] & TextStyle['width'];
  /** Chooses the keyboard. */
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

/** The field's label, as a name for its `input`. Null outside a field. */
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
          <View style={[local.given, { justifyContent }]}>{input}</View>
        </FieldLabelContext>
      );
    }
    // A readonly value is drawn as text: so a long one wraps, and the row takes its presses.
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
        // A single line is centred by itself. A line height would push it down.
        textAlignVertical={multiline ? 'top' : 'center'}
        style={[
          multiline && local.lines,
          textStyle,
          local.input,
          { height: rows * Theme.CELL_LINE_HEIGHT + 2 * Theme.CELL_VERTICAL_PADDING },
        ]}
      />
    );
  };
  const open = popup && !disabled ? () => row.current?.extra?.show() : undefined;
  return (
    <Cell
      {...cell}
      ref={row}
      icon={leftIcon}
      title={label}
      titleStyle={[local.label, rigid, { width: labelWidth, maxWidth: labelWidth }, titleStyle]}
      titleTextStyle={[local.labelText, titleTextStyle]}
      value={drawInput()}
      extra={popup}
      onPress={popup ? open : onPress}
    />
  );
}

/**
 * A form row with a label and a text input, or another element as `input`. To choose a value on another screen:
 * `<Field readonly isLink label="接班人" value={name} onPress={choose} />`. To choose it in a picker, pass that as
 * `popup`.
 */
export const Field = Object.assign(FormRow, { isCell: true });

/** The label keeps its width; other elements in the row take theirs from the input. */
const rigid = { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' } as const;

const PLACEHOLDER_COLOR = '#d3d3d3';

const keyboards: Record<FieldType, KeyboardTypeOptions> = {
  text: 'default',
  textarea: 'default',
  tel: 'phone-pad',
  email: 'email-address',
  number: 'numeric',
  get digit() {
    return Platform.OS === 'ios' ? 'number-pad' : 'numeric';
  },
};

const local = StyleSheet.create({
  label: { paddingRight: Theme.PADDING_SM },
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
  given: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  // The input is as high as the row, so that a press anywhere in it is enough.
  input: {
    marginVertical: -Theme.CELL_VERTICAL_PADDING,
    paddingVertical: Theme.CELL_VERTICAL_PADDING,
    paddingHorizontal: 0,
  },
});
