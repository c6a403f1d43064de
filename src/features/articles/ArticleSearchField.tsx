import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import {
  ArticleSearchPopup,
  type ArticleSearchPopupProps,
  type ArticleSearchPopupRef,
} from './ArticleSearchPopup';

interface ArticleSearchFieldProps extends Omit<ArticleSearchPopupProps, 'ref'> {
  keywords: string;
}

/** Shows what a list is searched for, and opens the search. */
export function ArticleSearchField({ keywords, ...search }: ArticleSearchFieldProps) {
  const popup = useRef<ArticleSearchPopupRef>(null);
  return (
    <>
      <Pressable
        accessibilityRole="search"
        accessibilityLabel={keywords ? `搜索：${keywords}` : '搜索'}
        hitSlop={{ top: 4, bottom: 4 }}
        onPress={() => popup.current?.setVisible(true)}
        style={local.field}
      >
        <Glyph name="magnify" size={18} color={Theme.SEARCH_ICON_COLOR} />
        <Text numberOfLines={1} style={[local.text, !!keywords && local.keywords]}>
          {keywords || '搜索'}
        </Text>
      </Pressable>
      <ArticleSearchPopup ref={popup} {...search} />
    </>
  );
}

const local = StyleSheet.create({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_XS,
    height: Theme.SEARCH_INPUT_HEIGHT,
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: Theme.SEARCH_INPUT_HEIGHT / 2,
    backgroundColor: Theme.SEARCH_CONTENT_BACKGROUND_COLOR,
  },
  text: { flex: 1, fontSize: Theme.SEARCH_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  keywords: { color: Theme.TEXT_COLOR },
});
