import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Figures } from '#features/data_screens/figures.tsx';
import { levelQuery, type Scope } from '#features/data_screens/scope.ts';
import { productSharingTasks } from '#features/shop_data/assessments.ts';
import { ShopDataConstants } from '#features/shop_data/constants.ts';
import { type DateRange, DateRanges } from '#features/shop_data/date_ranges.ts';
import { apps, summary } from '#features/shop_data/shop_data.ts';
import { monthStatistics, statistics } from '#features/shop_data/statistics.ts';
import { useLaunch } from '#shell/launch.ts';
import { useLoad, useLoaded } from '#store/hooks.ts';

/** Kinds of organisations that set no targets. */
const withoutTargets = [8, 9];

/** Loads the figures that the homes of both dashboards show for the chosen shop or district. */
export function useHomeFigures(scope: Scope) {
  const { staff } = useLaunch();
  const { profile_id } = staff.org;
  const isDistrict = scope.dashboard === 'district';
  const query = levelQuery(scope, isDistrict ? ShopDataConstants.GLOBAL : ShopDataConstants.SHOP);
  const hasTargets = !withoutTargets.includes(Number(profile_id));

  const targets = useLoaded(summary, hasTargets && query);
  const workbench = useLoaded(
    apps,
    query && { scopeType: isDistrict ? ShopDataConstants.GLOBAL : undefined },
  );
  // The check-in screens choose among these activities. Each shop or district starts with all of
  // them.
  const dispatch = useDispatch();
  useLoad(() => {
    if (query) dispatch(productSharingTasks.load({ month: null }));
  }, [query]);
  return {
    targets: hasTargets && (profile_id || !isDistrict) ? targets : null,
    workbench,
    ...useStatistics(query),
  };
}

/** The statistics of this month, for the list of findings, and those of the chosen period. */
function useStatistics(query: ReturnType<typeof levelQuery>) {
  const queryKey = JSON.stringify(query);
  const [chosen, setChosen] = useState<{ queryKey: string; dateRange: DateRange }>();
  // Each shop or district starts with this month.
  const dateRange = chosen?.queryKey === queryKey ? chosen.dateRange : DateRanges.CURRENT_MONTH;
  const isMonth = dateRange === DateRanges.CURRENT_MONTH;
  const month = useLoaded(
    monthStatistics,
    query && { ...query, dateRange: DateRanges.CURRENT_MONTH },
  );
  const other = useLoaded(statistics, !isMonth && query && { ...query, dateRange });
  return {
    month,
    period: {
      figures: isMonth ? month : other,
      dateRange,
      choose: (range: DateRange) => setChosen({ queryKey, dateRange: range }),
    },
  };
}

/** Leaves out missing and repeated entries. */
export const loadable = (...all: (Figures | null)[]) =>
  [...new Set(all)].filter((one) => one !== null);
