import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type Loadable, useLoaded } from '#store/hooks.ts';
import type { ListSlice } from '#store/slices.ts';
import {
  type Choosing,
  type Entry,
  type PickerLooks,
  SearchPickerModal,
  type SearchPickerModalRef,
} from './SearchPickerModal';

export interface SearchPickerRef {
  show(): void;
}

interface Searched<Row, Q> {
  ref?: Ref<SearchPickerRef>;
  /** What there is to choose from: a `loadsList`. Its rows have a `name`, and a `code` that tells them apart. */
  source: Loadable<ListSlice<Row>, Q>;
  /** What is asked for with the typed text. */
  queryOf: (keywords: string) => Q;
  /** Loads with the screen, and keeps what was searched for the next opening. */
  ahead?: boolean;
}

export type SearchPickerProps<Row extends Entry, Q> = Searched<Row, Q> &
  PickerLooks &
  Choosing<NoInfer<Row>>;

/**
 * A full-screen list with a search field, to pick from what it loads itself:
 * `<SearchPicker source={suppliers} queryOf={(keywords) => ({ keywords })} selectedItem={setSupplier} />`, as the `popup`
 * of a `Field`, or opened by its reference with `show()`. For tests each row is a `radio`, with `multiple` a `checkbox`.
 */
export function SearchPicker<Row extends Entry, Q>(props: SearchPickerProps<Row, Q>) {
  const { source, queryOf, ahead } = props;
  const modal = useRef<SearchPickerModalRef>(null);
  /** Null while no list is wanted. */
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
