/*
 * Shows the setup tasks of a new retailer in the shared checklist frame. The tasks are loaded for
 * the retailer and the staff member together, and a press on a task or on the header reports the
 * visit before it jumps to the mini app.
 */
import { NoviceTaskRow } from '#features/novice_tasks/NoviceTaskRow.tsx';
import { type NoviceTask, noviceTasks } from '#features/novice_tasks/novice_tasks.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { ChecklistCard } from './ChecklistCard';
import { reportVisit } from './report_visit';

/** Opens a task, or with an empty `item` the whole list. */
function open(item: Partial<NoviceTask>, event: string) {
  reportVisit(event);
  Page.jump(urlAppend('/rn.html?app=NoviceTaskApp', { item }));
}

/** The steps by which a new retailer sets up the system. */
export function NoviceTaskCard() {
  const { staff } = useLaunch();
  // `records` can include completed tasks, so the number in the header comes from
  // `uncompletedCount` and not from the length of the rows.
  const store = useLoaded(noviceTasks, { orgCode: staff.retailer.code, staffId: staff.id });
  return (
    <ChecklistCard
      title="新手任务"
      store={store}
      unfinishedCount={store.uncompletedCount}
      rows={store.records}
      drawRow={(task, isLast) => {
        // Only the exact state "completed" disables a row; a task in another state can still be
        // opened.
        const isDone = task.state === 'completed';
        return (
          <NoviceTaskRow
            label={task.name}
            action={isDone ? '已完成' : '去完成'}
            disabled={isDone}
            isLast={isLast}
            onPress={() => open(task, 'visit_novice_task_detail')}
          />
        );
      }}
      onOpenAll={() => open({}, 'visit_novice_task_list')}
      onReload={store.reload}
    />
  );
}
