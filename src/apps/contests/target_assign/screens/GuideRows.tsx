/*
 * Draws the goals of a month: the shop's own in `ShopGoals`, and one row for each guide in
 * `GuideRows`. Both go through `goalNames`, so the columns keep one order, and both take their
 * titles from `titleOf`. Nothing is stored here: a typed goal goes to the parent through
 * `onChange` and comes back in `guides`. The sums are computed from `guides` at each drawing, so
 * they follow the typing.
 */
import { StyleSheet, View } from 'react-native';
import { TargetCell } from '#apps/contests/TargetCell.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatYuan } from '#shell/common/money.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import {
  type GoalName,
  type Goals,
  type GuideTarget,
  goalNames,
  isProfitRate,
  isRate,
  type MonthTarget,
  totalOf,
} from '../store/split';

/**
 * Chooses the input filter of a cell. Sums of money use the amount filter, while new customers and
 * rates use the one for nonnegative numbers.
 */
const isAmount = (target: MonthTarget, name: GoalName) =>
  name !== 'newcustomer_goal' && !isRate(target, name);

/**
 * Only the profit goal has a title that depends on the target, since it can be a rate or an
 * amount.
 */
const titleOf = (target: MonthTarget, name: GoalName) =>
  ({
    sale_goal: '销售目标',
    newcustomer_goal: '新客目标',
    profit_goal: isProfitRate(target) ? '毛利率目标' : '毛利额目标',
  })[name];

const { formatPlain } = Formatter;

/** Writes the sum of the guides' sales goals, which may differ from the shop's goal. */
export const saleTotalText = (guides: GuideTarget[]) =>
  `导购销售目标总计${formatYuan(totalOf(guides, 'sale_goal'))}`;

/**
 * These figures come from the target itself, not from adding up the guides. A long number shrinks
 * to stay on its one line.
 */
export const ShopGoals = ({ target }: { target: MonthTarget }) => (
  <View style={local.goals}>
    {goalNames.map((name) => (
      <View key={name} style={local.goal}>
        <Text style={local.caption}>{titleOf(target, name)}</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={local.value}>
          {formatPlain(target[name])}
        </Text>
      </View>
    ))}
  </View>
);

interface GuideRowsProps {
  target: MonthTarget;
  /**
   * The order matters: `onChange` reports a guide by its position here, and the rows use that
   * position as their key. The parent must apply the change to a list in the same order.
   */
  guides: GuideTarget[];
  /** Left out if the goals are read-only. */
  onChange?: (index: number, goals: Goals) => void;
}

/** The table of the guides' goals, with their sums. Rates have no sum. */
export function GuideRows({ target, guides, onChange }: GuideRowsProps) {
  // In the last row a rate still gets its cell, only without text, so that the other sums stay
  // under their headings.
  return (
    <View>
      <View style={local.row}>
        <Text style={[local.name, local.caption]}>导购名称</Text>
        {goalNames.map((name) => (
          <Text key={name} style={[widths[name], local.figure, local.caption]}>
            {titleOf(target, name)}
          </Text>
        ))}
      </View>
      {guides.map((guide, index) => (
        <View key={index} style={local.row}>
          <Text numberOfLines={2} style={local.name}>
            {guide.guide_name}
          </Text>
          {goalNames.map((name) => {
            const text = formatPlain(guide[name]);
            // One missing callback makes the whole table read-only. The editable cell gets both
            // the raw goal and its formatted text.
            return onChange ? (
              <TargetCell
                key={name}
                label={`${guide.guide_name}${titleOf(target, name)}`}
                value={guide[name]}
                text={text}
                filter={isAmount(target, name) ? Regex.formatAmount : Regex.formatNonnegativeFloat}
                onChange={(typed) => onChange(index, { [name]: typed })}
                style={widths[name]}
              />
            ) : (
              <Text key={name} numberOfLines={1} style={[widths[name], local.figure]}>
                {text}
              </Text>
            );
          })}
        </View>
      ))}
      <View style={[local.row, local.total]}>
        <Text style={local.name}>总计</Text>
        {goalNames.map((name) => (
          <Text key={name} numberOfLines={1} style={[widths[name], local.figure, styles.number]}>
            {!isRate(target, name) && formatPlain(totalOf(guides, name))}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * Keyed by goal name, so that headings, cells and sums share one width per column. With the
 * guide's name at 1, a row has 4.8 parts, of which the sales goal takes 1.5.
 */
const widths = StyleSheet.create({
  sale_goal: { flex: 1.5 },
  newcustomer_goal: { flex: 0.9 },
  profit_goal: { flex: 1.4 },
});

/**
 * `value` sets its size and color after spreading `styles.number`, so its own win. `total` must
 * likewise follow `row` in the style array to remove the border.
 */
const local = StyleSheet.create({
  goals: { flexDirection: 'row', gap: 4 },
  goal: { flex: 1, alignItems: 'center', gap: 4 },
  value: { ...styles.number, fontSize: 14, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    gap: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  total: { borderBottomWidth: 0 },
  name: { flex: 1, fontSize: 12, color: Theme.TEXT_COLOR },
  figure: { fontSize: 12, textAlign: 'right', color: Theme.TEXT_COLOR },
});
