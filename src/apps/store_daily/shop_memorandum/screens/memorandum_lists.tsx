/*
 * Pairs each memo tab with its row component and shows both through one paged list. Shop and tab
 * index together make the query, and the store's endpoint derives the wanted states and the sort
 * order from that index.
 */
import { StyleSheet } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { memorandums, PROCESSED, UNPROCESSED } from '../store/memorandum';
import { ProcessedMemorandum, UnprocessedMemorandum } from './memorandum_rows';

interface MemorandumListProps {
  shopId: Id;
}

export const UnprocessedMemorandumList = ({ shopId }: MemorandumListProps) => (
  <TabList shopId={shopId} tab={UNPROCESSED} itemView={UnprocessedMemorandum} />
);

export const ProcessedMemorandumList = ({ shopId }: MemorandumListProps) => (
  <TabList shopId={shopId} tab={PROCESSED} itemView={ProcessedMemorandum} />
);

interface TabListProps extends MemorandumListProps {
  tab: number;
  itemView: typeof UnprocessedMemorandum;
}

/**
 * The hook sits inside a prop but still runs at every render. Putting it behind a condition would
 * break React's rule of a fixed hook order.
 */
const TabList = ({ shopId, tab, itemView }: TabListProps) => (
  <SimplePagedList
    store={useLoaded(memorandums, { shopId, selectedTabIndex: tab })}
    itemView={itemView}
    empty="暂无备忘项"
    style={local.list}
  />
);

const local = StyleSheet.create({ list: { backgroundColor: Theme.WHITE } });
