/*
 * Shows one member's orders on one journey by handing both ids to `JourneyOrders`. The title comes
 * from the link that was pressed, such as "旅程消费记录", with "订单信息" for a missing or empty one.
 */
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { JourneyOrders } from './JourneyOrders';

interface CommerceJourneyOrderListProps {
  params: {
    title?: string;
    journeyId: string;
    /** The member's id across the platform. */
    tlId: Id;
  };
}

/** What one member bought on a journey. */
export function CommerceJourneyOrderList({ params }: CommerceJourneyOrderListProps) {
  useSceneBar({ title: params.title || '订单信息' });
  return <JourneyOrders journeyId={params.journeyId} tlId={params.tlId} />;
}

export const journeyOrderListScene = scene({
  key: 'commerceJourneyOrderList',
  screen: CommerceJourneyOrderList,
});
