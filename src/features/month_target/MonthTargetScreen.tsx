/*
 * Loads the targets and the newest log entry for the chosen kind and month, and lets the user edit
 * the targets of the shops. Edits are kept apart from the loaded records, in `changes`, by shop
 * code, until a save succeeds or they are dropped. A successful save clears them and loads both
 * again; a failed one leaves them for another try. Choosing another month or kind clears them too,
 * since a shop code alone doesn't tell what a target was typed for.
 */
import dayjs from 'dayjs';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useRefreshOnReturn } from '#shell/router/use_today.ts';
import { useLoaded } from '#store/hooks.ts';
import type { StateOf } from '#store/load_types.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  MonthTargetAction,
  monthTarget,
  monthTargetHistory,
  type TargetKind,
} from './month_target';
import { QuickSettingPopup } from './QuickSettingPopup';
import { TargetLogEntry, targetHistoryScene } from './TargetHistoryScreen';
import { type Changes, TargetTable } from './TargetTable';
import { type QuickSetting, quickTarget, targetKinds } from './targets';

/**
 * `monthsBack` is the chosen tab, from which `month` is worked out again when a new month has
 * begun.
 */
interface Selection {
  kind: TargetKind;
  /** 0 for this month, 1 for the last one. */
  monthsBack: number;
  /** Stays the same while there are unsaved changes, even if a new month begins. */
  month: dayjs.Dayjs;
}

/**
 * Day.js counts months from 0, so January needs the 1 to become "1月…".
 */
const titleOf = ({ kind, month }: Pick<Selection, 'kind' | 'month'>) =>
  `${month.month() + 1}${targetKinds[kind].tab}`;

/**
 * Day.js goes to the last day of a shorter month: one month before 31 March is the end of
 * February, so no month is skipped.
 */
const monthsAgo = (count: number) => dayjs().subtract(count, 'month');

/** Sets the month targets of all shops, for sales or for new customers. */
export function MonthTargetScreen() {
  const org_code = useLaunch().staff.org.code;
  const [selection, setSelection] = useState<Selection>({
    kind: 'sales',
    monthsBack: 0,
    month: monthsAgo(0),
  });
  // Has only the shops that were edited, or all of them after a quick setting. Empty means that
  // there is nothing to lose.
  const [changes, setChanges] = useState<Changes>({});
  const quickSettingPopup = useRef<PopupRef>(null);
  // A new month may have begun while the screen was open.
  useRefreshOnReturn(() => {
    // Targets typed for January must not turn into those of February because the user came back on
    // the 1st. Without edits, the month follows the date: the tab for this month moves from
    // January to February.
    const hasChanges = Object.keys(changes).length > 0;
    if (!hasChanges) setSelection((last) => ({ ...last, month: monthsAgo(last.monthsBack) }));
  });

  const { kind, month } = selection;
  const params = { type: kind, year_month: month.format('YYYYMM'), org_code };
  const targets = useLoaded(monthTarget, { params });
  // One entry is enough to show, and `total` still tells whether there are more.
  const log = useLoaded(monthTargetHistory, { params: { org_code, page: 1, limit: 1 } });
  const { records } = targets;
  // Loads both, because a failure of either one replaces the whole content, and a retry must be
  // able to clear it.
  const reload = () => {
    log.reload();
    targets.reload();
  };

  const select = (next: Partial<Selection>) => {
    setSelection({ ...selection, ...next });
    setChanges({});
  };
  const [save, isSaving] = useSaving(MonthTargetAction.setMonthTarget, { stay: true });
  const saveTargets = () => {
    // Passes on just the edited shops, such as { code: 'A店', value: '700' }, with the value still
    // as it was typed.
    const shops = Object.entries(changes).map(([code, value]) => ({ code, value }));
    // Runs only after a successful save. The edits must go, or they would hide the loaded values:
    // a typed 777 is saved as 700.
    const callbackFn = () => {
      setChanges({});
      reload();
    };
    return save({ params: { ...params, shops }, callbackFn });
  };
  // Replaces all earlier edits, with one target for each loaded shop. Nothing is saved yet, so the
  // user can still change or undo them.
  const applyQuickSetting = (setting: QuickSetting) =>
    setChanges(
      Object.fromEntries(records.map((row) => [row.shop.code, quickTarget(kind, row, setting)])),
    );
  // Builds on the latest edits instead of those of one drawing, so it can stay the same function
  // and quick edits in a row don't overwrite each other.
  const changeTarget = useCallback(
    (code: string, value: string) => setChanges((old) => ({ ...old, [code]: value })),
    [],
  );

  const hasFailed = !!(targets.error || log.error);
  // A failure doesn't count as busy, so the header stays and another month or kind can be chosen.
  // While a save or load runs the header is gone, and the selection can't change under it.
  const isBusy = !hasFailed && (isSaving || targets.refreshing || !targets.loaded);
  const drawContent = () => {
    if (hasFailed) {
      return <ErrorIndicator message={targets.error} onRetry={reload} style={styles.fill} />;
    }
    // This takes the table away during a save too. The typed targets outlive it, because they are
    // kept in this component and not in the fields.
    if (isBusy) return <LoadingView />;
    return (
      <>
        <TargetTable records={records} kind={kind} changes={changes} onChange={changeTarget}>
          <NewestLogEntry {...log} />
        </TargetTable>
        <ActionBar>
          <Button
            text="快速设置"
            style={styles.fill}
            onPress={() => quickSettingPopup.current?.show()}
          />
          <Button text="还原" style={styles.fill} onPress={() => setChanges({})} />
          <Button
            text="保存设置"
            color={Theme.CORVAN_PRIMARY_COLOR}
            style={styles.fill}
            onPress={saveTargets}
          />
        </ActionBar>
      </>
    );
  };
  return (
    <View style={styles.fullScreen}>
      <StatusBarColor color={Theme.CORVAN_PRIMARY_COLOR} />
      {!isBusy && <Header {...selection} select={select} />}
      {drawContent()}
      <QuickSettingPopup ref={quickSettingPopup} apply={applyQuickSetting} />
    </View>
  );
}

