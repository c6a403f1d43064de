import { type ComponentProps, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  SearchPickerModal,
  type SearchPickerModalRef,
} from '#components/picker/SearchPickerModal.tsx';
import { useLaunch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { Loads } from '#store/loads.ts';
import type { ListSlice } from '#store/slices.ts';

export interface Choice {
  id?: Id;
  code?: string;
  name: string;
}

export interface PartnerPickerProps<Row> {
  ref?: Ref<{ open(): void }>;
  loads: Loads<ListSlice<Row>, { partner: { code: string }; keywords?: string }>;
  /** Names the entry for no choice; without it there is none. */
  allLabel?: string;
  tip?: string;
  emptyTip?: string;
  selected?: Choice | null;
  onSelect: (choice: Choice | null) => void;
}

/** Picks one of the distributor's retailers or employees. */
export function PartnerPicker<Row extends Choice>({
  ref,
  loads,
  selected,
  onSelect,
  ...picker
}: PartnerPickerProps<Row>) {
  const { partner } = useLaunch();
  const modal = useRef<SearchPickerModalRef>(null);
  /** Null until the list is wanted. */
  const [keywords, setKeywords] = useState<string | null>(null);
  const query = { partner: { code: partner.code }, keywords: keywords || undefined };
  const store = useLoaded(loads, keywords !== null && query);
  useImperativeHandle(
    ref,
    () => ({
      open() {
        setKeywords('');
        modal.current?.setVisible(true);
      },
    }),
    [],
  );
  const search: ComponentProps<typeof SearchPickerModal>['load'] = (text) =>
    text === keywords ? store.reload() : setKeywords(text);
  return (
    <SearchPickerModal
      {...picker}
      ref={modal}
      store={store}
      load={search}
      refresh={store.refresh}
      loadMore={store.loadMore}
      partner={partner}
      selectedData={selected}
      selectedItem={(choice: Choice) => onSelect(choice.code ? choice : null)}
    />
  );
}
