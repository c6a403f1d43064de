/*
 * Makes two memo list components with one factory, which fixes the tab and the row component and
 * leaves the shop to the props. The loading, refreshing and next-page actions all carry the same
 * shop and tab.
 */
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import { MemorandumAction, memorandum, OPEN, PROCESSED } from '../store/memorandum';
import { OpenMemorandum, ProcessedMemorandum } from './MemorandumRow';

interface MemorandumListProps {
  shopId: string | number;
}

/** The memos of a shop that wait to be dealt with, or those that have been. */
const memorandumList = (tab: number, Row: typeof OpenMemorandum) =>
  function MemorandumList({ shopId }: MemorandumListProps) {
    const dispatch = useDispatch();
    // The store's page number is the base for the next page: with page 2 loaded, loadMore asks for
    // page 3.
    const store = useLoaded({ memorandum }, MemorandumAction.loadMemorandums(shopId, tab));
    return (
      <SimplePagedList
        store={store}
        keyExtractor={({ id }, index) => String(id ?? index)}
        itemView={Row}
        refresh={() => dispatch(MemorandumAction.refreshMemorandums(shopId, tab))}
        loadMore={() => dispatch(MemorandumAction.loadMoreMemorandums(shopId, tab, store.page + 1))}
        empty="暂无备忘项"
        style={local.list}
      />
    );
  };

/**
 * The factory is called once per list, outside any render. A component created while rendering
 * would be a new type each time, and React would mount the list afresh.
 */
export const UnprocessedMemorandumList = memorandumList(OPEN, OpenMemorandum);
export const ProcessedMemorandumList = memorandumList(PROCESSED, ProcessedMemorandum);

const local = StyleSheet.create({ list: { backgroundColor: Theme.WHITE } });
