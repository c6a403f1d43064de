import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { type TypedDrafts, useTypedDrafts } from '#components/form/use_typed.ts';
import { useUnsaved } from '#components/form/use_unsaved.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { StatusBarOn } from '#components/layout/StatusBarOn.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLateReturn } from '#shell/router/use_today.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import type { StateOf } from '#store/loads.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  MonthTargetAction,
  monthTarget,
  monthTargetHistory,
  type TargetKind,
} from './month_target';
import { QuickSettingPopup } from './QuickSettingPopup';
import { TargetChange, targetHistoryScene } from './TargetHistoryScreen';
import { TargetTable } from './TargetTable';
import { type QuickSetting, quickTarget, targetKinds, wholeTarget } from './targets';
import { isUnsaved, type TargetDraft, targetOf, useTargetDraft } from './use_target_draft';

interface Shown {
  kind: TargetKind;
  monthsBack: number;
  month: dayjs.Dayjs;
}

const subjectOf = ({ kind, month }: Shown) => `${kind} ${month.format('YYYYMM')}`;
const titleOf = ({ kind, month }: Pick<Shown, 'kind' | 'month'>) =>
  `${month.month() + 1}${targetKinds[kind].tab}`;

const monthsAgo = (count: number) => dayjs().subtract(count, 'month');
const allShown = () =>
  [0, 1].flatMap((monthsBack) =>
    (Object.keys(targetKinds) as TargetKind[]).map((kind) => ({
      kind,
      monthsBack,
      month: monthsAgo(monthsBack),
    })),
  );

/**
 * Sets what every shop is to sell, or to win in customers, in a month. The figures for it often stand in another app, and
 * the phone may end the program meanwhile.
 */
export function MonthTargetScreen() {
  const drafts = useTypedDrafts<TargetDraft>('typed_targets', 'month');
  return drafts && <Targets {...drafts} />;
}

