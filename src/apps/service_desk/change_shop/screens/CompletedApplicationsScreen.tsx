/*
 * Lists applications that are already closed, one month at a time, on one tab for manual and one
 * for system processing. The tab, the month and the filter are local state; together they form the
 * query given to `useLoaded`, so changing one of them is what makes the list show other
 * applications. The store that comes back drives the paged list, which draws each row with
 * `CompletedCard`. That card picks its facts by the state of the application.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { MonthButton } from '#components/picker/MonthButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type Application, completedApplications } from '../store/applications';
import { ApplicationCard } from './ApplicationCard';
import { applicationStyles, Fact, stateLabel } from './parts';

const tabs = [
  { label: '人工处理', index: 'manual' as const },
  { label: '系统处理', index: 'system' as const },
];
/**
 * Goes into the `states` query parameter as it stands, so "all" is just a longer value than the
 * single states below. "failed" is not among them, as the pending list asks for failed
 * applications.
 */
const ALL_STATES = 'canceled,rejected,finished';
const filters = [
  { label: '全部', value: ALL_STATES },
  { label: '已取消', value: 'canceled' },
  { label: '已驳回', value: 'rejected' },
  { label: '换店成功', value: 'finished' },
];
/** What the tab "系统处理" lists. It has no filter. */
const SYSTEM_STATES = 'canceled,finished';

/** The applications that were decided or cancelled in a month. */
function CompletedApplicationsScreen() {
  const [audit_mode, setMode] = useState<'manual' | 'system'>('manual');
  // Same format as the query's `month`, such as "2024-05". Picking the month already shown would
  // leave the query as it is, so the button below calls `reload` in that case.
  const [month, setMonth] = useState(dayjs().format('YYYY-MM'));
  const [filter, setFilter] = useState(ALL_STATES);
  const isManual = audit_mode === 'manual';
  // The filter button is hidden on the system tab, and the filter has no influence there.
  const states = isManual ? filter : SYSTEM_STATES;
  const store = useLoaded(completedApplications, { audit_mode, states, month });
  return (
    <View style={styles.navBodyStyle}>
      <NavigationTabs
        tabs={tabs}
        currentTab={audit_mode}
        toggleTab={(mode) => {
          setMode(mode);
          // Without this, a filter such as "rejected" would survive a visit to the system tab and
          // narrow the manual list again on return.
          setFilter(ALL_STATES);
        }}
      />
      <View style={local.choices}>
        <MonthButton
          month={month}
          onChange={(next) => (next === month ? store.reload() : setMonth(next))}
          style={local.field}
        >
          <Text style={local.choice}>{month}</Text>
          <Glyph name="chevron-down" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </MonthButton>
        {isManual && (
          <ChoiceButton
            plain
            options={filters}
            chosen={filter}
            onChoose={setFilter}
            onRepeat={store.reload}
            style={local.field}
          />
        )}
      </View>
      <SimplePagedList store={store} itemView={CompletedCard} empty="暂无记录~" />
    </View>
  );
}

function CompletedCard({ item }: { item: Application }) {
  const { state, created_at, need_audit, audit_person, audit_time } = item;
  // A cancelled application shows why it was cancelled in place of who decided it and when. For
  // the others, a missing `need_audit` means that the system decided, so "系统" stands where the
  // person's name would be.
  const isCanceled = state === 'canceled';
  return (
    <ApplicationCard application={item}>
      <Fact label="申请时间" value={Formatter.formatDateTime(created_at)} />
      {isCanceled ? (
        <Fact label="取消原因" value={item.cancel_reason[0]?.description} />
      ) : (
        <Fact label="审批人" value={need_audit ? audit_person : '系统'} />
      )}
      <Fact label="状态" value={stateLabel(state)} />
      {!isCanceled && <Fact label="审核时间" value={Formatter.formatDateTime(audit_time)} />}
      {state === 'rejected' && (
        <Text style={applicationStyles.fact}>{item.reject_reason[0]?.description}</Text>
      )}
    </ApplicationCard>
  );
}

export const completedApplicationsScene = scene({
  key: 'completeList',
  title: '订单换店审批',
  screen: CompletedApplicationsScreen,
});

const local = StyleSheet.create({
  choices: { ...styles.layoutRowSpaceBetweenCenter, height: 44, backgroundColor: Theme.WHITE },
  field: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_BASE,
    paddingHorizontal: Theme.PADDING_SM,
  },
  choice: { fontSize: 14, color: Theme.TEXT_COLOR },
});
