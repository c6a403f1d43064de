import { put, select } from 'redux-saga/effects';
import type { CashierIdentity } from '#apps/cashier/signed_request.ts';
import { Toast } from '#components/popups/Toast.tsx';
import { UnipayApiPath } from '#shell/common/api_paths.ts';
import { formatMoney, yuanToFen } from '#shell/common/money.ts';
import { actionGroup, failure } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, requestWorker } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { followTrade } from './follow_trade';
import type { InstalmentPlan, InstalmentProduct } from './instalment_schemas';
import { InstalmentTradeApi, type InstalmentTradeRecord } from './instalment_trades';

export const InstalmentPayAction = actionGroup({
  precreateInstalmentPay: (params: object) => ({ params }),
  precreateInstalmentPayDone: (tradeNo: string, qrCode: string) => ({ tradeNo, qrCode }),
  precreateInstalmentPayFail: failure,
  /** The platform has decided. */
  instalmentPayDone: (tradeNo: string, trade: InstalmentTradeRecord) => ({ tradeNo, trade }),
  cancelInstalmentPay: (tradeNo: string) => ({ tradeNo }),
  cancelInstalmentPayDone: (tradeNo: string) => ({ tradeNo }),
  cancelInstalmentPayFail: (tradeNo: string, error: string) => ({ tradeNo, error }),
  /** Its page is closed. The trade stays open. */
  leaveInstalmentPay: () => ({}),
});

/** What the back-end needs for a trade of the chosen plan. */
export const tradeOf = (
  identity: CashierIdentity,
  product: InstalmentProduct,
  plan: InstalmentPlan,
  instalmentCode: string,
) => ({
  retailer_code: identity.retailer_code,
  shop_code: identity.shop_code,
  shop_name: identity.shop_name,
  device_no: identity.device_no,
  device_name: identity.device_name,
  guider_name: identity.device_name,
  product_id: product.id,
  product_code: product.code,
  product_name: product.product_name,
  hotcakes_code: instalmentCode,
  instalment_schema_id: plan.instalment_schema_id,
  instalment_schema_item_id: plan.id,
  stage: plan.stage,
  price: plan.price,
  cash: plan.cash,
});

export const InstalmentPayApi = {
  create: endpoint<{ params: object }, { trade_no: string; qr_code: string }>(
    UnipayApiPath,
    'POST /instalment/pay.json',
    { body: ({ params }) => params, needs: ['trade_no', 'qr_code'] },
  ),
  payQuery: InstalmentTradeApi.get,
  cancel: endpoint<{ tradeNo: string }>(UnipayApiPath, 'PUT /instalment/pay/{tradeNo}/cancel'),
};

export const watchPrecreateInstalmentPay = requestWorker(
  InstalmentPayAction,
  'precreateInstalmentPay',
  {
    call: InstalmentPayApi.create,
    done: ({ trade_no, qr_code }) => [trade_no, qr_code],
  },
);

const FINAL = ['TRADE_SUCCESS', 'TRADE_CLOSED', 'TRADE_FAILED'];

/** Each trade is followed on its own, also after its page was closed. */
export const watchPrecreateInstalmentPayDone = listener(
  InstalmentPayAction.precreateInstalmentPayDone.type,
  function* ({ tradeNo }: ReturnType<typeof InstalmentPayAction.precreateInstalmentPayDone>) {
    const trade = yield* followTrade({
      ask: () => InstalmentPayApi.payQuery({ tradeNo }),
      isFinal: ({ trade_status }) => FINAL.includes(trade_status),
      isCancel: ({ type, tradeNo: other }) =>
        type === InstalmentPayAction.cancelInstalmentPay.type && other === tradeNo,
      cancel: () => InstalmentPayApi.cancel({ tradeNo }),
      *onCancelFailed(reason) {
        yield put(InstalmentPayAction.cancelInstalmentPayFail(tradeNo, reason));
        Toast.fail(reason);
      },
    });
    if (!trade) {
      yield put(InstalmentPayAction.cancelInstalmentPayDone(tradeNo));
      return;
    }
    const { instalmentPay } = yield select();
    yield put(InstalmentPayAction.instalmentPayDone(tradeNo, trade));
    if (instalmentPay.tradeNo !== tradeNo && trade.trade_status === 'TRADE_SUCCESS') {
      Toast.info(`之前的分期付${formatMoney(yuanToFen(trade.price))}收款成功`, 4);
    }
  },
);

const initial = {
  state: 'CREATING' as
    | 'CREATING'
    | 'PRECREATE_FAIL'
    | 'WAIT_BUYER_PAY'
    | 'CANCELING'
    | 'TRADE_SUCCESS'
    | 'TRADE_CLOSED'
    | 'TRADE_FAILED',
  tradeNo: null as string | null,
  qrCode: null as string | null,
  trade: null as InstalmentTradeRecord | null,
  error: null as string | null,
};
type State = typeof initial;

/** Only what is about the trade in the slice changes it. */
const own =
  <Action extends { tradeNo: string }>(change: (action: Action) => Partial<State>) =>
  (state: State, action: Action) =>
    action.tradeNo === state.tradeNo ? change(action) : {};

export const instalmentPay = slice(InstalmentPayAction, initial, {
  PRECREATE_INSTALMENT_PAY: () => initial,
  PRECREATE_INSTALMENT_PAY_DONE: (_, { tradeNo, qrCode }) => ({
    state: 'WAIT_BUYER_PAY' as const,
    tradeNo,
    qrCode,
  }),
  PRECREATE_INSTALMENT_PAY_FAIL: (_, { error }) => ({
    state: 'PRECREATE_FAIL' as const,
    error,
  }),
  INSTALMENT_PAY_DONE: own(({ trade }) => ({
    state: trade.trade_status as State['state'],
    trade,
  })),
  CANCEL_INSTALMENT_PAY: own(() => ({ state: 'CANCELING' })),
  CANCEL_INSTALMENT_PAY_DONE: own(() => ({ state: 'TRADE_CLOSED' })),
  CANCEL_INSTALMENT_PAY_FAIL: own(() => ({ state: 'WAIT_BUYER_PAY' })),
  LEAVE_INSTALMENT_PAY: () => initial,
});

export const instalmentPayPart: StorePart = {
  reducers: { instalmentPay },
  listeners: [watchPrecreateInstalmentPay, watchPrecreateInstalmentPayDone],
};
