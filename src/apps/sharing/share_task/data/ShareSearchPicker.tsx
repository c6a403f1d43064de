import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { ShopsAction, StaffsAction, TasksAction } from '#apps/sharing/tasks/actions.ts';
import { shops, staffs, tasks } from '#apps/sharing/tasks/choices.ts';
import { PickerField } from '#components/picker/ChoiceButton.tsx';
import {
  SearchPickerModal,
  type SearchPickerModalRef,
} from '#components/picker/SearchPickerModal.tsx';
import type { Choice } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';

/** The shop, staff member or task to which the user limits the figures. Without an `id` the figures aren't limited. */
export type FilterChoice = Pick<Choice, 'name'> & Partial<Choice>;

/** The choices that don't limit the figures. */
export const unfiltered = {
  shop: { name: '全部门店' },
  staff: { name: '全部导购' },
  task: { name: '全部任务' },
} satisfies Record<string, FilterChoice>;

const choiceLists = {
  shop: {
    slice: shops,
    load: ShopsAction.loadShops,
    refresh: ShopsAction.refreshShops,
    loadMore: ShopsAction.loadMoreShops,
  },
  staff: {
    slice: staffs,
    load: StaffsAction.loadStaffs,
    refresh: StaffsAction.refreshStaffs,
    loadMore: StaffsAction.loadMoreStaffs,
  },
  task: {
    slice: tasks,
    load: TasksAction.loadTasks,
    refresh: TasksAction.refreshTasks,
    loadMore: TasksAction.loadMoreTasks,
  },
};

/** The entry among the shops that stands for the staff without a shop. */
export const backOffice: Choice = { id: -1, name: '商户后台' };

interface ShareSearchPickerProps {
  ref?: Ref<SearchPickerModalRef>;
  selectType: keyof typeof choiceLists;
  selectedData: FilterChoice;
  /** Called with the new choice. */
  selected: (choice: FilterChoice) => void;
  /** Only offers staff of this shop. */
  shop_id?: Id | null;
}

/** Searches and chooses a shop, a staff member or a task. */
export function ShareSearchPicker({
  ref,
  selectType,
  selectedData,
  selected: onSelect,
  shop_id,
}: ShareSearchPickerProps) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const modal = useRef<SearchPickerModalRef>(null);
  const { slice, load, refresh, loadMore } = choiceLists[selectType];
  const store = useSlice(slice);
  const { records, loaded, page, total } = store;
  const queryOf = (keywords?: string) => ({ staff, shop_id, keywords });
  useImperativeHandle(ref, () => ({
    setVisible: (visible) => {
      if (visible) dispatch(load(queryOf()));
      modal.current?.setVisible(visible);
    },
  }));

  const addsBackOffice =
    selectType === 'shop' && loaded && !records.some(({ id }) => isSameId(id, backOffice.id));
  const entries = useMemo(
    () =>
      (addsBackOffice ? [backOffice, ...records] : records).map((choice) => ({
        ...choice,
        name: choice.nick_name || choice.name,
        code: String(choice.id),
      })),
    [addsBackOffice, records],
  );
  return (
    <SearchPickerModal
      ref={modal}
      store={{ ...store, records: entries, total: addsBackOffice ? total + 1 : total }}
      load={(keywords) => dispatch(load(queryOf(keywords)))}
      refresh={() => {
        // The picker is visible already. This clears its search field.
        modal.current?.setVisible(true);
        dispatch(refresh(queryOf()));
      }}
      loadMore={(keywords) => dispatch(loadMore({ ...queryOf(keywords), page: page + 1 }))}
      allLabel={unfiltered[selectType].name}
      selectedData={{ code: selectedData.id == null ? undefined : String(selectedData.id) }}
      selectedItem={onSelect}
    />
  );
}

interface FilterButtonProps extends Pick<ShareSearchPickerProps, 'selectType' | 'shop_id'> {
  chosen: FilterChoice;
  onChoose: (choice: FilterChoice) => void;
}

/** A button that shows the present choice and opens the picker. */
export function FilterButton({ chosen, onChoose, ...props }: FilterButtonProps) {
  const picker = useRef<SearchPickerModalRef>(null);
  return (
    <>
      <PickerField onWhite text={chosen.name} onPress={() => picker.current?.setVisible(true)} />
      <ShareSearchPicker ref={picker} selectedData={chosen} selected={onChoose} {...props} />
    </>
  );
}
