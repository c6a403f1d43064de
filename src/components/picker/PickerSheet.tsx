import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { NavBar } from '../bars/NavBar';
import { Popup, type PopupProps, type PopupRef } from '../popups/Popup';
import { Text } from '../text/Text';
import { useWheels, type WheelsFor, type WheelsState } from './use_wheels';
import { Wheels } from './Wheels';

export interface PickerRef {
  /** Opens the picker with the given values, or with `value`, or with `defaultValue`. */
  show(values?: unknown[]): void;
  hide(): void;
  /** Sets the value of a column. `onChange` isn't called. */
  onSelect(value: unknown, column: number): void;
}

/** The chosen values and options, from the left column to the right. */
export interface PickerChoice<Value = unknown> {
  selectedValues: Value[];
  selectedOptions: (object | undefined)[];
}

export interface PickerSheetProps<Value = unknown> extends Pick<PopupProps, 'onClosed'> {
  ref?: Ref<PickerRef>;
  title?: string;
  confirmText?: string;
  cancelText?: string;
  value?: Value[];
  defaultValue?: Value[];
  /** Number of visible rows. */
  visibleItemCount?: number;
  /** Called when a wheel has been turned. */
  onChange?: (choice: PickerChoice<Value> & { columnIndex: number }) => void;
  /** Called when the user presses the cancel button. */
  onCancel?: () => void;
  /** Called with the choice. Return false to keep the picker open. */
  onConfirm?: (choice: PickerChoice<Value>) => unknown;
}

/** The sheet of all pickers with wheels. It has a confirm and a cancel button. */
export function PickerSheet<Value>({
  ref,
  title,
  confirmText = '确认',
  cancelText = '取消',
  value,
  defaultValue = [],
  visibleItemCount = 5,
  wheelsFor,
  labels,
  onChange,
  onCancel,
  onConfirm,
  onClosed,
}: PickerSheetProps<Value> & {
  wheelsFor: WheelsFor<Value>;
  /** Names of the columns for screen readers. */
  labels?: string[];
}) {
  const popup = useRef<PopupRef>(null);
  const { wheels, setValues, turn, confirm: confirmWheels } = useWheels(wheelsFor);
  const hide = () => popup.current!.hide();
  useImperativeHandle(ref, () => ({
    show(values: Value[] = value ?? defaultValue) {
      setValues(values);
      popup.current!.show();
    },
    hide,
    onSelect: (chosen: Value, column) => void turn(column, chosen),
  }));

  const confirm = () => {
    // Null if a wheel that is still turning changes another column. The picker then stays open to show that change.
    const confirmed = confirmWheels();
    if (confirmed && onConfirm?.(toPickerChoice(confirmed)) !== false) hide();
  };
  const cancel = () => {
    hide();
    onCancel?.();
  };
  return (
    <Popup ref={popup} round onClosed={onClosed} style={local.sheet}>
      <NavBar
        backButton={false}
        border={false}
        safeAreaInsetTop={false}
        style={local.toolbar}
        title={
          !!title && (
            <Text numberOfLines={1} accessibilityRole="header" style={local.title}>
              {title}
            </Text>
          )
        }
        left={
          <NavBar.Button
            text={cancelText}
            color={Theme.PICKER_CANCEL_ACTION_COLOR}
            style={local.action}
            onPress={cancel}
          />
        }
        right={
          <NavBar.Button
            text={confirmText}
            color={Theme.PICKER_CONFIRM_ACTION_COLOR}
            style={local.action}
            onPress={confirm}
          />
        }
      />
      <Wheels
        {...wheels}
        // A single wheel is named after the title.
        labels={labels ?? (wheels.columns.length === 1 && title ? [title] : undefined)}
        rowHeight={WHEELS_HEIGHT / visibleItemCount}
        style={local.wheels}
        onTurn={(columnIndex, turnedTo) => {
          const choice = toPickerChoice(turn(columnIndex, turnedTo));
          onChange?.({ ...choice, columnIndex });
        }}
      />
    </Popup>
  );
}

const toPickerChoice = <Value,>({ columns, values }: WheelsState<Value>): PickerChoice<Value> => ({
  selectedValues: values,
  selectedOptions: columns.map(
    (options, column) => options.find((option) => option.value === values[column])?.source,
  ),
});

const WHEELS_HEIGHT = 220;

const local = StyleSheet.create({
  sheet: { height: 300 },
  toolbar: { width: '100%', height: Theme.PICKER_TOOLBAR_HEIGHT },
  title: {
    maxWidth: 200,
    fontSize: Theme.PICKER_TITLE_FONT_SIZE,
    fontWeight: Theme.PICKER_TITLE_FONT_WEIGHT,
    lineHeight: Theme.PICKER_TITLE_LINE_HEIGHT,
    color: Theme.TEXT_COLOR,
  },
  action: { paddingHorizontal: Theme.PICKER_ACTION_PADDING },
  wheels: { height: WHEELS_HEIGHT, marginVertical: 10, marginHorizontal: Theme.H_SPACING_LG },
});
