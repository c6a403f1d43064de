/*
 * Puts the contest card and the dashboard cards into one scrolling page. The two come from
 * separate slices: the contests are requested here, while the dashboard slice is only read, so its
 * cards and its failure message appear according to what that slice holds.
 */
import { useWindowDimensions } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { describeFailure } from '#components/loading/Indicator.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { ContestCard } from '#features/contests/ContestCard.tsx';
import { helpScene } from '#features/contests/ContestHelpScreen.tsx';
import { Role } from '#features/contests/contest_role.ts';
import { styles } from '#shell/common/styles.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { contestSummary } from '../store/contest_summary';
import { dashboard } from '../store/dashboard';
import { AwardSummaryCard, DashboardSectionCard } from './dashboard_cards';

/** Shows the boss's contests, and below them the dashboard once it is loaded. At present nothing loads it. */
export function BossHome() {
  const contests = useLoaded(contestSummary, {});
  const { height } = useWindowDimensions();
  const { loaded, result, error } = useSlice(dashboard);
  // Pulling down refreshes the contests only. A dashboard failure can stand below cards that are
  // already loaded, and then takes just the height it needs. Without cards it fills the page: a
  // window 800 high gives it at least 736.
  return (
    <ScrollView
      style={styles.navBodyStyle}
      refreshControl={pullToRefresh(contests)}
      contentContainerStyle={styles.safeAreaInsetBottom}
    >
      <ContestCard
        contests={{ ...contests, data: contests.result }}
        contestRole={Role.companyHead}
        help={{ helperId: 'CJDG', helperScene: helpScene }}
      />
      {loaded && (
        <>
          <AwardSummaryCard data={result.data} />
          {result.template.items.map((section, index) => (
            <DashboardSectionCard key={index} section={section} data={result.data} />
          ))}
        </>
      )}
      {!!error && (
        <LoadEmptyView
          message={describeFailure(error)}
          style={!loaded && { minHeight: height - TITLE_BAR_HEIGHT }}
        />
      )}
    </ScrollView>
  );
}

/**
 * It is declared after the component, which works because it is read only when a render runs.
 */
const TITLE_BAR_HEIGHT = 64;
