import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type Loadable, useLoaded } from '#store/hooks.ts';
import type { ListSlice } from '#store/loaded_slices.ts';
import {
  type PickerEntry,
  type PickerOptions,
  SearchPickerModal,
  type SearchPickerModalRef,
  type SelectionProps,
} from './SearchPickerModal';

export interface SearchPickerRef {
  show(): void;
}

interface SourceProps<Row, Q> {
  ref?: Ref<SearchPickerRef>;
  /** The `loadsList` of the options. Each row needs a `name`, and a unique `code`. */
  source: Loadable<ListSlice<Row>, Q>;
  /** Creates the query for the typed keywords. */
  queryOf: (keywords: string) => Q;
  /** Loads the list together with the screen, and keeps the keywords for the next opening. */
  ahead?: boolean;
}

export type SearchPickerProps<Row extends PickerEntry, Q> = SourceProps<Row, Q> &
  PickerOptions &
  SelectionProps<NoInfer<Row>>;

/**
 * A full-screen list with a search field that loads its own options:
 * `<SearchPicker source={suppliers} queryOf={(keywords) => ({ keywords })} selectedItem={setSupplier} />`. Pass it
 * as the `popup` of a `Field`, or open it with `show()`. In tests a row is a `radio`, or with `multiple` a
 * `checkbox`.
 */
export function SearchPicker<Row extends PickerEntry, Q>(props: SearchPickerProps<Row, Q>) {
  const { source, queryOf, ahead } = props;
  const modal = useRef<SearchPickerModalRef>(null);
  /** The keywords to load. Null while the picker is closed. */
  const [keywords, setKeywords] = useState(ahead ? '' : null);
  const store = useLoaded(source, keywords !== null && queryOf(keywords));
  useImperativeHandle(
    props.ref,
    () => ({
      show() {
        if (!ahead) setKeywords('');
        modal.current?.setVisible(true);
      },
    }),
    [ahead],
  );
  return (
    <SearchPickerModal
      {...props}
      keepsKeyword={ahead}
      ref={modal}
      store={store}
      load={(text) => (text === keywords ? store.reload() : setKeywords(text))}
      refresh={store.refresh}
      loadMore={store.loadMore}
      onClosed={() => !ahead && setKeywords(null)}
    />
  );
}
