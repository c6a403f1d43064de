import { useState } from 'react';
import { scene } from '#shell/router/router.ts';
import { JourneyOrders } from './JourneyOrders';
import { ArrowButton } from './journey_pieces';
import { ReturnNotice } from './ReturnNotice';

interface CommerceJourneyReturnOrderProps {
  params: { journeyId: string };
}

/** Explains what to do before an order is returned. A button lists the orders of all members. */
export function CommerceJourneyReturnOrder({ params }: CommerceJourneyReturnOrderProps) {
  const [isFolded, setFolded] = useState(true);
  return (
    <JourneyOrders
      journeyId={params.journeyId}
      isFolded={isFolded}
      header={
        <ReturnNotice>
          <ArrowButton text="去查询" onPress={() => setFolded(false)} />
        </ReturnNotice>
      }
    />
  );
}

export const journeyReturnOrderScene = scene({
  key: 'commerceJourneyReturnOrder',
  title: '会员退单奖励回收',
  screen: CommerceJourneyReturnOrder,
});
