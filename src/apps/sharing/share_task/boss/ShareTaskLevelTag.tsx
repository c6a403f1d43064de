import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Utils } from '#shell/common/utils.ts';

type Figure = number | string | undefined;
type Level = [from: number, words: string, color: string, background: string];

const levels: Record<'employees' | 'members', readonly [Level, Level, Level]> = {
  employees: [
    [90, '执行力强', '#26b2c6', 'rgba(38,178,198,0.06)'],
    [70, '执行力尚可', '#ffba00', 'rgba(255,186,0,0.06)'],
    [0, '执行力不足', '#ff4a4a', 'rgba(255,74,74,0.06)'],
  ],
  members: [
    [10, '转化很好', '#00b4c8', 'rgba(0,180,200,0.06)'],
    [5, '转化尚可', '#ffba00', 'rgba(255,186,0,0.06)'],
    [0, '转化一般', '#ff4a4a', 'rgba(255,74,74,0.06)'],
  ],
};

/** Gives `part` in percent of `whole`, rounded to one decimal. 0 if one of them is 0, NaN if one is missing. */
function rateOf(part: Figure, whole: Figure): number {
  if (Number(part) === 0 || Number(whole) === 0) return 0;
  return Utils.toFixed((Number(part) / Number(whole)) * 100, 1);
}

/** Writes `part` in percent of `whole`: "85.0%", and "0%" without decimals. */
export function rateText(part: Figure, whole: Figure): string {
  const rate = rateOf(part, whole);
  return Formatter.formatNumberWithUnit(rate, rate === 0 ? 0 : 1, '%');
}

/** Finds the level by the rounded rate: 89.96% counts as 90%. NaN has the lowest level. */
export function levelOf(type: keyof typeof levels, part: Figure, whole: Figure): Level {
  const rate = rateOf(part, whole);
  const lowestLevel = levels[type][2];
  return levels[type].find(([from]) => rate >= from) ?? lowestLevel;
}

interface ShareTaskLevelTagProps {
  /** "employees" for how many staff have shared, "members" for how many visitors have bought. */
  type: keyof typeof levels;
  /** "txt" shows the level in words, "num" the percentage in the colour of the level. */
  showType: 'txt' | 'num';
  /** The numerator of the rate. */
  molecular: Figure;
  denominator: Figure;
  styleTxt?: StyleProp<TextStyle>;
}

export function ShareTaskLevelTag({
  type,
  showType,
  molecular,
  denominator,
  styleTxt,
}: ShareTaskLevelTagProps) {
  const [, words, color, backgroundColor] = levelOf(type, molecular, denominator);
  return showType === 'txt' ? (
    <Text style={[local.tag, { color, backgroundColor }, styleTxt]}>{words}</Text>
  ) : (
    <Text style={[local.tag, local.number, { color }, styleTxt]}>
      {rateText(molecular, denominator)}
    </Text>
  );
}

const local = StyleSheet.create({
  tag: {
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 16,
  },
  number: { paddingHorizontal: 0 },
});
