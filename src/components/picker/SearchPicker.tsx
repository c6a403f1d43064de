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
  /** Returns the query that finds the options for the typed keywords. */
  queryOf: (keywords: string) => Q;
  /** Loads the options together with the screen, not at each opening. The keywords then stay for the next opening. */
  preload?: boolean;
}

export type SearchPickerProps<Row extends PickerEntry, Q> = SourceProps<Row, Q> &
  PickerOptions &
  SelectionProps<NoInfer<Row>>;

/**
 * A full-screen list with a search field. It loads its options itself:
 * `<SearchPicker source={suppliers} queryOf={(keywords) => ({ keywords })} selectedItem={setSupplier} />`. Pass the
 * picker as the `popup` of a `Field`, or open it with `show()`.
 */
export function SearchPicker<Row extends PickerEntry, Q>(props: SearchPickerProps<Row, Q>) {
  const { source, queryOf, preload } = props;
  const modal = useRef<SearchPickerModalRef>(null);
  /** The keywords to load, or null to load nothing. */
  const [keywords, setKeywords] = useState(preload ? '' : null);
  const store = useLoaded(source, keywords !== null && queryOf(keywords));
  useImperativeHandle(
    props.ref,
    () => ({
      show() {
        if (!preload) setKeywords('');
        modal.current?.setVisible(true);
      },
    }),
    [preload],
  );
  return (
    <SearchPickerModal
      {...props}
      keepsKeywords={preload}
      ref={modal}
      store={store}
      // `useLoaded` loads new keywords by itself.
      load={(text) => (text === keywords ? store.reload() : setKeywords(text))}
      refresh={store.refresh}
      loadMore={store.loadMore}
      onClosed={() => !preload && setKeywords(null)}
    />
  );
}
