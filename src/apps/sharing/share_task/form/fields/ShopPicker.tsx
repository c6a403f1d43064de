import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { ShopsAction } from '#apps/sharing/tasks/actions.ts';
import { shops } from '#apps/sharing/tasks/choices.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { EntryRow, SearchSheet } from '#components/search/SearchSheet.tsx';
import type { Choice } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import type { FieldProps } from './field';
import { ChoiceRow } from './InputContainer';

const has = (ids: Id[], id: Id) => ids.some((one) => isSameId(one, id));

/** Shops by their ids, in the order of choosing. Shops that no longer exist go with the next choice. */
export function ShopPicker({ label, value, setValueFn, disabled }: FieldProps<Id[]>) {
  const dispatch = useDispatch();
  const store = useSlice(shops);
  const [visible, setVisible] = useState(false);
  const [keyword, setKeyword] = useState('');
  const [picked, setPicked] = useState<Id[]>([]);

  // The slice is shared with other pickers, whose searches leave only some of the shops in it.
  const [all, setAll] = useState<Choice[]>([]);
  const isWhole = store.loaded && !store.request?.keywords;
  if (isWhole && all !== store.records) setAll(store.records);
  const load = (keywords: string) => dispatch(ShopsAction.loadShops({ keywords }));
  useLoad(() => {
    if (!isWhole) load('');
  });

  const open = () => {
    setPicked(value ?? []);
    setKeyword('');
    load('');
    setVisible(true);
  };
  const toggle = (id: Id) =>
    setPicked((ids) => (has(ids, id) ? ids.filter((one) => !isSameId(one, id)) : [...ids, id]));
  const chosen = all.length
    ? picked.filter((id) => all.some((shop) => has([id], shop.id)))
    : picked;
  const isAll = (ids: Id[]) => all.length > 0 && all.every(({ id }) => has(ids, id));
  const textOf = (ids: Id[]) => {
    if (isAll(ids)) return '全部门店';
    if (all.length === 0 && ids.length > 0) return `已选${ids.length}家门店`;
    return all
      .filter(({ id }) => has(ids, id))
      .map(({ name }) => name)
      .join('、');
  };
  return (
    <>
      <ChoiceRow label={label} text={textOf(value ?? [])} disabled={disabled} onPress={open} />
      <SearchSheet
        visible={visible}
        keyword={keyword}
        onSearch={(text) => {
          setKeyword(text);
          load(text);
        }}
        onCancel={() => setVisible(false)}
        disabled={chosen.length === 0}
        onConfirm={() => {
          setVisible(false);
          setValueFn?.(chosen);
        }}
      >
        <SimplePagedList
          store={store}
          load={() => load(keyword)}
          refresh={() => dispatch(ShopsAction.refreshShops({ keywords: keyword }))}
          style={{ backgroundColor: Theme.WHITE }}
          ListHeaderComponent={
            !keyword && isWhole && all.length > 0 ? (
              <EntryRow
                several
                text="全部门店"
                current={isAll(picked)}
                marked={isAll(picked)}
                onPress={() => setPicked(isAll(picked) ? [] : all.map(({ id }) => id))}
              />
            ) : null
          }
          itemView={({ item: { id, name } }) => (
            <EntryRow
              several
              text={name}
              current={has(picked, id)}
              marked={has(picked, id)}
              onPress={() => toggle(id)}
            />
          )}
        />
      </SearchSheet>
    </>
  );
}
