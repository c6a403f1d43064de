import { GbjPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, fields, whole } from '#store/actions.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** Numbers of text messages. */
export interface SmsAllowance {
  /** Left to send; none at 0 and below. */
  sms_count?: number;
  seven_day_used_count?: number;
  thirty_day_used_count?: number;
}

/** Prices are in yuan; `marked` ones are those before the discount. */
export interface RechargePlan {
  sms_count: number;
  unit_price: number;
  marked_price: number;
  total_price: number;
  marked_total_price: number;
}

/** A recharge, or what one day used up. */
export interface SmsChange {
  id: number;
  type: 'recharge' | 'use';
  /** Below 0 for messages used. */
  sms_count: number;
  created_at: string;
}

export interface SmsMonthStatistic {
  recharged_count?: number;
  recharged?: number;
  used?: number;
}

/** Messages sent on one kind of occasion. */
export interface SmsSceneStatistic {
  scene_code: string;
  sms_count: number;
}

export interface SmsUsageMonth {
  month: string;
  recharged: number;
  used: number;
}

export interface SmsScene {
  name: string;
  code: string;
}

export interface SentSms {
  id: number;
  phone: string;
  content: string;
  sent_at: string;
}

export interface SmsCount {
  sms_count?: number;
  /** How many people got them. */
  receiver_count?: number;
}

interface OrgQuery {
  org_code: string;
}

interface MonthQuery extends OrgQuery {
  /** "2024-05" */
  month: string;
}

interface SentQuery extends MonthQuery {
  /** The scene's code. */
  code: string;
}

export const NoteRechargeAction = actionGroup({
  searchAllowance: whole<OrgQuery>(),
  searchAllowanceDone: (result: SmsAllowance) => ({ result }),
  searchAllowanceFail: fields('error'),
  refreshSearchAllowance: whole<OrgQuery>(),
  refreshSearchAllowanceDone: (result: SmsAllowance) => ({ result }),
});

export const SmsApi = {
  searchAllowance: endpoint<OrgQuery, SmsAllowance>(
    GbjPath,
    'GET /velora/sms_gateway/retailer_sms/{org_code}.json',
    { needs: [] },
  ),
  rechargePlan: endpoint<object, RechargePlan[]>(
    GbjPath,
    'GET /velora/sms_gateway/recharge_plan.json',
    { needs: 'list' },
  ),
  detail: endpoint<MonthQuery & Partial<Paging>, Page<SmsChange>>(
    GbjPath,
    'GET /velora/sms_gateway/change_statistic/{org_code}.json',
    { query: ['month', 'page', 'limit'] },
  ),
  monthStatistic: endpoint<MonthQuery, SmsMonthStatistic>(
    GbjPath,
    'GET /velora/sms_gateway/month_statistic/{org_code}.json',
    { query: ['month'], needs: [] },
  ),
  sceneStatistic: endpoint<MonthQuery, SmsSceneStatistic[]>(
    GbjPath,
    'GET /velora/sms_gateway/scene_statistic/{org_code}.json',
    { query: ['month'], needs: 'list' },
  ),
  /** The months up to the given one. */
  barChartData: endpoint<MonthQuery, SmsUsageMonth[]>(
    GbjPath,
    'GET /velora/sms_gateway/usage_statistic/{org_code}.json',
    { query: ['month'], needs: 'list' },
  ),
  smsScene: endpoint<object, SmsScene[]>(GbjPath, 'GET /velora/sms_gateway/scenes.json', {
    needs: 'list',
  }),
  sceneDetail: endpoint<SentQuery & Partial<Paging>, Page<SentSms>>(
    GbjPath,
    'GET /velora/sms_gateway/sent_messages/{org_code}.json',
    { query: ['month', 'code', 'page', 'limit'] },
  ),
  smsCountStatistic: endpoint<SentQuery, SmsCount>(
    GbjPath,
    'GET /velora/sms_gateway/sent_count/{org_code}.json',
    { query: ['month', 'code'], needs: [] },
  ),
};

const { searchAllowance, searchAllowanceDone, searchAllowanceFail, ...refreshing } =
  NoteRechargeAction;

export const noteAllowance = loadsRecord(
  {
    loadSearchAllowance: searchAllowance,
    loadSearchAllowanceDone: searchAllowanceDone,
    loadSearchAllowanceFail: searchAllowanceFail,
    ...refreshing,
  },
  'SearchAllowance',
  SmsApi.searchAllowance,
  { as: 'noteAllowance' },
);
