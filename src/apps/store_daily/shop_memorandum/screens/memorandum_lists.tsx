import { StyleSheet } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { memorandums, OPEN, PROCESSED } from '../store/memorandum';
import { OpenMemorandum, ProcessedMemorandum } from './memorandum_rows';

interface MemorandumListProps {
  shopId: Id;
}

/** Makes the list of a shop's open or processed memos. */
const memorandumList = (tab: number, Row: typeof OpenMemorandum) =>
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

export const UnprocessedMemorandumList = memorandumList(OPEN, OpenMemorandum);
export const ProcessedMemorandumList = memorandumList(PROCESSED, ProcessedMemorandum);

const local = StyleSheet.create({ list: { backgroundColor: Theme.WHITE } });
