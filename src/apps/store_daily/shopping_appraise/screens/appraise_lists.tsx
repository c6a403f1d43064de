import { useState } from 'react';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  // Despite its name, the list of the appraisals without a reply.
  appraiseReplies as pendingAppraises,
  appraises as repliedAppraises,
  type ShoppingAppraisal,
} from '../store/appraisals';
import { AppraiseCard } from './AppraiseCard';
import { AppraiseReply, ReplyDrafts } from './AppraiseReply';

interface AppraiseListProps {
  shopId: Id;
}
interface Row {
  item: ShoppingAppraisal;
}

/** Once the user has replied, the card shows the reply in place of the field for it. */
const PendingCard = ({ item }: Row) => (
  <AppraiseCard appraisal={item}>{!item.reply && <AppraiseReply id={item.id} />}</AppraiseCard>
);
const RepliedCard = ({ item }: Row) => <AppraiseCard appraisal={item} />;

export function PendingAppraiseList({ shopId }: AppraiseListProps) {
  const [drafts] = useState(() => new Map<Id, string>());
  return (
    <ReplyDrafts value={drafts}>
      <SimplePagedList
        store={useLoaded(pendingAppraises, { shopId })}
        itemView={PendingCard}
        empty="暂无需要回复的订单"
      />
    </ReplyDrafts>
  );
}

export const RepliedAppraiseList = ({ shopId }: AppraiseListProps) => (
  <SimplePagedList
    store={useLoaded(repliedAppraises, { shopId })}
    itemView={RepliedCard}
    empty="暂无订单评价数据"
  />
);
