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
const hasAll = (ids: Id[], shops: Choice[]) =>
  shops.length > 0 && shops.every(({ id }) => has(ids, id));

/** Chooses shops. The value lists their ids in the order of choosing. Closed shops are removed at the next choice. */
export function ShopPicker({ label, value, setValueFn, disabled }: FieldProps<Id[]>) {
  const dispatch = useDispatch();
  const store = useSlice(shops);
  const [visible, setVisible] = useState(false);
  const [keyword, setKeyword] = useState('');
  const [picked, setPicked] = useState<Id[]>([]);

  // The slice holds only the shops of the last search, so the whole list is kept here.
  const [all, setAll] = useState<Choice[]>([]);
  const isWhole = store.loaded && !store.request?.keywords;
  if (isWhole && all !== store.records) setAll(store.records);
  const load = (keywords: string) => dispatch(ShopsAction.loadShops({ keywords }));
  const loadAll = () => {
    if (!isWhole) load('');
  };
  useLoad(loadAll);

  const open = () => {
    setPicked(value ?? []);
    setKeyword('');
    loadAll();
    setVisible(true);
  };
  const toggle = (id: Id) =>
    setPicked((ids) => (has(ids, id) ? ids.filter((one) => !isSameId(one, id)) : [...ids, id]));
  const chosen = all.length
    ? picked.filter((id) => all.some((shop) => has([id], shop.id)))
    : picked;
  const textOf = (ids: Id[]) => {
    if (hasAll(ids, all)) return '全部门店';
    if (all.length === 0 && ids.length > 0) return `已选${ids.length}家门店`;
    return all
      .filter(({ id }) => has(ids, id))
      .map(({ name }) => name)
      .join('、');
  };
  const { records } = store;
  const isAllPicked = hasAll(picked, records);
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
            records.length > 0 ? (
              <EntryRow
                multiple
                text="全部门店"
                highlighted={isAllPicked}
                checked={isAllPicked}
                onPress={() => setPicked(isAllPicked ? [] : records.map(({ id }) => id))}
              />
            ) : null
          }
          itemView={({ item: { id, name } }) => (
            <EntryRow
              multiple
              text={name}
              highlighted={has(picked, id)}
              checked={has(picked, id)}
              onPress={() => toggle(id)}
            />
          )}
        />
      </SearchSheet>
    </>
  );
}
