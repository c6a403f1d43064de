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
import { PickerRow } from './InputContainer';

const includesId = (ids: Id[], id: Id) => ids.some((other) => isSameId(other, id));
const includesAll = (ids: Id[], shops: Choice[]) =>
  shops.length > 0 && shops.every(({ id }) => includesId(ids, id));

/** Chooses shops. The value lists their ids in the order of choosing. Shops that no longer exist are removed on confirming. */
export function ShopPicker({ label, value, setValueFn, disabled }: FieldProps<Id[]>) {
  const dispatch = useDispatch();
  const store = useSlice(shops);
  const [visible, setVisible] = useState(false);
  const [keyword, setKeyword] = useState('');
  const [picked, setPicked] = useState<Id[]>([]);

  // The store only holds the shops of the last search, so all shops are kept here.
  const [allShops, setAllShops] = useState<Choice[]>([]);
  const storeHasAllShops = store.loaded && !store.request?.keywords;
  if (storeHasAllShops && allShops !== store.records) setAllShops(store.records);
  const load = (keywords: string) => dispatch(ShopsAction.loadShops({ keywords }));
  const loadAll = () => {
    if (!storeHasAllShops) load('');
  };
  useLoad(loadAll);
  const hasLoadedAll = allShops.length > 0;

  const open = () => {
    setPicked(value ?? []);
    setKeyword('');
    loadAll();
    setVisible(true);
  };
  const toggle = (id: Id) =>
    setPicked((ids) =>
      includesId(ids, id) ? ids.filter((other) => !isSameId(other, id)) : [...ids, id],
    );
  const isExisting = (id: Id) => allShops.some((shop) => isSameId(shop.id, id));
  const pickedExisting = hasLoadedAll ? picked.filter(isExisting) : picked;
  const textOf = (ids: Id[]) => {
    if (includesAll(ids, allShops)) return '全部门店';
    if (!hasLoadedAll && ids.length > 0) return `已选${ids.length}家门店`;
    return allShops
      .filter(({ id }) => includesId(ids, id))
      .map(({ name }) => name)
      .join('、');
  };
  const { records } = store;
  // During a search, "全部门店" stands for the found shops.
  const isAllPicked = includesAll(picked, records);
  return (
    <>
      <PickerRow label={label} text={textOf(value ?? [])} disabled={disabled} onPress={open} />
      <SearchSheet
        visible={visible}
        keyword={keyword}
        onSearch={(text) => {
          setKeyword(text);
          load(text);
        }}
        onCancel={() => setVisible(false)}
        disabled={pickedExisting.length === 0}
        onConfirm={() => {
          setVisible(false);
          setValueFn?.(pickedExisting);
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
              highlighted={includesId(picked, id)}
              checked={includesId(picked, id)}
              onPress={() => toggle(id)}
            />
          )}
        />
      </SearchSheet>
    </>
  );
}
