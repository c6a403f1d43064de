import { formatYuan } from '#shell/common/money.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { CustomerService } from '#shell/services/customer_service.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import { type Application, approveApplication } from '../store/applications';

/** Adds the order, the member and the price to a question. */
export const questionAbout = (
  question: string,
  { order_no, member_name, total_price }: Application,
) =>
  questionWithDetails(
    question,
    order_no && `订单${order_no}`,
    member_name,
    formatYuan(total_price),
  );

/** Approves an application after a question. */
export function useApproval() {
  const [approve] = useSaving(approveApplication, { stay: true });
  return async (application: Application) => {
    const question = questionAbout('您确认继续执行该操作吗?', application);
    if (await Notification.confirm(question)) await approve({ id: application.id });
  };
}

/** Opens the customer service with a message about the application. */
export const contactService = ({ order_no, member_name, member_phone }: Application) =>
  CustomerService.openCustomerServiceWithMessage(
    `订单号：${order_no} 会员名：${member_name}会员手机号：${member_phone}`,
  );
