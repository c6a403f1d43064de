/*
 * Lets the user tick shops in a searchable sheet and hands their ids to the form on confirming.
 * Three lists work together: `records` in the store follows the search, `allShops` keeps the full
 * list for names and for checking ids, and `picked` is a draft of the choice. Opening copies the
 * form's value into the draft, and only confirming writes it back. Cancelling therefore changes
 * nothing in the form.
 */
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
/**
 * The length check matters because `every` is true for an empty list. Without it, "全部门店" would
 * count as chosen while no shops are there.
 */
const includesAll = (ids: Id[], choices: Choice[]) =>
  choices.length > 0 && choices.every(({ id }) => includesId(ids, id));

/** Names the chosen shops. Until all shops are loaded, it only tells how many are chosen. */
function chosenText(ids: Id[], allShops: Choice[]): string {
  if (allShops.length === 0) return ids.length > 0 ? `已选${ids.length}家门店` : '';
  if (includesAll(ids, allShops)) return '全部门店';
  // Names follow the order of the shop list, not that of choosing. An id without a shop is left
  // out.
  return allShops
    .filter(({ id }) => includesId(ids, id))
    .map(({ name }) => name)
    .join('、');
}

/** Loads and keeps all shops, as the store only holds those of the last search. */
function useAllShops() {
  const dispatch = useDispatch();
  const { loaded, request, records } = useSlice(shops);
  const [allShops, setAllShops] = useState<Choice[]>([]);
  // A request without keywords means that the records are the full list and not the result of a
  // search.
  const storeHasAllShops = loaded && !request?.keywords;
  // Sets state during rendering, which React answers with another render at once. The comparison
  // ends this: by then `allShops` is the same array as `records`. During a search the condition is
  // false, so the full list survives.
  if (storeHasAllShops && allShops !== records) setAllShops(records);
  const loadAllShops = () => {
    if (!storeHasAllShops) dispatch(ShopsAction.loadShops({ keywords: '' }));
  };
  useLoad(loadAllShops);
  return { allShops, loadAllShops };
}

/**
 * Chooses shops. The value lists their ids in the order of choosing. Shops that no longer exist are removed on
 * confirming.
 */
export function ShopPicker({ label, value, setValueFn, disabled }: FieldProps<Id[]>) {
  const dispatch = useDispatch();
  const store = useSlice(shops);
  const { allShops, loadAllShops } = useAllShops();
  const [visible, setVisible] = useState(false);
  const [keyword, setKeyword] = useState('');
  const [picked, setPicked] = useState<Id[]>([]);
  const load = (keywords: string) => dispatch(ShopsAction.loadShops({ keywords }));

  const open = () => {
    setPicked(value ?? []);
    setKeyword('');
    // The store may still hold the last search, while the keyword has just been cleared. This
    // brings the full list back into the sheet.
    loadAllShops();
    setVisible(true);
  };
  const toggle = (id: Id) =>
    setPicked((ids) =>
      includesId(ids, id) ? ids.filter((other) => !isSameId(other, id)) : [...ids, id],
    );
  const isExisting = (id: Id) => allShops.some((shop) => isSameId(shop.id, id));
  // An empty `allShops` says nothing about which shops exist. Filtering by it would drop every
  // pick, so the picks then pass unchanged.
  const pickedExisting = allShops.length > 0 ? picked.filter(isExisting) : picked;
  const { records } = store;
  // During a search, "全部门店" stands for the found shops.
  const isAllPicked = includesAll(picked, records);
  return (
    <>
      <PickerRow
        label={label}
        text={chosenText(value ?? [], allShops)}
        disabled={disabled}
        onPress={open}
      />
      <SearchSheet
        visible={visible}
        keyword={keyword}
        onChangeKeyword={(text) => {
          // Every change of the text starts a search. The picks are untouched, so shops that the
          // search hides stay chosen.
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
