import { type Ref, useImperativeHandle, useRef } from 'react';
import { platformLoans, sentLoans } from '#apps/ordering/credit_payment/sent_loans.ts';
import { useOnce } from '#components/buttons/use_once.ts';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { formatMoney } from '#shell/common/money.ts';
import { questionAbout } from '#shell/common/question_about.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { presentLaunch } from '#shell/present_launch.ts';
import { useHere } from '#shell/router/use_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { isPayable } from '../order_rules';
import type { EosOrder } from '../records';
import { askOrder } from '../store/orders';

export interface FinancePayRef {
  show(order: EosOrder): Promise<void>;
  /** Closes the question how it went. */
  hide(): void;
}

interface FinancePayProps {
  ref?: Ref<FinancePayRef>;
  /** Runs once the user has said how it went. */
  onComplete: () => void;
}

const orgCode = () => String(presentLaunch()?.staff.org.code);

const loanPage = ({ id }: EosOrder) => {
  const [org, order] = [orgCode(), id].map((part) => encodeURIComponent(part));
  return CommerceBackendJavaPathV3(
    `/${org}/eos/orders/${order}/pay_url?showNavBar=true&banCrossWalk=true`,
  );
};

/** The loan for an order, as the phone remembers that it was asked for. */
export const loansOf = ({ id }: EosOrder) => sentLoans(orgCode(), `eos/${id}`);

/** What the buyer was told of the loan. */
const termsOf = ({ real_amount, defer_amount, tp_partner_code, payments }: EosOrder) => [
  real_amount,
  defer_amount,
  tp_partner_code,
  payments.map(({ period }) => period),
];

/** Leads to the page on which the bank lends what an order costs. */
export function FinancePay({ ref, onComplete }: FinancePayProps) {
  const alert = useRef<AlertPopupRef>(null);
  const answered = async (order: EosOrder) => {
    alert.current?.hide();
    await loansOf(order).returned(order);
    onComplete();
  };
  const here = useHere();
  const [show] = useOnce(async (order: EosOrder) => {
    const { tp_partner_code, tp_partner_name, partner_name } = order;
    const platform = platformLoans(orgCode(), order.real_amount!);
    const warning =
      (await loansOf(order).warningOf(order, [])) || (await platform.warningOf('铺货管理'));
    const collector = tp_partner_code ? `通过${tp_partner_name}` : '';
    const amount = formatMoney(order.real_amount);
    const question = questionAbout(`${warning}${collector}向${partner_name}采购`, amount);
    if ((tp_partner_code || warning) && !(await Notification.confirm(question))) return;
    // The questions before a loan may have stood for long.
    const fresh = await here(askOrder(order));
    if (!isPayable(fresh) || !sameContent(termsOf(fresh), termsOf(order))) {
      Toast.info('订单已变化，请核对后再支付');
      return onComplete();
    }
    const answer = () => answered(order);
    await loansOf(order).open(order, loanPage(order), () => {
      void platform.note('采货台');
      alert.current?.show({
        title: '提示',
        content: questionAbout('请确认是否完成支付', partner_name, order.order_time, amount),
        cancel: '未支付',
        confirm: '已完成',
        cancelFn: answer,
        confirmFn: answer,
      });
    });
  });
  useImperativeHandle(ref, () => ({ show, hide: () => alert.current?.hide() }));
  return <AlertPopup ref={alert} />;
}
