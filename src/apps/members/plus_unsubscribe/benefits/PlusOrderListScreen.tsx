/*
 * Shows the goods that a member bought at PLUS prices, below a header card with their number and
 * the money saved. The header takes its sums from the member's record through `sumsOf`, while the
 * rows come from the store of `orders`. Pressing a row opens the details of its order.
 */
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { groupOrderPath } from '#features/order_detail/GroupOrderCard.tsx';
import { orderDetailScene } from '#features/order_detail/OrderDetailScreen.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { BenefitListProps, PlusMemberInfo, UnsubscribeRecord } from '../records';
import { yuan } from '../screens/parts';
import { BenefitCard } from './BenefitCard';
import { benefitQuery, isCancelled } from './benefit_query';
import type { SpecialPurchase } from './benefit_records';
import { orders } from './benefits';

/** Lists the goods that the member bought at PLUS prices. */
function PlusOrderListScreen({ params }: BenefitListProps) {
  // These sums don't depend on how many pages of the list are loaded.
  const { count, saved } = sumsOf(params.member);
  return (
    <SimplePagedList
      store={useLoaded(orders, benefitQuery(params))}
      ListHeaderComponent={
        <BenefitCard
          title="PLUS专享特价商品"
          worth={saved != null && savedText(saved)}
          facts={[['商品数量: ', `${count}件`]]}
        />
      }
      itemView={PurchaseCard}
      empty="没有找到相关数据"
    />
  );
}

/** The number of goods and the money saved, which a cancelled membership has in other fields. */
function sumsOf(member: PlusMemberInfo | UnsubscribeRecord) {
  // `buy_info` exists in both kinds of records but with different fields, so the guard must run
  // before they are read. For a current membership a missing count becomes 0, while a missing
  // saving stays undefined and is left out of the header.
  if (isCancelled(member)) return { count: member.buy_info.amount, saved: member.buy_info.sum };
  const { buy_amount, cheap_price_sum } = member.buy_info ?? {};
  return { count: buy_amount ?? 0, saved: cheap_price_sum };
}

/**
 * Both callers test for null and not for truthiness, so a saving of 0 is still shown.
 */
const savedText = (amount: number) => `已省${yuan(amount)}`;

/**
 * Calls the hook `useRouter`, so the rules of hooks hold for it, unlike for the plain draw
 * functions of the other lists. A purchase without an `id` has no order to open, and its card
 * can't be pressed.
 */
function PurchaseCard({ item: purchase }: { item: SpecialPurchase }) {
  const { id, product_name, product_count, cheap_price, shop_name, order_no, sales_time } =
    purchase;
  const router = useRouter();
  return (
    <BenefitCard
      title={product_name}
      worth={cheap_price != null && savedText(cheap_price)}
      facts={[
        ['商品数量: ', `${product_count}件`],
        ['购买门店: ', shop_name],
        ['购买时间: ', Formatter.formatMinute(sales_time)],
        ['订单号: ', order_no],
      ]}
      onPress={
        id == null
          ? undefined
          : () => router.open(orderDetailScene, { params: { url: groupOrderPath(id) } })
      }
    />
  );
}

export const plusOrderListScene = scene({
  key: 'order',
  title: '订单信息',
  screen: PlusOrderListScreen,
});
