import dayjs from 'dayjs';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { insets } from '#shell/common/insets.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { Overlay } from '../overlay/Overlay';
import { type DateColumn, dateChoice, numbers } from './date_choice';
import { useWheels } from './use_wheels';
import { Wheels } from './Wheels';
import type { WheelOption } from './wheel_motion';

export const MONTHS = '一二三四五六七八九十'
  .split('')
  .concat('十一', '十二')
  .map((name, i) => ({ label: `${name}月`, value: String(i + 1).padStart(2, '0') }));

export interface SimpleDatePickerRef {
  show(): void;
  /** The picker never closes by itself, neither after a choice nor when the user cancels. */
  hide(): void;
}

interface SharedProps {
  ref?: Ref<SimpleDatePickerRef>;
  /** Where the wheels start, as "YYYY-MM" or "YYYY-MM-DD". Today by default. */
  currentDate?: string;
  /** Any value other than "MONTH" hides the month wheel. */
  currentTab?: string;
  /** Called with false when the user cancels. */
  setModalVisible?: (visible: boolean) => void;
}

export interface SimpleDatePickerProps extends SharedProps {
  /** Called with the confirmed month. `month` has two digits. */
  selectedDate?: (year: number, month: string) => void;
}

export interface SelectDatePickerProps extends SharedProps {
  /** Called with the confirmed day. `month` and `day` have two digits. */
  selectedDate?: (year: number, month: string, day: string) => void;
}

/** Chooses a month, up to the current one. */
export function SimpleDatePicker(props: SimpleDatePickerProps) {
  return <PastDatePicker {...props} columns={['year', 'month']} />;
}

/** Chooses a day, up to today. */
export function SelectDatePicker(props: SelectDatePickerProps) {
  return <PastDatePicker {...props} columns={['year', 'month', 'day']} />;
}

const FIRST_DAY = new Date(2002, 0, 1);
const labels: Record<DateColumn, string> = { year: '年', month: '月', day: '日' };

function options(column: DateColumn, first: number, last: number): WheelOption<string | number>[] {
  if (column === 'year') {
    // The newest year stands at the top.
    return numbers(first, last)
      .reverse()
      .map((year) => ({ text: `${year}年`, value: year }));
  }
  if (column === 'month') {
    return MONTHS.slice(first - 1, last).map(({ label, value }) => ({ text: label, value }));
  }
  return numbers(first, last).map((day) => ({
    text: `${day}日`,
    value: String(day).padStart(2, '0'),
  }));
}

function PastDatePicker({
  ref,
  currentDate,
  currentTab = 'MONTH',
  setModalVisible,
  selectedDate: onConfirm,
  columns,
}: SharedProps & {
  selectedDate?: (year: number, month: string, day: string) => void;
  columns: DateColumn[];
}) {
  const [visible, setVisible] = useState(false);
  useImperativeHandle(
    ref,
    () => ({ show: () => setVisible(true), hide: () => setVisible(false) }),
    [],
  );
  const wheelsFor = ([year, month, day]: (string | number)[]) => {
    const wanted = { year: Number(year), month: Number(month), day: Number(day) };
    const { offered, chosen } = dateChoice(wanted, { min: FIRST_DAY, max: new Date(), options });
    return {
      columns: columns.map((column) => offered[column]),
      values: columns.map((column) => chosen[column]),
    };
  };
  const startDate = dayjs(currentDate || undefined).format('YYYY-MM-DD');
  const { wheels, turn, confirm: confirmWheels } = useWheels(wheelsFor, startDate.split('-'));
  const { height } = useWindowDimensions();
  const cancel = () => setModalVisible?.(false);
  const confirm = () => {
    // Null if another wheel changes too, such as the day with the month. The user sees that first, and confirms again.
    const choice = confirmWheels();
    if (choice) onConfirm?.(...(choice.values as [number, string, string]));
  };
  return (
    <Overlay visible={visible} duration={0} onPressOutside={cancel}>
      <View
        style={[
          local.panel,
          {
            height: Math.max(MIN_HEIGHT, 0.32 * height),
            paddingBottom: Math.max(PADDING, insets.bottom),
          },
        ]}
      >
        <Wheels
          {...wheels}
          labels={columns.map((column) => labels[column])}
          hiddenColumn={currentTab === 'MONTH' ? undefined : columns.indexOf('month')}
          rowHeight={36}
          style={local.wheels}
          onTurn={turn}
        />
        <View style={local.buttons}>
          <Button
            text="取消"
            style={[local.button, local.cancel]}
            textStyle={local.buttonText}
            onPress={cancel}
          />
          <Button
            text="确定"
            style={[local.button, local.confirm]}
            textStyle={[local.buttonText, local.confirmText]}
            onPress={confirm}
          />
        </View>
      </View>
    </Overlay>
  );
}

/** Height of the panel on low windows. A `minHeight` in the style would push it beyond the lower edge of phones. */
const MIN_HEIGHT = 250;
const PADDING = Platform.OS === 'ios' ? 24 : 12;

const local = StyleSheet.create({
  panel: {
    paddingHorizontal: 16,
    paddingTop: PADDING,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  wheels: { flex: 1, marginBottom: Platform.OS === 'ios' ? 16 : 8 },
  buttons: { ...styles.layoutRowCenterCenter, gap: 28 },
  button: { height: 36, paddingHorizontal: 32, borderWidth: 0, borderRadius: 4 },
  buttonText: { fontSize: 14 },
  cancel: { backgroundColor: '#e0e0e0' },
  confirm: { backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  confirmText: { color: Theme.WHITE },
});
