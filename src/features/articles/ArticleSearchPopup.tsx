/*
 * Lets the user search while typing: each change of the text goes to the owner through
 * `changeKeyWords`, and the result comes back through `store`. The popup itself holds just the
 * text and the earlier searches. An empty text shows the category and history chips, any other
 * text shows the results. The history is read when the popup opens and written when it closes by
 * cancel, return or submit, so changes in between live in state alone.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { FlatList, ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { SearchBox } from '#components/search/SearchBox.tsx';
import { readHistory, writeHistory } from '#components/search/search_history.ts';
import { Highlighted } from '#components/text/Highlighted.tsx';
import { Text, type TextInput } from '#components/text/Text.tsx';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Failure } from '#shell/failure_text.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { articleParams } from './article_links';
import { useArticleScene } from './BusinessArticleDetail';
import type { ArticleSection, BusinessDocument } from './documents';

export interface ArticleSearchPopupRef {
  /** Shows or hides the popup. "cancel" also loads the whole list again, "return" keeps the search's result. */
  setVisible(visible: boolean, reason?: 'cancel' | 'return'): void;
  /**
   * Fills the box and starts the search as typing would. It does not show the popup.
   */
  search(text: string): void;
}

export interface ArticleSearchPopupProps {
  ref?: Ref<ArticleSearchPopupRef>;
  /** The slice that holds the result. */
  store: {
    /**
     * While this is true the loading view replaces both an old result and an old error.
     */
    loading: boolean;
    /**
     * Tells an empty result from a list that was never loaded.
     */
    loaded: boolean;
    error: Failure;
    sections: ArticleSection[];
  };
  /** Searches for a text. Without a text the whole list is loaded. */
  changeKeyWords: (text?: string) => void;
  /** Repeats a failed search. */
  loadData: () => void;
}

const HISTORY_KEY = 'searchHistory';
const categories = ['微商城', '会员经营', '分销裂变', '门店提效'];

/**
 * A full-screen search for articles, with the earlier searches. The result is loaded by the screen that owns the popup.
 */
export function ArticleSearchPopup({
  ref,
  store,
  changeKeyWords,
  loadData,
}: ArticleSearchPopupProps) {
  const popup = useRef<PopupRef>(null);
  const [searchKeywords, setSearchKeywords] = useState('');
  /** The earlier searches, oldest first. Undefined until they are read from the phone. */
  const [historySearch, setHistorySearch] = useState<string[]>();

  // Clears the old text before showing, so the popup starts with the chips. If the history can't
  // be read it stays undefined, and closing then writes nothing over the stored list unless the
  // user has emptied it.
  const show = () => {
    setSearchKeywords('');
    setHistorySearch(undefined);
    popup.current?.show();
    readHistory(HISTORY_KEY).then(setHistorySearch, noop);
  };
  // Opening a result uses this directly. The other ways to close go through `hideAndSave`.
  const hide = () => {
    setSearchKeywords('');
    popup.current?.hide();
  };
  // The history is saved even if no search was added, because the user may have emptied it.
  const hideAndSave = (history?: string[]) => {
    hide();
    if (history) writeHistory(HISTORY_KEY, history).catch(noop);
  };
  const setVisible = (visible: boolean, reason?: 'cancel' | 'return') => {
    if (visible) return show();
    if (reason === 'cancel') changeKeyWords();
    // The current text is not added to the history here. Only `submit` does that.
    hideAndSave(historySearch);
  };
  // The text switches between chips and results, and the owner is told at once, without a delay.
  // Deleting the last character passes an empty string and brings the chips back.
  const search = (text: string) => {
    setSearchKeywords(text);
    changeKeyWords(text);
  };
  // There is no dependency list, so the handle is renewed after each render. `setVisible` uses
  // `historySearch` from its own render, and an older handle would save an outdated history.
  useImperativeHandle(ref, () => ({ setVisible, search }));

  /** Closes the popup. The screen already shows the result, as each change of the text has started a search. */
  const submit = () => {
    // With the history ['a', 'b'], submitting 'c' saves ['a', 'b', 'c'], while 'b' or blanks leave
    // it as it is. The text is compared untrimmed, so 'b ' counts as new. If the history is still
    // undefined, `concat` is skipped and nothing is written.
    const isNew = searchKeywords.trim() && !historySearch?.includes(searchKeywords);
    hideAndSave(isNew ? historySearch?.concat(searchKeywords) : historySearch);
  };
  return (
    <Popup ref={popup} closeOnPressOverlay={false} safeAreaInsetTop>
      <View style={local.bar}>
        <SearchBox ref={focusInput} value={searchKeywords} onChange={search} onSubmit={submit} />
        <Button link text="取消" onPress={() => setVisible(false, 'cancel')} />
      </View>
      {searchKeywords ? (
        <Results store={store} keywords={searchKeywords} loadData={loadData} onOpen={hide} />
      ) : (
        <ScrollView contentContainerStyle={local.panel}>
          <Text accessibilityRole="header" style={local.title}>
            常见分类
          </Text>
          <Chips texts={categories} onPress={search} />
          <View style={local.head}>
            <Text accessibilityRole="header" style={local.title}>
              历史搜索
            </Text>
            <Touchable
              accessibilityLabel="清空历史搜索"
              onPress={() => setHistorySearch([])}
              style={local.bin}
            >
              <Glyph name="trash-can-outline" size={20} color={Theme.CAPTION_TEXT_COLOR} />
            </Touchable>
          </View>
          <Chips texts={historySearch ?? []} onPress={search} />
        </ScrollView>
      )}
    </Popup>
  );
}

