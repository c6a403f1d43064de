/*
 * Lets the user choose a range of days in a full-screen calendar window. The range lives in a
 * single state: a press replaces it with the result of `rangeAfterPress`, and `typeOfCell` derives
 * the look of the cells from it. The texts in `startDate` and `untilDate` are read only in
 * `open()`, and days are turned back into "YYYY-MM-DD" for the callbacks. A parent opens, cancels
 * and clears the picker through its ref.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import {
  type CalendarOptions,
  CalendarWindow,
  type CalendarWindowRef,
  ClearButton,
  isNarrow,
} from './CalendarWindow';
import { type Day, dayTitle, readDay, weekdayTitle, writeDay } from './months';
import { type DayRange, type RangeRules, rangeAfterPress, typeOfCell } from './range';

export interface DateRangePickerRef {
  /** Opens the calendar with the range of `startDate` and `untilDate`. */
  open(): void;
  /** Closes the calendar without calling `onConfirm`. */
  cancel(): void;
  /** Clears the chosen days. */
  clear(): void;
}

export interface DateRangePickerProps extends CalendarOptions, RangeRules {
  ref?: Ref<DateRangePickerRef>;
  /** First day of the range at each opening, as "YYYY-MM-DD". */
  startDate?: string | null;
  /** Last day of the range at each opening. */
  untilDate?: string | null;
  /** A note above the days. */
  infoText?: string;
  /**
   * Replaces the default style instead of being merged with it, so colour and font size have to be
   * given again.
   */
  infoStyle?: StyleProp<TextStyle>;
  infoContainerStyle?: StyleProp<ViewStyle>;
  /** Called for each day pressed, with the days chosen so far, as "YYYY-MM-DD". */
  onSelect?: (first?: string, last?: string) => void;
  /** Called with the confirmed range. A single chosen day is a range of one day. */
  onConfirm?: (range: { startDate: string; untilDate: string }) => void;
}

/** A full-screen calendar for a range of days. */
export function DateRangePicker({
  ref,
  startDate,
  untilDate,
  minDate,
  maxDate,
  ignoreMinDate,
  availableDates,
  infoText,
  infoStyle = local.infoText,
  infoContainerStyle = local.info,
  onSelect,
  onConfirm,
  ...options
}: DateRangePickerProps) {
  const window = useRef<CalendarWindowRef>(null);
  // Days are held here as "YYYYMMDD". Cancelling leaves the state as it is, and the next `open()`
  // overwrites it.
  const [range, setRange] = useState<DayRange>({});
  const { first, last } = range;
  const clear = () => setRange({});
  // Without a dependency list the handle is rebuilt after each render, so `open()` sees the latest
  // `startDate` and `untilDate`.
  useImperativeHandle(ref, () => ({
    open() {
      // A missing or invalid date becomes undefined, so the calendar may open with no range or
      // with only one end of it.
      const initial = { first: readDay(startDate), last: readDay(untilDate) };
      setRange(initial);
      // Takes the day from `initial`, because `range` still holds the days from before `setRange`
      // until the next render.
      window.current!.open(initial.first);
    },
    cancel: () => window.current!.cancel(),
    clear,
  }));

  const narrow = isNarrow(useWindowDimensions().width);
  // The later style wins, so a narrow screen lowers the font size from 24 to 20.
  const resultText = [local.resultText, narrow && local.smallText];
  const drawDay = (day: Day | undefined, placeholder: string) => (
    <>
      <Text style={resultText}>{day ? dayTitle(day) : placeholder}</Text>
      <Text style={resultText}>{day ? weekdayTitle(day) : '日 期'}</Text>
    </>
  );
  // These dates are compared as texts with the days of the cells, so they must be "YYYYMMDD",
  // unlike `startDate` and `untilDate`.
  const rules = { minDate, maxDate, ignoreMinDate, availableDates };
  return (
    <CalendarWindow
      {...options}
      ref={window}
      clearButton={(first || last) && <ClearButton onPress={clear} />}
      typeOf={(cell) => typeOfCell(cell, range, rules)}
      onPressDay={(day) => {
        // Kept in a variable because `onSelect` needs the new days before the next render. If
        // 20240310 to 20240312 is chosen and all days are available, a press on 20240315 reports
        // "2024-03-15" and undefined. A press that clears the range reports undefined twice.
        const next = rangeAfterPress(range, day, availableDates);
        setRange(next);
        onSelect?.(next.first && writeDay(next.first), next.last && writeDay(next.last));
      }}
      canConfirm={!!first}
      onConfirm={() =>
        first && onConfirm?.({ startDate: writeDay(first), untilDate: writeDay(last ?? first) })
      }
    >
      <View style={local.result}>
        <View style={local.half}>{drawDay(first, '开 始')}</View>
        <View style={[local.slash, { width: narrow ? 70 : 80 }]} />
        <View style={[local.half, local.right]}>{drawDay(last, '结 束')}</View>
      </View>
      {!!infoText && (
        <View style={infoContainerStyle}>
          <Text style={infoStyle}>{infoText}</Text>
        </View>
      )}
    </CalendarWindow>
  );
}

const local = StyleSheet.create({
  result: { ...styles.layoutRowSpaceBetweenCenter, height: 100, paddingHorizontal: 15 },
  half: { flex: 1 },
  right: { alignItems: 'flex-end' },
  resultText: { marginVertical: 4, fontSize: 24, fontWeight: '200', color: Theme.WHITE },
  smallText: { fontSize: 20 },
  slash: {
    height: StyleSheet.hairlineWidth,
    backgroundColor: Theme.WHITE,
    transform: [{ rotate: '-45deg' }],
  },
  info: {
    alignSelf: 'flex-end',
    marginRight: 20,
    paddingHorizontal: 20,
    paddingVertical: 5,
    borderRadius: 20,
    backgroundColor: 'green',
  },
  infoText: { fontSize: 13, color: Theme.WHITE },
});
