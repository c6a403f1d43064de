/*
 * Keeps the typed keywords in its own state and hands them to `onSearch` when the clerk submits
 * the text or presses 搜索; typing or clearing alone starts no search.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SearchBox } from '#components/search/SearchBox.tsx';
import { Theme } from '#shell/common/theme.ts';

export const SEARCH_HINT = '请输入会员号或手机号搜索';

/** Takes a member number or a phone; an empty text is searched for too. */
export function KeywordBar({ onSearch }: { onSearch: (keywords: string) => void }) {
  const [keywords, setKeywords] = useState('');
  // The search box's submit and the button both run this, so either way the keyboard is put away
  // before `onSearch` gets the text exactly as typed, untrimmed.
  const search = () => {
    Keyboard.dismiss();
    onSearch(keywords);
  };
  return (
    <View style={local.bar}>
      <SearchBox
        value={keywords}
        placeholder={SEARCH_HINT}
        onChange={setKeywords}
        onClear={() => setKeywords('')}
        onSubmit={search}
      />
      <Button link text="搜索" textStyle={local.search} onPress={search} />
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
