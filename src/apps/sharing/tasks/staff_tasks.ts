import { withoutTags } from '#components/rich_text/share_text.ts';
import {
  type StaffRequest,
  type StaffShareTask,
  staffShareTask,
  type TaskState,
  visitLog,
} from '#features/share_tasks/records.ts';
import { VireonBackendApiPath } from '#shell/common/api_paths.ts';
import { type Id, page } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { ListDetailAction, ListHomeAction, VisitLogsAction } from './actions';
import { shareCall } from './share_path';
import { countByState } from './task_counts';

const queryTasks = shareCall<{ state: TaskState }>('GET staff_tasks', {
  query: ({ state }) => ({ state }),
  paged: true,
}).answers(page(staffShareTask));
const queryVisits = shareCall<{ id: Id; ordered?: string | null }>(
  'GET staff_tasks/{id}/visit_logs',
  { query: ({ ordered }) => ({ ordered }), paged: true },
).answers(page(visitLog));
// Not a `shareCall`, because this path has no ".json".
const queryTask = endpoint<StaffRequest & { id: Id }>(
  VireonBackendApiPath,
  'GET {staff.retailer.code}/share/staff_tasks/{id}',
).answers(staffShareTask);

/** Removes the markup from the text that the staff share. */
const withPlainText = (task: StaffShareTask): StaffShareTask => ({
  ...task,
  share_text: withoutTags(task.share_text),
});

/** Marks the first unshared and the first shared task. The list shows a heading above each of the two. */
export function markSharedGroups(tasks: StaffShareTask[]): StaffShareTask[] {
  const firstShared = tasks.findIndex(({ shared }) => shared);
  const firstUnshared = tasks.findIndex(({ shared }) => !shared);
  return tasks.map((task, index) => ({
    ...task,
    index,
    isSharedTips: index === firstShared,
    isUnSharedTips: index === firstUnshared,
  }));
}

/** Only the list of running tasks has headings. */
function markGroupsIfRunning(list: { records: StaffShareTask[]; request: object | null }) {
  const request = list.request as { state?: TaskState } | null;
  return request?.state === 'going' ? { records: markSharedGroups(list.records) } : {};
}

/** The signed-in user's tasks of one state. `total` is -1 before the first request. */
export const ownTasks = loadsList(
  ListHomeAction,
  'ListHome',
  async (query) => {
    const { records, total } = await queryTasks(query);
    return { records: records.map(withPlainText), total };
  },
  {
    pageSize: 5,
    initialFields: { total: -1 },
    handlers: {
      LOAD_LIST_HOME_DONE: markGroupsIfRunning,
      // The task that was just shared moves to the shared ones.
      REFRESH_LIST_HOME: ({ request, records }, { saved }) => {
        if (!saved) return {};
        const sorted = [...records].sort((one, other) => Number(one.shared) - Number(other.shared));
        return markGroupsIfRunning({ request, records: sorted });
      },
      REFRESH_LIST_HOME_DONE: markGroupsIfRunning,
      LOAD_MORE_LIST_HOME_DONE: markGroupsIfRunning,
    },
  },
);

export const ownTaskDetail = loadsRecord(ListDetailAction, 'ListDetail', async (query) =>
  withPlainText(await queryTask(query)),
);

export const visitLogs = loadsList(VisitLogsAction, 'VisitLogs', queryVisits, { keepOnLoad: true });

/** Reports that the user has shared a task. Only reported shares count. */
export const reportShare = saves(
  'reportShare',
  shareCall<{ id: Id; channel: string }>('POST staff_tasks/{id}/share', {
    body: ({ channel }) => ({ channel }),
  }),
  {
    // A failure isn't shown, so that nobody shares twice.
    isHandled: () => true,
    reloads: [ownTasks, countByState],
    becomes: () => ({ shared: true }),
  },
);

export const staffTasksPart: StorePart = {
  parts: [ownTasks, ownTaskDetail, visitLogs, reportShare],
};
