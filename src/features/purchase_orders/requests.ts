/*
 * Connects the order actions to the back-end and keeps the results in two slices, one for the list
 * and one for a single order. Saving leads to the home scene, while an operation stays where it is
 * and reloads the slices. An approval takes a longer path: its answer is inspected, and a refusal
 * is turned into an error that carries the reasons back to the caller.
 */
import type { StorePart } from '#store/create_store.ts';
import type { SagaSteps } from '#store/listener.ts';
import type { SavedChange } from '#store/loaded_slices.ts';
import { loadsList, loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import { trackProgress } from '#store/slices.ts';
import { submitListener } from '#store/submit.ts';
import {
  approval,
  type ContractStatus,
  DistributionsAction,
  type RefusedApproval,
} from './actions';
import { PurchaseOrderApi } from './api';
import type { Operation } from './sided_requests';

const watchCreateDistribution = submitListener(DistributionsAction, 'createDistribution', {
  call: PurchaseOrderApi.save,
  running: '正在添加...',
  success: '添加成功',
  failure: '添加失败',
  // `replace` takes the form out of the history, so going back can't reopen it and send the order
  // twice.
  onSuccess: (_answer, _action, router) => router.replace('home'),
});

const watchUpdateDistribution = submitListener(DistributionsAction, 'updateDistribution', {
  call: PurchaseOrderApi.update,
  running: '正在修改...',
  success: '修改成功',
  failure: '修改失败',
  onSuccess: (_answer, _action, router) => router.replace('home'),
});

/** Sends an approval. If the server refuses it, returns that answer too, because it lists the reasons. */
const sendApproval = (request: Operation) =>
  PurchaseOrderApi.memberOperate(request).catch((error) => {
    // Only an explicit `success: false` is a refusal. Other errors, such as a lost connection, go
    // on as ordinary failures.
    if (error.success === false) return error;
    throw error;
  });

async function approve(request: Operation) {
  const answer = approval.read(await sendApproval(request));
  // A missing answer counts as a refusal too. `?? {}` gives `failFn` an object, and the key
  // `refusal` is what `isHandled` and `onFailure` look for.
  if (!answer?.success) throw { message: '审核失败', refusal: answer ?? {} };
  return answer;
}

/**
 * The slices are declared further down. That works because this body runs only once a listener
 * calls it, after the module has loaded.
 */
function* reloadOrders(saved?: SavedChange): SagaSteps {
  yield* reloadIfLoaded(distributions, { saved });
  yield* reloadIfLoaded(distribution, { saved });
}

const watchOperateDistribution = submitListener(DistributionsAction, 'operateDistribution', {
  // An approval needs `success` in its answer; a "reject" answered with null counts as done.
  call: (action): Promise<unknown> =>
    action.operate === 'approve' ? approve(action) : PurchaseOrderApi.memberOperate(action),
  running: '正在处理...',
  success: '操作成功',
  failure: '处理失败',
  // The caller shows why an approval was refused.
  isHandled: (error) => 'refusal' in error,
  *onFailure(error, { failFn }) {
    // The caller gets the reasons before the reload starts. Errors without a `refusal` skip
    // `failFn`.
    if ('refusal' in error) failFn?.(error.refusal as RefusedApproval);
    // After a lost answer the server may have carried out the operation.
    yield* reloadOrders();
  },
  *onSuccess(_answer, { id, callbackFn }) {
    // `callbackFn` comes after this step, so it doesn't run before `reloadOrders` has ended. The
    // mark `isOutdated` goes to the order with this `id`.
    yield* reloadOrders({ id, becomes: { isOutdated: true } });
    callbackFn?.();
  },
});

/**
 * Ignores the old state and takes the value from the action, so each loaded page overwrites it
 * with its own.
 */
const contractStatusOf = (_: object, { contractStatus }: ContractStatus) => ({ contractStatus });

/** The purchase orders. */
export const distributions = loadsList(
  DistributionsAction,
  'Distributions',
  PurchaseOrderApi.query,
  {
    done: wholeAnswer,
    initialFields: { contractStatus: null } as ContractStatus,
    handlers: {
      LOAD_DISTRIBUTIONS_DONE: contractStatusOf,
      REFRESH_DISTRIBUTIONS_DONE: contractStatusOf,
      LOAD_MORE_DISTRIBUTIONS_DONE: contractStatusOf,
    },
  },
);

/** One order, with the progress of creating it, changing it and operating on it. */
export const distribution = loadsRecord(
  'Distribution',
  PurchaseOrderApi.get,
  trackProgress({
    CREATE_DISTRIBUTION: ['creating', 'created', 'createError'],
    UPDATE_DISTRIBUTION: ['updating', 'updated', 'updateError'],
    OPERATE_DISTRIBUTION: ['operating', 'operated', 'operateError'],
  }),
);

/**
 * A store built from this part alone must be able to serve the actions, so it brings both slices
 * together with their listeners.
 */
export const purchaseOrdersPart: StorePart = {
  parts: [distributions, distribution],
  listeners: [watchCreateDistribution, watchUpdateDistribution, watchOperateDistribution],
};
