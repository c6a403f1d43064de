/*
 * Shows the results of one kind of appraisal at a time. The chosen kind, the period and the scope
 * together form the query, so a change to one of them asks for other records. The kind also picks
 * the card's title, help id and columns, which differ by dashboard.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { useLoaded } from '#store/hooks.ts';
import { AppraisalTypes } from '../shop_data/constants';
import { appraisals } from '../shop_data/shop_data';
import { appraisalKinds } from './appraisals';
import { DataScreen, dailyCaption, daysCaption } from './DataScreen';
import { DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { BarLabel, PeriodBar } from './PeriodBar';
import { usePeriod } from './period';
import { type DashboardProps, useScope } from './scope';

/** The results of the appraisals, with their rewards and penalties. */
function AppraisalsScreen({ dashboard }: DashboardProps) {
  // Needed only for the bar: on screens of 320 points or less the label is left out beside the
  // picker.
  const { width } = useWindowDimensions();
  const scope = useScope(dashboard);
  const period = usePeriod();
  // The first kind is read without a check, so the list of kinds must not be empty.
  const [appraisalType, setType] = useState(appraisalKinds[0]!.value);
  const kind = appraisalKinds.find(({ value }) => value === appraisalType)!;
  const isDistrict = dashboard === 'district';
  const isUpdatedDaily = appraisalType !== AppraisalTypes.COMMUNICATION;
  // Without a scope query nothing is asked for. The fields after the spread replace fields of the
  // same name in the scope's query.
  const results = useLoaded(
    appraisals,
    scope.query && {
      ...scope.query,
      appraisalType,
      startDate: period.startDate,
      endDate: period.endDate,
    },
  );
  return (
    <DataScreen
      scope={scope}
      title="考核指标"
      titleWithNameOf={isDistrict ? undefined : 'shop'}
      hasShopBar={isDistrict}
      bar={
        <PeriodBar period={period} calendar>
          {width > 320 && <BarLabel text="考核类型" />}
          <ChoiceButton
            options={appraisalKinds}
            chosen={appraisalType}
            onChoose={setType}
            onRepeat={results.reload}
          />
        </PeriodBar>
      }
      captions={[...(isUpdatedDaily ? [dailyCaption] : []), daysCaption(period)]}
    >
      {/* If nothing could be loaded, the card is hidden until another type, period or shop is chosen. */}
      {(results.loading || results.loaded) && (
        <FiguresCard figures={results} title={kind.title} helperId={kind.helperId}>
          <DataTable columns={kind.columns[dashboard]} rows={results.records} />
        </FiguresCard>
      )}
    </DataScreen>
  );
}

export const appraisalScenes = dashboardScenes({
  key: 'appraisals',
  title: '考核指标',
  screen: AppraisalsScreen,
});
