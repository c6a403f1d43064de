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

/** Creates the component that lists a shop's memos of one tab. */
const createMemorandumList = (tab: number, Row: typeof UnprocessedMemorandum) =>
  function MemorandumList({ shopId }: MemorandumListProps) {
    return (
      <SimplePagedList
        store={useLoaded(memorandums, { shopId, selectedTabIndex: tab })}
        itemView={Row}
        empty="暂无备忘项"
        style={local.list}
      />
    );
  };

export const UnprocessedMemorandumList = createMemorandumList(UNPROCESSED, UnprocessedMemorandum);
export const ProcessedMemorandumList = createMemorandumList(PROCESSED, ProcessedMemorandum);

const local = StyleSheet.create({ list: { backgroundColor: Theme.WHITE } });
