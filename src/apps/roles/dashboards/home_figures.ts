import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Figures } from '#features/data_screens/figures.tsx';
import { levelQuery, type Scope } from '#features/data_screens/scope.ts';
import { productSharingTasks as checkInActivities } from '#features/shop_data/assessments.ts';
import { ShopDataConstants } from '#features/shop_data/constants.ts';
import { type DateRange, DateRanges } from '#features/shop_data/date_ranges.ts';
import { apps, summary } from '#features/shop_data/shop_data.ts';
import { monthStatistics, statistics } from '#features/shop_data/statistics.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { useLoad, useLoaded } from '#store/hooks.ts';

/** The `profile_id` of organisations that have no targets. */
const PROFILES_WITHOUT_TARGETS = [8, 9];

/** Loads the figures that the homes of both dashboards show for the chosen shop or district. */
export function useHomeFigures(scope: Scope) {
  const { staff } = useLaunch();
  const { profile_id } = staff.org;
  const isDistrict = scope.dashboard === 'district';
  const query = levelQuery(scope, isDistrict ? ShopDataConstants.GLOBAL : ShopDataConstants.SHOP);
  const hasTargets = !PROFILES_WITHOUT_TARGETS.includes(Number(profile_id));

  const targets = useLoaded(summary, hasTargets && query);
  const workbench = useLoaded(
    apps,
    query && { scopeType: isDistrict ? ShopDataConstants.GLOBAL : undefined },
  );
  // Loads the activities for the check-in screens, anew for each shop or district: this resets the user's choice of an
  // activity.
  const dispatch = useDispatch();
  useLoad(() => {
    if (query) dispatch(checkInActivities.load({}));
  }, [query]);
  return {
    // The district dashboard shows no targets for an organisation without a `profile_id`.
    targets: hasTargets && (profile_id || !isDistrict) ? targets : null,
    workbench,
    ...useStatistics(query),
  };
}

/** Loads the statistics of this month and those of the chosen period, which may be the same. */
function useStatistics(query: ReturnType<typeof levelQuery>) {
  const queryKey = JSON.stringify(query);
  const [chosen, setChosen] = useState<{ queryKey: string; dateRange: DateRange }>();
  // Each shop or district starts with this month.
  const dateRange = chosen?.queryKey === queryKey ? chosen.dateRange : DateRanges.CURRENT_MONTH;
  const isThisMonth = dateRange === DateRanges.CURRENT_MONTH;
  const monthFigures = useLoaded(
    monthStatistics,
    query && { ...query, dateRange: DateRanges.CURRENT_MONTH },
  );
  const otherPeriod = useLoaded(statistics, !isThisMonth && query && { ...query, dateRange });
  const choose = useLatestCallback((range: DateRange) => setChosen({ queryKey, dateRange: range }));
  return {
    monthFigures,
    periodStatistics: {
      figures: isThisMonth ? monthFigures : otherPeriod,
      dateRange,
      choose,
    },
  };
}

/**
 * Removes `null` and repeated entries, so that a refresh loads nothing twice. `monthFigures` are repeated while this
 * month is the chosen period.
 */
export const distinctFigures = (...figures: (Figures | null)[]) =>
  [...new Set(figures)].filter((entry) => entry !== null);
