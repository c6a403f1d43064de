/*
 * Draws the controls that set the date and the order of a leaderboard. The current choice comes in
 * through `filter` and changes go out through the callbacks, so the row itself keeps just a ref to
 * its date picker. A new date comes either from the arrows, which compute it from the shown date,
 * or from the picker, which is hidden before the date is passed on. Both paths end in
 * `chooseDate`, with the date as text.
 */
import dayjs from 'dayjs';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import {
  SelectDatePicker,
  SimpleDatePicker,
  type SimpleDatePickerRef,
} from '#components/picker/SimpleDatePicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import { dateFieldOf, type Filter, type SortKey, sortKeyOf } from './filter';

const periods = [
  { label: '日', value: 'day' },
  { label: '月', value: 'month' },
] as const;

interface LeaderboardFilterProps {
  filter: Filter;
  choosePeriod: (period: Filter['period']) => void;
  /**
   * Gets the date as text like "2026-11-08" for a day or "2026-11" for a month, so the period in
   * `filter` decides which of the two is meant.
   */
  chooseDate: (date: string) => void;
  /** Called after `chooseDate` when an arrow has changed the date. */
  onStep?: (date: string) => void;
  /**
   * Called on each press, also for the key that is already chosen; the owner of `filter` decides
   * what happens to the order.
   */
  sort: (key: SortKey) => void;
}

/** Chooses the day or month, and the order. */
export function LeaderboardFilter({
  filter,
  choosePeriod,
  chooseDate,
  onStep,
  sort,
}: LeaderboardFilterProps) {
  // Null while no picker is mounted, hence the `?.` at each use.
  const picker = useRef<SimpleDatePickerRef>(null);
  const { period, currentTab, currentDate, daySort, monthSort } = filter;
  const { field, format } = dateFieldOf(period);
  const date = filter[field];
  const isMonth = period === 'month';
  const order = isMonth ? monthSort : daySort;
  const hidePicker = () => picker.current?.hide();
  // Joins the picked parts in the order received: 2026 and 11 give "2026-11". Unlike the arrows, a
  // picked date does not trigger `onStep`.
  const pickDate = (...parts: (number | string)[]) => {
    hidePicker();
    chooseDate(parts.join('-'));
  };
  const step = (count: 1 | -1) => {
    // Dates are compared as text, which works because year, month and day stand in this order with
    // leading zeros. With today's month "2026-11", the shown "2026-11" stops the step forward,
    // while "2026-10" lets it pass. Steps back have no limit.
    if (count > 0 && date >= dayjs().format(format)) {
      return Toast.info('日期不能选择未来的日子', 1);
    }
    // Day.js carries over the ends of months and years: a step back from "2026-01" gives
    // "2025-12".
    const next = dayjs(date).add(count, period).format(format);
    chooseDate(next);
    onStep?.(next);
  };
  const sortButton = (key: SortKey, label: string) => {
    // Asks `sortKeyOf` and not `filter.monthType`, because a day is sorted by sales even while the
    // month's key is "sales_progress". Otherwise no button would be marked for such a day.
    const isChosen = sortKeyOf(filter) === key;
    const color = isChosen ? Theme.CORVAN_DEPUTY_COLOR : Theme.PARAGRAPH_TEXT_COLOR;
    return (
      <Touchable
        accessibilityLabel={isChosen ? `${label}，${order === 'asc' ? '升序' : '降序'}` : label}
        onPress={() => sort(key)}
        style={local.toggle}
      >
        <Text style={[local.text, { color }]}>{label}</Text>
        {isChosen && (
          <Glyph name={order === 'asc' ? 'arrow-up' : 'arrow-down'} size={14} color={color} />
        )}
      </Touchable>
    );
  };
  // Only one of the two pickers is mounted at a time, so both can share the ref, and a press on
  // the date opens the one that fits the period. The button for the sales target appears under the
  // same condition under which `sortKeyOf` can return its key.
  return (
    <View style={local.row}>
      <PlainTabs
        options={periods}
        chosen={period}
        onChoose={choosePeriod}
        hitSlop={{ top: 8, bottom: 8 }}
        style={local.segment}
        tabStyle={local.period}
        chosenStyle={local.chosen}
        textStyle={local.text}
        chosenTextStyle={local.white}
      />
      <Arrow side="left" label="往前" onPress={() => step(-1)} />
      <Touchable hitSlop={{ top: 12, bottom: 12 }} onPress={() => picker.current?.show()}>
        <Text style={[styles.number, local.text]}>{date}</Text>
      </Touchable>
      <Arrow side="right" label="往后" onPress={() => step(1)} />
      <View style={local.toggles}>
        {isMonth && currentTab === 'store' && sortButton('sales_progress', '销售达成')}
        {sortButton('sales', '销售额')}
      </View>
      {isMonth ? (
        <SimpleDatePicker ref={picker} setModalVisible={hidePicker} selectedDate={pickDate} />
      ) : (
        <SelectDatePicker
          // The wheels read `currentDate` only once, so each date gets a new picker.
          key={currentDate}
          ref={picker}
          currentDate={currentDate}
          setModalVisible={hidePicker}
          selectedDate={pickDate}
        />
      )}
    </View>
  );
}

interface ArrowProps {
  side: 'left' | 'right';
  label: string;
  onPress: () => void;
}

/**
 * Gets its label for screen readers, as the button shows nothing but a glyph.
 */
const Arrow = ({ side, label, onPress }: ArrowProps) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={local.arrow}>
    <Glyph name={`chevron-${side}`} size={20} color={Theme.PARAGRAPH_TEXT_COLOR} />
  </Touchable>
);

/**
 * `overflow` clips the fill of the chosen tab to the rounded corners of the segment, and the
 * automatic left margin pushes the sort buttons to the right edge.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  segment: {
    flexDirection: 'row',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
    overflow: 'hidden',
  },
  period: { width: 30, height: 26, ...styles.layoutCenterCenter },
  chosen: { backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.TEXT_COLOR },
  white: { color: Theme.WHITE },
  arrow: { width: 26, height: 44, ...styles.layoutCenterCenter },
  toggles: { flexDirection: 'row', marginLeft: 'auto', gap: Theme.H_SPACING_SM },
  toggle: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
});
