/*
 * Draws a sidebar of help categories beside the articles of the chosen one, with a search button
 * on top. The categories load first, and `LoadedView` hands them on to the inner component. The
 * chosen code is local state that goes into the article query, so another choice asks for another
 * list. Pressing an article or the search button opens a further scene through the router.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { helpArticleScene } from '#apps/learning/help_articles/HelpArticleScreen.tsx';
import {
  type HelpCategory,
  helpArticles,
  helpCategories,
  type ListedArticle,
} from '#apps/learning/help_articles/help_articles.ts';
import { Sidebar } from '#components/bars/Sidebar.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { SearchButton } from '#components/search/SearchButton.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { HelpArticleList } from './HelpArticleList';
import { helpSearchScene } from './HelpSearchScreen';

/** The help articles by category. */
export function HelpHomeScreen() {
  const categories = useLoaded(helpCategories, {});
  return (
    <View style={local.page}>
      <LoadedView store={categories} isEmpty={!categories.result.length} empty="暂无数据...">
        {(result) => <Articles categories={result} />}
      </LoadedView>
    </View>
  );
}

function Articles({ categories }: { categories: HelpCategory[] }) {
  const org = useLaunch().staff.retailer.code;
  const router = useRouter();
  // The `!` needs at least one category, which is why `isEmpty` is worked out above. The first
  // category is only the starting choice: later changes to `categories` don't reset it.
  const [code, setCode] = useState(categories[0]!.code);
  // The row's `type` goes along as `resource_type`, while the search screen opens an article by
  // its `id` alone.
  const open = useCallback(
    ({ id, type }: ListedArticle) => router.open(helpArticleScene, { id, resource_type: type }),
    [router],
  );
  return (
    <>
      <SearchButton onPress={() => router.open(helpSearchScene)} style={local.search} />
      <View style={local.columns}>
        <Sidebar
          scrollEnabled
          data={categories.map((category) => ({ title: category.name, value: category.code }))}
          value={code}
          onChange={({ value }) => setCode(value)}
          style={local.categories}
        />
        <View style={styles.fill}>
          <HelpArticleList
            store={useLoaded(helpArticles, { org, business_code: code })}
            onOpen={open}
          />
        </View>
      </View>
    </>
  );
}

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  search: { justifyContent: 'center', margin: Theme.PADDING_MD },
  columns: { flex: 1, flexDirection: 'row' },
  categories: { width: '26%' },
});
