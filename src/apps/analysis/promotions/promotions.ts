import { planStatistics } from '#features/shop_data/calls.ts';
import { promotionPlansRequest } from '#features/shop_data/paged_lists.ts';
import type { Code } from '#features/shop_data/records.ts';
import { allDistricts } from '#features/shop_data/scopes.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup } from '#store/actions.ts';
import { type Answer, figure, id, record, required, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { slice } from '#store/slices.ts';

interface PromotionDistrict {
  /** The district's id, by which its figures are queried. Null stands for all districts. */
  code: Code | null;
  nickname: string;
}

const plan = record({
  plan_id: required(id),
  label: text,
  /** "dm", "hot", "weekend" or "supplement". */
  type: text,
  score: figure,
  /** In yuan, like all amounts here. Null means that nothing was sold yet, and is read as 0. */
  sales: { ...figure, read: (sales) => (sales === null ? 0 : figure.read(sales)) },
  profit_rate: figure,
  /** Daily sales per guide, and per square metre. */
  human_effect: figure,
  floor_effect: figure,
  /** Items per order. */
  related_num: figure,
  per_customer_sales: figure,
});
export type PromotionPlanRow = Answer<typeof plan>;

async function queryDistricts(): Promise<PromotionDistrict[]> {
  const districts = await allDistricts();
  const choices = districts.map(({ id, nickname }) => ({ code: id, nickname }));
  return [{ code: null, nickname: '全部分区' }, ...choices];
}

export const districts = loadsRecord('Districts', queryDistricts, { empty: [] });

/** The promotion plans of a month, with their figures. */
export const summaryStatistics = loadsList('SummaryStatistics', promotionPlansRequest(plan), {
  pageSize: 10,
});
export const planReport = loadsRecord('PlanReport', planStatistics, {
  onFailure: ({ message }) =>
    void Notification.alert({ message: message || '网络异常，请稍后再试', okText: '确定' }),
});

export const MonthAction = actionGroup({ viewMonth: (month: string) => ({ month }) });

/** The month that the user has chosen; null for the current one. Kept until the host app is closed. */
export const chosenMonth = slice(
  MonthAction,
  { month: null as string | null },
  {
    VIEW_MONTH: (_, { month }) => ({ month }),
  },
);

export const promotionsPart: StorePart = {
  parts: [districts, summaryStatistics, planReport],
  reducers: { chosenMonth },
};
