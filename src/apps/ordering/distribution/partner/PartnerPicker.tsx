import type { Ref } from 'react';
import { SearchPicker, type SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import { useLaunch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';
import type { Loads } from '#store/load_types.ts';
import type { ListSlice } from '#store/loaded_slices.ts';

export interface Choice {
  id?: Id;
  code?: string;
  name: string;
}

export interface PartnerPickerProps<Row> {
  ref?: Ref<SearchPickerRef>;
  loads: Loads<ListSlice<Row>, { partner: { code: string }; keywords?: string }>;
  /** The label of the entry that takes all rows. Without a label there is no such entry. */
  allLabel?: string;
  tip?: string;
  emptyTip?: string;
  selected?: Choice | null;
  onSelect: (choice: Choice | null) => void;
}

/** Picks one of the distributor's retailers or employees. */
export function PartnerPicker<Row extends Choice>({
  loads,
  allLabel = '',
  selected,
  onSelect,
  ...picker
}: PartnerPickerProps<Row>) {
  const { partner } = useLaunch();
  return (
    <SearchPicker
      {...picker}
      allLabel={allLabel}
      source={loads}
      queryOf={(text) => ({ partner: { code: partner.code }, keywords: text || undefined })}
      partner={partner}
      selectedData={selected}
      selectedItem={(choice: Choice) => onSelect(choice.code ? choice : null)}
    />
  );
}
