/*
 * Draws a card with a tab for each figure of the month, and below the tabs the shop's target,
 * result and progress and a table of its guides. `TargetStatistics` reads the figures, keeps the
 * chosen tab and decides which codes have a target. `TargetTab` derives from that whether there is
 * a progress to show, and `GuideTable` follows the same decision. A result counts as behind in one
 * of two ways: with a progress, it is measured against the part of the month that has passed;
 * without one, against the target itself.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tabs } from '#components/bars/Tabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { type TargetFigure, targetStatistics } from '#features/routine_tasks/task_record.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { readValue } from '#store/answer.ts';
import { useOpenForShop } from '../app_links';
import { formatFigure } from './figures';
import { ItemButton, ItemCard, SubstituteNote, type TaskItemProps } from './ItemCard';

/** The number of guides in the folded table. */
const FOLDED_ROWS = 6;

/** The part of the month that has passed before today, as a fraction. */
const timeProgress = () => (dayjs().date() - 1) / dayjs().daysInMonth();
const percent = (rate?: number) => Formatter.formatPercent(rate);

/** The shop's result, and its progress as a fraction. New members are added up from the guides' results. */
function resultOf({ code, current, target, rate_of_process, guide_datas }: TargetFigure) {
  // For other codes the server's own result and progress are shown as they are.
  if (code !== 'create_member_num') return { result: current, progress: rate_of_process };
  // A guide without a result counts as 0, so one gap doesn't turn the sum into `NaN`.
  const newMembers = guide_datas.reduce((sum, guide) => sum + (guide.current ?? 0), 0);
  // With 21 new members and a target of 84 the progress is 0.25. A target that is missing or 0
  // gives no progress, which avoids a division by zero.
  return { result: newMembers, progress: target ? newMembers / target : undefined };
}

/** Whether a result is below its target. False if one of the two is missing. */
const isBelow = (result = Number.NaN, target = Number.NaN) => result < target;

/** Compares the month's targets with the results of the shop and its guides. */
export function TargetStatistics(props: TaskItemProps<'target_statistics'>) {
  const { item, shop, role } = props;
  const openForShop = useOpenForShop(shop);
  // Holds a position, not a tab, so the choice survives when the task is loaded again with new
  // objects.
  const [chosen, setChosen] = useState(0);
  // Only the first group is drawn. If there is none, `tabs` is empty and the card shows no
  // figures.
  const [group] = readValue(targetStatistics, item.targets);
  const tabs = group?.items ?? [];
  // If the list has become shorter than the chosen position, the first tab is shown. `tab` is
  // undefined only when there are no tabs.
  const tab = tabs[chosen] ?? tabs[0];
  // The profit is planned either as an amount or as a ratio.
  const profitCode = group?.profit_flag === 0 ? 'total_profit' : 'gross_profit_ratio';
  // Just one of the two profit codes gets in. With a `profit_flag` of 0 `total_profit` has a
  // target and `gross_profit_ratio` shows only its result; with any other flag it is the other way
  // round.
  const codesWithTarget = ['total_sales', 'create_member_num', profitCode];
  // The title counts only full days: on the 16th of a month with 30 days it is 15 / 30, or 50%.
  // `Tabs` gets the position of the tab really shown, which differs from `chosen` after the
  // fallback to the first one.
  return (
    <ItemCard {...props} secondTitle={`时间进度: ${percent(timeProgress())}`}>
      <SubstituteNote item={item} />
      {!!tab && (
        <>
          <Tabs
            value={tabs.indexOf(tab)}
            data={tabs.map(({ name }, value) => ({ title: name, value }))}
            color={Theme.DEPUTY_COLOR}
            scrollEnabled={tabs.length > 4}
            onChange={({ index }) => setChosen(index)}
          />
          <TargetTab
            tab={tab}
            hasTarget={codesWithTarget.includes(tab.code)}
            onSplit={role === 'shopkeeper' && (() => openForShop('TargetAssignApp'))}
          />
        </>
      )}
    </ItemCard>
  );
}

interface TargetTabProps {
  tab: TargetFigure;
  hasTarget: boolean;
  /** Opens the mini app that splits the targets among the guides. False for those who may not split them. */
  onSplit: (() => void) | false;
}

/**
 * Draws one of three layouts. A figure without a target shows only its result, a ratio with a
 * target adds the target and the table, and the others add the progress as well. The row with the
 * split button appears for a progress or for somebody who may split the targets, so its text can
 * be empty.
 */
