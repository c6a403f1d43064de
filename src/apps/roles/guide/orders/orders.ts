/*
 * Describes an order as the back-end sends it and loads the orders page by page. `OrderQuery`
 * joins the period and the user with the paging fields, and the endpoint flattens them into the
 * parameters of one GET request.
 */
import { datesOf } from '#features/member_profiles/member_list.ts';
import { order } from '#features/order_detail/order.ts';
import type { Paging } from '#shell/common/page.ts';
import type { StaffRecord } from '#shell/launch.ts';
import { type Answer, figure, page, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import type { GuidePeriod } from '../periods';

/** Amounts are in yuan. */
const salesOrder = record({
  order_no: text,
  shop_name: text,
  total_quantity: figure,
  total_amount: figure,
  sales_time: text,
  order_items: rows(record({ product_name: text, quantity: figure, price: figure })),
});
export type SalesOrder = Answer<typeof salesOrder>;

interface OrderQuery extends Paging {
  period: GuidePeriod;
  /**
   * Only the fields that the request needs, so a whole staff record fits too.
   */
  user: Pick<StaffRecord, 'id' | 'org'>;
}

/** The guide's orders of one period. */
export const orders = loadsList(
  'Orders',
  endpoint<OrderQuery>(null, 'GET /api/rodoz_areru/orders', {
    // The back-end gets dates instead of the period's name: `datesOf` makes them from a value such
    // as 'last_month'.
    query: ({ period, user, page, limit }) => ({
      ...datesOf(period),
      org_code: user.org.code,
      user_id: user.id,
      page,
      limit,
    }),
  }).answers(page(salesOrder)),
  { keepOnLoad: true },
);

export const ordersPart: StorePart = { parts: [orders, order] };
