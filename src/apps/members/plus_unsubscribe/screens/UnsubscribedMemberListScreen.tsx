/*
 * Shows a searchable, paged list of cancelled memberships, from which each row opens its refund
 * details. The submitted search text is the argument of `useLoaded`, so a new text is what asks
 * for a new list. The search bar keeps the text being typed to itself, which is why clearing it
 * takes a new `key`. Pulling down goes through the screen's own `refresh`, which replaces the one
 * of the store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Card } from '#components/layout/Card.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { KeywordBar } from '#components/search/KeywordBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { UnsubscribedListItem } from '../records';
import { unsubscribedMembers } from '../store/plus_member_lists';
import { daysOf, dealState, Line, SEARCH_HINT } from './parts';
import { refundDetailScene } from './RefundDetailScreen';

/** Lists the cancelled memberships. */
export function UnsubscribedMemberListScreen() {
  const [keywords, setKeywords] = useState('');
  const members = useLoaded(unsubscribedMembers, { keywords });
  const search = (text: string) => {
    // Setting the same text again changes no state and so would start no request. Searching twice
    // for one number therefore needs an explicit reload.
    if (text === keywords) members.reload();
    setKeywords(text);
  };
  /** How often the search was cleared. As the `key` of the search bar, a new count empties the text field. */
  const [clearCount, setClearCount] = useState(0);
  /** Pulling down clears the search and shows the whole list. */
  const refresh = () => {
    if (!keywords) return members.refresh();
    // The changed argument of `useLoaded` brings the whole list, so the store's own `refresh` is
    // not called on this path.
    setKeywords('');
    setClearCount(clearCount + 1);
  };
  // `refresh` has to follow the spread, or the store's own function would win and pulling down
  // would keep the search.
  return (
    <View style={styles.fullScreen}>
      <KeywordBar key={clearCount} placeholder={SEARCH_HINT} onSearch={search} />
      <SimplePagedList store={{ ...members, refresh }} itemView={MemberRow} />
    </View>
  );
}

function MemberRow({ item: member }: { item: UnsubscribedListItem }) {
  const router = useRouter();
  // Number, name and phone can be empty and get a fallback text each. An empty name, for example,
  // gives "9002(暂无姓名)".
  const { member_no, member_name, phone, recede_begin_date, recede_end_date, recede_time } = member;
  return (
    <Card hideTitle bodyStyle={local.card}>
      <Text style={local.state}>{dealState(member.state)}</Text>
      <Line label="会员号：" value={`${member_no || '暂无会员号'}(${member_name || '暂无姓名'})`} />
      <Line label="会员手机号：" value={phone || '暂无手机号'} />
      <Line
        label="有效期："
        value={`${Formatter.formatDay(recede_begin_date)}至${Formatter.formatDay(recede_end_date)}`}
      />
      <Line label="退订时间：" value={Formatter.formatDateTime(recede_time)} />
      <Line label="已享受权益天数：" value={daysOf(recede_begin_date, recede_time)} />
      <Line label="操作人：" value={member.operator || '暂无操作人'} />
      <Button
        link
        text="查看退订详情"
        textStyle={local.open}
        onPress={() => router.open(refundDetailScene, { params: { plusMember: member } })}
      />
    </Card>
  );
}

/**
 * The key is also written as a string in refunds.ts, which opens this list after a cancellation;
 * keep both the same.
 */
export const unsubscribedMembersScene = scene({
  key: 'unsubscribeList',
  title: '已退订列表',
  screen: UnsubscribedMemberListScreen,
});

const local = StyleSheet.create({
  card: { paddingTop: Theme.PADDING_SM },
  state: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: 3,
    fontSize: Theme.BASE_FONT_SIZE,
    fontWeight: '500',
    color: Theme.DANGER_COLOR,
  },
  open: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.DEPUTY_COLOR },
});
