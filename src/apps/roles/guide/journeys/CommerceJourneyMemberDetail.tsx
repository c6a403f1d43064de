/*
 * Draws a guide's view of one member: facts and actions, progress on journeys, favourite products
 * and the remark. The route params and the guide's query select the record, and `LoadedView`
 * stands between the load and the cards. `Profile` then lays out the cards and hands each journey
 * to `JourneyProgress`. The loaded record stays in the `commerceJourneyMember` slice, which the
 * edit screen reads too, so that screen is opened without params. The links to coupons, products
 * and orders pass ids on instead, together with the title to show.
 */
import { StyleSheet, View } from 'react-native';
import { ArrowLink } from '#components/buttons/ArrowLink.tsx';
import { Card } from '#components/layout/Card.tsx';
import { CardHead } from '#components/layout/CardHead.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { openCommunication } from '#features/member_profiles/member_contact.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { isSameId, readValue } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { journeyCouponListScene } from './CommerceJourneyCouponList';
import { journeyMemberEditScene } from './CommerceJourneyMemberEdit';
import { journeyOrderListScene } from './CommerceJourneyOrderList';
import { journeyPolicyScene } from './CommerceJourneyPolicy';
import { journeyProductListScene } from './CommerceJourneyProductList';
import { FavoriteRow } from './FavoriteRow';
import { commerceJourneyMember } from './journey_members';
import { ArrowButton, journeyStyles, MemberFacts, PrizeLines } from './journey_pieces';
import {
  type JourneyMember,
  type JourneyMemberParams,
  type MemberJourney,
  memberJourneys,
} from './journey_records';
import { useGuideQuery } from './use_guide_query';

/** The profile of a member, with the progress on each journey. */
export function CommerceJourneyMemberDetail({ params }: { params: JourneyMemberParams }) {
  const { journeyId, tlId, memberNo } = params;
  // The route's ids are spread in last, so they win over keys of the same name in the guide's
  // query.
  const query = { ...useGuideQuery(), journeyId, tlId, memberNo };
  const store = useLoaded(commerceJourneyMember, query);
  // The `Profile` element is created on every render, even while `store.member` is still missing,
  // but creating an element does not run the component. The `!` therefore relies on `LoadedView`
  // holding its children back until the record is there.
  return (
    <LoadedView store={store}>
      <ScrollView
        style={styles.navBodyStyle}
        contentContainerStyle={styles.safeAreaInsetBottom}
        refreshControl={pullToRefresh(store)}
      >
        <Profile member={store.member!} params={params} />
      </ScrollView>
    </LoadedView>
  );
}

/**
 * Reads the member's fields without guards, so it may be mounted only with a loaded member.
 * `coupons` and `products` have to be arrays, since their `length` is taken directly.
 */
function Profile({ member, params }: { member: JourneyMember; params: JourneyMemberParams }) {
  const router = useRouter();
  const { journeyId, tlId } = params;
  // The products card draws `slice(0, 5)`, which copies and leaves the stored array whole. With 8
  // products it shows the first five, in the order of the record, and the link in its head opens
  // the full list. An empty remark is replaced by a placeholder in the `none` style.
  const { products, remark } = member;
  // The member is kept as the back-end sent it, because saving sends it back. So its journeys are read here.
  const journeys = readValue(memberJourneys, member.journeys);
  const communicate = () => openCommunication(member.member_no);
  // The journey is an argument because the two callers mean different ones. The link in the first
  // card passes the journey from the route, while a link under a journey passes that journey's own
  // code. For a member opened from journey A who is also on B, the first lists orders of A and the
  // link under B lists orders of B.
  const openOrders = (title: string, id: string) =>
    router.open(journeyOrderListScene, { params: { title, journeyId: id, tlId } });
  return (
    <>
      <Card title="会员信息" color={Theme.DEPUTY_COLOR} bodyStyle={local.body}>
        <MemberFacts member={member} />
        <View style={journeyStyles.buttons}>
          <ArrowButton
            plain
            text="修改会员信息"
            onPress={() => router.open(journeyMemberEditScene)}
            style={journeyStyles.button}
          />
          <ArrowButton text="去沟通" onPress={communicate} style={journeyStyles.button} />
        </View>
        <View style={styles.layoutRowSpaceBetweenCenter}>
          <ArrowLink
            text={`${member.coupons.length}张优惠券`}
            onPress={() =>
              router.open(journeyCouponListScene, { params: { ...params, title: '优惠券记录' } })
            }
          />
          <ArrowLink text="沟通记录" onPress={communicate} />
          <ArrowLink text="消费记录" onPress={() => openOrders('消费记录', journeyId)} />
        </View>
      </Card>
      <Card title="旅程详情" color={Theme.DEPUTY_COLOR}>
        {journeys.map((journey, index) => {
          // A journey's id is the code of its activity.
          const { activity_code: activityCode, retailer_activity } = journey;
          // Both links need the activity's code as their journey id, so a journey without one
          // shows its progress alone. The `!!` turns an empty code into `false`, because React
          // Native throws when a bare string is rendered outside a `Text`.
          return (
            <View key={index} style={[local.body, index > 0 && styles.bt]}>
              <JourneyProgress journey={journey} />
              {!!activityCode && (
                <View style={local.links}>
                  <ArrowLink
                    text="活动详情"
                    onPress={() =>
                      router.open(journeyPolicyScene, {
                        params: { title: retailer_activity?.label, journeyId: activityCode },
                      })
                    }
                  />
                  <ArrowLink
                    text="旅程消费记录"
                    onPress={() => openOrders('旅程消费记录', activityCode)}
                  />
                </View>
              )}
            </View>
          );
        })}
      </Card>
      <Card
        color={Theme.DEPUTY_COLOR}
        CardTitleComponent={
          <CardHead
            title="常购买的商品"
            link="查看更多"
            onPress={() =>
              router.open(journeyProductListScene, {
                params: { ...params, title: '常购买的商品' },
              })
            }
          />
        }
        bodyStyle={local.rows}
      >
        {products.length === 0 && <Text style={journeyStyles.none}>暂无最爱购买商品</Text>}
        {products.slice(0, 5).map((product, index) => (
          <FavoriteRow key={index} product={product} isFirst={index === 0} />
        ))}
      </Card>
      <Card title="会员备注" color={Theme.DEPUTY_COLOR} bodyStyle={local.body}>
        <Text style={remark ? journeyStyles.text : journeyStyles.none}>{remark || '暂无备注'}</Text>
      </Card>
    </>
  );
}

