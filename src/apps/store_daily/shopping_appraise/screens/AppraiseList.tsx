/*
 * Shows a shop's appraisals in two paged lists: one whose cards offer a reply field, and one whose
 * cards only display. Each list reads its own store slice through useLoaded, starts with that
 * slice's load action and dispatches its refresh and load-more actions with the same shopId. The
 * row key and the empty-list text go to SimplePagedList along with the store.
 */
import { useDispatch } from 'react-redux';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { useLoaded } from '#store/hooks.ts';
import {
  AppraiseAction,
  AppraiseReplyAction,
  appraiseReplies,
  appraises,
  type ShoppingAppraisal,
} from '../store/appraisals';
import { AppraiseCard } from './AppraiseCard';
import { AppraiseReply } from './AppraiseReply';

interface AppraiseListProps {
  shopId: string | number;
}
interface Row {
  item: ShoppingAppraisal;
}

/**
 * The index stands in only for a null or undefined id: id 0 gives "0", while a third row without
 * an id gives "2".
 */
const byId = ({ id }: ShoppingAppraisal, index: number) => String(id ?? index);

/**
 * Once item.reply is set the child becomes false, which React renders as nothing, so the card
 * stays and only the field goes.
 */
const PendingCard = ({ item }: Row) => (
  <AppraiseCard appraisal={item}>{!item.reply && <AppraiseReply appraisal={item} />}</AppraiseCard>
);
const RepliedCard = ({ item }: Row) => <AppraiseCard appraisal={item} />;

/** What waits for the shop's answer. */
export function PendingAppraiseList({ shopId }: AppraiseListProps) {
  const dispatch = useDispatch();
  const store = useLoaded({ appraiseReplies }, AppraiseReplyAction.loadAppraiseReplies({ shopId }));
  return (
    <SimplePagedList
      store={store}
      keyExtractor={byId}
      itemView={PendingCard}
      refresh={() => dispatch(AppraiseReplyAction.refreshAppraiseReplies({ shopId }))}
      loadMore={() =>
        dispatch(AppraiseReplyAction.loadMoreAppraiseReplies({ shopId, page: store.page + 1 }))
      }
      empty="暂无需要回复的订单"
    />
  );
}

export function RepliedAppraiseList({ shopId }: AppraiseListProps) {
  const dispatch = useDispatch();
  const store = useLoaded({ appraises }, AppraiseAction.loadAppraises({ shopId }));
  return (
    <SimplePagedList
      store={store}
      keyExtractor={byId}
      itemView={RepliedCard}
      refresh={() => dispatch(AppraiseAction.refreshAppraises({ shopId }))}
      loadMore={() => dispatch(AppraiseAction.loadMoreAppraises({ shopId, page: store.page + 1 }))}
      empty="暂无订单评价数据"
    />
  );
}
