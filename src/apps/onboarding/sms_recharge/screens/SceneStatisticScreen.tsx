/*
 * Shows a month's message statistics as one list: totals and a bar chart in the header, then a row
 * for each occasion. Three stores share a query of organisation and month, so a new month reloads
 * them together, while the names of the occasions come from a fourth store without a month. A
 * month is changed through a device event, which the month line sends and the screen itself
 * listens to, so a choice made here and one sent from elsewhere take the same path. A pressed row
 * opens the sent messages of its occasion in that month.
 */
import dayjs from 'dayjs';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { DeviceEventEmitter, StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import type { SmsSceneStatistic } from '#features/sms_allowance/sms_allowance.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { monthStatistic, sceneStatistic, smsOccasions, usageMonths } from '../store/sms';
import { MonthLine } from './MonthLine';
import { MonthTotals } from './MonthTotals';
import { sentMessagesScene } from './SendDetailScreen';
import { UsageBarChart } from './UsageBarChart';

/** The event that changes the month. Other code can send it too. */
const CHANGE_MONTH = 'changeMonth';

interface SceneStatisticScreenProps {
  /** The month that shows first: "2024-05". */
  params?: string;
}

/** The number of messages that were sent in a month, in total and by occasion. */
function SceneStatisticScreen({ params }: SceneStatisticScreenProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  // `params` counts only at the first render; later changes come through the event. Without it the
  // current month is used, in the same form as "2024-05".
  const [month, setMonth] = useState(() => params ?? dayjs().format('YYYY-MM'));
  const query = { org_code, month };
  const totals = useLoaded(monthStatistic, query);
  const usage = useLoaded(usageMonths, query);
  const occasions = useLoaded(smsOccasions, {});
  const occasionCounts = useLoaded(sceneStatistic, query);
  // The stores that depend on the month. `occasions` is left out, so pulling to refresh doesn't
  // load the names again.
  const monthStores = [occasionCounts, totals, usage];
  // An effect event sees the latest `month`, although the listener is added only once. A plain
  // closure would keep the first one: opened on 2024-05 and switched to 2024-06, it would take a
  // return to 2024-05 for the same month and reload instead of switching.
  const showMonth = useEffectEvent((next: string) => {
    // Setting the month is enough here: the changed query makes the stores load.
    if (next !== month) return setMonth(next);
    // Choosing the same month again reloads it.
    for (const store of [...monthStores, occasions]) store.reload();
  });
  // Subscribes once per mount and unsubscribes on leaving, so that a closed screen doesn't react
  // to later events.
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(CHANGE_MONTH, (next) => showMonth(next));
    return () => subscription.remove();
  }, []);
  // Depends on `occasions.result` because the counts carry only a code: rows drawn before the
  // names arrive have none, and must be drawn again afterwards. `month` is needed so that a press
  // opens the month on display. The leading number is the row's position in the list, counted from
  // 1.
  const drawRow = useCallback(
    ({ item, index }: { item: SmsSceneStatistic; index: number }) => (
      <Touchable
        onPress={() => router.open(sentMessagesScene, { params: { code: item.scene_code, month } })}
        style={local.row}
      >
        <Text style={local.place}>{index + 1}</Text>
        <Text style={local.name}>
          {occasions.result.find(({ code }) => code === item.scene_code)?.name}
        </Text>
        <Text style={local.count}>{Formatter.formatNumberNew(item.sms_count)}条</Text>
        <Glyph name="chevron-right" size={18} color={Theme.GRAY_5} />
      </Touchable>
    ),
    [occasions.result, month, router],
  );
  return (
    <View style={styles.fullScreen}>
      <MonthLine month={month} onChange={(next) => DeviceEventEmitter.emit(CHANGE_MONTH, next)} />
      <SimplePagedList
        store={occasionCounts}
        itemView={drawRow}
        refresh={() => {
          // Refreshes the header's stores along with the list's own, so the totals, the chart and
          // the rows are updated together.
          for (const store of monthStores) store.refresh();
        }}
        ListHeaderComponent={
          <>
            <MonthTotals store={totals} />
            <UsageBarChart label="使用情况对比" colors={['#48ACBA', '#F7B500']} store={usage} />
            <Text accessibilityRole="header" style={local.title}>
              发送场景统计
            </Text>
            {!!occasions.error && <LoadFailed onRetry={occasions.reload} />}
          </>
        }
      />
    </View>
  );
}

/**
 * The key by which the scene is known to the router; `lightBar` adds shared options to it.
 */
export const smsStatisticScene = scene({
  key: 'sceneStatistic',
  title: '短信统计',
  screen: SceneStatisticScreen,
  ...lightBar,
});

/**
 * `title` and `row` both have a white background and the same side padding, so the heading lines
 * up with the rows beneath it.
 */
const local = StyleSheet.create({
  title: {
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.WHITE,
  },
  row: {
    ...styles.layoutRowStartCenter,
    minHeight: 48,
    paddingVertical: 6,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  place: { width: 28, fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  name: {
    flex: 1,
    marginRight: Theme.PADDING_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.TEXT_COLOR,
  },
  count: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
});
