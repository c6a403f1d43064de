import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { helpArticleScene } from '#features/help_articles/HelpArticleScreen.tsx';
import {
  type HelpArticle,
  type HelpCategory,
  helpArticles,
  helpCategories,
} from '#features/help_articles/help_articles.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { HelpArticleList } from './HelpArticleList';
import { helpSearchScene } from './HelpSearchScreen';

/** The help documents by category. */
export function HelpHomeScreen() {
  const categories = useLoaded(helpCategories, {});
  return (
    <View style={local.page}>
      <LoadedView store={categories} isEmpty={!categories.result.length} empty="暂无数据...">
        {(all) => <Documents categories={all} />}
      </LoadedView>
    </View>
  );
}

function Documents({ categories }: { categories: HelpCategory[] }) {
  const org = useLaunch().staff.retailer.code;
  const router = useRouter();
  const [code, setCode] = useState(categories[0]!.code);
  const open = useCallback(
    ({ id, type }: HelpArticle) => router.open(helpArticleScene, { id, resource_type: type }),
    [router],
  );
  return (
    <>
      <Pressable
        accessibilityRole="search"
        accessibilityLabel="搜索"
        onPress={() => router.open(helpSearchScene)}
        style={local.search}
      >
        <Glyph name="magnify" size={18} color={Theme.SEARCH_ICON_COLOR} />
        <Text style={local.searchText}>搜索</Text>
      </Pressable>
      <View style={local.columns}>
        <ScrollView style={local.categories}>
          {categories.map((category) => {
            const isCurrent = category.code === code;
            return (
              <Pressable
                key={category.code}
                accessibilityRole="tab"
                accessibilityState={{ selected: isCurrent }}
                onPress={() => setCode(category.code)}
                style={[local.category, isCurrent && local.current]}
              >
                <Text style={[local.name, isCurrent && local.currentName]}>{category.name}</Text>
              </Pressable>
            );
          })}
        </ScrollView>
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
  search: {
    ...styles.layoutRowCenterCenter,
    height: Theme.SEARCH_INPUT_HEIGHT,
    margin: Theme.PADDING_MD,
    gap: Theme.PADDING_XS,
    borderRadius: Theme.SEARCH_INPUT_HEIGHT / 2,
    backgroundColor: Theme.SEARCH_CONTENT_BACKGROUND_COLOR,
  },
  searchText: { fontSize: Theme.SEARCH_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  columns: { flex: 1, flexDirection: 'row' },
  categories: { flexGrow: 0, width: '26%', backgroundColor: Theme.SIDEBAR_BACKGROUND_COLOR },
  category: {
    minHeight: Theme.SIDEBAR_ITEM_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_SM,
  },
  current: { backgroundColor: Theme.WHITE },
  name: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: Theme.SIDEBAR_TEXT_COLOR },
  currentName: { fontWeight: '600', color: Theme.TEXT_COLOR },
});
