import { ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { CommerceJourneyCard } from '#features/journeys/CommerceJourneyCard.tsx';
import { CommerceJourneyAction } from '#features/journeys/journey_actions.ts';
import { commerceJourneySummaries } from '#features/journeys/journeys.ts';
import { useJourneyOwner } from '#features/journeys/use_journey_owner.ts';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';

/** The home of the guides' app loads the journeys and shows their card. */
function Journeys() {
  const dispatch = useDispatch();
  const load = CommerceJourneyAction.loadCommerceJourneySummaries(useJourneyOwner());
  const { records, error } = useLoaded({ commerceJourneySummaries }, load);
  if (error) return <ErrorIndicator message={error} onRetry={() => dispatch(load)} />;
  return (
    <ScrollView>
      <CommerceJourneyCard records={records} />
    </ScrollView>
  );
}

export const journeyScenes: Scene[] = [{ key: 'journeys', title: '会员旅程', screen: Journeys }];
