import type { Paging } from '#shell/common/page.ts';
import { Utils } from '#shell/common/utils.ts';
import { Notification } from '#shell/services/notification.ts';
import {
  type Answer,
  figure,
  type Id,
  id,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

/** Only the first reason is shown. */
const describedReasons = rows(record({ description: text }));

const item = record({
  product_name: text,
  product_imgs: rows(record({ content_id: text })),
  qty: figure,
  order_price: figure,
  /** The price in the shop of the order. */
  source_shop_price: figure,
  /** The price in the shop where the member wants to pick the order up. */
  target_shop_price: figure,
});
export type ApplicationItem = Answer<typeof item>;

const applicationFields = {
  id: required(id),
  order_no: text,
  /** "pending", "executing", "failed", "rejected", "finished" or "canceled". */
  state: text,
  /** The shop of the order. */
  source_shop_name: text,
  /** The shop where the member wants to pick the order up. */
  target_shop_name: text,
  order_change_shop_order_items: rows(item),
  total_qty: figure,
  /** What the member paid. */
  total_price: figure,
  member_name: text,
  member_phone: text,
  created_at: text,
  audit_person: text,
  audit_time: text,
  /** Why a person has to decide. Missing if the system decides. */
  need_audit: withDefault(describedReasons, undefined),
  failed_reason: describedReasons,
  reject_reason: describedReasons,
  cancel_reason: describedReasons,
};
const listedApplication = record(applicationFields);
/** A member's request to pick up an order in another shop. Amounts are in yuan. */
export type Application = Answer<typeof listedApplication>;

const applicationDetail = record({
  ...applicationFields,
  /** May be missing. `loadApplication` fills it in. */
  id,
  state: required(text),
  total_source_shop_price: figure,
  total_target_shop_price: figure,
  order_change_shop_operate_logs: rows(
    record({ event: text, description: text, created_at: text }),
  ),
  /** Ready-made texts for a rejection. */
  reasons: rows(text),
});
export type ApplicationDetail = Answer<typeof applicationDetail> & { id: Id };

const approvalShop = record({
  id: required(id),
  nickname: text,
  pending_record_size: figure,
  failed_record_size: figure,
});
export type ApprovalShop = Answer<typeof approvalShop>;

const queryPending = endpoint<Paging & { shop_id?: Id; keywords?: string | null }>(
  null,
  'GET /order_manage/change_shop_applications.json',
  {
    query: ({ page, limit, shop_id, keywords }) => ({
      page,
      limit,
      states: 'pending,failed,executing',
      shop_id,
      keywords,
    }),
  },
).answers(page(listedApplication));

interface CompletedQuery extends Paging {
  audit_mode: 'manual' | 'system';
  /** Separated by commas. */
  states: string;
  /** Such as "2024-05". */
  month: string;
}
const queryCompleted = endpoint<CompletedQuery>(
  null,
  'GET /order_manage/change_shop_applications.json',
  { query: ['page', 'limit', 'audit_mode', 'states', 'month'] },
).answers(page(listedApplication));
const queryShops = endpoint<Paging & { keywords?: string | null }>(
  null,
  'GET /order_manage/change_shop_applications/shops.json',
  { query: ({ page, limit, keywords }) => ({ page, limit, states: 'pending,failed', keywords }) },
).answers(page(approvalShop));
const getApplication = endpoint<{ id: Id }>(
  null,
  'GET /order_manage/change_shop_applications/{id}.json',
).answers(applicationDetail);
const loadApplication = async ({ id }: { id: Id }): Promise<ApplicationDetail> => ({
  ...(await getApplication({ id })),
  id,
});
const postApproval = endpoint<{ id: Id }>(
  null,
  'POST /order_manage/change_shop_applications/{id}/approve.json',
);
const postRejection = endpoint<{ id: Id; reason: string }>(
  null,
  'POST /order_manage/change_shop_applications/{id}/reject.json',
  { body: ['reason'] },
);

export const pendingApplications = loadsList('PendingApplications', queryPending, {
  pageSize: 10,
  keepOnLoad: true,
});
export const completedApplications = loadsList('CompletedApplications', queryCompleted, {
  pageSize: 10,
});
export const approvalShops = loadsList('ApprovalShops', queryShops);
export const application = loadsRecord('Application', loadApplication);

/** Waits after a decision, because the back-end's lists are updated a moment later. */
const withDelay =
  <Request>(post: (request: Request) => Promise<unknown>) =>
  async (request: Request) => {
    await post(request);
    await Utils.delay(2000);
  };

/** The options of a decision, which gives the application a new state. */
const decisionTo = (state: string) => ({
  running: '加载中...',
  showError: (message: string) => void Notification.alert(message),
  reloads: [pendingApplications, application],
  becomes: () => ({ state }),
});
export const approveApplication = saves(
  'approveApplication',
  withDelay(postApproval),
  decisionTo('executing'),
);
export const rejectApplication = saves(
  'rejectApplication',
  withDelay(postRejection),
  decisionTo('rejected'),
);

export const applicationsPart: StorePart = {
  parts: [
    pendingApplications,
    completedApplications,
    approvalShops,
    application,
    approveApplication,
    rejectApplication,
  ],
};
