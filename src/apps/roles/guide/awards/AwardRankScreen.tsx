/*
 * Ranks guides by award amount for a chosen scope and period. The two selections form the query of
 * the ranking slice, whose loader numbers the rows in the order in which they arrive; this screen
 * does no sorting. Each row shows a medal or its number, and the row of the signed-in guide is
 * tinted and marked. The ranking comes as one list, so there is no loading of further pages.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { medals } from '#features/data_screens/medals.tsx';
import { GuideConstants } from '#features/guide_data/guide_constants.ts';
import { RoundPicture } from '#features/member_profiles/RoundPicture.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { GuidePeriodBar } from '../GuidePeriodBar';
import type { GuidePeriod } from '../periods';
import { SalesTip } from '../SalesTip';
import { type RankedGuide, type RankScope, rank } from './awards';

interface AwardRankScreenProps {
  params: { dateType?: GuidePeriod };
}

/**
 * The order matters: the tabs are drawn from this array and the selection is an index into it, so
 * the first entry is the scope shown at the start. In the request, the company becomes
 * `select_type` 2 and the shop 1.
 */
const scopes: { label: string; value: RankScope }[] = [
  { label: '本店排行', value: GuideConstants.SHOP },
  { label: '公司排行', value: GuideConstants.COMPANY },
];

/** Ranks guides by their awards, in the shop or the whole company. */
export function AwardRankScreen({ params: { dateType } }: AwardRankScreenProps) {
  // The staff number of the signed-in user, compared with each row's `guider_no` to find their
  // own.
  const { no } = useLaunch().staff;
  // The parameter only sets the first value; later choices stay in this screen.
  const [period, setPeriod] = useState(dateType || 'today');
  const [scopeIndex, setScopeIndex] = useState(0);
  // The index comes either from the initial 0 or from a tab drawn from `scopes`, which is why the
  // lookup can be asserted as present. The rows are keyed by `position`, which is unique because
  // the loader derives it from the row's index.
  const ranking = useLoaded(rank, { rankType: scopes[scopeIndex]!.value, rankRange: period });
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs
        tabs={scopes.map(({ label }) => label)}
        selected={scopeIndex}
        onSelect={setScopeIndex}
        fontSize={15}
      />
      <GuidePeriodBar period={period} onChoose={setPeriod} />
      <SalesTip period={period} />
      <LoadedView store={ranking} isEmpty={ranking.records.length === 0}>
        <FlatList
          data={ranking.records}
          keyExtractor={({ position }) => String(position)}
          refreshControl={pullToRefresh(ranking)}
          renderItem={({ item }) => <RankRow guide={item} isOwn={item.guider_no === no} />}
        />
      </LoadedView>
    </View>
  );
}

function RankRow({ guide, isOwn }: { guide: RankedGuide; isOwn: boolean }) {
  const { position, guider_name, avatar, shop_name, amount } = guide;
  // Positions start at 1 and the array at 0, so position 1 takes `medals[0]`. Past the end of the
  // array the lookup gives undefined, and the plain number is drawn instead.
  const Medal = medals[position - 1];
  return (
    <View style={[local.row, isOwn && local.own]}>
      <View style={local.place}>
        {Medal ? <Medal /> : <Text style={[styles.number, local.position]}>{position}</Text>}
      </View>
      <RoundPicture avatar={avatar} size={40} />
      <View style={local.who}>
        <Text numberOfLines={1} style={local.name}>
          {guider_name}
          {isOwn && '（我）'}
        </Text>
        <Text numberOfLines={2} style={local.shop}>
          {shop_name}
        </Text>
      </View>
      <Text style={[styles.number, local.amount]}>{Formatter.formatCurrency(amount)}元</Text>
    </View>
  );
}

/**
 * The fixed height holds the longest text: one name line of 20 and two shop lines of 16 make 52 of
 * the 60 points. Larger line heights or more lines need a taller row.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 60,
    paddingHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  own: { backgroundColor: Theme.OPACITY_PRIMARY_COLOR },
  place: { width: 24, alignItems: 'center' },
  position: { fontSize: 15, color: Theme.CAPTION_TEXT_COLOR },
  who: { flex: 1 },
  name: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  shop: { fontSize: 12, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
  amount: { fontSize: 15, color: Theme.DANGER_COLOR },
});

export const awardRankScene: Scene<AwardRankScreenProps> = {
  key: 'awardRank',
  title: '奖励排行',
  screen: AwardRankScreen,
};
