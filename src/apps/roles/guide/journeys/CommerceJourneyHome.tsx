/*
 * Shows one journey to the guide: rewards by period, members, a notice about returns, the activity
 * to share and the events. Four records are loaded with the same query, made of the guide's query
 * and the journey's id, and one pull refreshes them together. The rewards handle their failures
 * here, while the other records go to their cards as whole stores. The buttons open the scenes for
 * awards, returns and policy, which get the journey's id as a parameter.
 */
import { StyleSheet } from 'react-native';
import { Card } from '#components/layout/Card.tsx';
import { CardHead } from '#components/layout/CardHead.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { journeyAwardListScene } from './CommerceJourneyAwardList';
import { journeyPolicyScene } from './CommerceJourneyPolicy';
import { journeyReturnOrderScene } from './CommerceJourneyReturnOrder';
import { JourneyEventsCard } from './JourneyEventsCard';
import { JourneyMembersCard } from './JourneyMembersCard';
import { commerceJourneyMemberSummary } from './journey_members';
import { ArrowButton, journeyStyles } from './journey_pieces';
import { journeyPeriods } from './journey_records';
import { commerceJourney, commerceJourneyEvents, journeyRewardSummaries } from './journeys';
import { ReturnNotice } from './ReturnNotice';
import { RewardPages } from './RewardPages';
import { ShareJourneyButton } from './ShareJourneyButton';
import { useGuideQuery } from './use_guide_query';

interface CommerceJourneyHomeProps {
  params: {
    journeyId: string;
    journeyLabel?: string;
  };
}

/** The guide's rewards, members and today's events of one journey. */
export function CommerceJourneyHome({ params }: CommerceJourneyHomeProps) {
  const { journeyId, journeyLabel = '' } = params;
  const router = useRouter();
  // `||` also covers an empty label, which is what a missing one has become above.
  useSceneBar({ title: journeyLabel || '品牌经营' });

  const query = { ...useGuideQuery(), journeyId };
  const rewards = useLoaded(journeyRewardSummaries, query);
  const members = useLoaded(commerceJourneyMemberSummary, query);
  const journey = useLoaded(commerceJourney, query);
  const events = useLoaded(commerceJourneyEvents, query);

  // Defined only after a failure, so its presence also tells the code below that there is an
  // error. If the first load fails, `summaries` is null and `RewardPages` gets the retry. If a
  // later refresh fails, `loaded` may still be true: the earlier summaries stay and `LoadFailed`
  // appears under them.
  const retryRewards = rewards.error ? rewards.reload : undefined;
  // A press on a reward page passes its period on, so the award list starts with that period and
  // with rewards of every kind. A store that is loaded above must also be listed in
  // `pullToRefresh`, or a pull leaves it as it was.
  return (
    <ScrollView
      style={styles.navBodyStyle}
      contentContainerStyle={styles.safeAreaInsetBottom}
      refreshControl={pullToRefresh(rewards, members, journey, events)}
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
        {/* The earlier rewards stay above when a refresh fails. */}
        {rewards.loaded && retryRewards && <LoadFailed onRetry={retryRewards} />}
      </Card>
      <JourneyMembersCard journeyId={journeyId} members={members} />
      <ReturnNotice>
        <ArrowButton
          plain
          text="去回收"
          onPress={() => router.open(journeyReturnOrderScene, { params: { journeyId } })}
        />
      </ReturnNotice>
      <Card
        color={Theme.DEPUTY_COLOR}
        CardTitleComponent={
          <CardHead
            title="旅程活动"
            link="查看活动政策"
            onPress={() =>
              router.open(journeyPolicyScene, { params: { title: journeyLabel, journeyId } })
            }
          />
        }
        bodyStyle={local.activity}
      >
        <Text style={journeyStyles.text}>
          可将活动分享给会员，会员下单后，若此为会员一年内第一单，你可成为其品牌服务导购，此后可获得其旅程站点奖金
        </Text>
        <ShareJourneyButton store={journey} />
      </Card>
      <JourneyEventsCard store={events} journeyLabel={journeyLabel} />
    </ScrollView>
  );
}

/**
 * No title is set here, because it depends on the journey: the screen sets it through
 * `useSceneBar`.
 */
export const journeyHomeScene = scene({ key: 'commerceJourneyList', screen: CommerceJourneyHome });

const local = StyleSheet.create({
  activity: { alignItems: 'center', gap: 10, padding: 12 },
});
