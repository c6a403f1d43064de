import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { countWeeks, type Day, fullTitle, toDay, weeksOf } from './months';
import type { CellType } from './range';

export const CALENDAR_COLOR = '#517EFF';
const TITLE_HEIGHT = 64;
const ROW_MARGIN = 2;

export const cellSize = (width: number) => Math.floor(width / 7);
export const monthHeight = (month: string, width: number) =>
  TITLE_HEIGHT + countWeeks(month) * (cellSize(width) + 2 * ROW_MARGIN);

interface CalendarMonthProps {
  /** As "YYYYMM". */
  month: string;
  /** The cell types of the whole month, joined with commas, so that `memo` can compare them. */
  types: string;
  /** Width of the window. */
  width: number;
  /** Must stay the same function between renderings, so that `memo` works. */
  onPressDay: (day: Day) => void;
}

export const CalendarMonth = memo(({ month, types, width, onPressDay }: CalendarMonthProps) => {
  const typeList = types.split(',') as (CellType | '')[];
  return (
    <View>
      <Text accessibilityRole="header" style={local.title}>
        {`${month.slice(0, 4)}年${Number(month.slice(4))}月`}
      </Text>
      {weeksOf(month).map((week, row) => (
        <View key={row} style={local.week}>
          {week.map(({ day }, column) => (
            <CalendarDay
              key={column}
              day={day}
              type={typeList[7 * row + column] || undefined}
              width={width}
              onPress={onPressDay}
            />
          ))}
        </View>
      ))}
    </View>
  );
});

interface CalendarDayProps {
  /** Undefined for an empty cell. */
  day?: Day;
  type?: CellType;
  width: number;
  onPress: (day: Day) => void;
}

const CalendarDay = memo(({ day, type, width, onPress }: CalendarDayProps) => {
  const size = cellSize(width);
  const chosenCorners = type && cornersOfChosen[type];
  const isChosen = !!chosenCorners;
  const cell = [
    styles.layoutCenterCenter,
    { width: size, height: size },
    isChosen ? [local.chosen, chosenCorners] : local.disc,
  ];
  if (!day) return <View style={cell} />;
  const isAvailable = !type || isChosen;
  return (
    <Touchable
      accessibilityLabel={fullTitle(day)}
      accessibilityState={{ selected: isChosen, disabled: !isAvailable }}
      disabled={!isAvailable}
      onPress={() => onPress(day)}
      style={cell}
      pressedStyle={local.pressed}
    >
      <Text
        style={[
          local.number,
          { fontSize: Math.floor(width / 26) },
          isChosen && local.chosenNumber,
          !isAvailable && local.unavailable,
        ]}
      >
        {Number(day.slice(6))}
      </Text>
      {/* Underlines today if it is outside the allowed period. */}
      {type === 'disabled' && day === toDay(new Date()) && (
        <Text style={[local.today, { fontSize: Math.floor(width / 17) }]}>__</Text>
      )}
    </Touchable>
  );
});

/** Larger than any cell, so that a side is fully rounded. */
const ROUND = 100;

/**
 * The corners of a chosen day's background: a disc for a single day, a band with round ends for a range. Other types of
 * cells aren't chosen.
 */
const cornersOfChosen: Partial<Record<CellType, ViewStyle>> = {
  single: { borderRadius: ROUND },
  first: { borderTopLeftRadius: ROUND, borderBottomLeftRadius: ROUND },
  last: { borderTopRightRadius: ROUND, borderBottomRightRadius: ROUND },
  between: {},
};

const local = StyleSheet.create({
  title: {
    height: TITLE_HEIGHT,
    padding: 20,
    fontSize: 20,
    lineHeight: TITLE_HEIGHT - 40,
    color: Theme.WHITE,
  },
  week: { ...styles.layoutRowCenterCenter, marginVertical: ROW_MARGIN },
  /** Rounds the background of `pressed`. */
  disc: { borderRadius: ROUND },
  pressed: { backgroundColor: 'rgba(255, 255, 255, 0.35)' },
  chosen: { backgroundColor: Theme.WHITE },
  number: { color: Theme.WHITE },
  chosenNumber: { color: CALENDAR_COLOR },
  unavailable: { opacity: 0.5 },
  today: { position: 'absolute', fontWeight: 'bold', color: '#ccc' },
});
