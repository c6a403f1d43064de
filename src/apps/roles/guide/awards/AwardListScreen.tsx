/*
 * Shows a guide's awards for one period, with pills to narrow them to one type. The chosen type
 * and period form the query of the shared awards slice, and the answer brings back the rows, the
 * selectable types, a total and the type that was really listed. That returned type stands in
 * wherever the guide has not chosen one: in the pills, in the request for a further page and in a
 * change of period. For key products that are settled after closing time, a notice replaces
 * today's list. A button in the title bar opens the ranking for the same period.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Pills } from '#components/bars/Pills.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { GuidePeriodBar } from '../GuidePeriodBar';
import type { GuidePeriod } from '../periods';
import { awardRankScene } from './AwardRankScreen';
import { type Award, AwardAction, AwardTypes, awards } from './awards';

interface AwardListScreenProps {
  params: {
    title?: string;
    /** Whether the screen offers a choice of award types, with the total of the chosen one. */
    select?: boolean;
    /**
     * Only the starting period, "today" if absent. The screen keeps its own period afterwards.
     */
    dateType?: GuidePeriod;
  };
  /** "offline" if the awards for key products are calculated after closing time. */
  settlement_mode?: string;
}

/**
 * A type that has no entry here still gets a pill, labelled with its raw value.
 */
const typeLabels: Record<string, string> = {
  [AwardTypes.NEW_CUSTOMER]: '新客奖励',
  [AwardTypes.COMMAND_RPODUCT]: '重点单品',
  [AwardTypes.CYCLE_BUY]: '周期购',
  [AwardTypes.MANUAL_ADJUST]: '人工调整',
};

/** Lists the guide's awards of one period. */
export function AwardListScreen({
  params: { title, select, dateType },
  settlement_mode,
}: AwardListScreenProps) {
  const dispatch = useDispatch();
  const router = useRouter();
  // Type and period share one state, so a choice of either always hands on a complete pair. Type 0
  // means that nothing is chosen yet; being falsy, it is left out of the request as `award_type`.
  const [{ type, period }, setFilter] = useState<{ type: string | 0; period: GuidePeriod }>({
    type: 0,
    period: dateType || 'today',
  });
  const list = useLoaded(awards, { awardType: type, dateType: period });
  // Until the guide chooses a type, the back-end does.
  const shownType = type || list.type;
  // The ranking opens with the period that is selected at the moment of the tap, not the one this
  // screen was opened with.
  useSceneBar({
    title: title || '我的奖励',
    right: (
      <NavBarButton
        text="排行"
        onPress={() => router.open(awardRankScene, { params: { dateType: period } })}
      />
    ),
  });
  // All three conditions must hold. With "offline" and key products, choosing any period but today
  // brings the normal list back.
  const isCalculatedLater =
    settlement_mode === 'offline' && period === 'today' && shownType === AwardTypes.COMMAND_RPODUCT;
  // Choosing a period passes on `shownType`, not `type`: if the back-end answered type 0 with
  // "cycle_buy", the next period is asked for "cycle_buy" too, and the selected pill stays the
  // same. The pills remain above the notice, so the guide can still switch to another type. The
  // count in the summary falls back to the list's total if the statistics have none.
  return (
    <View style={styles.navBodyStyle}>
      <GuidePeriodBar
        period={period}
        onChoose={(chosen) => setFilter({ type: shownType, period: chosen })}
      />
      {select && list.loaded && list.types.length > 0 && (
        <View style={local.head}>
          <View style={local.types}>
            <Pills
              onWhite
              options={list.types.map((value) => ({ value, label: typeLabels[value] ?? value }))}
              chosen={shownType || undefined}
              onChoose={(chosen) => setFilter({ type: chosen, period })}
            />
          </View>
          {!isCalculatedLater && list.stat && (
            <Text style={local.stat}>
              {`共${list.stat.count ?? list.total}笔，奖励 `}
              <Text style={[styles.number, local.sum]}>
                {Formatter.formatCurrency(list.stat.amount)}
              </Text>
              {' 元'}
            </Text>
          )}
        </View>
      )}
      {isCalculatedLater ? (
        <LoadEmptyView message={'今日重点单品奖励将于营业结束后计算\n请明日再来查看'} />
      ) : (
        <SimplePagedList
          store={list}
          // The next page must have the type that the back-end chose for the first one.
          loadMore={() => dispatch(AwardAction.loadMoreAwards(shownType, period, list.page + 1))}
          empty="暂无奖励数据"
          itemView={drawAward}
        />
      )}
    </View>
  );
}

/**
 * Defined outside the component, so the list gets the same function on each render. An empty
 * member name is filtered out, which avoids leading spaces before the time.
 */
const drawAward = ({ item: { title, member_name, created_at, amount } }: { item: Award }) => (
  <View style={local.award}>
    <View style={local.facts}>
      <Text numberOfLines={2} style={local.title}>
        {title}
      </Text>
      <Text style={local.caption}>
        {[member_name, Formatter.formatMinute(created_at)].filter(Boolean).join('  ')}
      </Text>
    </View>
    <Text style={[styles.number, local.amount]}>{Formatter.formatCurrency(amount)}元</Text>
  </View>
);

const local = StyleSheet.create({
  head: { gap: 10, paddingVertical: 10, paddingHorizontal: 12, backgroundColor: Theme.WHITE },
  types: { flexDirection: 'row', gap: 8 },
  stat: { fontSize: 13, lineHeight: 24, color: Theme.CAPTION_TEXT_COLOR },
  sum: { fontSize: 20, color: Theme.DANGER_COLOR },
  award: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  facts: { flex: 1, gap: 4 },
  title: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 17, color: Theme.CAPTION_TEXT_COLOR },
  amount: { fontSize: 15, color: Theme.DANGER_COLOR },
});

export const awardListScene: Scene<AwardListScreenProps> = {
  key: 'awardList',
  title: '我的奖励',
  screen: AwardListScreen,
};
