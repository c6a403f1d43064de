/*
 * Gives the guides' journey cards a scene of their own. The query from `useGuideQuery` decides
 * what `commerceJourneySummaries` loads, `LoadedView` passes on the records once they are there,
 * and the cards are drawn from them in a scrolling view.
 */
import { ScrollView } from 'react-native';
import { JourneyCards } from '#apps/roles/guide/journeys/JourneyCards.tsx';
import { commerceJourneySummaries } from '#apps/roles/guide/journeys/journeys.ts';
import { useGuideQuery } from '#apps/roles/guide/journeys/use_guide_query.ts';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';

/** Loads the journeys and shows their cards, as the home of the guides' app does. */
const Journeys = () => (
  <LoadedView store={useLoaded(commerceJourneySummaries, useGuideQuery())}>
    {(records) => (
      <ScrollView>
        <JourneyCards records={records} />
      </ScrollView>
    )}
  </LoadedView>
);

export const journeyScenes: Scene[] = [{ key: 'journeys', title: '会员旅程', screen: Journeys }];
