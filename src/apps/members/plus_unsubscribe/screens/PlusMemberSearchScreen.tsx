/*
 * Lets the clerk search for PLUS members and open one to cancel the membership. The searched
 * keywords are the state that decides what is shown: a hint before a search, and the paged list
 * after it. A search sets them, which changes the params of the `plusMembers` store, and typing a
 * different text clears them again. A row passes its member's id on to the benefit summary, which
 * loads the full record; the bar leads to the memberships cancelled before.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { KeywordBar } from '#components/search/KeywordBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { PlusMemberListItem } from '../records';
import { plusMembers } from '../store/plus_member_lists';
import { plusBenefitSummaryScene } from './PlusBenefitSummaryScreen';
import { daysOf, Line, SEARCH_HINT } from './parts';
import { unsubscribedMembersScene } from './UnsubscribedMemberListScreen';

/** Finds the member whose PLUS is to be cancelled. */
export function PlusMemberSearchScreen() {
  const router = useRouter();
  // `null` means that no search is on show, while an empty text is a search too. Test it against
  // `null`, not for truthiness, or searching with an empty box would show the hint instead of the
  // list.
  const [searchedKeywords, setSearchedKeywords] = useState<string | null>(null);
  // Before a search the store gets `false` in place of params, so no keywords are made up for it.
  const members = useLoaded(
    plusMembers,
    searchedKeywords !== null && { keywords: searchedKeywords },
  );
  useSceneBar({
    right: <NavBarButton text="已退订列表" onPress={() => router.open(unsubscribedMembersScene)} />,
  });

  const search = (keywords: string) => {
    // Setting the same keywords again changes neither the state nor the store's params, so
    // repeating a search needs an explicit reload. After "138" is searched and edited to "1380",
    // the state is `null`, and the next search takes effect through the changed state instead.
    if (keywords === searchedKeywords) members.reload();
    setSearchedKeywords(keywords);
  };
  return (
    <View style={styles.fullScreen}>
      <KeywordBar
        placeholder={SEARCH_HINT}
        onSearch={search}
        // Hides the rows of the previous search as soon as the text changes.
        onType={(text) => text !== searchedKeywords && setSearchedKeywords(null)}
      />
      <View style={local.hint}>
        <Glyph name="bullhorn-outline" size={18} color={Theme.DEPUTY_COLOR} />
        <Text style={local.hintText}>会员如需退订PLUS会员权益，请先联系商户</Text>
      </View>
      {searchedKeywords === null ? (
        <View style={local.start}>
          <Text style={local.startText}>{SEARCH_HINT}</Text>
        </View>
      ) : (
        <SimplePagedList store={members} itemView={MemberRow} empty="没有找到符合条件的PLUS会员" />
      )}
    </View>
  );
}

/**
 * The row has its own router and passes just the `id` on, because the list item carries none of
 * the benefit figures that the next screen shows.
 */
function MemberRow({ item: member }: { item: PlusMemberListItem }) {
  const router = useRouter();
  const { id, member_no, name, phone, open_date, end_date } = member;
  return (
    <Card hideTitle bodyStyle={local.card}>
      <Line label="会员号：" value={`${member_no || '暂无会员号'}（${name || '暂无姓名'}）`} />
      <Line label="会员手机号：" value={phone || '暂无手机号'} />
      <Line
        label="有效期："
        value={`${Formatter.formatDay(open_date)}至${Formatter.formatDay(end_date)}`}
      />
      <Line label="已享受权益天数：" value={daysOf(open_date, new Date())} />
      <Button
        link
        text="退订会员权益"
        textStyle={local.open}
        onPress={() => router.open(plusBenefitSummaryScene, { params: { id } })}
      />
    </Card>
  );
}

export const plusMemberSearchScene = scene({
  key: 'home',
  title: 'PLUS退订',
  screen: PlusMemberSearchScreen,
});

const local = StyleSheet.create({
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  hintText: { flex: 1, fontSize: Theme.FONT_SIZE_SM, color: Theme.PARAGRAPH_TEXT_COLOR },
  start: { ...styles.layoutCenterCenter, flex: 1 },
  startText: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.DEPUTY_COLOR },
  card: { paddingTop: Theme.PADDING_SM },
  open: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.DEPUTY_COLOR },
});
