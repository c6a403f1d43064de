/*
 * Lets the user choose a day by two tabs or by a calendar, and reports it through onChange. The
 * bar keeps no date itself: the parent passes date back in, and the tabs, the button's text and
 * the calendar all follow from it. Picking today or tomorrow in the calendar therefore marks the
 * matching tab as well.
 */
import dayjs from 'dayjs';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { CalendarPicker, type CalendarPickerRef } from '#components/calendar/CalendarPicker.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { parseDateRange, SwimDateRangeKeys } from '../store/desk_rules';

interface DayBarProps {
  /**
   * Compared as a string with the dates from parseDateRange, so it must have their format;
   * otherwise no tab would be marked.
   */
  date: string;
  onChange: (date: string) => void;
  /** Text of the date button while today or tomorrow is chosen. */
  placeholder?: string;
}

/** Chooses today, tomorrow or a day of the calendar. */
export function DayBar({ date, onChange, placeholder = '选择日期' }: DayBarProps) {
  const calendar = useRef<CalendarPickerRef>(null);
  // Computed at each render, so the tabs move on to the new day with the first render after
  // midnight.
  const days = [
    { label: '当日', value: parseDateRange(SwimDateRangeKeys.CURRENT_DAY).date },
    { label: '明日', value: parseDateRange(SwimDateRangeKeys.NEXT_DAY).date },
  ];
  // True only if the date is neither of the two days; then the button shows the date itself
  // instead of the placeholder.
  const isOtherDay = days.every(({ value }) => value !== date);
  // The calendar covers four months, from the previous one to two ahead: in May, April to July.
  return (
    <View style={local.bar}>
      <PlainTabs
        options={days}
        chosen={date}
        onChoose={onChange}
        hitSlop={8}
        tabStyle={local.pill}
        chosenStyle={local.on}
        textStyle={local.pillText}
        chosenTextStyle={local.onText}
      />
      <Touchable hitSlop={8} onPress={() => calendar.current?.open()} style={local.date}>
        <Glyph name="calendar" size={18} color={Theme.DEPUTY_COLOR} />
        <Text style={local.dateText}>{isOtherDay ? date : placeholder}</Text>
      </Touchable>
      <CalendarPicker
        // The calendar reads `date` only at first, so another date needs a new calendar.
        key={date}
        ref={calendar}
        date={date}
        minMonth={dayjs().subtract(1, 'month').format('YYYYMM')}
        maxMonth={dayjs().add(2, 'month').format('YYYYMM')}
        onConfirm={onChange}
      />
    </View>
  );
}

/**
 * The pill's radius of 15 is half its height, which rounds the ends fully. The automatic left
 * margin pushes the date button to the right edge.
 */
const local = StyleSheet.create({
  bar: {
    ...styles.layoutRow,
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    minHeight: 48,
    paddingHorizontal: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  pill: {
    ...styles.layoutCenterCenter,
    height: 30,
    minWidth: 64,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Theme.DEPUTY_COLOR,
  },
  on: { backgroundColor: Theme.DEPUTY_COLOR },
  pillText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  onText: { color: Theme.WHITE },
  date: { ...styles.layoutRow, alignItems: 'center', gap: 4, marginLeft: 'auto' },
  dateText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
});
