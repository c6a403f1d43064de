/*
 * Draws a card with one row for each of the user's contests, a line with the numbers of unsettled
 * and settled ones, and a footer. Pressing a row or the footer builds a link to the contest app,
 * with the user's role and the shop in its query, and jumps there. The card keeps no state;
 * everything comes from `contests` and the other props. It is memoized, so a `help` object made
 * anew by the parent on each render makes it draw again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import type { CardProps } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Figures, FiguresCard } from '#features/data_screens/figures.tsx';
import type { PkActivitySummary } from '#features/shop_data/records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { leadsSeveralShops } from './contest_role';

/**
 * Taken from the summary's own list, so that it follows changes to that record.
 */
type Contest = PkActivitySummary['mobile_ranking_dtos'][number];

interface ContestCardProps {
  contests: Figures<{ data: PkActivitySummary | null }>;
  /** The user's role: one of the values of `Role` in `contest_role.ts`. */
  contestRole: number;
  /**
   * Only passed on in the link; the rows aren't filtered by it.
   */
  shopId?: Id;
  /** The help topic that the card's help icon opens. */
  help?: Pick<CardProps, 'helperId' | 'helperScene'>;
}

// The values of `splitStatus` that open the contest app at a ranking and at its home.
const RANKING = 4;
/**
 * `openHome` sends this together with the id 0. `RANKING` is only the fallback for a contest
 * without a `split_status` of its own.
 */
const HOME = 5;

/** Lists the user's contests. Draws nothing if there are none. */
export const ContestCard = memo(function ContestCard({
  contests,
  contestRole,
  shopId,
  help,
}: ContestCardProps) {
  const { data } = contests;
  // A summary that is still null counts as an empty list, so neither the title nor the footer
  // shows before there are contests.
  const rows = data?.mobile_ranking_dtos ?? [];
  if (rows.length === 0) return null;
  /** Opens the contest app at a contest, or at its home, which has the id 0. */
  const open = (id: Id, splitStatus: number, activityName?: string, splitType?: number) =>
    Page.jump(
      urlAppend('/rn.html?app=PKMessageCenter', {
        id,
        role: contestRole,
        splitStatus,
        // Marks a link from another mini app.
        ourApp: false,
        shopId,
        activityName,
        // Decides which tab the ranking opens with.
        splitType: leadsSeveralShops(contestRole) ? splitType : undefined,
      }),
    );
  const openHome = () => open(0, HOME);
  // A contest without an id can't be addressed, so its row leads to the home of the app. `??`
  // replaces only a missing status: null gives 4, but a status of 0 is sent as 0.
  const openContest = ({ id, split_status, activity_name, split_type }: Contest) =>
    id == null ? openHome() : open(id, split_status ?? RANKING, activity_name, split_type);
  // The rows are keyed by index because a contest may lack an id. Missing numbers in the last line
  // are shown as 0.
  return (
    <FiguresCard
      {...help}
      figures={contests}
      title="运营PK赛"
      color="#FF5B8D"
      bodyStyle={local.body}
      CardFooterComponent={
        <Touchable onPress={openHome} style={local.footer}>
          <Text style={local.more}>点击查看详情</Text>
        </Touchable>
      }
    >
      {rows.map((contest, index) => (
        <ContestRow key={index} contest={contest} onPress={() => openContest(contest)} />
      ))}
      <Text style={local.counts}>
        当前共有<Text style={local.count}>{data?.un_settling || 0}</Text>场PK赛未结算，进一月有
        <Text style={local.count}>{data?.settling || 0}</Text>场PK赛已结算
      </Text>
    </FiguresCard>
  );
});

/**
 * Shows whatever the contest has and leaves out the rest. The press is handled by the card, which
 * knows the role and the shop for the link.
 */
function ContestRow({ contest, onPress }: { contest: Contest; onPress: () => void }) {
  const { activity_name, ranking, total, complete_rate, end_date } = contest;
  // A missing rate or end date leaves a falsy entry, which `filter(Boolean)` removes before
  // joining, so no stray comma appears. The rate is compared with null so that a rate of 0 is
  // still shown.
  const facts = [
    complete_rate != null && `完成率${Formatter.formatPercent(complete_rate, 1)}`,
    end_date && `${Formatter.formatDateTime(end_date, 'M月D日')}结束`,
  ];
  // The total is shown only along with a place: place 3 of 20 reads "第 3 名 / 20", and a total
  // without a place is left out.
  return (
    <Touchable onPress={onPress} style={local.row}>
      <Glyph name="trophy" size={22} color="#F5B301" />
      <View style={local.names}>
        <Text numberOfLines={1} style={local.name}>
          {activity_name}
        </Text>
        <Text numberOfLines={1} style={local.caption}>
          {facts.filter(Boolean).join('，')}
        </Text>
      </View>
      {ranking != null && (
        <Text style={local.caption}>
          第<Text style={[styles.number, local.place]}> {ranking} </Text>名
          {total != null && ` / ${total}`}
        </Text>
      )}
    </Touchable>
  );
}

/**
 * `names` takes all the free width, which pushes the place to the right edge and cuts long contest
 * names to one line.
 */
const local = StyleSheet.create({
  body: { minHeight: 60 },
  row: {
    ...styles.layoutRowStartCenter,
    minHeight: 56,
    marginHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e5e5e5',
  },
  names: { flex: 1, marginHorizontal: 10 },
  name: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  place: { fontSize: 18, color: Theme.IMPORTANT_COLOR },
  counts: { padding: 12, fontSize: 12, lineHeight: 18, color: '#4d4d4d' },
  count: { fontWeight: '600', color: Theme.IMPORTANT_COLOR },
  footer: {
    ...styles.layoutCenterCenter,
    height: 39,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#dadada',
  },
  more: { fontSize: 12, color: '#517EFF' },
});
