/*
 * Lists a guide's members on one journey, narrowed by an optional filter from the route and by a
 * search. Typing changes only `text`; a search copies it to `keywords`, which is part of the query
 * of the paged list. `MemberCard` draws a row with its contact buttons and opens the member's
 * detail, and `JourneyLines` adds the distance to the next station for each journey of the row.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { SearchBox } from '#components/search/SearchBox.tsx';
import { Text } from '#components/text/Text.tsx';
import { callMember, openCommunication } from '#features/member_profiles/member_contact.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { journeyMemberScene } from './CommerceJourneyMemberDetail';
import { commerceJourneyMembers } from './journey_members';
import { ArrowButton, journeyStyles, MemberFacts } from './journey_pieces';
import type { JourneyMemberRow, MemberJourney } from './journey_records';
import { useGuideQuery } from './use_guide_query';

interface CommerceJourneyMemberListProps {
  params: {
    journeyId: string;
    /** A period, or a filter such as "lack_n_to_arrive". Empty for all members. */
    dateType?: string;
    title?: string;
    journeyLabel?: string;
  };
}

/** Lists the guide's members on a journey. */
export function CommerceJourneyMemberList({ params }: CommerceJourneyMemberListProps) {
  const { journeyId, dateType } = params;
  // `||` also skips an empty title. A shortcut on the members card passes its own title, such as
  // "近7日新加入旅程", which then heads the list.
  useSceneBar({ title: params.title || params.journeyLabel || '我的旅程会员' });
  const [text, setText] = useState('');
  // The keywords last searched for, kept apart from the typed text so that a keystroke leaves the
  // query alone. Typing 138 and searching sets them to 138. Searching again finds both equal and
  // calls `refresh`, because setting a state to the value it has changes no query and so would
  // fetch nothing new.
  const [keywords, setKeywords] = useState('');

  const query = { ...useGuideQuery(), journeyId, dateType, keywords };
  const members = useLoaded(commerceJourneyMembers, query);
  // A pull and a retry also search for the typed text.
  const search = () => (text === keywords ? members.refresh() : setKeywords(text));
  // Typing renders this screen again on every keystroke. The callback keeps the same function
  // until the journey changes, so the list is not handed a new `itemView` each time.
  const drawMember = useCallback(
    ({ item }: { item: JourneyMemberRow }) => <MemberCard member={item} journeyId={journeyId} />,
    [journeyId],
  );

  // The hooks above have to stay above this return, since React needs the same hooks on each
  // render. The typed text lives in this component, not in the search box, so it outlasts the time
  // in which the loading view replaces the box.
  if (members.loading) return <LoadingView />;
  return (
    <View style={styles.navBodyStyle}>
      <View style={local.search}>
        <SearchBox
          value={text}
          placeholder="输入会员姓名或手机号"
          onChange={setText}
          onClear={() => setText('')}
          onSubmit={search}
        />
        <Button size="small" color={Theme.DEPUTY_COLOR} text="查询" onPress={search} />
      </View>
      <SimplePagedList
        store={members}
        load={search}
        refresh={search}
        empty="没有找到符合条件的会员"
        itemView={drawMember}
      />
    </View>
  );
}

interface MemberCardProps {
  member: JourneyMemberRow;
  journeyId: string;
}

function MemberCard({ member, journeyId }: MemberCardProps) {
  const router = useRouter();
  const { tl_id: tlId, member_no: memberNo, journeys } = member;
  // The detail is looked up by both ids, so a member lacking either gets no handler and the facts
  // cannot be pressed. The two buttons lie outside the `Touchable` and do not depend on this.
  const open =
    tlId && memberNo
      ? () => router.open(journeyMemberScene, { params: { journeyId, tlId, memberNo } })
      : undefined;
  return (
    <View style={local.card}>
      <Touchable disabled={!open} onPress={open} style={local.facts}>
        <MemberFacts member={member} />
        {journeys.length > 0 && (
          <View style={journeyStyles.box}>
            {journeys.map((journey, index) => (
              <JourneyLines key={index} journey={journey} />
            ))}
          </View>
        )}
      </Touchable>
      <View style={journeyStyles.buttons}>
        <ArrowButton
          plain
          text="沟通记录"
          onPress={() => openCommunication(memberNo)}
          style={journeyStyles.button}
        />
        <ArrowButton
          text="去联系Ta"
          onPress={() => callMember(member)}
          style={journeyStyles.button}
        />
      </View>
    </View>
  );
}

/**
 * A journey without a next station is read as an empty object, so `guide_prize` is undefined and
 * the line without a prize is drawn.
 */
function JourneyLines({ journey }: { journey: MemberJourney }) {
  const { retailer_activity, round, next_station } = journey;
  const { lack_qty, position, guide_prize } = next_station ?? {};
  return (
    <View>
      <Text style={journeyStyles.text}>
        {retailer_activity?.label}第{round}次旅程
      </Text>
      <View style={local.station}>
        <Text style={journeyStyles.caption}>
          差{lack_qty}听到站点{position}
        </Text>
        {guide_prize ? (
          <Text style={journeyStyles.caption}>
            您可额外获得旅程奖励
            <Text style={journeyStyles.red}>{formatExactYuan(guide_prize)}元</Text>
          </Text>
        ) : (
          <Text style={journeyStyles.caption}>站点{position}无旅程奖金</Text>
        )}
      </View>
    </View>
  );
}

/**
 * Has no title of its own, because the screen sets it from the params.
 */
export const journeyMemberListScene = scene({
  key: 'commerceJourneyMemberList',
  screen: CommerceJourneyMemberList,
});

const local = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    backgroundColor: Theme.WHITE,
  },
  card: {
    gap: 10,
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  facts: { gap: 10 },
  station: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