function TargetTab({ tab, hasTarget, onSplit }: TargetTabProps) {
  // A ratio has no progress.
  const hasProgress = hasTarget && tab.code !== 'gross_profit_ratio';
  // Only the shop's result goes through `resultOf`; the table below shows the guides' values
  // directly.
  const { result, progress } = resultOf(tab);
  const format = (value?: number) => formatFigure(value, tab.format);
  // The result is coloured only for a ratio with a target, because nothing else on the tab would
  // show that it is behind. A ratio of 0.2 with a target of 0.25 is coloured.
  return (
    <>
      <View style={local.figures}>
        {hasTarget && <Figure name="本月目标" value={format(tab.target)} />}
        <Figure
          name="本月达成"
          value={format(result)}
          isBehind={hasTarget && !hasProgress && isBelow(result, tab.target)}
        />
      </View>
      {hasProgress && (
        <View style={local.figure}>
          <Text style={local.caption}>达成进度</Text>
          <Text style={local.progress}>{percent(progress)}</Text>
        </View>
      )}
      {(hasProgress || onSplit) && (
        <View style={local.split}>
          <Text style={local.splitText}>
            {hasProgress && `已拆到导购: ${format(tab.guide_targets_total)}`}
          </Text>
          {onSplit && (
            <ItemButton
              size="mini"
              icon="account-multiple"
              text="指标拆分"
              onPress={onSplit}
              style={local.splitButton}
            />
          )}
        </View>
      )}
      {hasTarget && <GuideTable tab={tab} hasProgress={hasProgress} />}
    </>
  );
}

interface FigureProps {
  name: string;
  value: string;
  /**
   * Colours the value. Left out for the target, which can't be behind.
   */
  isBehind?: boolean;
}

function Figure({ name, value, isBehind }: FigureProps) {
  return (
    <View style={local.figure}>
      <Text style={local.caption}>{name}</Text>
      <Text style={[local.value, isBehind && local.behind]}>{value}</Text>
    </View>
  );
}

/** The target and result of each guide. */
function GuideTable({ tab, hasProgress }: { tab: TargetFigure; hasProgress: boolean }) {
  // The table keeps its place in the tree between tabs that have a target, so it stays unfolded
  // there. A visit to a tab without a target unmounts it and folds it again.
  const [isFolded, setFolded] = useState(true);
  const guides = tab.guide_datas;
  const format = (value?: number) => formatFigure(value, tab.format);
  // The fourth column must come and go together with the progress cell of the rows, or the
  // headings would stand over the wrong values.
  const head = ['导购名称', '本月目标', '本月达成', ...(hasProgress ? ['本月进度'] : [])];
  // An end of `undefined` makes `slice` return all guides. The button to unfold appears from the
  // seventh guide on.
  return (
    <View>
      <View style={local.row}>
        {head.map((title) => (
          <Text key={title} style={[local.cell, local.caption]}>
            {title}
          </Text>
        ))}
      </View>
      {guides.slice(0, isFolded ? FOLDED_ROWS : undefined).map((guide, index) => {
        const { guide_name, target, current, rate_of_process } = guide;
        // Used only without a progress column. Otherwise the progress cell is coloured if it is
        // below the passed part of the month: with half of it gone, 0.4 is coloured and 0.5 is
        // not.
        const isBehind = !hasProgress && isBelow(current, target);
        return (
          <View key={index} style={local.row}>
            <Text numberOfLines={1} style={local.cell}>
              {guide_name}
            </Text>
            <Text style={local.cell}>{format(target)}</Text>
            <Text style={[local.cell, isBehind && local.behind]}>{format(current)}</Text>
            {hasProgress && (
              <Text style={[local.cell, isBelow(rate_of_process, timeProgress()) && local.behind]}>
                {percent(rate_of_process)}
              </Text>
            )}
          </View>
        );
      })}
      {guides.length > FOLDED_ROWS && (
        <Touchable
          accessibilityLabel={isFolded ? '展开全部导购' : '收起'}
          onPress={() => setFolded(!isFolded)}
          style={local.fold}
        >
          <Glyph
            name={isFolded ? 'chevron-double-down' : 'chevron-double-up'}
            color={Theme.GRAY_5}
          />
        </Touchable>
      )}
    </View>
  );
}

/**
 * `behind` and `caption` must come last in a style array, since a later colour replaces that of
 * `cell` or `value`.
 */
const local = StyleSheet.create({
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  caption: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  value: { fontSize: 17, fontWeight: '500', color: Theme.BLACK },
  progress: { fontSize: 26, fontWeight: '700', color: Theme.ACCENT_COLOR },
  behind: { color: Theme.ACCENT_COLOR },
  split: { flexDirection: 'row', alignItems: 'center', minHeight: 28 },
  splitButton: { paddingHorizontal: 10 },
  splitText: { flex: 1, fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 34,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  cell: { flex: 1, fontSize: 12, textAlign: 'center', color: Theme.BLACK },
  fold: { height: 36, alignItems: 'center', justifyContent: 'center' },
});