function Targets(drafts: TypedDrafts<TargetDraft>) {
  const org_code = useLaunch().staff.org.code;
  const [shown, setShown] = useState<Shown>(() => {
    const all = allShown();
    return all.find((one) => drafts.typed[subjectOf(one)]) ?? all[0]!;
  });
  // What was typed stays with its month.
  useLateReturn(() => setShown((last) => ({ ...last, month: monthsAgo(last.monthsBack) })));
  const quickSetting = useRef<PopupRef>(null);

  const { kind, month } = shown;
  const query = { type: kind, year_month: month.format('YYYYMM') };
  const target = useLoaded(monthTarget, { params: { ...query, org_code } });
  const log = useLoaded(monthTargetHistory, {
    params: { org_code, page: 1, limit: 1 },
  });
  const { records } = target;
  const draft = useTargetDraft(subjectOf(shown), drafts, target);
  const { changes, replaced, add } = draft;

  const load = () => {
    log.reload();
    target.reload();
  };
  const [save, isSaving] = useSaving(MonthTargetAction.setMonthTarget, {
    stay: true,
    saved: draft.clear,
  });

  /** Until they are loaded anew nobody knows which targets stand. */
  const [isUnheard, setUnheard] = useState(false);
  const unsaved = records.filter((row) => isUnsaved(changes, row));
  const count = target.loaded ? unsaved.length : Object.keys(changes).length;
  useUnsaved(count > 0, titleOf(shown));

  const applyQuickSetting = async (setting: QuickSetting) => {
    const typed = unsaved.filter(({ shop }) => typeof changes[shop.code] === 'string').length;
    const message = `您填写的${typed}家门店的指标将被替换，是否继续？`;
    if (typed && !(await Notification.confirm({ message, okText: '替换' }))) return;
    add(Object.fromEntries(records.map((row) => [row.shop.code, quickTarget(kind, row, setting)])));
  };

  const saveTargets = async () => {
    if (!unsaved.length) return Toast.info('指标没有修改，无需保存', 1);
    // Only what was typed here: somebody else may have set the other shops' targets since.
    const shops = unsaved.map((row) => {
      const value = targetOf(changes, row);
      const isEmpty = value === '' && kind === 'sales';
      return {
        code: row.shop.code,
        value: isEmpty ? '' : wholeTarget(kind, Number(value)),
      } as const;
    });
    add(Object.fromEntries(shops.map(({ code, value }) => [code, String(value)])));
    const ending = await save({
      params: { ...query, shops },
      org_code,
      before: records.map((row) => ({ ...row, value: replaced[row.shop.code] ?? row.value })),
    });
    if (!ending) return;
    // What was refused has changed nothing.
    const { isUnknown, isOutdated } = ending.error ?? { isUnknown: true };
    setUnheard(!!isUnknown);
    if (isOutdated) draft.replaceOthers();
    if (isUnknown || isOutdated) load();
  };

  const hasFailed = !!target.error && (!target.loaded || isUnheard);
  const isBusy = target.refreshing || isSaving || !target.loaded;
  return (
    <View style={styles.fullScreen}>
      <StatusBarOn color={Theme.CORVAN_PRIMARY_COLOR} />
      {(hasFailed || !isBusy) && (
        <Header {...shown} show={(next) => setShown({ ...shown, ...next })} />
      )}
      {hasFailed ? (
        <ErrorIndicator message={target.error} onRetry={load} style={styles.fill} />
      ) : isBusy ? (
        <LoadingView />
      ) : (
        <>
          <TargetTable records={records} kind={kind} changes={changes} change={add}>
            {log.error ? <LoadFailed onRetry={log.reload} /> : <LastChange {...log} />}
            {!!target.error && <LoadFailed onRetry={target.reload} />}
          </TargetTable>
          {unsaved.length > 0 && (
            <Text accessibilityLiveRegion="polite" style={local.unsavedNote}>
              {unsaved.length}家门店的指标还没有保存
            </Text>
          )}
          <ActionBar>
            <Button
              text="快速设置"
              style={styles.fill}
              onPress={() => quickSetting.current?.show()}
            />
            <Button text="还原" style={styles.fill} onPress={draft.clear} />
            <Button
              text="保存设置"
              color={Theme.CORVAN_PRIMARY_COLOR}
              style={styles.fill}
              onPress={saveTargets}
            />
          </ActionBar>
        </>
      )}
      <QuickSettingPopup ref={quickSetting} apply={applyQuickSetting} />
    </View>
  );
}

export const monthTargetScene = scene({
  key: 'monthTarget',
  title: '月度指标设置',
  screen: MonthTargetScreen,
  navBarStyle: styles.newNavBarStyle,
});

interface HeaderProps extends Shown {
  show: (next: Partial<Shown>) => void;
}

function Header({ kind, monthsBack, month, show }: HeaderProps) {
  return (
    <View style={local.header}>
      <PlainTabs
        options={['本月', '上月'].map((label, value) => ({ label, value }))}
        chosen={monthsBack}
        onChoose={(monthsBack) => show({ monthsBack, month: monthsAgo(monthsBack) })}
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
        onChoose={(kind) => show({ kind })}
        style={local.tabs}
        tabStyle={local.tab}
        textStyle={local.tabText}
        chosenTextStyle={local.chosenTab}
      />
    </View>
  );
}

/** The newest entry of the log, with a link to the others. */
function LastChange({ records: [last], total }: StateOf<typeof monthTargetHistory>) {
  const router = useRouter();
  if (!last) return null;
  return (
    <View style={local.block}>
      <Text style={local.title}>设置记录</Text>
      <View style={local.line}>
        <View style={styles.fill}>
          <TargetChange {...last} />
        </View>
        {total > 1 && (
          <Press hitSlop={12} onPress={() => router.open(targetHistoryScene)} style={local.link}>
            <Text style={local.blue}>查看更多</Text>
            <Glyph name="chevron-right" size={18} color={Theme.CORVAN_DEPUTY_COLOR} />
          </Press>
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
  unsavedNote: {
    paddingVertical: Theme.PADDING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    textAlign: 'center',
    color: Theme.IMPORTANT_COLOR,
    backgroundColor: Theme.WHITE,
  },
});
