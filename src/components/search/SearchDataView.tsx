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

/** A list with a search bar. While the user types, the earlier keywords cover the list. */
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
  const [isHistoryOpen, setHistoryOpen] = useState(false);
  const isBarFocused = useRef(false);
  /** Whether the latest touch was on the history. */
  const isHistoryTouched = useRef(false);
  useImperativeHandle(ref, () => ({ focus: () => bar.current?.focus() }), []);
  useEffect(() => {
    if (namespace) dispatch(SearchHistoryActions.loadSearchHistory({ namespace }));
  }, [dispatch, namespace]);

  function search(text: string) {
    const value = text.trim();
    setHistoryOpen(false);
    setKeywords(value);
    bar.current?.blur();
    onSearch?.(value);
    // Saving the keyword can wait until the search has started.
    setTimeout(() => dispatch(SearchHistoryActions.addSearchHistory({ namespace, value })));
  }

  return (
    <View
      style={[local.view, style]}
      // Runs before the history's own handler, which sets the flag to true.
      onStartShouldSetResponderCapture={() => {
        isHistoryTouched.current = false;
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
          // When the bar has no focus, the change comes from its cancel button.
          if (!isBarFocused.current) setHistoryOpen(false);
        }}
        onSubmit={search}
        onFocus={() => {
          isBarFocused.current = true;
          isHistoryTouched.current = false;
          setHistoryOpen(true);
        }}
        onBlur={() => {
          isBarFocused.current = false;
          // The history stays visible until the press on one of its keywords has ended.
          if (!isHistoryTouched.current) setHistoryOpen(false);
        }}
      />
      <View style={local.body}>
        <CollectionDataView {...collection} />
        {isHistoryOpen && (
          <View
            style={[StyleSheet.absoluteFill, local.history]}
            onStartShouldSetResponderCapture={() => {
              isHistoryTouched.current = true;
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
  body: { flex: 1 },
  history: { backgroundColor: Theme.WHITE },
});
