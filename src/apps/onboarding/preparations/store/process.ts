import { loadingNotices } from '#shell/services/alert_load_failed.ts';
import { actionGroup, fields, recordActions } from '#store/actions.ts';
import {
  type Answer,
  blankIfMissing,
  figure,
  flag,
  id,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

const step = record({
  /** The steps are done in the order of their ids. */
  id,
  name: text,
  type: text,
  /** The state as a text to show. */
  status: text,
  /** "not_stared" (spelled so by the back-end), "fill_in", "sign_contract", "applying", "fail" or "success". */
  state: text,
  finished: flag,
  finish_time: text,
  /** Whether the contract of the step "open_unipay" is signed. */
  signed: flag,
});
export type PreparationStep = Answer<typeof step>;

const counts = { finished_step: withDefault(figure, 0), total_step: withDefault(figure, 0) };
const task = record({ ...counts, steps: rows(step) });
const taskWithSteps = record({ ...counts, steps: required(rows(step)) });
export type PreparationTask = Answer<typeof task>;

/** A new retailer's progress until it opens. */
const currentProcess = record({
  /** The retailer can choose its bundles only in the states "executing" and "pending". */
  state: text,
  collect_information_task: blankIfMissing(task),
  erp_change_task: blankIfMissing(task),
  erp_open_task: required(taskWithSteps),
  supply_chain_finance_task: blankIfMissing(task),
  system_check_task: required(taskWithSteps),
});
type CurrentProcess = Answer<typeof currentProcess>;

/** The task that connects the retailer's ERP system. `result` sums up its steps. */
interface ErpOpening extends PreparationTask {
  finished_arr: PreparationStep[];
  unfinished_arr: PreparationStep[];
  result: { status: string; status_change_at?: string; state?: string; txt?: string };
}

export type PreparationProcess = CurrentProcess & { erp_open_task: ErpOpening };
interface OrgQuery {
  org_code: string;
}

const getProcess = endpoint<OrgQuery>(
  null,
  'GET /retailer_preparation/processes/find_current_process.json',
  { query: ['org_code'] },
).answers(currentProcess);

const inOrder = (steps: PreparationStep[]) =>
  [...steps].sort((one, other) => Number(one.id) - Number(other.id));

/**
 * Sorts the steps of two tasks, and sums up the connection of the ERP system. The steps of the other tasks stay in the
 * order of the answer.
 */
export function readProcess(answer: CurrentProcess): PreparationProcess {
  const { erp_open_task, system_check_task } = answer;
  return {
    ...answer,
    erp_open_task: withSummary({ ...erp_open_task, steps: inOrder(erp_open_task.steps) }),
    system_check_task: { ...system_check_task, steps: inOrder(system_check_task.steps) },
  };
}

function withSummary(task: PreparationTask): ErpOpening {
  const { steps } = task;
  return {
    ...task,
    finished_arr: steps.filter(({ finished }) => finished),
    unfinished_arr: steps.filter(({ finished }) => !finished),
    result: summarizeErp(steps),
  };
}

function summarizeErp(steps: PreparationStep[]): ErpOpening['result'] {
  if (!steps.some(({ finished }) => finished)) return { status: 'ERP对接未开始' };
  if (steps.every(({ finished }) => finished)) {
    const completedAt = steps.at(-1)!.finish_time;
    return { status: '已完成ERP对接', status_change_at: completedAt, state: 'success' };
  }
  const firstDoneAt = steps[0]!.finish_time;
  return { status: 'ERP对接中', status_change_at: firstDoneAt, state: 'fill_in', txt: '开始对接' };
}

type UnstartedStep = [name: string, type: string, status: string];
const unstartedTask = (...steps: UnstartedStep[]) =>
  task.read({
    total_step: steps.length,
    steps: steps.map(([name, type, status]) => ({ name, type, status, state: 'not_stared' })),
  })!;

/** Shown until the first answer. */
const initialProcess: PreparationProcess = {
  state: '',
  collect_information_task: unstartedTask(
    ['商户入驻', 'merchant_access', '商户未入驻'],
    ['资料收集任务', 'collect_data_task', '资料审核未开始'],
    ['资料证照管理', 'information_document', '资料未归档'],
  ),
  erp_change_task: unstartedTask(
    ['沟通切换ERP厂商', 'erp_change_communicate', '切换ERP未预约'],
    ['ERP切换状态', 'erp_change_status', 'ERP切换未完成'],
  ),
  erp_open_task: withSummary(
    unstartedTask(
      ['对接ERP状态（数据对接、系统对接)', 'docking_erp_status', 'ERP未开始对接'],
      ['门店信息校验', 'store_information_verification', '门店信息校验未开始'],
    ),
  ),
  supply_chain_finance_task: unstartedTask(
    ['金融账户开通', 'open_finance_account', '金融账户未开通'],
    ['开通聚合支付', 'open_unipay', '聚合支付未申请'],
    ['额度申请', 'apply_finance_line', '金融额度未申请'],
  ),
  system_check_task: unstartedTask(['系统校验', 'system_verification', '系统校验未开始']),
};

export const HomeAction = actionGroup(
  recordActions('HomeList', {
    query: fields<OrgQuery>('org_code'),
    done: fields<{ result: PreparationProcess }>('result'),
  }),
);

/** The retailer's progress. Its actions are named after the home screen, which lists the steps. */
export const preparationProcess = loadsRecord(
  HomeAction,
  'HomeList',
  async (query) => readProcess(await getProcess(query)),
  {
    empty: initialProcess,
    keepOnLoad: true,
    ...loadingNotices,
  },
);

/** The share of finished steps, from 0 to 1, rounded to hundredths. */
export const progressOf = ({
  finished_step,
  total_step,
}: Omit<PreparationTask, 'steps'>): number =>
  total_step ? Math.round((100 * finished_step) / total_step) / 100 : 0;

/** Whether all tasks are finished, and the state lets the retailer choose its bundles. */
export const canChooseBundles = (process: PreparationProcess): boolean =>
  ['executing', 'pending'].includes(process.state) &&
  [
    process.collect_information_task,
    process.erp_change_task,
    process.erp_open_task,
    process.supply_chain_finance_task,
    process.system_check_task,
  ].every(({ finished_step, total_step }) => total_step > 0 && finished_step === total_step);
