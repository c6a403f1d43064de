/*
 * The first screen of the app: a day bar above the list of work flows for that day. Choosing a day
 * in the bar changes the shared scope, `useDay` passes the new day on, and the list loads for it.
 * Pressing a row opens the task list of that flow.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { flow_statistics, type WorkFlow } from '../store/work_checks';
import { DayBar, useDay } from './DayBar';
import { workCheckTasksScene } from './WorkCheckTaskList';

/** The work flows of a day. */
export function WorkCheckHome() {
  const { day } = useDay();
  // `day` is already a real date here: `useDay` turns the stored null into today's date, so the
  // request always carries one.
  const flows = useLoaded(flow_statistics, { date: day });
  return (
    <View style={styles.navBodyStyle}>
      <DayBar />
      <SimplePagedList store={flows} itemView={FlowRow} ListFooterComponent={null} />
    </View>
  );
}

function FlowRow({ item }: { item: WorkFlow }) {
  // The whole flow travels with the route, so the next screens can show its name and total without
  // another request.
  const router = useRouter();
  return (
    <Touchable
      onPress={() => router.open(workCheckTasksScene, { flow: item, title: item.name })}
      style={local.row}
    >
      <View style={local.texts}>
        <Text style={local.name}>{item.name}</Text>
        <Text style={local.total}>总任务项数: {item.item_total}</Text>
      </View>
      <Glyph name="chevron-right" color={Theme.GRAY_5} />
    </Touchable>
  );
}

const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#dadada',
    backgroundColor: Theme.WHITE,
  },
  texts: { flex: 1, gap: 6 },
  name: { fontSize: 16, color: Theme.TEXT_COLOR },
  total: { fontSize: 12, color: '#4d4d4d' },
});