/**
 * Shows the cans bought so far, then what is still lacking to the next station and what the member
 * and the serving guide get there.
 */
function JourneyProgress({ journey }: { journey: MemberJourney }) {
  const { staff } = useLaunch();
  const { retailer_activity, round, first_buy_at, total_qty, service_guide } = journey;
  // A journey may have no next station. The empty object keeps the destructuring from throwing,
  // `member_prizes` then falls back to an empty list, and the prize line at the end is left out by
  // its own check of `next_station`.
  const { lack_qty, position, guide_prize, member_prizes } = journey.next_station ?? {};
  // `Number` covers the forms that a missing prize can take: `undefined` becomes `NaN`, and `null`
  // and "0.00" become 0, none of which is above 0. A prize of "5" gives `true` and is drawn as an
  // amount in bold red.
  const hasPrize = Number(guide_prize) > 0;
  // Decides whom the prize line addresses: the signed-in guide reads "您", and a colleague looking
  // at the same member reads the name of the serving guide.
  const isServedByUser = isSameId(service_guide?.user_no, staff.no);
  return (
    <>
      <View style={journeyStyles.pair}>
        <Text style={[journeyStyles.text, journeyStyles.values]}>
          {retailer_activity?.label}第{round}次旅程
        </Text>
        <Text style={journeyStyles.label}>{Formatter.formatDay(first_buy_at)}加入</Text>
      </View>
      <Text style={journeyStyles.text}>
        累计购买<Text style={journeyStyles.red}>{total_qty}</Text>听
      </Text>
      <View style={journeyStyles.box}>
        <Text style={journeyStyles.text}>
          差<Text style={journeyStyles.red}>{lack_qty}</Text>听到站点{position}
        </Text>
        <View style={journeyStyles.pair}>
          <Text style={journeyStyles.label}>会员可以获得</Text>
          <View style={journeyStyles.values}>
            <PrizeLines prizes={member_prizes ?? []} />
          </View>
        </View>
        <View style={journeyStyles.pair}>
          <Text style={journeyStyles.label}>
            {isServedByUser ? '您' : service_guide?.name}可获得提成
          </Text>
          {journey.next_station && (
            <Text style={[journeyStyles.value, hasPrize && local.prize]}>
              {hasPrize ? `${formatExactYuan(guide_prize)}元` : `站点${position}无旅程奖金`}
            </Text>
          )}
        </View>
      </View>
    </>
  );
}

/**
 * The title is fixed here, unlike that of the scenes whose title depends on their params.
 */
export const journeyMemberScene = scene({
  key: 'commerceJourneyMemberDetail',
  title: '会员详情',
  screen: CommerceJourneyMemberDetail,
});

const local = StyleSheet.create({
  body: { gap: 10, padding: 12 },
  rows: { paddingHorizontal: 12 },
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  prize: { fontWeight: 'bold', color: Theme.DANGER_COLOR },
});
