import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '#shell/common/noop.ts';
import { Theme } from '#shell/common/theme.ts';
import { CollectionDataView, type CollectionDataViewProps } from '../loading/DataView';
import { SearchBar, type SearchBarRef } from './SearchBar';
import { SearchHistory } from './SearchHistory';
import { SearchHistoryActions, type SearchHistoryState } from './search_history';

export interface SearchDataViewRef {
  /** Moves the focus to the search bar. */
  focus(): void;
}

export interface SearchDataViewProps extends CollectionDataViewProps {
  ref?: Ref<SearchDataViewRef>;
  /** Name of the search history. */
  namespace?: string;
  /** The `searchHistory` of the store. */
  history?: SearchHistoryState;
  placeholder?: string;
  /** The store's dispatch. Without it there is no history. */
  dispatch?: (action: { type: string }) => unknown;
  onSearch?: (keywords: string) => void;
}

/** A collection with a search bar. During a search, its history covers the collection. */
export function SearchDataView({
  ref,
  namespace,
  history,
  placeholder = '',
  dispatch = noop,
  onSearch,
  style,
  ...collection
}: SearchDataViewProps) {
  const bar = useRef<SearchBarRef>(null);
  const [keywords, setKeywords] = useState('');
  const [isSearching, setSearching] = useState(false);
  const focus = useRef({ isInBar: false, movedToHistory: false });
  useImperativeHandle(ref, () => ({ focus: () => bar.current?.focus() }), []);
  useEffect(() => {
    if (namespace) dispatch(SearchHistoryActions.loadSearchHistory({ namespace }));
  }, [dispatch, namespace]);

  function search(text: string) {
    const value = text.trim();
    setSearching(false);
    setKeywords(value);
    bar.current?.blur();
    onSearch?.(value);
    // Sorting the history can wait until the search has started.
    setTimeout(() => dispatch(SearchHistoryActions.addSearchHistory({ namespace, value })));
  }

  return (
    <View
      style={[local.view, style]}
      // On phones a press elsewhere doesn't move the focus, so the last touch is remembered.
      onStartShouldSetResponderCapture={() => {
        focus.current.movedToHistory = false;
        return false;
      }}
    >
      <SearchBar
        ref={bar}
        value={keywords}
        placeholder={placeholder}
        backgroundColor={Theme.PRIMARY_COLOR}
        actionColor={Theme.WHITE}
        onChange={(text) => {
          setKeywords(text);
          // Without the focus, only the cancel button changes the text.
          if (!focus.current.isInBar) setSearching(false);
        }}
        onSubmit={search}
        onFocus={() => {
          focus.current = { isInBar: true, movedToHistory: false };
          setSearching(true);
        }}
        onBlur={() => {
          focus.current.isInBar = false;
          // A press on the history needs it to stay visible.
          if (!focus.current.movedToHistory) setSearching(false);
        }}
      />
      <View style={local.rest}>
        <CollectionDataView {...collection} />
        {isSearching && (
          <View
            style={[StyleSheet.absoluteFill, local.history]}
            onStartShouldSetResponderCapture={() => {
              focus.current.movedToHistory = true;
              return false;
            }}
          >
            <SearchHistory
              namespace={namespace}
              data={history?.[namespace ?? 'default']}
              dispatch={dispatch}
              onSearch={search}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  view: { flex: 1, alignItems: 'stretch' },
  rest: { flex: 1 },
  history: { backgroundColor: Theme.WHITE },
});