/**
 * Kept outside the component so that the ref callback stays the same function. An inline one would
 * run again on each render and take the focus back. React may pass null when the box goes away.
 */
const focusInput = (input: TextInput | null) => input?.focus();

/**
 * The text is also the React key, so the texts must differ from each other. `submit` keeps the
 * history free of repeats for this.
 */
function Chips({ texts, onPress }: { texts: string[]; onPress: (text: string) => void }) {
  return (
    <View style={local.chips}>
      {texts.map((text) => (
        <Touchable
          key={text}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => onPress(text)}
          style={local.column}
        >
          <Text numberOfLines={1} style={local.chip}>
            {text}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

interface ResultsProps extends Pick<ArticleSearchPopupProps, 'store' | 'loadData'> {
  keywords: string;
  /** Called before a result opens. */
  onOpen: () => void;
}

/**
 * Shows one state at a time, and the order matters: loading hides an error, and an error hides the
 * list. The empty view needs `loaded`, so nothing is declared empty before an answer came.
 */
function Results({ store, keywords, loadData, onOpen }: ResultsProps) {
  const router = useRouter();
  const articleScene = useArticleScene();
  const { loading, error, loaded, sections } = store;
  if (loading) return <LoadingView />;
  if (error) return <ErrorIndicator message={error} onRetry={loadData} style={styles.fill} />;
  if (loaded && sections.length === 0) return <LoadEmptyView />;

  // The popup is hidden first, so that it does not stay up when the article's scene opens.
  const open = ({ id, type }: BusinessDocument) => {
    onOpen();
    router.open(articleScene, articleParams(type, 'search', id));
  };
  // The sections are joined into one plain list. Positions serve as keys, so an article that
  // occurs in two sections causes no clash.
  return (
    <FlatList
      data={sections.flatMap(({ data }) => data)}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => (
        <Touchable onPress={() => open(item)} style={local.result}>
          <Text style={local.resultText}>
            <Highlighted text={item.title} keyword={keywords} />
            <Text style={local.author}> -{item.author}</Text>
          </Text>
        </Touchable>
      )}
    />
  );
}

/**
 * Four columns of 25% fill a line of chips. The margin of -4 cancels the columns' outer padding,
 * so the chips line up with the headings. The bin is 44 wide around an icon of 20, which leaves 12
 * on each side, and its margin of -12 puts the icon at the panel's edge.
 */
const local = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4, paddingLeft: 12 },
  panel: { paddingHorizontal: 12, paddingBottom: 24 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: 44,
    fontWeight: 'bold',
    color: Theme.TEXT_COLOR,
  },
  bin: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4, rowGap: 12 },
  column: { width: '25%', paddingHorizontal: 4 },
  chip: {
    paddingHorizontal: Theme.PADDING_XS,
    borderRadius: 16,
    overflow: 'hidden',
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: 32,
    textAlign: 'center',
    color: Theme.PARAGRAPH_TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
  result: {
    minHeight: 48,
    justifyContent: 'center',
    marginHorizontal: 12,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  resultText: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 20, color: Theme.TEXT_COLOR },
  author: { color: Theme.CAPTION_TEXT_COLOR },
});
