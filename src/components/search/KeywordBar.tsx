import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Regex } from '#shell/common/regex.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { SearchBox, type SearchBoxProps } from './SearchBox';

interface KeywordBarProps extends Pick<SearchBoxProps, 'placeholder' | 'keyboardType'> {
  button?: string;
  /** Called when the user starts a search, also with an empty text, and when he clears the field after a search. */
  onSearch: (keywords: string) => void;
  /**
   * Called on each change of the text, for instance to hide the results for the previous text. With `onType`, clearing
   * the field doesn't call `onSearch`.
   */
  onType?: (keywords: string) => void;
}

/**
 * A search bar for names and numbers, in the colour of the title bar. For a list, `onSearch={setKeywords}` is enough:
 * clearing the field shows the whole list.
 */
export function KeywordBar({ button = '搜索', onSearch, onType, ...box }: KeywordBarProps) {
  const [keywords, setKeywords] = useState('');
  const lastSearch = useRef('');
  const searchFor = (text: string) => {
    lastSearch.current = text;
    onSearch(text);
  };
  const changeText = (typed: string) => {
    // A name may have spaces. In a pasted number they are removed.
    const text = /\p{L}/u.test(typed) ? typed : Regex.formatCode(typed);
    setKeywords(text);
    if (onType) onType(text);
    else if (!text && lastSearch.current) searchFor('');
  };
  const search = () => {
    Keyboard.dismiss();
    searchFor(keywords.trim());
  };
  return (
    <View style={local.bar}>
      <SearchBox
        {...box}
        value={keywords}
        onChange={changeText}
        onClear={() => changeText('')}
        onSubmit={search}
      />
      <Button link text={button} textStyle={local.search} onPress={search} />
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.PADDING_MD,
    paddingVertical: 4,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  search: { fontSize: 15, color: Theme.WHITE },
});
