import type { Page } from '#shell/common/page.ts';
import { actionGroup, fields, withType } from '#store/actions.ts';
import {
  type Answer,
  figure,
  id,
  page,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { recordSlice } from '#store/loaded_slices.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { sendMerged } from '#store/send_merged.ts';
import { submitListener } from '#store/submit.ts';
import { targetToSave } from './targets';

/** Sales targets are in yuan. Targets for new customers are a number of people. */
export type TargetKind = 'sales' | 'new_customer';

/** The month target of a shop, with its earlier results. */
const monthTargetRow = record({
  /** Required, because a target is saved by the code of its shop. */
  shop: required(record({ code: required(text), name: text })),
  /** The result of the previous month. Null if unknown. */
  last_month: withDefault(figure, null),
  /** The result of the same month a year ago. Null if unknown. */
  last_year: withDefault(figure, null),
  value: withDefault(figure, 0),
});
export type MonthTargetRow = Answer<typeof monthTargetRow>;

const targetOperateLog = record({ id, updated_at: text, updated_by: text, action: text });
export type TargetOperateLog = Answer<typeof targetOperateLog>;

interface TargetRequest {
  /** `year_month` is "202405". */
  params: { type: TargetKind; year_month: string; org_code: string };
  /** Called once the answer is in the store. */
  callbackFn?: () => void;
}

interface ShopTarget {
  /** The shop's code. */
  code: string;
  value: number | string;
}

interface SaveRequest {
  /** `shops` holds the changed targets. */
  params: TargetRequest['params'] & { shops: ShopTarget[] };
  /** Called once the targets are saved. */
  callbackFn?: () => void;
}

interface LogRequest {
  params: { org_code: string; page: number; limit: number };
}

export const MonthTargetAction = actionGroup({
  loadMonthTarget: fields<TargetRequest>('params', 'callbackFn'),
  loadMonthTargetDone: fields<{ result: MonthTargetRow[] }>('result'),
  loadMonthTargetFail: fields('error'),
  setMonthTarget: fields<SaveRequest>('params', 'callbackFn'),
  setMonthTargetDone: fields('result'),
  setMonthTargetFail: fields('error'),
  loadTargetHistory: withType('LOAD_MONTH_TARGET_HISTORY', fields<LogRequest>('params')),
  loadTargetHistoryDone: withType(
    'LOAD_MONTH_TARGET_HISTORY_DONE',
    fields<{ result: Page<TargetOperateLog> }>('result'),
  ),
  loadTargetHistoryFail: withType('LOAD_MONTH_TARGET_HISTORY_FAIL', fields('error')),
  refreshTargetHistory: withType('REFRESH_MONTH_TARGET_HISTORY', fields<LogRequest>('params')),
  refreshTargetHistoryDone: withType(
    'REFRESH_MONTH_TARGET_HISTORY_DONE',
    fields<{ result: Page<TargetOperateLog> }>('result'),
  ),
  loadMoreTargetHistory: withType('LOAD_MORE_MONTH_TARGET_HISTORY', fields<LogRequest>('params')),
  loadMoreTargetHistoryDone: withType(
    'LOAD_MORE_MONTH_TARGET_HISTORY_DONE',
    fields<{ result: Page<TargetOperateLog> }>('result'),
  ),
});

const getTargets = endpoint<TargetRequest>(
  null,
  'GET /sales_breakdown/{params.org_code}/targets.json',
  { query: ({ params }) => ({ year_month: params.year_month, type: params.type }) },
).answers(page(monthTargetRow));

export const MonthTargetApi = {
  query: async (request: TargetRequest) => (await getTargets(request)).records,

  history: endpoint<LogRequest>(
    null,
    'GET /sales_breakdown/{params.org_code}/targets/operate_logs.json',
    {
      // The page and its size are sent under two names each.
      query: ({ params }) => ({
        'page[index]': params.page,
        'page[size]': params.limit,
        ...params,
      }),
    },
  ).answers(page(targetOperateLog)),

  update: endpoint<Pick<SaveRequest, 'params'>>(
    null,
    'PUT /sales_breakdown/{params.year_month}/batch_update_targets.json',
    { body: ({ params }) => ({ type: params.type, shops: params.shops }) },
  ),

  /** Saves the retailer's defaults for the quick setting. No screen uses them: the phone remembers the last choice. */
  quick: endpoint<{
    params: { org_code: string; default_type: string; offset_type: string; offset: string };
  }>(null, 'PUT /target_default_configs/{params.org_code}.json', {
    body: ({ params: { default_type, offset_type, offset } }) => ({
      target_default_config: { default_type, offset_type, offset },
    }),
  }),
  getQuickConfig: endpoint<{ params: { org_code: string } }>(
    null,
    'GET /target_default_configs/{params.org_code}.json',
  ),
};

/** Sends the changed targets together with all others, because the back-end saves the targets of all shops at once. */
const saveTargets = ({ params }: SaveRequest) =>
  sendMerged({
    async read(): Promise<ShopTarget[]> {
      const rows = await MonthTargetApi.query({ params });
      return rows.map(({ shop, value }) => ({ code: shop.code, value }));
    },
    change: (targets) =>
      targets.map((target) => {
        const changed = params.shops.find(({ code }) => code === target.code);
        const { value } = changed ?? target;
        return { ...target, value: targetToSave(params.type, value) };
      }),
    send: (shops) => MonthTargetApi.update({ params: { ...params, shops } }),
  });

export const monthTarget = loadsRecord(MonthTargetAction, 'MonthTarget', MonthTargetApi.query, {
  field: 'records',
  read: ({ result }) => result,
  empty: [],
  keepOnLoad: true,
  onSuccess: (_, { callbackFn }) => callbackFn?.(),
});

const { setMonthTarget, setMonthTargetDone, setMonthTargetFail } = MonthTargetAction;

/** The state and the error of the last save. `recordSlice` expects actions that are named like those of a load. */
export const monthOperate = recordSlice(
  {
    loadSaved: setMonthTarget,
    loadSavedDone: setMonthTargetDone,
    loadSavedFail: setMonthTargetFail,
  },
  'Saved',
);

export const monthTargetHistory = loadsList(
  MonthTargetAction,
  'TargetHistory',
  MonthTargetApi.history,
  {
    sliceName: 'monthTargetHistory',
    done: (result) => ({ result }),
    handlers: {
      // In this list `loaded` is false until the requested page has arrived.
      LOAD_MORE_MONTH_TARGET_HISTORY: (_, { params }) => ({ loaded: false, page: params.page }),
    },
  },
);

export const monthTargetPart: StorePart = {
  parts: [monthTarget, monthTargetHistory],
  reducers: { monthOperate },
  listeners: [
    submitListener(MonthTargetAction, 'setMonthTarget', {
      call: saveTargets,
      failure: '保存失败',
      onSuccess: (_, { callbackFn }) => callbackFn?.(),
    }),
  ],
};
