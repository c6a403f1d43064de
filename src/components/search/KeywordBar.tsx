import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Regex } from '#shell/common/regex.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { SearchBox, type SearchBoxProps } from './SearchBox';

interface KeywordBarProps extends Pick<SearchBoxProps, 'placeholder' | 'keyboardType'> {
  button?: string;
  /** Called when the user searches, also for an empty text, and when he clears the field after a search. */
  onSearch: (keywords: string) => void;
  /**
   * Called on each change of the text, so that results of another text can be taken away. With it, clearing the field
   * doesn't call `onSearch`.
   */
  onType?: (keywords: string) => void;
}

/**
 * A search for a name, a phone or another number, in the colour of the title bar above it. For a list,
 * `onSearch={setKeywords}` is enough: clearing the field shows the whole list.
 */
export function KeywordBar({ button = '搜索', onSearch, onType, ...box }: KeywordBarProps) {
  const [keywords, setKeywords] = useState('');
  const searched = useRef('');
  const searchFor = (text: string) => {
    searched.current = text;
    onSearch(text);
  };
  const type = (typed: string) => {
    // A name may have spaces. In a pasted number they are removed.
    const text = /\p{L}/u.test(typed) ? typed : Regex.formatCode(typed);
    setKeywords(text);
    if (onType) onType(text);
    else if (!text && searched.current) searchFor('');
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
        onChange={type}
        onClear={() => type('')}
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
