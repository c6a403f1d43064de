import { StyleSheet } from 'react-native';
import { Press } from '#components/buttons/Press.tsx';
import { Card } from '#components/layout/Card.tsx';
import { CardHead } from '#components/layout/CardHead.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { journeyAwardListScene } from './CommerceJourneyAwardList';
import { journeyMemberListScene } from './CommerceJourneyMemberList';
import { journeyPolicyScene } from './CommerceJourneyPolicy';
import { journeyReturnOrderScene } from './CommerceJourneyReturnOrder';
import { JourneyEventsCard } from './JourneyEventsCard';
import { commerceJourneyMemberSummary } from './journey_members';
import { ArrowButton, journeyStyles } from './journey_pieces';
import { journeyPeriods } from './journey_records';
import { commerceJourney, commerceJourneyEvents, commerceJourneySummary } from './journeys';
import { ReturnNotice } from './ReturnNotice';
import { RewardPages } from './RewardPages';
import { ShareJourneyButton } from './ShareJourneyButton';
import { useJourneyOwner } from './use_journey_owner';

const shortcuts = [
  {
    count: 'lack_one_phase_members',
    dateType: 'lack_n_to_arrive',
    title: '距离到达站点差1听',
    description: '会员到达站点有奖励，易说服',
  },
  {
    count: 'lack_one_reward_members',
    dateType: 'lack_n_to_reward',
    title: '距离旅程提成差1听',
    description: '差1听就能拿到旅程提成',
  },
  {
    count: 'latest_7_days_new_members',
    dateType: 'latest_n_days',
    title: '近7日新加入旅程',
    description: '最近新加入旅程的会员，需巩固',
  },
] as const;

interface CommerceJourneyHomeProps {
  params: {
    journeyId: string;
    journeyLabel?: string;
    /** The period that is shown first, and the mini app that opened the screen. */
    dateType?: string;
    currentApp?: string;
  };
}

/** The home of one journey, for a guide. */
export function CommerceJourneyHome({ params }: CommerceJourneyHomeProps) {
  const { journeyId, journeyLabel = '' } = params;
  const router = useRouter();
  useSceneBar({ title: journeyLabel || '品牌经营' });

  const of = { ...useJourneyOwner(), journeyId };
  const rewards = useLoaded(commerceJourneySummary, of);
  const members = useLoaded(commerceJourneyMemberSummary, of);
  const journey = useLoaded(commerceJourney, of);
  const events = useLoaded(commerceJourneyEvents, of);

  const retryRewards = rewards.error ? rewards.reload : undefined;
  const openMembers = (title: string, dateType: string) =>
    router.open(journeyMemberListScene, { params: { title, journeyId, dateType } });
  const titled = { params: { title: journeyLabel, journeyId } };
  return (
    <ScrollView
      style={styles.navBodyStyle}
      contentContainerStyle={styles.safeAreaInsetBottom}
      refreshControl={drawRefresh(rewards, members, journey, events)}
    >
      <Card hideTitle>
        <RewardPages
          journeyId={journeyId}
          periods={journeyPeriods.map(({ period }) => period)}
          summaries={rewards.loaded ? rewards.result : null}
          onRetry={retryRewards}
          onOpen={(dateType) =>
            router.open(journeyAwardListScene, {
              params: { awardType: 'all', journeyId, dateType },
            })
          }
        />
        {rewards.loaded && retryRewards && <LoadFailed onRetry={retryRewards} />}
      </Card>
      <Card
        store={members}
        color={Theme.DEPUTY_COLOR}
        onReload={members.reload}
        CardTitleComponent={
          <CardHead
            title="我的旅程会员"
            link="查看全部"
            onPress={() => openMembers('我的旅程会员', '')}
            topic="TONGJI12"
          >
            {members.loaded && (
              <Text style={local.total}>
                <Text style={journeyStyles.red}>{members.summary.total_members ?? 0}</Text>人
              </Text>
            )}
          </CardHead>
        }
        bodyStyle={local.tiles}
      >
        {shortcuts.map(({ count, dateType, title, description }) => (
          <Press key={dateType} onPress={() => openMembers(title, dateType)} style={local.tile}>
            <Text style={[styles.number, local.count]}>
              {members.summary[count] ?? 0}
              <Text style={local.unit}>人</Text>
            </Text>
            <Text style={journeyStyles.text}>{title}</Text>
            <Text style={local.description}>{description}</Text>
          </Press>
        ))}
      </Card>
      <ReturnNotice>
        <ArrowButton
          plain
          text="去回收"
          onPress={() => router.open(journeyReturnOrderScene, titled)}
        />
      </ReturnNotice>
      <Card
        color={Theme.DEPUTY_COLOR}
        CardTitleComponent={
          <CardHead
            title="旅程活动"
            link="查看活动政策"
            onPress={() => router.open(journeyPolicyScene, titled)}
          />
        }
        bodyStyle={local.activity}
      >
        <Text style={journeyStyles.text}>
          可将活动分享给会员，会员下单后，若此为会员一年内第一单，你可成为其品牌服务导购，此后可获得其旅程站点奖金
        </Text>
        <ShareJourneyButton store={journey} reload={journey.reload} />
      </Card>
      <JourneyEventsCard store={events} journeyLabel={journeyLabel} reload={events.reload} />
    </ScrollView>
  );
}

export const journeyHomeScene = scene({ key: 'commerceJourneyList', screen: CommerceJourneyHome });

const local = StyleSheet.create({
  total: { marginLeft: 8, fontSize: 14, color: Theme.TEXT_COLOR },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '50%', paddingVertical: 12, paddingHorizontal: 8 },
  // Small enough for the tile on a narrow phone.
  description: { fontSize: 11, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
  count: { fontSize: 20, lineHeight: 26, color: Theme.DEPUTY_COLOR },
  unit: { fontSize: 12, fontWeight: 'normal' },
  activity: { alignItems: 'center', gap: 10, padding: 12 },
});
