/*
 * Loads the report of one promotion for the chosen kind and draws it under the tabs. The tabs set
 * `kind`, which is part of the parameters of `planReport`, and the result goes to
 * `PromotionReport` together with functions that turn its records into labelled texts. The kind
 * lives in this screen only, so a newly opened screen starts with 'all'.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import type { Fact } from '#features/data_screens/Facts.tsx';
import { PromotionReport } from '#features/data_screens/PromotionReport.tsx';
import type { ActivityResults, PromotionSummary } from '#features/shop_data/promotion_records.ts';
import type { Code } from '#features/shop_data/records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { inShortYuan, inYuan } from '../amounts';
import { planReport } from '../promotions';
import { KindTabs } from './KindTabs';

interface PlanScreenProps {
  planId: Code;
  /** Null stands for all districts. */
  districtCode: Code | null;
}

/** The results of one promotion, in total and by kind of activity. */
function PlanScreen({ planId, districtCode }: PlanScreenProps) {
  const [kind, setKind] = useState('all');
  const report = useLoaded(planReport, { planId, activityType: kind, districtCode });
  // Setting the current kind again would change no state and so load nothing, which is why that
  // press calls `reload`. If a load fails after a report was loaded, that report stays on screen.
  // The empty view is only for a failure with nothing to show.
  return (
    <View style={styles.navBodyStyle}>
      <KindTabs
        kind={kind}
        onChoose={(chosen) => (chosen === kind ? report.reload() : setKind(chosen))}
      />
      <ScrollView
        style={styles.fill}
        contentContainerStyle={[{ flexGrow: 1 }, styles.safeAreaInsetBottom]}
      >
        {report.error && !report.loaded ? (
          // An alert has already shown the error.
          <LoadEmptyView message="暂无数据..." style={styles.fill} />
        ) : (
          <PromotionReport
            store={report}
            report={report.result}
            kind={kind}
            factsOf={factsOf}
            itemsPerOrderOf={itemsPerOrderOf}
            salesOf={({ sales }) => inShortYuan(sales)}
            hasShortTables
          />
        )}
      </ScrollView>
    </View>
  );
}

/**
 * These can't be shared with `PlanCard`: a summary has other fields, such as `per_cus_sales` where
 * a row of the list has `per_customer_sales`.
 */
const factsOf = (plan: PromotionSummary): Fact[] => [
  ['销售额', inShortYuan(plan.sales)],
  ['毛利额', inShortYuan(plan.profit)],
  ['毛利率', Formatter.formatPercent(plan.profit_rate)],
  ['均人效', inYuan(plan.human_effect)],
  ['均坪效', inYuan(plan.floor_effect)],
  ['连单数', `${plan.related_num || 0}件`],
  ['客单价', inYuan(plan.per_cus_sales)],
  ['件单价', inYuan(plan.unit_sales)],
];

const itemsPerOrderOf = ({ related_num }: ActivityResults): Fact => [
  '连单数',
  Formatter.formatNumberWithUnit(related_num ?? 0, 2, '件(个)'),
];

export const planScene = scene({ key: 'Detail', title: '促销定式', screen: PlanScreen });