export const monthTargetScene = scene({
  key: 'monthTarget',
  title: '月度指标设置',
  screen: MonthTargetScreen,
  navBarStyle: styles.newNavBarStyle,
});

interface HeaderProps extends Selection {
  select: (next: Partial<Selection>) => void;
}

/**
 * The position of a month tab is also its number of months back: 0 or 1. Choosing one works out
 * the month from the date at that moment, while choosing a kind leaves the month alone. The labels
 * of the kinds follow the month, so they change from "1月…" to "12月…" with the last month chosen in
 * January.
 */
function Header({ kind, monthsBack, month, select }: HeaderProps) {
  return (
    <View style={local.header}>
      <PlainTabs
        options={['本月', '上月'].map((label, value) => ({ label, value }))}
        chosen={monthsBack}
        onChoose={(monthsBack) => select({ monthsBack, month: monthsAgo(monthsBack) })}
        hitSlop={{ top: 6, bottom: 6 }}
        style={local.segment}
        tabStyle={local.month}
        chosenStyle={local.chosenMonth}
        textStyle={local.blue}
        chosenTextStyle={local.white}
      />
      <PlainTabs
        options={(Object.keys(targetKinds) as TargetKind[]).map((value) => ({
          label: titleOf({ kind: value, month }),
          value,
        }))}
        chosen={kind}
        onChoose={(kind) => select({ kind })}
        style={local.tabs}
        tabStyle={local.tab}
        textStyle={local.tabText}
        chosenTextStyle={local.chosenTab}
      />
    </View>
  );
}

/** The newest entry of the log, with a link to the whole log. */
function NewestLogEntry({ records: [newest], total }: StateOf<typeof monthTargetHistory>) {
  const router = useRouter();
  // An empty log leaves out the whole block, with its title.
  if (!newest) return null;
  return (
    <View style={local.block}>
      <Text style={local.title}>设置记录</Text>
      <View style={local.line}>
        <View style={styles.fill}>
          <TargetLogEntry {...newest} />
        </View>
        {total > 1 && (
          <Touchable
            hitSlop={12}
            onPress={() => router.open(targetHistoryScene)}
            style={local.link}
          >
            <Text style={local.blue}>查看更多</Text>
            <Glyph name="chevron-right" size={18} color={Theme.CORVAN_DEPUTY_COLOR} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  header: { backgroundColor: Theme.WHITE },
  segment: {
    flexDirection: 'row',
    alignSelf: 'center',
    marginTop: Theme.V_SPACING_MD,
    borderWidth: 1,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
    borderRadius: 4,
    overflow: 'hidden',
  },
  month: { width: 80, height: 32, alignItems: 'center', justifyContent: 'center' },
  chosenMonth: { backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  white: { color: Theme.WHITE },
  blue: { color: Theme.CORVAN_DEPUTY_COLOR },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: Theme.FONT_SIZE_LG, color: Theme.BLACK },
  chosenTab: { fontWeight: '600', color: Theme.CORVAN_PRIMARY_COLOR },
  block: {
    marginTop: Theme.V_SPACING_MD,
    padding: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
  line: { flexDirection: 'row', alignItems: 'center' },
  link: { flexDirection: 'row', alignItems: 'center', marginLeft: Theme.H_SPACING_SM },
});
