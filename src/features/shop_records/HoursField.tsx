/*
 * Shows an opening and a closing time side by side in one form row, each of which opens its own
 * time picker. `HoursRow` puts two `TimeCell`s into the input part of a `Field`, and each cell
 * reports a picked time straight to its own callback. No time is kept here: the parent must store
 * the new value and pass it back before the row shows it.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Field, type FieldProps } from '#components/form/Field.tsx';
import type { PickerRef } from '#components/picker/Picker.tsx';
import { shortTime, TimePicker } from '#components/picker/TimePicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface TimeCellProps {
  /**
   * Serves as the picker's title and as the start of the spoken label, so it has to tell the two
   * cells apart.
   */
  label: string;
  /** Such as "07:45:00". */
  value?: string;
  onChange: (value: string) => void;
}

/** One of the two times in the row, not a cell of its own. */
function TimeCell({ label, value, onChange }: TimeCellProps) {
  // The picker is mounted beside the text from the start and opened through this ref. The `?.`
  // makes a press do nothing while the ref is still null.
  const picker = useRef<PickerRef>(null);
  return (
    <>
      <Touchable
        accessibilityLabel={`${label} ${shortTime(value)}`}
        hitSlop={12}
        onPress={() => picker.current?.show()}
      >
        <Text style={local.time}>{shortTime(value) || '请选择'}</Text>
      </Touchable>
      <TimePicker ref={picker} title={label} value={value} onChange={onChange} />
    </>
  );
}

/**
 * Of the field's own props only `border` is accepted, and `HoursRow` hands it on.
 */
interface HoursFieldProps extends Pick<FieldProps, 'border'> {
  label: string;
  openTime?: string;
  closeTime?: string;
  /**
   * Each callback gets a single time, so the parent has to keep the other one when it stores the
   * change.
   */
  onOpenTime: (time: string) => void;
  onCloseTime: (time: string) => void;
}

/**
 * The row's label is extended for each cell: '营业时间' becomes '营业时间开始' and '营业时间结束'.
 */
function HoursRow({
  label,
  openTime,
  closeTime,
  onOpenTime,
  onCloseTime,
  border,
}: HoursFieldProps) {
  return (
    <Field
      label={label}
      border={border}
      input={
        <>
          <TimeCell label={`${label}开始`} value={openTime} onChange={onOpenTime} />
          <Text style={local.until}>至</Text>
          <TimeCell label={`${label}结束`} value={closeTime} onChange={onCloseTime} />
        </>
      }
    />
  );
}

/** A form row for the opening time and the closing time of a shop. A `CellGroup` recognises its cells by `isCell`. */
export const HoursField = Object.assign(HoursRow, { isCell: true });

/**
 * The word between the times has the same line height as the times, which keeps the three texts
 * level.
 */
const local = StyleSheet.create({
  time: {
    ...styles.number,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.CELL_LINE_HEIGHT,
    color: Theme.DEPUTY_COLOR,
  },
  until: {
    marginHorizontal: Theme.PADDING_MD,
    lineHeight: Theme.CELL_LINE_HEIGHT,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
