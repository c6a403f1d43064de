/*
 * Looks up help articles by keywords while the user types, and shows them in the list that the
 * home screen also uses. The text in the box is the state that drives the query. Submitting sends
 * nothing by itself: it only switches the list from grouped to flat. The scene slides in from
 * below and closes with its cancel button.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { helpArticleScene } from '#apps/learning/help_articles/HelpArticleScreen.tsx';
import { helpArticles, type ListedArticle } from '#apps/learning/help_articles/help_articles.ts';
import { Button } from '#components/buttons/Button.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { SearchBox } from '#components/search/SearchBox.tsx';
import type { TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { HelpArticleList } from './HelpArticleList';

/** Searches the articles of all categories. */
function HelpSearchScreen() {
  const org = useLaunch().staff.retailer.code;
  const router = useRouter();
  // Undefined means that nothing has been typed yet. A box that was filled and then cleared holds
  // an empty string instead, which still counts as keywords below.
  const [keywords, setKeywords] = useState<string>();
  /** The articles are grouped until the first submit. From then on they stand in the order of the answer. */
  const [isFlat, setFlat] = useState(false);
  // Passes `false` instead of a query until the first change of the text.
  const articles = useLoaded(helpArticles, keywords !== undefined && { org, keywords });
  const open = useCallback(
    ({ id }: ListedArticle) => router.open(helpArticleScene, { id }),
    [router],
  );
  return (
    <View style={[local.page, styles.safeAreaInsetTop]}>
      <StatusBarColor color={Theme.WHITE} />
      <View style={local.bar}>
        <SearchBox
          ref={focus}
          value={keywords ?? ''}
          onChange={setKeywords}
          onSubmit={() => setFlat(true)}
        />
        <Button link text="取消" onPress={router.back} />
      </View>
      <HelpArticleList
        // Nothing is requested before the user types. With `loaded`, the list then shows that it is empty.
        store={keywords === undefined ? { ...articles, loaded: true } : articles}
        keywords={keywords}
        isFlat={isFlat}
        onOpen={open}
      />
    </View>
  );
}

/**
 * It stands outside the component so that it stays the same function on each render. React calls a
 * new ref function again after every render, which would focus the box each time. On unmount it
 * gets null, hence the `?.`.
 */
const focus = (input: TextInput | null) => input?.focus();

export const helpSearchScene = scene({ key: 'search', screen: HelpSearchScreen, ...fromBelow });

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  bar: { ...styles.layoutRowStartCenter, paddingVertical: 4, paddingLeft: Theme.PADDING_MD },
});
