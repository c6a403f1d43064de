import { CustomerService } from '#shell/services/customer_service.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import { type Application, approveApplication } from '../store/applications';

/** Approves an application, once the user has said so twice. */
export function useApproval() {
  const [approve] = useSaving(approveApplication, { stay: true });
  return async ({ id }: Application) => {
    if (await Notification.confirm('您确认继续执行该操作吗?')) await approve({ id });
  };
}

/** Takes the application up with the customer service. */
export const contactService = ({ order_no, member_name, member_phone }: Application) =>
  CustomerService.openCustomerServiceWithMessage(
    `订单号：${order_no} 会员名：${member_name ?? ''}会员手机号：${member_phone ?? ''}`,
  );
