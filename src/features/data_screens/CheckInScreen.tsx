/*
 * Shows how a shop's guides did in a check-in activity, with a summary above a table that loads
 * page by page. The period comes first, as its start date determines the activity, and both then
 * go into the query with the shop. The summary and the table read the same loaded slice, so
 * pulling down refreshes them together.
 */
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { useLoaded } from '#store/hooks.ts';
import { shopGuiderProductSharingTask } from '../shop_data/assessments';
import { ActivityBar, CheckInSummary, guideCheckInColumns, useActivity } from './check_ins';
import { DataScreen } from './DataScreen';
import { DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard, MoreButton } from './figures';
import { usePeriod } from './period';
import { type DashboardProps, useScope } from './scope';

/** The results of a shop's guides in the month's check-in activities. */
function CheckInScreen({ dashboard }: DashboardProps) {
  const scope = useScope(dashboard);
  const period = usePeriod();
  const activity = useActivity(period.startDate);
  const query = {
    month: period.startDate,
    taskId: activity?.id ?? null,
    // Here the back-end expects the id of the shop, not its code.
    shopCode: scope.shop?.id ?? null,
  };
  // The scope's query serves only as a gate here: its fields are not sent, and the request holds
  // just the three above.
  const guides = useLoaded(shopGuiderProductSharingTask, scope.query && query);
  return (
    <DataScreen
      scope={scope}
      title="打卡考核"
      titleWithNameOf="shop"
      bar={<ActivityBar period={period} activity={activity} />}
      refreshes={[guides]}
    >
      <LoadedView store={guides}>
        <CheckInSummary
          statistics={guides.statisticData}
          who="导购"
          count={guides.statisticData?.guiders_count}
          helperId="SJPT_V1"
        />
        <FiguresCard hideTitle CardFooterComponent={<MoreButton pages={guides} />}>
          <DataTable columns={guideCheckInColumns} rows={guides.records} />
        </FiguresCard>
      </LoadedView>
    </DataScreen>
  );
}

/**
 * Only the shop's scene is taken, since the query needs a single shop.
 */
export const { shop: checkInScene } = dashboardScenes({
  key: 'productSharingTaskAssessment',
  title: '打卡考核',
  screen: CheckInScreen,
});
