/*
 * Draws the home screen: tabs for the three states, a range choice, a line of totals and a paged
 * list of members. The chosen tab and range are local state and become part of the list's query,
 * so changing either loads other members. The totals have a query that stays the same and are
 * reloaded by hand next to each choice. What differs between the tabs, from the code sent to the
 * back-end to the text beside a name, is kept in the tab objects, so the screen itself hardly
 * branches.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { PayIcons } from '#components/icon/PayIcons.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { MemberCard } from '#features/member_profiles/MemberCard.tsx';
import { callMember } from '#features/member_profiles/member_contact.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { StateOf } from '#store/load_types.ts';
import {
  type NewMemberRow,
  type NewMemberSumData,
  newMembers,
  newMemberTotals,
} from '../store/new_members';
import { contributeHelpScene } from './MemberContributeHelpScreen';

/** One of the tabs: members who can still earn the guide a reward, who have earned it, or whose deadline has passed. */
interface MemberTab {
  label: string;
  /** The back-end's code. */
  code: number;
  /** The texts before and after the spinner while the totals are loading. */
  loadingTexts: [before: string, after?: string];
  /**
   * Only called with loaded totals, while `loadingTexts` stands in until then.
   */
  totalText: (totals: NewMemberSumData) => string;
  emptyText: string;
  drawMember: (row: { item: NewMemberRow }) => React.ReactElement;
}

/** Draws a member with a text beside the name. */
const drawNewMember = (member: NewMemberRow, mark: string | false) => (
  <MemberCard
    member={member}
    mark={mark}
    deadline={`奖励截止时间: ${member.related_deadline_date}`}
    onContact={() => callMember({ phone: member.member_mobile })}
  />
);

/**
 * Declared apart from `tabs` because the screen starts with it and compares against it to decide
 * whether to draw the range choice.
 */
const ongoingTab: MemberTab = {
  label: '进行中',
  code: 0,
  loadingTexts: ['进行中新客:', '人'],
  totalText: ({ JXZ_NM }) => `进行中新客：${JXZ_NM}人`,
  emptyText: '无进行中新客',
  // The check is for null, not for falsiness, so a missing amount of 0 still shows as a text.
  // Without an amount the mark is `false`, and nothing stands beside the name.
  drawMember: ({ item }) =>
    drawNewMember(item, item.delta_amount != null && `还差${formatExactYuan(item.delta_amount)}元`),
};

const tabs: MemberTab[] = [
  ongoingTab,
  {
    label: '已完成',
    code: 1,
    loadingTexts: ['新客贡献奖励:'],
    totalText: ({ BY_JLJ, SY_JLJ }) =>
      `新客贡献奖励：本月总计${formatExactYuan(BY_JLJ)}元，上月总计${formatExactYuan(SY_JLJ)}元`,
    emptyText: '无已完成新客',
    drawMember: ({ item }) =>
      drawNewMember(
        item,
        item.settlement_value != null && `奖励${formatExactYuan(item.settlement_value)}元`,
      ),
  },
  {
    label: '已过期',
    code: 2,
    loadingTexts: ['30天内刚过期新客：', '人'],
    totalText: ({ GQNT_NM }) => `30天内刚过期新客：${GQNT_NM}人`,
    emptyText: '无30天内刚过期新客',
    // An empty date counts as missing too, so `formatDateTime` isn't called with it.
    drawMember: ({ item }) =>
      drawNewMember(
        item,
        !!item.expired_date && `过期时间：${Formatter.formatDateTime(item.expired_date, 'MM-DD')}`,
      ),
  },
];

/** The member ranges. The back-end's code of a range is its index. */
const ranges = ['全部', '差300元完成', '10日内未购物', '10日内过期'].map((label, value) => ({
  label,
  value,
}));

