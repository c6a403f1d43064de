/*
 * Shows the runs of one task as a paged list, loaded by task id and shop code. A row gives the
 * day, the substitute if there was one, and either a check mark for a settled run or how many
 * items were done. A press opens the preview with the run and its shop, so the preview has a name
 * and a date for its title before it has loaded anything.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { isSettled, type TaskRun } from '#features/routine_tasks/task_record.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { shortName } from './names';
import { taskPreviewScene } from './TaskPreviewScreen';
import { historyTasks } from './tasks';

interface TaskHistoryScreenProps {
  taskId: Id;
  /**
   * Can be missing: the task screen passes on what it knows, which is nothing if its opener had no
   * code and the task hasn't loaded yet.
   */
  shopCode?: string | null;
}

/** Lists the earlier runs of a task. */
export function TaskHistoryScreen({ taskId, shopCode }: TaskHistoryScreenProps) {
  return (
    <SimplePagedList
      store={useLoaded(historyTasks, { taskId, shopCode })}
      itemView={Run}
      empty="暂无数据..."
      style={local.list}
    />
  );
}

function Run({ item: run }: { item: TaskRun }) {
  const router = useRouter();
  // The two counts may be null, and `??` replaces only null or undefined, so a real 0 stays
  // visible: 0 of 5 gives "0/5", and two missing counts give "-/-".
  const { finished_at, finished_by, responsible_person, item_done, item_total } = run;
  // `replacted` is true if a substitute did the task. The `responsible_person` is then the substitute.
  const hadSubstitute = !!finished_by?.replacted;
  // The middle `Text` is drawn even without a substitute. Its `flex: 1` fills the row and keeps
  // the check mark or count at the right edge.
  return (
    <Touchable
      onPress={() => router.open(taskPreviewScene, { task: run, shop: run.shop })}
      style={local.row}
    >
      <Text style={local.day}>{Formatter.formatDay(finished_at)}</Text>
      <Text numberOfLines={1} style={local.substitute}>
        {hadSubstitute && (
          <>
            <Text style={local.name}>{shortName(responsible_person?.name)}</Text> 代班
          </>
        )}
      </Text>
      {isSettled(run) ? (
        <Glyph name="check-circle" size={22} color={Theme.SUCCESS_COLOR} />
      ) : (
        <Text style={local.count}>
          {item_done ?? '-'}/{item_total ?? '-'}
        </Text>
      )}
    </Touchable>
  );
}

export const taskHistoryScene = scene({
  key: 'taskHistory',
  title: '历史',
  screen: TaskHistoryScreen,
});

const local = StyleSheet.create({
  list: { backgroundColor: Theme.WHITE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_MD,
    minHeight: 50,
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  day: { fontSize: 15, color: Theme.TEXT_COLOR },
  substitute: { flex: 1, fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  name: { color: Theme.PRIMARY_COLOR },
  count: { fontSize: 15, fontWeight: '700', color: Theme.DEPUTY_COLOR },
});
