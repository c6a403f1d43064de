import { type RechargePlan, SmsApi } from '#features/sms_allowance/sms_allowance.ts';
import { GbjPath } from '#shell/common/api_paths.ts';
import { figure, record, required, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

/** All plans that can be bought. */
export const rechargePlans = loadsRecord('RechargePlan', SmsApi.rechargePlan, { empty: [] });
/** The recharges and the used messages of a month. */
export const smsChanges = loadsList('SmsChanges', SmsApi.detail, { pageSize: 10 });
export const monthStatistic = loadsRecord('MonthStatistic', SmsApi.monthStatistic);
export const sceneStatistic = loadsList('SceneStatistic', SmsApi.sceneStatistic);
export const usageMonths = loadsRecord('UsageMonths', SmsApi.barChartData, { empty: [] });
/** The occasions on which messages are sent, such as a birthday. The back-end calls them scenes. */
export const smsOccasions = loadsRecord('SmsScenes', SmsApi.smsScene, { empty: [] });
export const sentMessages = loadsList('SentMessages', SmsApi.sceneDetail, { pageSize: 10 });
export const sentCount = loadsRecord('SentCount', SmsApi.smsCountStatistic);

export const smsPart: StorePart = {
  parts: [
    rechargePlans,
    smsChanges,
    monthStatistic,
    sceneStatistic,
    usageMonths,
    smsOccasions,
    sentMessages,
    sentCount,
  ],
};

interface PlanOrder {
  org: { code: string; name?: string };
  plan: RechargePlan;
}

/** Creates the order of a plan. The payment sheet takes the payment. */
export const orderPlan = endpoint<PlanOrder>(GbjPath, 'POST payment/union_pay', {
  body: ({ org, plan }) => ({
    service_order: {
      retailer_code: org.code,
      retailer_name: org.name,
      total: plan.marked_total_price,
      num: plan.sms_count,
      pay_total: plan.total_price,
      order_content: 'sms',
      order_item: {
        type: 'sms',
        num: plan.sms_count,
        marked_price: plan.marked_price,
        price: plan.unit_price,
        pay_price: plan.total_price,
      },
    },
  }),
}).answers(record({ pay_total: required(figure), subscribe_no: required(text) }));
