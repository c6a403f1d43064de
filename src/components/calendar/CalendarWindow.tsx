/*
 * Draws the full-screen frame of a calendar and lists its months. The owner keeps the chosen days
 * and hands in their effect through `typeOf`, `canConfirm` and the title; the state here is only
 * whether the window is open, where the list starts and how it was closed. A pressed day goes out
 * through `onPressDay`, and the owner then draws again with new cell types. Confirming first hides
 * the window, and the owner hears of it only when the overlay reports that it has closed.
 */
import { type ReactNode, type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { insets } from '#shell/common/insets.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { StatusBarColor } from '../layout/StatusBarColor';
import { FlatList } from '../list/ScrollView';
import { Overlay } from '../overlay/Overlay';
import { Text } from '../text/Text';
import { CALENDAR_COLOR, CalendarMonth, cellSize, monthHeight } from './CalendarMonth';
import { type Day, type DayCell, monthsBetween, toDay, weeksOf } from './months';
import type { CellType } from './range';

/**
 * The weekday names must differ from each other, because each is also the React key of its
 * heading.
 */
export interface CalendarOptions {
  /** First month of the list, as "YYYYMM". */
  minMonth: string;
  /** Last month of the list. */
  maxMonth: string;
  /** Names of the weekdays, Sunday first. */
  dayHeadings?: string[];
}

export interface CalendarWindowRef {
  /** Opens the calendar at the month of `day`, or at the current month. */
  open(day?: Day): void;
  /** Closes the calendar without calling `onConfirm`. */
  cancel(): void;
}

interface CalendarWindowProps extends CalendarOptions {
  ref?: Ref<CalendarWindowRef>;
  /** Shown in the middle of the top row. */
  title?: string;
  /** Shown at the right of the top row. */
  clearButton: ReactNode;
  /** Shown between the top row and the days. */
  children?: ReactNode;
  /**
   * Asked for every cell of a month that is drawn, including empty ones, so it must cope with a
   * missing `day`.
   */
  typeOf: (cell: DayCell) => CellType | undefined;
  /**
   * Not called for unavailable days, whose cells are disabled. A day that is already chosen is
   * reported again when pressed.
   */
  onPressDay: (day: Day) => void;
  canConfirm: boolean;
  /** Runs after a press on the confirm button, once the window is gone. */
  onConfirm: () => void;
}

/** The full-screen list of months in which a day or a range of days is chosen. */
export function CalendarWindow({
  ref,
  minMonth,
  maxMonth,
  dayHeadings = ['日', '一', '二', '三', '四', '五', '六'],
  title,
  clearButton,
  children,
  typeOf,
  onPressDay,
  canConfirm,
  onConfirm,
}: CalendarWindowProps) {
  const [visible, setVisible] = useState(false);
  const [initialMonth, setInitialMonth] = useState('');
  // A ref is enough, since nothing drawn depends on it. It is set at every closing, so a cancel
  // also wipes out the confirmation of an earlier opening.
  const isConfirmed = useRef(false);
  // The close button, the back key, the ref's `cancel` and the confirm button all end here, so
  // `isConfirmed` always belongs to the latest closing.
  const close = ({ confirm }: { confirm: boolean }) => {
    isConfirmed.current = confirm;
    setVisible(false);
  };
  const cancel = () => close({ confirm: false });
  // `CalendarPicker` reads this handle each time it draws, even while the calendar is hidden, so
  // this component must stay mounted. React fills a child's handle before the parent's, which
  // makes that possible.
  useImperativeHandle(ref, () => ({
    // The default is worked out at each opening, so it follows the date when the app stays open
    // past midnight.
    open(day = toDay(new Date())) {
      // The first six characters are the month: "20240315" gives "202403".
      setInitialMonth(day.slice(0, 6));
      setVisible(true);
    },
    cancel,
  }));

  const { width, height } = useWindowDimensions();
  return (
    <Overlay
      visible={visible}
      onBackKey={cancel}
      onClosed={() => isConfirmed.current && onConfirm()}
    >
      <StatusBarColor color={CALENDAR_COLOR} />
      <View style={[local.window, { width, height }]}>
        <View style={[local.topRow, { height: Theme.NAV_BAR_HEIGHT }]}>
          <Touchable
            accessibilityLabel="关闭"
            hitSlop={12}
            onPress={cancel}
            pressedStyle={local.faded}
          >
            <Glyph name="close" size={isNarrow(width) ? 20 : 22} color={Theme.WHITE} />
          </Touchable>
          {!!title && (
            <Text accessibilityRole="header" style={local.title}>
              {title}
            </Text>
          )}
          {clearButton}
        </View>
        {children}
        <View style={local.headings}>
          {dayHeadings.map((heading) => (
            <Text
              key={heading}
              style={[
                local.heading,
                { width: cellSize(width), fontSize: isNarrow(width) ? 14 : 16 },
              ]}
            >
              {heading}
            </Text>
          ))}
        </View>
        <MonthList
          minMonth={minMonth}
          maxMonth={maxMonth}
          initialMonth={initialMonth}
          typeOf={typeOf}
          onPressDay={onPressDay}
        />
        <View style={{ height: BAR_HEIGHT + Math.max(0, insets.bottom - INDICATOR_OVERLAP) }}>
          <Touchable
            accessibilityState={{ disabled: !canConfirm }}
            disabled={!canConfirm}
            onPress={() => close({ confirm: true })}
            style={[local.confirm, !canConfirm && local.disabledConfirm]}
            pressedStyle={local.pressedConfirm}
          >
            <Text numberOfLines={1} style={[local.confirmText, !canConfirm && local.disabledText]}>
              确认
            </Text>
          </Touchable>
        </View>
      </View>
    </Overlay>
  );
}

interface MonthListProps
  extends Pick<CalendarWindowProps, 'minMonth' | 'maxMonth' | 'typeOf' | 'onPressDay'> {
  /** The month that is shown at first, as "YYYYMM". */
  initialMonth: string;
}

/**
 * Turns each month's cell types into one text, where an undefined type leaves an empty place:
 * three cells with only the middle one chosen give ",single,". `CalendarMonth` splits it again by
 * position, so no cell may be left out.
 */
function MonthList({ minMonth, maxMonth, initialMonth, typeOf, onPressDay }: MonthListProps) {
  const { width } = useWindowDimensions();
  const months = useMemo(() => monthsBetween(minMonth, maxMonth), [minMonth, maxMonth]);
  // Adds up the heights, so that the list can jump to a month without measuring those before it.
  // At a width of 375 a cell is 53 and a row 57 high, so a month of five weeks takes 64 + 285 =
  // 349, and the next one starts there. The sums must match what `CalendarMonth` really draws, or
  // the list opens at the wrong place.
  const layouts = useMemo(() => {
    let nextOffset = 0;
    return months.map((month, index) => {
      const offset = nextOffset;
      const length = monthHeight(month, width);
      nextOffset += length;
      return { index, length, offset };
    });
  }, [months, width]);
  // Months in this form sort as text in the order of time. For a list from "202401" to "202403",
  // "202402" gives index 1; "202405" counts 3 and is held at the last index, 2; a month before the
  // list gives 0.
  const earlierMonthCount = months.filter((month) => month < initialMonth).length;
  // Owners may pass a new function at each drawing. The months need a steady one, or `memo` would
  // redraw them all after each press.
  const pressDay = useLatestCallback(onPressDay);
  return (
    <FlatList
      data={months}
      extraData={typeOf}
      keyExtractor={(month) => month}
      initialNumToRender={2}
      initialScrollIndex={Math.min(earlierMonthCount, months.length - 1)}
      getItemLayout={(_, index) => layouts[index]!}
      showsVerticalScrollIndicator={false}
      style={local.list}
      renderItem={({ item: month }) => (
        <CalendarMonth
          month={month}
          // A text, so that a press redraws only the months whose cells change.
          types={weeksOf(month).flat().map(typeOf).join()}
          width={width}
          onPressDay={pressDay}
        />
      )}
    />
  );
}

/**
 * The confirm button's height of 36 plus its margins of 14 above and below. With a bottom inset of
 * 34 the bar grows by 19 to 83; with an inset of up to 15 it stays at 64.
 */
const BAR_HEIGHT = 64;
/** How far the phone's home indicator may reach into the bar. */
const INDICATOR_OVERLAP = 15;

/**
 * Chooses smaller headings and a smaller close icon; a width of exactly 350 is not narrow.
 */
export const isNarrow = (width: number) => width < 350;

/**
 * Made by the owner and passed in as `clearButton`, since only the owner knows whether there is
 * something to clear.
 */
export function ClearButton({ disabled, onPress }: { disabled?: boolean; onPress: () => void }) {
  return (
    <Touchable
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={12}
      onPress={onPress}
      style={disabled && local.faded}
      pressedStyle={local.faded}
    >
      <Text style={local.clear}>清除</Text>
    </Touchable>
  );
}

/**
 * `list` takes the height that the other rows leave over, so it is the part that shrinks on a low
 * screen.
 */
const local = StyleSheet.create({
  window: { flexShrink: 1, backgroundColor: CALENDAR_COLOR },
  topRow: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
  },
  faded: { opacity: 0.5 },
  title: { fontSize: 24, color: Theme.WHITE },
  clear: { fontSize: 18, fontWeight: '400', color: Theme.WHITE },
  headings: { ...styles.layoutRowCenterCenter, height: 64 },
  heading: { textAlign: 'center', color: Theme.WHITE },
  list: {
    flex: 1,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.5)',
  },
  confirm: {
    ...styles.layoutCenterCenter,
    height: 36,
    margin: 14,
    borderRadius: 4,
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
  },
  disabledConfirm: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  pressedConfirm: { backgroundColor: 'rgba(255, 255, 255, 0.45)' },
  confirmText: { fontSize: 16, fontWeight: 'bold', color: Theme.WHITE },
  disabledText: { color: 'rgba(255, 255, 255, 0.4)' },
});
