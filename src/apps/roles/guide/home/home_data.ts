import { WorkbenchNodeApi } from '#features/boss_home/home_figures.ts';
import { type TaskEntry, taskEntry } from '#features/routine_tasks/task_record.ts';
import { contestSummary, type PkActivitySummary } from '#features/shop_data/records.ts';
import { dashboard, QrcodeAction, unreadCountPart } from '#features/workbench/dashboard.ts';
import { contestPath } from '#shell/common/pk_config.ts';
import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import { actionGroup, failure, noFields } from '#store/actions.ts';
import {
  type Answer,
  allowEmpty,
  asReceived,
  flag,
  type Id,
  id,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint, endpointAt } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** The guide's name, picture and shop. */
const guideSummary = record({
  avatar: text,
  guider_name: text,
  guider_no: text,
  org_name: text,
  guider_shop: text,
});
export type GuideSummary = Answer<typeof guideSummary>;

/** A code that the guide shows to customers. */
const guideQrCode = record({
  label: text,
  /** The text of the code. For a mini program's code, the address or content id of its picture. */
  url: text,
  /** Only on the guide's personal code. */
  guider_name: text,
  guider_shop: text,
  /** "weapp" for the code of a mini program. */
  nm_guide_qrcode_type: text,
  /** The code is valid for seconds only; `refresh_url` gives the next one. */
  auto_refresh: flag,
  refresh_url: text,
});
export type GuideQrCode = Answer<typeof guideQrCode>;

/** Loads the current text of a code that is valid for seconds only. */
export const findCurrentCode = endpointAt((refresh_url: string) => refresh_url).answers(
  record({ url: text }),
);

const lesson = record({ id: required(id), name: text });
export type Lesson = Answer<typeof lesson>;

const MAX_LESSONS = 5;

const findGuide = endpoint(null, 'GET /members/guider_summary.json').answers(guideSummary);
const findCodes = endpoint(null, 'GET /members/qrcodes.json').answers(rows(guideQrCode));
const findTasks = endpoint(null, 'GET /normalization/tasks/replaced.json').answers(rows(taskEntry));
const findLessons = endpoint(null, 'GET /activity_fab_activities.json', {
  query: () => ({ activity_types: 'user_help' }),
}).answers(rows(lesson));
const findContests = endpoint<{ shopId?: Id }>(
  contestPath,
  'POST /queryGuidesActivity/{shopId?}',
  { body: () => null },
  // A guide without contests may get no record.
).answers(allowEmpty(contestSummary, {}));
const findConfig = endpoint(null, 'GET /dashboard/base_interfaces/interface_config.json').answers(
  asReceived(),
);

/** Loads the user's applications. This mini app is left out, unless it is the only one. */
async function findNodes() {
  const nodes = await WorkbenchNodeApi.get({});
  return nodes.length > 1 ? nodes.filter(({ code }) => code !== 'new_rodoz_arerur') : nodes;
}

type AppNode = Awaited<ReturnType<typeof findNodes>>[number];
export const NodeAction = actionGroup({
  loadNodes: noFields,
  loadNodesDone: (apps: AppNode[]) => ({ apps }),
  loadNodesFail: failure,
});

export const applications = loadsRecord(NodeAction, 'Nodes', findNodes, {
  sliceName: 'node',
  field: 'apps',
  empty: [],
  onFailure: alertLoadFailed,
});

const GuideAction = actionGroup({
  loadGuide: noFields,
  loadGuideDone: (data: GuideSummary) => ({ data }),
  loadGuideFail: failure,
});

export const guide = loadsRecord(GuideAction, 'Guide', findGuide, {
  field: 'data',
  empty: {},
  keepOnLoad: true,
});

export const qrcodes = loadsRecord(QrcodeAction, 'QRCodes', findCodes, {
  sliceName: 'qrcodes',
  field: 'records',
  empty: [],
  keepOnLoad: true,
});

const TaskAction = actionGroup({
  loadTasks: noFields,
  loadTasksDone: (tasks: TaskEntry[]) => ({ tasks }),
  loadTasksFail: failure,
});

/** The tasks that the guide carries out for the shop keeper. */
export const tasks = loadsRecord(TaskAction, 'Tasks', findTasks, {
  field: 'tasks',
  empty: [],
  keepOnLoad: true,
});

const TutorialAction = actionGroup({
  loadTutorial: noFields,
  loadTutorialDone: (items: Lesson[]) => ({ items }),
  loadTutorialFail: failure,
});

/** The newest lessons on doing business. */
export const tutorial = loadsRecord(TutorialAction, 'Tutorial', findLessons, {
  field: 'items',
  done: (lessons) => lessons.slice(0, MAX_LESSONS),
  empty: [],
  keepOnLoad: true,
});

export const PkTargetAction = actionGroup({
  loadPkTarget: (shopId?: Id) => ({ shopId }),
  loadPkTargetDone: (data: PkActivitySummary) => ({ data }),
  loadPkTargetFail: failure,
});

/** The contests in which the guide takes part. */
export const guideContests = {
  ...loadsRecord(PkTargetAction, 'PkTarget', findContests, {
    // The slice's name really has no final "t".
    sliceName: 'pkTarge',
    field: 'data',
    empty: null,
    keepOnLoad: true,
  }),
  load: ({ shopId }: { shopId?: Id }) => PkTargetAction.loadPkTarget(shopId),
};

/** The back-end's settings for the home. Loaded with the cards, but no card uses them. */
export const interfaceConfig = loadsRecord('InterfaceConfig', findConfig, {
  keepOnLoad: true,
});

/** The data of the home, except that of `awards/` and `journeys/`. */
export const homePart: StorePart = {
  parts: [
    unreadCountPart,
    dashboard,
    guide,
    applications,
    qrcodes,
    tasks,
    tutorial,
    guideContests,
    interfaceConfig,
  ],
};
