/*
 * Shows the chosen month with a picker and two arrows that step to the neighbouring months. The
 * parent owns the month: a choice goes out through onChange, and the bar changes when the new
 * month comes back as a prop. The arrows go through moveBy, which checks the limit and reports the
 * step, while MonthButton hands its choice straight to onChange.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { MonthButton } from '#components/picker/MonthButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Dudod } from '#shell/services/device.ts';
import { Toast } from '#shell/services/toast.ts';

interface MonthBarProps {
  /** "2024-05" */
  month: string;
  onChange: (month: string) => void;
}

/** Chooses a month up to the current one. */
export function MonthBar({ month, onChange }: MonthBarProps) {
  function moveBy(months: number) {
    // The first day stands for the whole month. On 2024-05-20, a step to 2024-05-01 passes, while
    // 2024-06-01 lies in the future and is refused before anything is reported or changed.
    const next = dayjs(`${month}-01`).add(months, 'month');
    if (next.isAfter(dayjs())) return Toast.info('日期不能超过当前日期', 1);
    const text = next.format('YYYY-MM');
    Dudod.uploadDudodInfo('select_rde_month', { month: text });
    onChange(text);
  }
  return (
    <View style={local.bar}>
      <MonthButton month={month} onChange={onChange} style={local.month}>
        <Text style={local.text}>{month}</Text>
        <Glyph name="menu-down" size={24} color={Theme.WHITE} />
      </MonthButton>
      <Arrow name="chevron-up" label="上个月" onPress={() => moveBy(-1)} />
      <Arrow name="chevron-down" label="下个月" onPress={() => moveBy(1)} />
    </View>
  );
}

interface ArrowProps {
  name: 'chevron-up' | 'chevron-down';
  label: string;
  onPress: () => void;
}

/**
 * The icon has no text, so the label is what a screen reader can announce. The hitSlop widens the
 * circle of 32 by 32 to a touch area of 40 by 44.
 */
const Arrow = ({ name, label, onPress }: ArrowProps) => (
  <Touchable
    accessibilityLabel={label}
    hitSlop={{ top: 6, bottom: 6, left: 4, right: 4 }}
    onPress={onPress}
    style={local.arrow}
  >
    <Glyph name={name} size={22} color={Theme.WHITE} />
  </Touchable>
);

/**
 * The automatic right margin of the month pushes the arrows to the far end of the bar.
 */
const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    height: 48,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  month: { ...styles.layoutRowStartCenter, marginRight: 'auto' },
  text: { ...styles.number, fontSize: 18, color: Theme.WHITE },
  arrow: {
    ...styles.layoutCenterCenter,
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
