/*
 * Shows the policy of one journey: its products with a share button, the commission per can, and
 * the stations with their rewards. The screen loads the record by journey id and the guide's
 * query, and `Policy` reads it from the store inside `LoadedView`. Each phase of the record
 * becomes a `Station`, where `guidePrizeLines` words the guide's prizes and `PrizeLines` draws
 * those of the member.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Reloads, useLoaded } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { guidePrizeLines } from './guide_prize';
import { journeyStyles, PrizeLines } from './journey_pieces';
import type { JourneyPolicy, JourneyStation } from './journey_records';
import { commerceJourney } from './journeys';
import { ShareJourneyButton } from './ShareJourneyButton';
import { useGuideQuery } from './use_guide_query';

interface CommerceJourneyPolicyProps {
  /** The journey's label comes as `title` or as `journeyLabel`. */
  params: { title?: string; journeyLabel?: string; journeyId: string };
}

/** The rewards of a journey for guides and members. */
export function CommerceJourneyPolicy({ params }: CommerceJourneyPolicyProps) {
  // Callers name the label differently, so both params are tried. The suffix is added only when
  // there is a label: "A" gives "A活动政策", and without one the bar reads "活动详情".
  const label = params.title || params.journeyLabel;
  useSceneBar({ title: label ? `${label}活动政策` : '活动详情' });

  const store = useLoaded(commerceJourney, { ...useGuideQuery(), journeyId: params.journeyId });
  return (
    <LoadedView store={store}>
      <ScrollView
        style={styles.navBodyStyle}
        contentContainerStyle={styles.safeAreaInsetBottom}
        refreshControl={pullToRefresh(store)}
      >
        <Policy store={store} />
      </ScrollView>
    </LoadedView>
  );
}

/**
 * Takes the whole store and not just its result, because the share button needs the store as well.
 */
function Policy({ store }: { store: RecordSlice<JourneyPolicy> & Reloads }) {
  // `member_price` may be missing. The notes put it into a template string, which would print
  // "undefined" or "null", hence the `?? ''` there.
  const { products, phases, member_price, guide_commission } = store.result;
  // The last station ends a journey, so its quantity is the length of the journey. This holds only
  // while the phases come in rising order: with stations at 6, 12 and 24 cans, the text says that
  // 24 cans make one journey with 3 stations. Without phases `at(-1)` is undefined and the number
  // is left blank.
  const cansPerJourney = phases.at(-1)?.qty;
  return (
    <>
      <Card title="活动详情" color={Theme.DEPUTY_COLOR} bodyStyle={journeyStyles.body}>
        <Text style={journeyStyles.text}>活动商品:</Text>
        {products.map(({ name }, index) => (
          <Text key={index} style={journeyStyles.text}>
            {name}
          </Text>
        ))}
        <View style={local.share}>
          <ShareJourneyButton store={store} />
        </View>
      </Card>
      <Card title="销售提成" color={Theme.DEPUTY_COLOR} bodyStyle={local.body}>
        <Text style={journeyStyles.text}>
          每卖出1听活动商品，可获得
          <Text style={journeyStyles.red}>{formatExactYuan(guide_commission)}元</Text>
          销售提成
        </Text>
        <Text style={journeyStyles.caption}>
          {`赠品和品牌优惠券不计提成；提成商品数量= 小票实收的旅程活动商品金额 / 会员价(${member_price ?? ''})，四舍五入`}
        </Text>
      </Card>
      <Card title="旅程奖励" color={Theme.DEPUTY_COLOR} bodyStyle={local.body}>
        <Text style={journeyStyles.text}>
          {cansPerJourney}听为1次旅程，超过{cansPerJourney}
          听，开始下一次旅程，重新计算旅程购买量。每次旅程设有
          {phases.length}个站点，分别是
        </Text>
        {phases.map((station, index) => (
          <Station key={index} station={station} />
        ))}
        <Text style={journeyStyles.caption}>
          {`1.赠品和品牌优惠券不计旅程进度，旅程商品数量 = 小票实收的旅程活动商品金额 / 会员价(${member_price ?? ''})，四舍五入`}
        </Text>
        <Text style={journeyStyles.caption}>
          2.首单销售导购默认为该会员服务导购,若该导购离职，企业管理者将为其会员重新分配服务导购（换店是否重新分配，由企业管理者决定）
        </Text>
      </Card>
    </>
  );
}

/**
 * The prize lines use their own text as key, so the lines of one station have to differ from each
 * other. The quantity is a total counted from the start of the journey, not from the station
 * before.
 */
const Station = ({ station }: { station: JourneyStation }) => (
  <View style={journeyStyles.box}>
    <View style={journeyStyles.pair}>
      <Text style={[journeyStyles.text, local.label]}>{station.label}</Text>
      <Text style={journeyStyles.text}>
        累计购满<Text style={journeyStyles.red}>{station.qty}</Text>听
      </Text>
    </View>
    <View style={journeyStyles.pair}>
      <Text style={journeyStyles.label}>导购可以获得</Text>
      <View style={journeyStyles.values}>
        {guidePrizeLines(station.guide_prize).map((line) => (
          <Text key={line} style={journeyStyles.value}>
            {line}
          </Text>
        ))}
      </View>
    </View>
    <View style={journeyStyles.pair}>
      <Text style={journeyStyles.label}>会员可以获得</Text>
      <View style={journeyStyles.values}>
        <PrizeLines prizes={station.member_prizes} />
      </View>
    </View>
  </View>
);

/**
 * The key does not follow the name of the component. Screens open the scene through this object,
 * so they need not know the key.
 */
export const journeyPolicyScene = scene({
  key: 'commerceJourneyDetail',
  screen: CommerceJourneyPolicy,
});

const local = StyleSheet.create({
  body: { gap: 8, padding: 12 },
  share: { alignItems: 'center', marginTop: 10 },
  label: { fontWeight: '600' },
});
