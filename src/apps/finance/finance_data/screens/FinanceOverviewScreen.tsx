/*
 * Shows one month of credit figures and lets the user move between months. The chosen month is the
 * central state: arrows and picker set it, the load parameters follow from it, and an effect
 * remembers it for the usage count. A separate ref holds the month difference for usage events, so
 * those can be sent before the next render. Both ways of leaving pass through `leave`, which sends
 * the closing events before going back.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { MonthButton } from '#components/picker/MonthButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { financeData } from '#features/finance_data/finance_data.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useBackKey, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { countMonths, rememberMonth, useReport } from '../usage';
import { dataExplanationScene } from './DataExplanationScreen';
import { QuotaSection, UsageSection } from './month_figures';

/** Returns 0 for the current month, -1 for the previous month. */
const monthsFromNow = (month: string) => dayjs(`${month}-01`).diff(dayjs(), 'month');

/** The credit of the legal persons in one month. */
export function FinanceOverviewScreen() {
  const { staff, params } = useLaunch();
  const router = useRouter();
  const report = useReport();
  const [month, setMonth] = useState(() => dayjs().format('YYYY-MM'));
  /** The `month_diff` of the reported events. Only the arrows change it, not the picker. */
  const monthDiff = useRef(0);
  // Worked out at each render and not stored, so it follows both the chosen month and the clock.
  const isCurrentMonth = month === dayjs().format('YYYY-MM');
  // The backend gets the month as its first moment, such as "2024-05-01 00:00:00" for "2024-05".
  const data = useLoaded(financeData, {
    params: { org_code: staff.org.code, month: `${month}-01 00:00:00` },
  });
  // Also runs for the month shown at opening, so a user who never changes the month still counts
  // as having viewed one.
  useEffect(() => {
    rememberMonth(month);
  }, [month]);

  const reportMonth = () => report('view_fds_month_dim', { month_diff: monthDiff.current });
  // The month event goes first, because `view_fds_way` is meant to close the visit and carries the
  // final count of months.
  const leave = () => {
    reportMonth();
    // `||` makes an empty `type` fall back to the default too, not just a missing one.
    const openedFrom = params.type || 'preparation';
    report('view_fds_way', { type: openedFrom, month_count: countMonths() });
    router.back();
  };
  useBackKey(leave);
  useSceneBar({
    left: <BackButton onPress={leave} />,
    right: (
      <NavBarButton accessibilityLabel="数据说明" onPress={() => router.open(dataExplanationScene)}>
        <Glyph name="help-circle" size={20} />
      </NavBarButton>
    ),
  });

  const moveBy = (months: 1 | -1) => {
    if (months > 0 && isCurrentMonth) {
      Toast.info('日期不能选择未来的日子', 1);
      // The picker may have returned to the current month while the ref still held, say, -3 from
      // earlier arrow presses. The reset keeps the event below from reporting that.
      monthDiff.current = 0;
    } else {
      // Counting from the first day avoids months of different lengths, and the year follows: one
      // month back from "2024-01" is "2023-12".
      const next = dayjs(`${month}-01`).add(months, 'month').format('YYYY-MM');
      setMonth(next);
      // Uses `next` because `month` keeps its old value until the next render. On 15 May, 1 April
      // is about one and a half months back, which dayjs cuts to -1, while 1 May gives 0.
      monthDiff.current = monthsFromNow(next);
    }
    // Reached from both branches, so a refused step into the future is reported as well.
    reportMonth();
  };
  // Setting the same month again would change nothing and load nothing, so choosing the shown
  // month reloads it.
  const choose = (chosen: string) => (chosen === month ? data.reload() : setMonth(chosen));
  return (
    <View style={styles.fullScreen}>
      <MonthBar month={month} isCurrentMonth={isCurrentMonth} onMove={moveBy} onChoose={choose} />
      <LoadedView store={data}>
        {(result) => (
          <ScrollView
            // Collapses the sections when the month changes.
            key={month}
            contentContainerStyle={local.content}
            refreshControl={pullToRefresh(data)}
          >
            <QuotaSection {...result} />
            <UsageSection {...result} isCurrentMonth={isCurrentMonth} />
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

/**
 * The bar holds no state of its own. The parent decides whether a move is allowed, so `onMove` is
 * called even for a step into the future.
 */
interface MonthBarProps {
  month: string;
  isCurrentMonth: boolean;
  onMove: (months: 1 | -1) => void;
  onChoose: (month: string) => void;
}

function MonthBar({ month, isCurrentMonth, onMove, onChoose }: MonthBarProps) {
  // The right arrow stays active in the current month, because the press is what brings up the
  // message about future dates.
  const drawArrow = (label: string, name: 'chevron-left' | 'chevron-right', months: 1 | -1) => (
    <Touchable accessibilityLabel={label} onPress={() => onMove(months)} style={local.arrow}>
      <Glyph name={name} color={Theme.PRIMARY_COLOR} />
    </Touchable>
  );
  // A past month such as "2024-04" is written "2024.04"; the current one is named in words.
  return (
    <View style={local.months}>
      {drawArrow('上个月', 'chevron-left', -1)}
      <MonthButton month={month} onChange={onChoose} style={local.month}>
        <Text style={local.monthText}>{isCurrentMonth ? '本月' : month.replace('-', '.')}</Text>
        <Glyph name="menu-down" size={18} color={Theme.GRAY_6} />
      </MonthButton>
      {drawArrow('下个月', 'chevron-right', 1)}
    </View>
  );
}

/**
 * The arrows are as high as the bar, 48, and wider than their glyphs, which gives a larger area to
 * press.
 */
const local = StyleSheet.create({
  months: { ...styles.layoutRowSpaceBetweenCenter, height: 48, backgroundColor: Theme.WHITE },
  arrow: { ...styles.layoutCenterCenter, width: 56, height: 48 },
  month: { ...styles.layoutRowCenterCenter, height: 44, paddingHorizontal: Theme.PADDING_LG },
  monthText: { fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
});
