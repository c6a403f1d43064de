import { formatMoney } from '#shell/common/money.ts';
import type { AnyAction } from '#store/actions.ts';
import { coupons, findCoupons, findProducts, products } from './form_data';
import { amountOf, discountOf, type Order, OrderAction, order } from './order_form';

interface PresentTerms {
  /** What holds by now, for the store. */
  actions: AnyAction[];
  /** What has changed, for the cashier. */
  news?: string;
}

/**
 * The form may have stood open for hours, and the buyer pays what holds now. Nothing is said of a coupon that is in use by
 * an open payment.
 */
export async function findPresentTerms(prepared: Order, isInUse = false): Promise<PresentTerms> {
  const { product, stage, coupon, member, orderTotal } = prepared;
  const { product_name, product_code, price } = product!;
  const [offered, owned] = await Promise.all([
    findProducts({}),
    coupon?.code && !isInUse ? findCoupons({ phone: member.member_mobile, product_code }) : null,
  ]);
  const now = offered.find((one) => one.product_code === product_code);
  if (!now) return { actions: [], news: `${product_name}已不在活动中，请核对后再收款` };

  const actions: AnyAction[] = [];
  const news: string[] = [];
  const isOffered = !(Number(stage) > 0) || now.stages.includes(Number(stage));
  if (now.price !== price || !isOffered) {
    actions.push(products.actions.loadProductsDone(offered), OrderAction.selectProduct(now));
    // The buyer's way of paying stays, unless it is no longer offered.
    if (isOffered) actions.push(OrderAction.selectStage(stage));
    else actions.push(OrderAction.updateOrderTotal(now.price === price ? orderTotal : null));
    news.push(
      now.price !== price
        ? `${product_name}价格刚刚变为${formatMoney(now.price)}`
        : `${product_name}刚刚取消了${stage}期分期`,
    );
  }
  if (owned) {
    const own = owned.find(({ code }) => code === coupon!.code);
    const worth = discountOf({ coupon: own ?? null });
    if (worth !== discountOf(prepared)) {
      const present = worth > 0 ? own! : (owned[0] ?? {});
      actions.push(coupons.actions.loadCouponsDone(owned), OrderAction.selectCoupon(present));
      news.push(
        worth > 0 ? `${coupon!.name}刚刚变为减${formatMoney(worth)}` : `${coupon!.name}已不可用`,
      );
    }
  }
  if (!news.length) return { actions };
  const amount = amountOf(actions.reduce(order, prepared));
  if (amount !== amountOf(prepared)) news.push(`现在应收${formatMoney(amount)}`);
  return { actions, news: `${news.join('，')}，请核对后再收款` };
}
