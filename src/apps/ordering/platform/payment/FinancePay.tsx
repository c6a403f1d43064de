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
  /** Closes the question whether the order was paid. */
  hide(): void;
}

interface FinancePayProps {
  ref?: Ref<FinancePayRef>;
  /** Runs when the user has answered whether the order was paid. */
  onComplete: (order: EosOrder) => void;
}

/** The address of the bank's page for the loan of an order. */
const loanPageUrl = (orgCode: string, { id }: EosOrder) =>
  CommerceBackendJavaPathV3(
    `/${encodeURIComponent(orgCode)}/eos/orders/${encodeURIComponent(id)}/pay_url?showNavBar=true&banCrossWalk=true`,
  );

/** Pays an order with a loan: opens the bank's page, and then asks whether the order was paid. */
export function FinancePay({ ref, onComplete }: FinancePayProps) {
  const { staff } = useLaunch();
  const resultQuestion = useRef<AlertPopupRef>(null);
  const hide = () => resultQuestion.current?.hide();

  async function show(order: EosOrder) {
    const { tp_partner_code, tp_partner_name, partner_name, real_amount } = order;
    const amount = formatMoney(real_amount);
    if (tp_partner_code) {
      const question = questionWithDetails(`通过${tp_partner_name}向${partner_name}采购`, amount);
      if (!(await Notification.confirm(question))) return;
    }
    const onAnswer = () => {
      onComplete(order);
      hide();
    };
    // The next question opens behind the bank's page, where it waits for the user's return.
    Page.jump(loanPageUrl(staff.org.code, order), () =>
      resultQuestion.current?.show({
        title: '提示',
        content: questionWithDetails('请确认是否完成支付', partner_name, amount),
        cancel: '未支付',
        confirm: '已完成',
        cancelFn: onAnswer,
        confirmFn: onAnswer,
      }),
    );
  }
  useImperativeHandle(ref, () => ({ show, hide }));
  return <AlertPopup ref={resultQuestion} />;
}
