import { GbjPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup, allFields, fields } from '#store/actions.ts';
import {
  type Answer,
  figure,
  id,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

const allowance = record({
  /** Number of text messages that are left. Can be negative. */
  sms_count: figure,
  seven_day_used_count: figure,
  thirty_day_used_count: figure,
});

/** Prices are in yuan. `marked_price` and `marked_total_price` are the prices before the discount. */
const plan = record({
  /** Number of messages, which also identifies the plan. */
  sms_count: required(figure),
  unit_price: figure,
  marked_price: figure,
  total_price: figure,
  marked_total_price: figure,
});
export type RechargePlan = Answer<typeof plan>;

/** A recharge, or the messages that were used in one day. */
const change = record({
  id,
  /** "recharge" or "use". */
  type: text,
  /** Negative for used messages. */
  sms_count: figure,
  created_at: text,
});
export type SmsChange = Answer<typeof change>;

const monthTotals = record({
  /** Number of recharges. */
  recharged_count: figure,
  /** Number of messages that were bought. */
  recharged: figure,
  /** Number of messages that were sent. */
  used: figure,
});
export type SmsMonthStatistic = Answer<typeof monthTotals>;

/** The number of messages that were sent on one kind of occasion. */
const sceneTotal = record({ scene_code: text, sms_count: figure });
export type SmsSceneStatistic = Answer<typeof sceneTotal>;

/** The messages of one month, as bars of a chart. */
const usageMonth = record({
  month: text,
  recharged: withDefault(figure, 0),
  used: withDefault(figure, 0),
});
export type SmsUsageMonth = Answer<typeof usageMonth>;

const sentSms = record({ id, phone: text, content: text, sent_at: text });
export type SentSms = Answer<typeof sentSms>;

const sentCount = record({
  sms_count: figure,
  /** Number of people who received the messages. */
  receiver_count: figure,
});

interface OrgQuery {
  org_code: string;
}

interface MonthQuery extends OrgQuery {
  /** "2024-05" */
  month: string;
}

interface SentQuery extends MonthQuery {
  /** The `scene_code` of the occasion on which the messages were sent. */
  code: string;
}

/** Loads the allowance, and recharges nothing. "Note" stands for a text message. */
export const NoteRechargeAction = actionGroup({
  searchAllowance: allFields<OrgQuery>(),
  searchAllowanceDone: (result: Answer<typeof allowance>) => ({ result }),
  searchAllowanceFail: fields('error'),
  refreshSearchAllowance: allFields<OrgQuery>(),
  refreshSearchAllowanceDone: (result: Answer<typeof allowance>) => ({ result }),
});

export const SmsApi = {
  searchAllowance: endpoint<OrgQuery>(
    GbjPath,
    'GET /velora/sms_gateway/retailer_sms/{org_code}.json',
  ).answers(allowance),
  rechargePlan: endpoint<object>(GbjPath, 'GET /velora/sms_gateway/recharge_plan.json').answers(
    rows(plan),
  ),
  detail: endpoint<MonthQuery & Partial<Paging>>(
    GbjPath,
    'GET /velora/sms_gateway/change_statistic/{org_code}.json',
    { query: ['month', 'page', 'limit'] },
  ).answers(page(change)),
  monthStatistic: endpoint<MonthQuery>(
    GbjPath,
    'GET /velora/sms_gateway/month_statistic/{org_code}.json',
    { query: ['month'] },
  ).answers(monthTotals),
  sceneStatistic: endpoint<MonthQuery>(
    GbjPath,
    'GET /velora/sms_gateway/scene_statistic/{org_code}.json',
    { query: ['month'] },
  ).answers(rows(sceneTotal)),
  /** Loads the usage of several months. The last one is `month`. */
  barChartData: endpoint<MonthQuery>(
    GbjPath,
    'GET /velora/sms_gateway/usage_statistic/{org_code}.json',
    { query: ['month'] },
  ).answers(rows(usageMonth)),
  smsScene: endpoint<object>(GbjPath, 'GET /velora/sms_gateway/scenes.json').answers(
    rows(record({ name: text, code: text })),
  ),
  sceneDetail: endpoint<SentQuery & Partial<Paging>>(
    GbjPath,
    'GET /velora/sms_gateway/sent_messages/{org_code}.json',
    { query: ['month', 'code', 'page', 'limit'] },
  ).answers(page(sentSms)),
  smsCountStatistic: endpoint<SentQuery>(
    GbjPath,
    'GET /velora/sms_gateway/sent_count/{org_code}.json',
    { query: ['month', 'code'] },
  ).answers(sentCount),
};

/** The text messages that the retailer has left. */
export const noteAllowance = loadsRecord(
  {
    ...NoteRechargeAction,
    // `loadsRecord` expects names that begin with `load`.
    loadSearchAllowance: NoteRechargeAction.searchAllowance,
    loadSearchAllowanceDone: NoteRechargeAction.searchAllowanceDone,
    loadSearchAllowanceFail: NoteRechargeAction.searchAllowanceFail,
  },
  'SearchAllowance',
  SmsApi.searchAllowance,
  { sliceName: 'noteAllowance' },
);
