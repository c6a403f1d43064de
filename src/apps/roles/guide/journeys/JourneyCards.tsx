/*
 * Draws one card for each of the guide's journeys, and a press opens the home of that journey.
 * `memo` skips a render by the parent while `records` is the same array, so changed records have
 * to arrive as a new one. The periods are mapped from the summaries, which keeps both lists
 * equally long and in the same order.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { journeyHomeScene } from './CommerceJourneyHome';
import type { JourneySummary } from './journey_records';
import { RewardPages } from './RewardPages';

/** The guide's journeys, as cards on the `HomeTab`. */
export const JourneyCards = memo(function JourneyCards({ records }: { records: JourneySummary[] }) {
  const router = useRouter();
  return records.map(({ label, activity_code: journeyId, summaries }) => (
    <View key={journeyId} style={local.journey}>
      <RewardPages
        journeyId={journeyId}
        journeyLabel={label}
        periods={summaries.map(({ period }) => period)}
        summaries={summaries}
        onOpen={() => router.open(journeyHomeScene, { params: { journeyLabel: label, journeyId } })}
      />
    </View>
  ));
});

const local = StyleSheet.create({
  journey: {
    margin: 8,
    borderRadius: 5,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
});
