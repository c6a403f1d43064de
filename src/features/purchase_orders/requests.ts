import { presentRetailer } from '#shell/present_launch.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { once, throwUnsent } from '#store/old_once.ts';
import { attempts } from '#store/slices.ts';
import { submitWorker } from '#store/submit.ts';
import {
  approval,
  type ContractStatus,
  type DepositCheck,
  DistributionsAction,
  type Written,
} from './actions';
import { type AgreedTerms, type Operation, type PurchaseOrder, PurchaseOrderApi } from './api';
import { PurchaseOrderConstants } from './rules';
import { writesOnce } from './writes_once';

const { add, change } = writesOnce('purchaseOrder', PurchaseOrderApi);

const writtenIn = ({ partner, purchaseOrder }: Written) => ({ partner, purchaseOrder });

const watchCreateDistribution = submitWorker(DistributionsAction, 'createDistribution', {
  call: (action) => add(writtenIn(action)),
  running: '正在添加...',
  success: '添加成功',
  failure: '添加失败',
  after: (_answer, _action, router) => router.replace('home'),
});

const watchUpdateDistribution = submitWorker(DistributionsAction, 'updateDistribution', {
  call: (action) => change({ ...writtenIn(action), before: action.before }),
  running: '正在修改...',
  success: '修改成功',
  failure: '修改失败',
  after: (_answer, _action, router) => router.replace('home'),
});

const { AUDITING, CLOSED, REJECTED, DELIVERING, GIFT } = PurchaseOrderConstants;

interface Operated {
  answer?: unknown;
  /** Where it had to be looked for: the order as it stands since, perhaps by a colleague. */
  present?: Reviewed;
}

type Reviewed = Pick<PurchaseOrder, 'state' | 'description'>;

const isReview = ({ operate }: Operation) => operate === 'approve' || operate === 'reject';

interface OperatesOptions<Before> {
  /** Under this name the phone keeps what has no answer yet. */
  name: string;
  send: (request: Operation) => Promise<unknown>;
  get: (request: Operation) => Promise<Reviewed>;
  before?: (request: Operation) => Promise<Before>;
  /** Whether the operation is still to come. */
  isOpen: (state: string, request: Operation, before: Before) => boolean;
}

/** Sends what is done with an order or a return, once: it is reviewed once, one way or the other. */
export function operatesOnce<Before = undefined>({
  name,
  send,
  get,
  before,
  isOpen,
}: OperatesOptions<Before>) {
  const sendOperation = once<Operation, Operated, Before>({
    name,
    send: async (request) => ({ answer: await send(request) }),
    keyOf: (request) => [request.id, isReview(request) ? 'approve' : request.operate],
    ownerOf: presentRetailer,
    before,
    async find({ request, before }) {
      const present = await get(request);
      return isOpen(present.state, request, before) ? undefined : { present };
    },
    arrived: (operated) => operated,
  });
  return async (request: Operation) => {
    const { answer, present } = await sendOperation(request);
    if (!present) return answer;
    const message = conflictOf(present, request);
    if (message) throw { message, isOutdated: true };
    return { success: true };
  };
}

/** The distributor may have changed the order while the question about it stood. */
async function checkAgreed(request: Operation, agreed: AgreedTerms) {
  const present = await PurchaseOrderApi.get(request).catch(throwUnsent);
  // Nobody approves an amount that isn't told. A gift may have none.
  if (request.operate === 'approve' && present.amount === undefined && present.type !== GIFT) {
    throw { message: '没有查到订单金额，请稍后再试', isOutdated: true };
  }
  const differs = (name: keyof AgreedTerms) =>
    present[name] !== undefined && (present[name] ?? null) !== (agreed[name] ?? null);
  if (differs('amount')) {
    throw { message: '订单金额刚刚有变动，请核对后再操作', isOutdated: true };
  }
  if (differs('repayment_type') || differs('staging')) {
    throw { message: '订单的还款方式刚刚有变动，请核对后再操作', isOutdated: true };
  }
}

const operate = operatesOnce({
  name: 'order_operations',
  async send(request) {
    if (request.agreed) await checkAgreed(request, request.agreed);
    return PurchaseOrderApi.memberOperate(request);
  },
  get: PurchaseOrderApi.get,
  isOpen: (state, request) => state === (isReview(request) ? AUDITING : DELIVERING),
});

/** What is told where something else has become of the order. */
function conflictOf({ state, description }: Reviewed, request: Operation) {
  const { operate, payload } = request;
  const isOver = state === CLOSED && (isReview(request) || operate === 'confirm_receipt');
  if (isOver) return '该订单已关闭';
  if (!isReview(request)) return '';
  if (state !== REJECTED) return operate === 'reject' ? '该订单已审核通过，没有驳回' : '';
  const reason = `该订单已审核不通过，原因：${description || '-'}`;
  if (operate !== 'reject') return `${reason}\n您的审核通过没有提交`;
  const own = (payload as { description?: string } | undefined)?.description;
  return description === (own ?? '') ? '' : `${reason}\n您填写的原因没有提交`;
}

const watchOperateDistribution = submitWorker(DistributionsAction, 'operateDistribution', {
  async call({ partner, id, scene, orgCode, operate: name, payload, agreed }) {
    const request = { partner, id, scene, orgCode, operate: name, payload, agreed };
    const sent = operate(request);
    if (name !== 'approve') return sent;
    const answer = approval.read(
      await sent.catch((error) => {
        if (error.success === false) return error;
        throw error;
      }),
    );
    if (!answer?.success) throw { message: '审核失败', refusal: answer ?? {} };
    return answer;
  },
  running: '正在处理...',
  success: '操作成功',
  failure: '处理失败',
  refused(error, { failFn }) {
    if (!('refusal' in error)) return false;
    failFn?.(error.refusal as DepositCheck);
    return true;
  },
  after: (_answer, { callbackFn }) => callbackFn?.(),
});

const contractOf = (_: object, { contractStatus }: ContractStatus) => ({ contractStatus });

export const distributions = loadsList(
  DistributionsAction,
  'Distributions',
  PurchaseOrderApi.query,
  {
    done: (answer) => answer,
    isShared: true,
    more: { contractStatus: null } as ContractStatus,
    handlers: {
      LOAD_DISTRIBUTIONS_DONE: contractOf,
      REFRESH_DISTRIBUTIONS_DONE: contractOf,
      LOAD_MORE_DISTRIBUTIONS_DONE: contractOf,
    },
  },
);

/** One order, and how the user's changes of it went. */
export const distribution = loadsRecord(
  'Distribution',
  PurchaseOrderApi.get,
  attempts({
    CREATE_DISTRIBUTION: ['creating', 'created', 'createError'],
    UPDATE_DISTRIBUTION: ['updating', 'updated', 'updateError'],
    OPERATE_DISTRIBUTION: ['operating', 'operated', 'operateError'],
  }),
);

export const distributionsPart: StorePart = {
  parts: [distributions, distribution],
  listeners: [watchCreateDistribution, watchUpdateDistribution, watchOperateDistribution],
};
