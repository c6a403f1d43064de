import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { activities as mallItems } from '#apps/sharing/tasks/mall_pages.ts';
import { SearchPicker, type SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import type { MallItemType } from '#features/share_tasks/constants.ts';
import type { MallItem, ShareImageMaterial } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';

export interface MallItemPickerRef {
  /** Opens the picker for this kind. */
  show(pageType: MallItemType): void;
}

interface MallItemPickerProps {
  ref?: Ref<MallItemPickerRef>;
  /** Lets the user choose several at once. */
  multiple?: boolean;
  /** The products that the task already has. They can't be chosen again. */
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
  const picker = useRef<SearchPickerRef>(null);
  // A new key at each opening clears what was ticked the last time.
  const [opening, setOpening] = useState<{ pageType: MallItemType; key: number }>();
  useImperativeHandle(ref, () => ({
    show: (pageType) => setOpening((last) => ({ pageType, key: (last?.key ?? 0) + 1 })),
  }));
  useEffect(() => {
    if (opening) picker.current?.show();
  }, [opening]);
  if (!opening) return null;
  const selection = multiple
    ? {
        multiple,
        takenCodes: selectedData.map(({ product_code }) => product_code),
        selectedItemsFn: (items: MallItem[]) => selectFn(opening.pageType, items),
      }
    : { selectedItem: (item: object) => selectFn(opening.pageType, [item as MallItem]) };
  return (
    <SearchPicker
      key={opening.key}
      ref={picker}
      source={mallItems}
      queryOf={(keywords) => ({ staff, pageType: opening.pageType, keywords })}
      {...selection}
    />
  );
}
