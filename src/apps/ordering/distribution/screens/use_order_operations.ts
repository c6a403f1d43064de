import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { DistributionsAction, type RefusedApproval } from '#features/purchase_orders/actions.ts';
import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PayerAllocation, PurchaseOrder } from '#features/purchase_orders/records.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import { useSaving } from '#store/use_saving.ts';
import { rejectScene } from '../partner/RejectScreen';
import { isDisplayOrGift, type Operation } from '../store/order_operations';
import { type OrderView, useOrderSide } from '../store/order_side';
import { choosePayerScene } from './ChoosePayerScreen';
import { repaymentPlanScene } from './RepaymentPlanScreen';

const { CASH, GIFT } = PurchaseOrderConstants;
const ALREADY_PAYING = '你已支付过一笔订单或者有一笔正在支付中，切勿重复提交请求，请稍后重试！';

export interface OperationsProps {
  item: PurchaseOrder;
  /** Who looks at the order. */
  scene: OrderView;
  page: 'list' | 'detail';
}

/**
 * What each button of an order does, and whether the buttons have to wait. `onRefused` gets the back-end's answer if it
 * refuses an approval.
 */
export function useOrderOperations(
  { item, scene: view, page }: OperationsProps,
  onRefused: (answer: RefusedApproval) => void,
) {
  const router = useRouter();
  const side = useOrderSide(view);
  const { id, org_code: orgCode, tp_partner_code: partner_code, buz_type } = item;

  const [send, isSending] = useSaving(DistributionsAction.operateDistribution, {
    stay: true,
    onSaved: () => page === 'detail' && router.backTo('home'),
  });
  const operate = (operation: 'approve' | 'confirm_receipt') =>
    send({ ...side, id, orgCode, operate: operation, failFn: onRefused });

  const openPayments = () => router.open(smartPaymentScene, { id });
  /** Opens the payments. If several legal persons could pay, the user first chooses among them. */
  const goToPayment = ({ pay_type, choose: payers }: PayerAllocation) => {
    const isPayerSettled =
      item.pay_state === 'succeed' || pay_type === 'promissory' || payers.length === 1;
    if (isPayerSettled) openPayments();
    else router.open(choosePayerScene, { id, partner_code, buz_type });
  };

  const ifStillHere = useStillHere(id);
  /** Loads the possible payers, asks the question if there is one, and then proceeds. */
  const [start, isStarting] = useAsyncAction(
    async (question: string | null, proceed: (allocation: PayerAllocation) => unknown) => {
      // An approval needs no payers, but this request also finds out whether the order is being paid already.
      const allocation = await ifStillHere(findPayers(item, openPayments));
      if (!allocation) return;
      if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
      await proceed(allocation);
    },
  );
  const otherParty =
    view === 'retailer' ? (item.real_partner ?? item.tp_partner)?.real_name : item.retailer?.name;
  const withDetails = (question: string) =>
    questionWithDetails(question, otherParty, formatPlainMoney(item.amount, '¥'));

  const confirmPurchase = () => {
    const question = isDisplayOrGift(item) ? withDetails('您确认采购这批商品吗？') : null;
    // Gifts are free, and cash orders are paid outside the app: for these the retailer only confirms the receipt.
    const isPaidInApp = item.type !== GIFT && item.type !== CASH;
    return start(question, isPaidInApp ? goToPayment : () => operate('confirm_receipt'));
  };
  const run: Record<Operation, () => void> = {
    confirm: confirmPurchase,
    plan: () => router.open(repaymentPlanScene, { order: item }),
    receipt: () => Page.jump(item.receipt_of_fee!),
    voucher: () => Page.jump(item.payment_vouchers!.url!),
    approve: () => start(withDetails('确定要通过吗?'), () => operate('approve')),
    // Without a question, only the details of the order are shown.
    reject: () => router.open(rejectScene, { id, about: withDetails('') }),
  };
  return { run, isBusy: isSending || isStarting || !!item.isOutdated };
}

/**
 * Loads the possible payers. Shows a failure in an alert, and then returns null. If the order is being paid already,
 * the alert leads to its payments.
 */
async function findPayers(
  { tp_partner_code: partner_code, id, org_code }: PurchaseOrder,
  openPayments: () => void,
): Promise<PayerAllocation | null> {
  try {
    return await withLoadingToast(() => PurchaseOrderApi.getOwners({ partner_code, id, org_code }));
  } catch (cause) {
    const { message } = asRequestError(cause);
    const isPaying = message === ALREADY_PAYING;
    await Notification.alert({ message, okText: isPaying ? '确认' : '知道了' });
    if (isPaying) openPayments();
    return null;
  }
}
