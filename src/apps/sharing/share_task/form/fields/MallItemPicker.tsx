import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ActivitiesAction } from '#apps/sharing/tasks/actions.ts';
import { activities } from '#apps/sharing/tasks/mall_pages.ts';
import {
  SearchPickerModal,
  type SearchPickerModalRef,
} from '#components/picker/SearchPickerModal.tsx';
import type { MallItemType } from '#features/share_tasks/constants.ts';
import type { MallItem, ShareImageMaterial } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSlice } from '#store/hooks.ts';

export interface MallItemPickerRef {
  /** Lets choose among the things of this kind. */
  show(pageType: MallItemType): void;
}

interface MallItemPickerProps {
  ref?: Ref<MallItemPickerRef>;
  /** Several can be chosen at once. */
  multiple?: boolean;
  /** What was chosen before, when several can be. */
  selectedData?: Pick<ShareImageMaterial, 'product_code'>[];
  selectFn: (pageType: MallItemType, items: MallItem[]) => void;
}

/** Chooses pages, products or activities of the mall. */
export function MallItemPicker({
  ref,
  multiple,
  selectedData = [],
  selectFn,
}: MallItemPickerProps) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const store = useSlice(activities);
  const picker = useRef<SearchPickerModalRef>(null);
  // Each opening starts without the ticks of the last one.
  const [opening, setOpening] = useState<{ pageType: MallItemType; count: number }>();
  const asked = (keywords: string, pageType = opening!.pageType) => ({ staff, pageType, keywords });
  useImperativeHandle(ref, () => ({
    show(pageType) {
      dispatch(ActivitiesAction.loadActivities(asked('', pageType)));
      setOpening((last) => ({ pageType, count: (last?.count ?? 0) + 1 }));
    },
  }));
  useEffect(() => {
    if (opening) picker.current?.setVisible(true);
  }, [opening]);
  if (!opening) return null;
  const choice = multiple
    ? {
        multiple,
        taken: selectedData.map(({ product_code }) => product_code),
        selectedItemsFn: (items: MallItem[]) => selectFn(opening.pageType, items),
      }
    : { selectedItem: (item: object) => selectFn(opening.pageType, [item as MallItem]) };
  return (
    <SearchPickerModal<MallItem>
      key={opening.count}
      ref={picker}
      store={store}
      disabledAll
      load={(keyword) => dispatch(ActivitiesAction.loadActivities(asked(keyword)))}
      refresh={(keyword) => dispatch(ActivitiesAction.refreshActivities(asked(keyword)))}
      loadMore={(keyword) =>
        dispatch(ActivitiesAction.loadMoreActivities({ ...asked(keyword), page: store.page + 1 }))
      }
      {...choice}
    />
  );
}
