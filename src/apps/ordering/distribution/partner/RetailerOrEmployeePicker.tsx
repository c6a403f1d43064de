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

export interface RetailerOrEmployeePickerProps<Row> {
  ref?: Ref<SearchPickerRef>;
  source: Loads<ListSlice<Row>, { partner: { code: string }; keywords?: string }>;
  /** The label of the first entry, which stands for all rows. Without a label the entry is left out. */
  allLabel?: string;
  tip?: string;
  emptyTip?: string;
  selected?: Choice | null;
  onSelect: (choice: Choice | null) => void;
}

/** Picks one of the distributor's retailers or employees. */
export function RetailerOrEmployeePicker<Row extends Choice>({
  allLabel = '',
  selected,
  onSelect,
  ...picker
}: RetailerOrEmployeePickerProps<Row>) {
  const { partner } = useLaunch();
  // The entry for all rows has no code.
  const choose = (choice: Choice) => onSelect(choice.code ? choice : null);
  return (
    <SearchPicker
      {...picker}
      allLabel={allLabel}
      queryOf={(text) => ({ partner: { code: partner.code }, keywords: text || undefined })}
      // If nothing is found, the phone number of the distributor's customer manager is shown.
      partner={partner}
      selectedData={selected}
      selectedItem={choose}
    />
  );
}
