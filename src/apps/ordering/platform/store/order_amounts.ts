/*
 * Sends changed amounts for the goods of an order, with the reason, and has both the list and the
 * single order loaded again afterwards.
 */
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/saves.ts';
import { order, orders, ordersPath } from './orders';

/** New amounts of an order, in fen. */
interface AmountChange {
  id: Id;
  /** The part that repays the retailer's earlier loans. The distributor gets the rest. */
  defer_amount: number;
  items: { id?: Id; deal_amount: number }[];
  change_reason: string;
}

const putAmounts = endpoint<AmountChange>(
  CommerceBackendJavaPathV3,
  `PUT ${ordersPath}/{id}/change_amount`,
  { body: ['defer_amount', 'items', 'change_reason'] },
);

export const changeAmount = saves(
  'changeAmount',
  (change: AmountChange) =>
    putAmounts(change).catch((error) => {
      // The back-end's refusal of an unchanged order is recognised by its exact text, and only its
      // message is replaced. Other errors are passed on as they are.
      const isUnchanged = error?.message === '请传入要改价的商品!';
      throw isUnchanged ? { ...error, message: '您没有对商品进行改价' } : error;
    }),
  {
    running: '正在提交...',
    showError: Notification.alert,
    reloads: [orders, order],
    // The new amounts aren't copied into the loaded order, which is only marked as outdated.
    becomes: () => ({ isOutdated: true }),
  },
);
