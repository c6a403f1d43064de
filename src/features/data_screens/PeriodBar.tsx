/*
 * Supplies the coloured bar above the figures and the controls that choose their period. The
 * parent owns the period: the pills and the calendar read the current choice from it and report a
 * new one through its chooseMonth and chooseDays. The bar and its label stand on their own, so
 * screens can also fill them with other controls.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pills } from '#components/bars/Pills.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { DateRangePicker, type DateRangePickerRef } from '#components/calendar/DateRangePicker.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { DateRanges } from '../shop_data/date_ranges';
import { calendarMonths, type PeriodChoice } from './period';

/** A coloured bar above the figures. */
export const Bar = ({ children }: { children: ReactNode }) => (
  <View style={local.bar}>{children}</View>
);

export const BarLabel = ({ text }: { text: string }) => <Text style={local.text}>{text}</Text>;

/**
 * The values are the ones that dateRange is compared with, so a pill lights up when the period
 * holds its value.
 */
const months = [
  { label: '本月', value: DateRanges.CURRENT_MONTH },
  { label: '上月', value: DateRanges.LAST_MONTH },
];

interface MonthPillsProps {
  period: PeriodChoice;
  onWhite?: boolean;
}

/**
 * Days picked in the calendar belong to neither month, so a custom range is passed on as undefined
 * and no pill is marked.
 */
export const MonthPills = ({ period: { dateRange, chooseMonth }, onWhite }: MonthPillsProps) => (
  <Pills
    options={months}
    chosen={dateRange === DateRanges.CUSTOM ? undefined : dateRange}
    onChoose={chooseMonth}
    onWhite={onWhite}
  />
);

interface PeriodBarProps {
  period: PeriodChoice;
  /** Adds a calendar, in which the user picks the first and last day. */
  calendar?: boolean;
  /** Shown before the months. */
  children?: ReactNode;
}

/** A bar that chooses the period of the figures. */
export function PeriodBar({ period, calendar, children }: PeriodBarProps) {
  // Hooks must run on each render, so the ref exists even without a calendar. It stays null until
  // the picker is mounted, hence the optional call when the icon is pressed.
  const picker = useRef<DateRangePickerRef>(null);
  // The picker calls the last day untilDate and the period calls it endDate, so the name is
  // translated both on the way in and in onConfirm.
  const { startDate, endDate, chooseDays } = period;
  return (
    <Bar>
      {children}
      <MonthPills period={period} />
      {calendar && (
        <>
          <Touchable
            accessibilityLabel="选择日期"
            hitSlop={11}
            onPress={() => picker.current?.open()}
          >
            <Glyph name="calendar" size={22} color={Theme.WHITE} />
          </Touchable>
          <DateRangePicker
            ref={picker}
            {...calendarMonths()}
            startDate={startDate}
            untilDate={endDate}
            onConfirm={({ startDate, untilDate }) => chooseDays({ startDate, endDate: untilDate })}
          />
        </>
      )}
    </Bar>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowStartCenter,
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  text: { fontSize: 14, color: Theme.WHITE },
});
