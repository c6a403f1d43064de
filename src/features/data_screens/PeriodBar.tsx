import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#components/buttons/Press.tsx';
import { DateRangePicker, type DateRangePickerRef } from '#components/calendar/DateRangePicker.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { DateRanges } from '../shop_data/date_ranges';
import { calendarMonths, type PeriodChoice } from './period';

interface PillsProps<Value> {
  options: readonly { label: string; value: Value }[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  onWhite?: boolean;
}

/** Choices side by side, on a bar in the primary colour unless they stand on a card. */
export const Pills = <Value extends string>({
  options,
  chosen,
  onChoose,
  onWhite,
}: PillsProps<Value>) =>
  options.map(({ label, value }) => {
    const isChosen = value === chosen;
    return (
      <Press
        key={value}
        accessibilityState={{ selected: isChosen }}
        disabled={isChosen}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => onChoose(value)}
        style={[
          local.pill,
          isChosen && local.chosen,
          onWhite && local.pillOnWhite,
          onWhite && isChosen && local.chosenOnWhite,
        ]}
      >
        <Text
          style={[
            local.text,
            isChosen !== !!onWhite && (onWhite ? local.textOnWhite : local.chosenText),
          ]}
        >
          {label}
        </Text>
      </Press>
    );
  });

export const Bar = ({ children }: { children: ReactNode }) => (
  <View style={local.bar}>{children}</View>
);

export const BarLabel = ({ text }: { text: string }) => <Text style={local.text}>{text}</Text>;

const months = [
  { label: '本月', value: DateRanges.CURRENT_MONTH },
  { label: '上月', value: DateRanges.LAST_MONTH },
];

interface MonthPillsProps {
  period: PeriodChoice;
  onWhite?: boolean;
}

export const MonthPills = ({ period: { dateRange, choose }, onWhite }: MonthPillsProps) => (
  <Pills
    options={months}
    chosen={months.find(({ value }) => value === dateRange)?.value}
    onChoose={choose}
    onWhite={onWhite}
  />
);

interface PeriodBarProps {
  period: PeriodChoice;
  /** Offers single days too. */
  calendar?: boolean;
  /** Stands before the months. */
  children?: ReactNode;
}

/** Chooses the period of a screen's figures. */
export function PeriodBar({ period, calendar, children }: PeriodBarProps) {
  const picker = useRef<DateRangePickerRef>(null);
  const { startDate, endDate, chooseDays } = period;
  return (
    <Bar>
      {children}
      <MonthPills period={period} />
      {calendar && (
        <>
          <Press accessibilityLabel="选择日期" hitSlop={11} onPress={() => picker.current?.open()}>
            <Glyph name="calendar" size={22} color={Theme.WHITE} />
          </Press>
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

const BLUE = '#517EFF';

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowStartCenter,
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  pill: {
    ...styles.layoutCenterCenter,
    flex: 1,
    minWidth: 44,
    height: 28,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: Theme.WHITE,
  },
  chosen: { backgroundColor: Theme.WHITE },
  text: { fontSize: 14, color: Theme.WHITE },
  chosenText: { color: BLUE },
  pillOnWhite: { borderColor: Theme.DEPUTY_COLOR },
  chosenOnWhite: { backgroundColor: Theme.DEPUTY_COLOR },
  textOnWhite: { color: Theme.DEPUTY_COLOR },
});
