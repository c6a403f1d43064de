import type { Page } from '#shell/common/page.ts';
import { Utils } from '#shell/common/utils.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { isSame } from '#store/merged.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';

export type ApplicationState =
  'pending' | 'executing' | 'failed' | 'rejected' | 'finished' | 'canceled';

/** Of such a list only the first entry shows. */
type Reasons = { description: string }[] | null;

/** A member asks to pick up an order in another shop. Amounts are in yuan. */
export interface Application {
  id: Id;
  order_no: string;
  state: ApplicationState;
  /** Where the order was placed, and where it is to be picked up. */
  source_shop_name: string;
  target_shop_name: string;
  order_change_shop_order_items?: ApplicationItem[] | null;
  total_qty?: number;
  /** What the member paid. */
  total_price?: number;
  member_name: string;
  member_phone: string;
  created_at: string;
  audit_person?: string;
  audit_time?: string;
  /** There if a person had to decide. */
  need_audit?: Reasons;
  failed_reason?: Reasons;
  reject_reason?: Reasons;
  cancel_reason?: Reasons;
}

export interface ApplicationItem {
  product_name: string;
  product_imgs?: { content_id: string }[];
  qty: number;
  order_price?: number;
  /** What the product costs in either shop. */
  source_shop_price?: number;
  target_shop_price?: number;
}

export interface ApplicationDetail extends Application {
  total_source_shop_price?: number;
  total_target_shop_price?: number;
  order_change_shop_operate_logs?: { event?: string; description?: string; created_at: string }[];
  /** Ready-made texts for a rejection. */
  reasons?: string[];
}

export interface ApprovalShop {
  id: Id;
  nickname: string;
  pending_record_size?: number;
  failed_record_size?: number;
}

interface Paged {
  page: number;
  limit: number;
}

const queryPending = endpoint<
  Paged & { shop_id?: Id; keywords?: string | null },
  Page<Application>
>(null, 'GET /order_manage/change_shop_applications.json', {
  query: ({ page, limit, shop_id, keywords }) => ({
    page,
    limit,
    states: 'pending,failed,executing',
    shop_id,
    keywords,
  }),
});
/** `month` as "2024-05". */
const queryCompleted = endpoint<
  Paged & { audit_mode: 'manual' | 'system'; states: string; month: string },
  Page<Application>
>(null, 'GET /order_manage/change_shop_applications.json', {
  query: ['page', 'limit', 'audit_mode', 'states', 'month'],
});
const queryShops = endpoint<Paged & { keywords?: string | null }, Page<ApprovalShop>>(
  null,
  'GET /order_manage/change_shop_applications/shops.json',
  { query: ({ page, limit, keywords }) => ({ page, limit, states: 'pending,failed', keywords }) },
);
const getApplication = endpoint<{ id: Id }, ApplicationDetail>(
  null,
  'GET /order_manage/change_shop_applications/{id}.json',
  { needs: ['state'] },
);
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
});
export const completedApplications = loadsList('CompletedApplications', queryCompleted, {
  pageSize: 10,
});
export const approvalShops = loadsList('ApprovalShops', queryShops);
export const application = loadsRecord('Application', getApplication);

interface Decision {
  id: Id;
  /** Of a rejection. */
  reason?: string;
}

/** An application is decided once, one way or the other: by this user or by a colleague. */
const sendDecision = once<Decision, Pick<Application, 'state' | 'reject_reason'>>({
  name: 'change_shop_decision',
  async send({ id, reason }) {
    if (reason === undefined) await postApproval({ id });
    else await postRejection({ id, reason });
    return { state: reason === undefined ? 'executing' : 'rejected' };
  },
  async find({ request }) {
    const { state, reject_reason } = await getApplication(request);
    return state === 'pending' ? undefined : { state, reject_reason };
  },
  keyOf: ({ id }) => id,
  ownerOf: presentRetailer,
  arrived: (present) => present,
});

async function decide({ id, reason }: Decision) {
  const { state, reject_reason } = await sendDecision({ id, reason });
  const message = conflictOf(state, reason, reject_reason?.[0]?.description);
  if (message) throw { message, isOutdated: true };
  // The back-end needs a moment until its lists know of it.
  await Utils.delay(2000);
}

/** What is told where something else was decided. */
function conflictOf(state: ApplicationState, reason?: string, present = reason) {
  if (state === 'canceled') return '会员已取消该换店申请';
  if (state !== 'rejected') return reason === undefined ? '' : '该换店申请已同意，没有驳回';
  if (reason === undefined) return '该换店申请已驳回，没有同意';
  return isSame(present, reason) ? '' : `该换店申请已驳回，${present}\n您填写的原因没有提交`;
}

const decision = {
  running: '加载中...',
  tell: (message: string) => void Notification.alert(message),
  renews: [pendingApplications, application],
  isShared: true,
};
export const approveApplication = saves(
  'approveApplication',
  ({ id }: Pick<Decision, 'id'>) => decide({ id }),
  decision,
);
export const rejectApplication = saves(
  'rejectApplication',
  ({ id, reason }: Required<Decision>) => decide({ id, reason }),
  decision,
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
