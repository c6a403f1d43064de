import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { Toast } from '#components/popups/Toast.tsx';
import { smartPaymentScene } from '#features/credit_payment/SmartPaymentScreen.tsx';
import { DistributionsAction } from '#features/purchase_orders/actions.ts';
import {
  type PayerAllocation,
  type PurchaseOrder,
  PurchaseOrderApi,
} from '#features/purchase_orders/api.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/rules.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  type DepositCheck,
  DepositFeePopup,
  type DepositFeePopupRef,
} from '../partner/DepositFeePopup';
import { rejectScene } from '../partner/RejectScreen';
import { isAskedFor, type Operation, operationsOf } from '../store/order_operations';
import { type OrderView, useOrderSide } from '../store/order_side';
import { choosePayerScene } from './ChoosePayerScreen';
import { repaymentPlanScene } from './RepaymentPlanScreen';

const { CASH, GIFT } = PurchaseOrderConstants;
const PAID_ALREADY = '你已支付过一笔订单或者有一笔正在支付中，切勿重复提交请求，请稍后重试！';

interface OperationsProps {
  item: PurchaseOrder;
  scene: OrderView;
  page: 'list' | 'detail';
  /** Asks for the orders anew. */
  refresh: () => void;
}

/** The buttons under an order. */
export function DistributionOperations({ item, scene, page, refresh }: OperationsProps) {
  const { partner } = useLaunch();
  const operations = operationsOf(item, scene, partner.isBoss);
  return operations.length > 0 ? <Buttons {...{ item, scene, page, refresh, operations }} /> : null;
}

function Buttons({
  item,
  scene,
  page,
  refresh,
  operations,
}: OperationsProps & { operations: Operation[] }) {
  const router = useRouter();
  const side = useOrderSide(scene);
  const { partner } = useLaunch();
  const deposit = useRef<DepositFeePopupRef>(null);
  const isOnList = page === 'list';

  const [operate, isOperating] = useSaving(DistributionsAction.operateDistribution, {
    stay: true,
    saved: () => (isOnList ? refresh() : router.replace('home')),
  });
  const run = async (operate_: string) => {
    const ending = await operate({
      ...side,
      id: item.id,
      orgCode: item.org_code,
      operate: operate_,
      failFn: (answer: DepositCheck) => deposit.current?.show(answer),
    });
    // What shows may be out of date by now.
    if (ending?.error?.isUnknown) refresh();
  };

  const pay = ({ pay_type, choose }: PayerAllocation) => {
    const { id, tp_partner_code: partner_code = '', buz_type, pay_state } = item;
    const isSettled = pay_state === 'succeed' || pay_type === 'promissory' || choose.length === 1;
    if (isSettled) router.open(smartPaymentScene, { id });
    else router.open(choosePayerScene, { id, partner_code, buz_type });
  };

  /** Everything that is agreed to here begins with who could pay. */
  const [agree, isAgreeing] = useOnce(
    async (question: string | null, goOn: (payers: PayerAllocation) => unknown) => {
      const payers = await findPayers(item, () => router.open(smartPaymentScene, { id: item.id }));
      if (!payers) return;
      if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
      await goOn(payers);
    },
  );

  const isFree = item.type === GIFT || item.type === CASH;
  const buttons: Record<Operation, { label: string; onPress: () => void }> = {
    confirm: {
      label: '确认采购',
      onPress: () =>
        agree(isAskedFor(item) ? '您确认采购这批商品吗？' : null, (payers) =>
          isFree ? run('confirm_receipt') : pay(payers),
        ),
    },
    plan: {
      label: '查看还款计划',
      onPress: () => router.open(repaymentPlanScene, { order: item }),
    },
    receipt: { label: '查看收据', onPress: () => Page.jump(item.receipt_of_fee!) },
    voucher: { label: '查看打款证明', onPress: () => Page.jump(item.payment_vouchers!.url!) },
    approve: { label: '审核通过', onPress: () => agree('确定要通过吗?', () => run('approve')) },
    reject: { label: '审核不通过', onPress: () => router.open(rejectScene, { id: item.id }) },
  };
  // Employees with a post of their own only look on.
  const isOnlooker = !!partner.roles[1] && partner.roles[1] !== 'tp_partner';
  return (
    <View style={isOnList ? local.row : local.bar}>
      {operations.map((operation) => {
        const isReview = operation === 'approve' || operation === 'reject';
        const disabled = isAgreeing || isOperating || (isReview && isOnlooker);
        const look = isOnList && (operation === 'reject' ? yellow : small);
        return (
          <BottomButton
            key={operation}
            button={{
              ...buttons[operation],
              ...(look || (operation === 'reject' && filledYellow)),
              disabled,
            }}
          />
        );
      })}
      {scene === 'review' && <DepositFeePopup ref={deposit} />}
    </View>
  );
}

/** Who could pay; nothing when that can't be told, which the user then knows. */
async function findPayers(
  { tp_partner_code: partner_code = '', id, org_code }: PurchaseOrder,
  openPayments: () => void,
): Promise<PayerAllocation | null> {
  Toast.loading();
  try {
    return await PurchaseOrderApi.getOwners({ partner_code, id, org_code }).finally(Toast.hide);
  } catch (cause) {
    const { message } = asRequestError(cause);
    const isPaying = message === PAID_ALREADY;
    await Notification.alert({ message, okText: isPaying ? '确认' : '知道了' });
    if (isPaying) openPayments();
    return null;
  }
}

const outlined = (color: string) => {
  const button = {
    flexGrow: 0,
    flexBasis: 92,
    minHeight: 30,
    paddingVertical: 4,
    backgroundColor: Theme.WHITE,
    borderColor: color,
  };
  const label = { fontSize: 12, color };
  return {
    btnWrapStyle: button,
    labelStyle: label,
    disabledBtnWrapStyle: button,
    disabledLabelStyle: label,
  };
};
const small = outlined(Theme.CORVAN_DEPUTY_COLOR);
const yellow = outlined(Theme.WARNING_COLOR);
const filled = { backgroundColor: Theme.WARNING_COLOR, borderColor: Theme.WARNING_COLOR };
const filledYellow = { btnWrapStyle: filled, disabledBtnWrapStyle: filled };

const local = StyleSheet.create({
  row: { ...styles.layoutRowEndCenter },
  bar: {
    ...styles.layoutRowCenterCenter,
    paddingVertical: Theme.PADDING_SM,
    paddingLeft: Theme.PADDING_XS,
    paddingRight: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
});
