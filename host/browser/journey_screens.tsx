import { ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';
import { ErrorIndicator } from '../../src/components/ErrorIndicator';
import { CommerceJourneyCard } from '../../src/journeys/CommerceJourneyCard';
import { CommerceJourneyAction } from '../../src/journeys/journey_actions';
import { commerceJourneySummaries } from '../../src/journeys/journeys';
import { useJourneyOwner } from '../../src/journeys/use_journey_owner';
import type { Scene } from '../../src/shell/router/router';
import { useLoaded } from '../../src/store/hooks';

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
