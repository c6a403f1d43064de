import { type Ref, useImperativeHandle, useRef } from 'react';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { formatMoney } from '#shell/common/money.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import type { EosOrder } from '../order_records';

export interface FinancePayRef {
  show(order: EosOrder): Promise<void>;
  /** Closes the question about the result. */
  hide(): void;
}

interface FinancePayProps {
  ref?: Ref<FinancePayRef>;
  /** Runs once the question about the result is answered. */
  onComplete: () => void;
}

/** The bank's page for the loan of an order. */
const loanPage = (orgCode: string, { id }: EosOrder) => {
  const [org, order] = [orgCode, id].map(encodeURIComponent);
  return CommerceBackendJavaPathV3(
    `/${org}/eos/orders/${order}/pay_url?showNavBar=true&banCrossWalk=true`,
  );
};

/** Opens the bank's page for a loan, and then asks for the result. */
export function FinancePay({ ref, onComplete }: FinancePayProps) {
  const { staff } = useLaunch();
  const alert = useRef<AlertPopupRef>(null);
  const hide = () => alert.current?.hide();
  const answered = () => {
    onComplete();
    hide();
  };

  async function show(order: EosOrder) {
    const { tp_partner_code, tp_partner_name, partner_name, real_amount } = order;
    const amount = formatMoney(real_amount);
    const question = questionWithDetails(`通过${tp_partner_name}向${partner_name}采购`, amount);
    if (tp_partner_code && !(await Notification.confirm(question))) return;
    Page.jump(loanPage(staff.org.code, order), () =>
      alert.current?.show({
        title: '提示',
        content: questionWithDetails('请确认是否完成支付', partner_name, amount),
        cancel: '未支付',
        confirm: '已完成',
        cancelFn: answered,
        confirmFn: answered,
      }),
    );
  }
  useImperativeHandle(ref, () => ({ show, hide }));
  return <AlertPopup ref={alert} />;
}
