import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { appraiseReplies, appraises, type ShoppingAppraisal } from '../store/appraisals';
import { AppraiseCard } from './AppraiseCard';
import { AppraiseReply } from './AppraiseReply';
import { LeftReplies } from './LeftReplies';

interface AppraiseListProps {
  shopId: Id;
}
interface Row {
  item: ShoppingAppraisal;
}

const PendingCard = ({ item }: Row) => (
  <AppraiseCard appraisal={item}>{!item.reply && <AppraiseReply appraisal={item} />}</AppraiseCard>
);
const RepliedCard = ({ item }: Row) => <AppraiseCard appraisal={item} />;

/** The cards are tall: more of them would only hold up the first. */
const SCREENFUL = 4;

/** What waits for the shop's answer. */
export function PendingAppraiseList({ shopId }: AppraiseListProps) {
  const store = useLoaded(appraiseReplies, { shopId });
  const { records, total } = store;
  const isKnown = store.loaded && !store.loading;
  return (
    <SimplePagedList
      store={store}
      itemView={PendingCard}
      initialNumToRender={SCREENFUL}
      ListHeaderComponent={
        isKnown ? (
          <LeftReplies shopId={shopId} shown={records} hasMore={records.length < total} />
        ) : null
      }
      empty="暂无需要回复的订单"
    />
  );
}

export const RepliedAppraiseList = ({ shopId }: AppraiseListProps) => (
  <SimplePagedList
    store={useLoaded(appraises, { shopId })}
    itemView={RepliedCard}
    initialNumToRender={SCREENFUL}
    empty="暂无订单评价数据"
  />
);