/** Lists the guide's new members, with the rewards for them. */
export function MemberContributeHome() {
  const { staff } = useLaunch();
  const router = useRouter();
  // Holds the tab object itself, not its index. `tabs.indexOf(tab)` and `tab === ongoingTab` rely
  // on identity, so the tab objects must not be rebuilt on each render.
  const [tab, setTab] = useState(ongoingTab);
  // Sent with the query in every tab, although the choice is drawn only in 进行中. After choosing
  // 10日内未购物 (index 2), the tab 已完成 also requests range 2.
  const [rangeType, setRangeType] = useState(0);

  const guide = { orgCode: staff.org.code, userId: staff.id };
  // This query never changes, so `useLoaded` doesn't load the totals again. Each choice calls `totals.reload` instead.
  const totals = useLoaded(newMemberTotals, guide);
  // Changing the tab or the range changes this query, and that alone makes `useLoaded` load the
  // list again.
  const list = useLoaded(newMembers, { ...guide, state: tab.code, rangeType });
  // For the cases in which the query stays the same: a refresh, a retry, or choosing the present
  // range again.
  const reload = () => {
    totals.reload();
    list.reload();
  };
  useSceneBar({
    right: (
      <NavBarButton
        accessibilityLabel="新客贡献说明"
        onPress={() => router.open(contributeHelpScene, { params: { topic: 'XKGX' } })}
      >
        <Glyph name="help-circle" />
      </NavBarButton>
    ),
  });

  return (
    <View style={styles.navBodyStyle}>
      <PillTabs
        tabs={tabs.map(({ label }) => label)}
        selected={tabs.indexOf(tab)}
        onSelect={(index) => {
          // The index comes from the labels, which are mapped from `tabs` in the same order, so
          // the entry exists.
          setTab(tabs[index]!);
          totals.reload();
        }}
        fontSize={14}
      />
      {tab === ongoingTab && (
        <View style={local.ranges}>
          <Text style={local.rangeText}>会员范围</Text>
          <ChoiceButton
            plain
            accessibilityLabel={`会员范围 ${ranges[rangeType]!.label}`}
            options={ranges}
            chosen={rangeType}
            onChoose={(range) => {
              // The list follows from the new range by itself; only the totals need the call after
              // this one.
              setRangeType(range);
              totals.reload();
            }}
            onRepeat={reload}
            textStyle={local.rangeText}
            caret={<Glyph name="menu-down" size={20} color={Theme.WHITE} />}
          />
        </View>
      )}
      <Totals tab={tab} totals={totals} />
      <SimplePagedList
        // A failed next page shows no error: scrolling on requests it again.
        store={{ ...list, error: list.failed === 'loadMore' ? null : list.error }}
        load={reload}
        refresh={reload}
        empty={<NoNewMembers text={tab.emptyText} />}
        itemView={tab.drawMember}
      />
    </View>
  );
}

interface TotalsProps {
  tab: MemberTab;
  totals: StateOf<typeof newMemberTotals>;
}

/**
 * While loading, the spinner stands where the figure will be, as in "进行中新客:" spinner "人". The
 * tab's own sentence replaces all three parts afterwards.
 */
function Totals({ tab, totals: { loading, sumData } }: TotalsProps) {
  const [before, after] = tab.loadingTexts;
  // Without totals, as after a failed first load, the line is left out. Past this check, `sumData`
  // is set whenever `loading` is false, which the `!` below relies on. After a failed reload the
  // earlier totals are still there and show again.
  if (!loading && !sumData) return null;
  return (
    <View style={local.totals}>
      <Text style={local.total}>{loading ? before : tab.totalText(sumData!)}</Text>
      {loading && <ActivityIndicator size="small" color={Theme.ACTIVITY_INDICATOR_COLOR} />}
      {loading && !!after && <Text style={local.total}>{after}</Text>}
    </View>
  );
}

/**
 * Shown in place of the rows. The text depends on the tab, so the screen passes it in.
 */
const NoNewMembers = ({ text }: { text: string }) => (
  <View style={local.empty}>
    <PayIcons.Empty size={110} color={Theme.GRAY_5} />
    <Text style={local.emptyText}>{text}</Text>
  </View>
);

export const contributeHomeScene = scene({
  key: 'home',
  title: '新客贡献',
  screen: MemberContributeHome,
});

const local = StyleSheet.create({
  rangeText: { fontSize: 14, color: Theme.WHITE },
  ranges: {
    ...styles.layoutRowSpaceBetweenCenter,
    paddingVertical: 6,
    paddingHorizontal: 16,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  totals: { ...styles.layoutRowCenterCenter, minHeight: 44, padding: 8, gap: 4 },
  total: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  empty: { ...styles.layoutCenterCenter, flex: 1, gap: 12 },
  emptyText: { fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
});
