import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { type DepositCheck, DistributionsAction } from '#features/purchase_orders/actions.ts';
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
import { needsQuestion, type Operation } from '../store/order_operations';
import { type OrderView, useOrderSide } from '../store/order_side';
import { choosePayerScene } from './ChoosePayerScreen';
import { repaymentPlanScene } from './RepaymentPlanScreen';

const { CASH, GIFT } = PurchaseOrderConstants;
const PAID_ALREADY = '你已支付过一笔订单或者有一笔正在支付中，切勿重复提交请求，请稍后重试！';

export interface OperationsProps {
  item: PurchaseOrder;
  scene: OrderView;
  page: 'list' | 'detail';
  /** Loads the orders again. */
  refresh: () => void;
}

/** What the buttons of an order do. `onRefused` gets the answer that refuses an approval. */
export function useOrderOperations(
  { item, scene, page, refresh }: OperationsProps,
  onRefused: (answer: DepositCheck) => void,
) {
  const router = useRouter();
  const side = useOrderSide(scene);
  const { id, org_code: orgCode, tp_partner_code: partner_code, buz_type } = item;

  const [send, isSending] = useSaving(DistributionsAction.operateDistribution, {
    stay: true,
    onSaved: () => (page === 'list' ? refresh() : router.backTo('home')),
  });
  const operate = async (name: 'approve' | 'confirm_receipt') => {
    const outcome = await send({
      ...side,
      id,
      orgCode,
      operate: name,
      agreedAmount: item.amount,
      failFn: onRefused,
    });
    // An order whose amount has changed is refused. Then the new one shows.
    if (outcome?.error) refresh();
  };

  const pay = ({ pay_type, choose }: PayerAllocation) => {
    const isSettled =
      item.pay_state === 'succeed' || pay_type === 'promissory' || choose.length === 1;
    if (isSettled) router.open(smartPaymentScene, { id });
    else router.open(choosePayerScene, { id, partner_code, buz_type });
  };

  const ifStillHere = useStillHere(id);
  /** Loads the possible payers, asks the question if there is one, and goes on. */
  const [confirm, isConfirming] = useAsyncAction(
    async (question: string | null, goOn: (payers: PayerAllocation) => unknown) => {
      const payers = await ifStillHere(
        findPayers(item, () => router.open(smartPaymentScene, { id })),
      );
      if (!payers) return;
      if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
      await goOn(payers);
    },
  );
  const otherParty =
    scene === 'retailer' ? (item.real_partner ?? item.tp_partner)?.real_name : item.retailer?.name;
  const withDetails = (question: string) =>
    questionWithDetails(question, otherParty, formatPlainMoney(item.amount, '¥'));
  const isFree = item.type === GIFT || item.type === CASH;

  const run: Record<Operation, () => void> = {
    confirm: () =>
      confirm(needsQuestion(item) ? withDetails('您确认采购这批商品吗？') : null, (payers) =>
        isFree ? operate('confirm_receipt') : pay(payers),
      ),
    plan: () => router.open(repaymentPlanScene, { order: item }),
    receipt: () => Page.jump(item.receipt_of_fee!),
    voucher: () => Page.jump(item.payment_vouchers!.url!),
    approve: () => confirm(withDetails('确定要通过吗?'), () => operate('approve')),
    reject: () => router.open(rejectScene, { id, about: withDetails('') }),
  };
  return { run, isBusy: isSending || isConfirming };
}

/** Loads the possible payers. Tells a failure, and then gives nothing. */
async function findPayers(
  { tp_partner_code: partner_code, id, org_code }: PurchaseOrder,
  openPayments: () => void,
): Promise<PayerAllocation | null> {
  try {
    return await withLoadingToast(() => PurchaseOrderApi.getOwners({ partner_code, id, org_code }));
  } catch (cause) {
    const { message } = asRequestError(cause);
    const isPaying = message === PAID_ALREADY;
    await Notification.alert({ message, okText: isPaying ? '确认' : '知道了' });
    if (isPaying) openPayments();
    return null;
  }
}
