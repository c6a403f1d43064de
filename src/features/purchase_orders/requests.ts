import { presentRetailer } from '#shell/owner.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { once } from '#store/once.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';
import { submitWorker } from '#store/submit.ts';
import { DistributionsAction } from './actions';
import { type PurchaseOrder, PurchaseOrderApi } from './api';
import { PurchaseOrderConstants } from './rules';

const listRequests = requestWorkers(DistributionsAction, 'Distributions', {
  call: PurchaseOrderApi.query,
  pageSize: 20,
  done: (answer) => answer,
});

const watchCreateDistribution = submitWorker(DistributionsAction, 'createDistribution', {
  call: PurchaseOrderApi.save,
  running: '正在添加...',
  success: '添加成功',
  failure: '添加失败',
  after: (_answer, _action, router) => router.replace('home'),
});

const watchUpdateDistribution = submitWorker(DistributionsAction, 'updateDistribution', {
  call: PurchaseOrderApi.update,
  running: '正在修改...',
  success: '修改成功',
  failure: '修改失败',
  after: (_answer, _action, router) => router.replace('home'),
});

type Operation = Parameters<typeof PurchaseOrderApi.memberOperate>[0];

const { AUDITING, REJECTED, DELIVERING } = PurchaseOrderConstants;

/** Whether an order in this state has been through the operation. */
const isDone: Record<string, (state: string) => boolean> = {
  approve: (state) => state !== AUDITING && state !== REJECTED,
  reject: (state) => state === REJECTED,
  confirm_receipt: (state) => state !== DELIVERING,
};

/** `reason`: why the order was rejected, by this user or by a colleague. */
const operate = once<Operation, any>({
  name: 'order_operations',
  send: PurchaseOrderApi.memberOperate,
  keyOf: ({ id, operate }) => [id, operate],
  ownerOf: presentRetailer,
  async find({ request }) {
    const { state, description } = await PurchaseOrderApi.get(request);
    if (!isDone[request.operate]?.(state)) return undefined;
    return { success: true, ...(request.operate === 'reject' && { reason: description ?? '' }) };
  },
  arrived: (answer) => answer,
});

async function reject(request: Operation & { payload?: { description?: string } }) {
  const answer = await operate(request);
  const { reason = request.payload?.description } = answer ?? {};
  if (reason === request.payload?.description) return answer;
  throw { message: `该订单已审核不通过，原因：${reason || '-'}\n您填写的原因没有提交` };
}

const watchOperateDistribution = submitWorker(DistributionsAction, 'operateDistribution', {
  async call({ partner, id, scene, orgCode, operate: name, payload }) {
    const request = { partner, id, scene, orgCode, operate: name, payload };
    if (name === 'reject') return reject(request);
    const sent = operate(request);
    if (name !== 'approve') return sent;
    const answer = await sent.catch((error) => {
      if (error.success === false) return error;
      throw error;
    });
    if (answer?.success !== true) throw { message: '审核失败', refusal: answer };
    return answer;
  },
  running: '正在处理...',
  success: '操作成功',
  failure: '处理失败',
  refused(error, { failFn }) {
    if (!('refusal' in error)) return false;
    failFn?.(error.refusal);
    return true;
  },
  after: (_answer, { callbackFn }) => callbackFn?.(),
});

interface ContractStatus {
  /** False hides the list: the distributor's contract has not been signed. */
  contractStatus: boolean | null | undefined;
}

const contractOf = (_: object, { contractStatus }: ContractStatus) => ({ contractStatus });

export const distributions = listSlice<
  typeof DistributionsAction,
  PurchaseOrder,
  'records',
  ContractStatus
>(DistributionsAction, 'Distributions', {
  more: { contractStatus: null },
  handlers: {
    LOAD_DISTRIBUTIONS_DONE: contractOf,
    REFRESH_DISTRIBUTIONS_DONE: contractOf,
    LOAD_MORE_DISTRIBUTIONS_DONE: contractOf,
  },
});

/** One order. */
export const distribution = loadsRecord('Distribution', PurchaseOrderApi.get);

export const distributionsPart: StorePart = {
  parts: [distribution],
  reducers: { distributions },
  listeners: [
    listRequests,
    watchCreateDistribution,
    watchUpdateDistribution,
    watchOperateDistribution,
  ],
};
