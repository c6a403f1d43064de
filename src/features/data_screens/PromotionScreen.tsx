/*
 * Loads the results of one promotion for a district and hands them to PromotionReport with the
 * wording this screen uses. The chosen tab does double duty: it is part of the query and also
 * tells the report which layout to draw. The plan comes from the scene's parameters and stays the
 * same while the tab changes.
 */
import { useState } from 'react';
import { Pills } from '#components/bars/Pills.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { useLoaded } from '#store/hooks.ts';
import type { ActivityResults, PromotionSummary } from '../shop_data/promotion_records';
import type { Code } from '../shop_data/records';
import { promotionBopPlanStatistics } from '../shop_data/shop_data';
import { DataScreen } from './DataScreen';
import { dashboardScenes } from './dashboard_scenes';
import type { Fact } from './Facts';
import { Bar } from './PeriodBar';
import { PromotionReport, reportTabs } from './PromotionReport';
import { type DashboardProps, useScope } from './scope';

interface PlanProps {
  /**
   * An empty or missing title falls back to a general one in the header.
   */
  params: { planId: Code; title?: string };
}

/** The results of a promotion, for all its activities or for one kind of them. */
function PromotionScreen({ dashboard, params }: DashboardProps & PlanProps) {
  const scope = useScope(dashboard);
  // Must hold a value from reportTabs. It starts on "all", the value that PromotionReport compares
  // with to show the whole promotion.
  const [activityType, setActivityType] = useState('all');
  const plan = useLoaded(
    promotionBopPlanStatistics,
    scope.query && {
      planId: params.planId,
      activityType,
      districtCode: scope.query.districtCode,
    },
  );
  return (
    <DataScreen
      scope={scope}
      title={params.title || '促销定式'}
      switchTarget={null}
      bar={
        <Bar>
          <Pills options={reportTabs} chosen={activityType} onChoose={setActivityType} />
        </Bar>
      }
    >
      <PromotionReport
        store={plan}
        report={plan.data}
        kind={activityType}
        factsOf={factsOf}
        itemsPerOrderOf={itemsPerOrderOf}
        salesOf={({ sales }) => withYuanUnit(sales, 2)}
      />
    </DataScreen>
  );
}

const { formatCurrency, formatNumberWithUnit, formatPercent } = Formatter;

/**
 * The undefined fills the third argument, so that the unit can be given as the fourth.
 */
const withYuanUnit = (amount: number | undefined, digits: number) =>
  formatCurrency(amount, digits, undefined, '元');

/**
 * The order here is the order in which the facts are handed to the card. Sales and received
 * amounts use the formatter's defaults, the other amounts are given in 元 with 0 digits.
 */
const factsOf = (plan: PromotionSummary): Fact[] => [
  ['销售额', formatCurrency(plan.sales)],
  ['实收额', formatCurrency(plan.real_amount)],
  ['毛利率', formatPercent(plan.profit_rate, 1)],
  ['日人效', withYuanUnit(plan.human_effect, 0)],
  ['日坪效', withYuanUnit(plan.floor_effect, 0)],
  ['连带率', formatNumberWithUnit(plan.related_num, 1, '件')],
  ['客单价', withYuanUnit(plan.per_cus_sales, 0)],
  ['件单价', withYuanUnit(plan.unit_sales, 0)],
];

/**
 * Gives a single activity 2 digits and the unit "件(个)", where the whole promotion has 1 digit and
 * "件".
 */
const itemsPerOrderOf = ({ related_num }: ActivityResults): Fact => [
  '连带率',
  formatNumberWithUnit(related_num, 2, '件(个)'),
];

/**
 * The query needs a districtCode, and the district scene is the one taken from the result.
 */
export const { district: promotionScene } = dashboardScenes<PlanProps>({
  key: 'promotionBopDetail',
  title: '活动分析',
  screen: PromotionScreen,
});
