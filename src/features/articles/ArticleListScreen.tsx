/*
 * Shows the business articles in tabs by type, with search and sorting. Tab, keywords and order
 * sit together in one `query`, and every control only changes that object; the request for
 * `studyHome` is built from it and the user, and the list draws what the store gives back.
 * Articles and the collection aren't opened in this screen's own scenes but by a jump to another
 * app page, with the target described in the URL.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { PickerField } from '#components/picker/ChoiceButton.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { insets } from '#shell/common/insets.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { ArticleRow } from './ArticleRow';
import { ArticleSearchField } from './ArticleSearchField';
import { ArticleTabBar } from './ArticleTabBar';
import { articleParams } from './article_links';
import { type BusinessDocument, studyHome } from './documents';

/**
 * `index` goes into the query as `tab` and also into the parameters of an opened article.
 * 'solution' is also compared by name below, where it hides the sort button.
 */
const tabs = [
  { label: '月度经营方案', index: 'solution' },
  { label: '优秀案例', index: 'case' },
  { label: '业务玩法', index: 'usage' },
];
/**
 * `name` is what the button and the sheet show, and `value` is what the request carries as
 * `sort_type`.
 */
const sorts = [
  { name: '综合排序', value: 'default' },
  { name: '最多访问', value: 'most' },
  { name: '最新发布', value: 'latest' },
];
/**
 * The start of the screen, and also what a change of tab goes back to. From the tab 'case' with
 * the keywords "abc" and the order 'most', pressing 'usage' gives 'usage' with no keywords and
 * 'default'. Keeping the order would carry it into 'solution', where there is no button to see or
 * change it.
 */
const initialQuery = { tab: 'solution', keywords: '', sort_type: 'default' };

/** Opens the mini app that shows single articles and the collection. `type` chooses its scene. */
const openCaseCenter = (params: object) =>
  Page.jump(urlAppend('/rn.html?app=GoodCaseCenterApp', params));

/** The business articles, in tabs by type. */
export function ArticleListScreen() {
  const { staff: user } = useLaunch();
  // One object rather than three states, so a change of tab resets keywords and order in a single
  // update and no request mixes old and new values.
  const [query, setQuery] = useState(initialQuery);
  const { tab, keywords, sort_type } = query;
  const sortSheet = useRef<ActionSheetRef>(null);

  // `reload`, which comes along with the state, is given to the search field to ask again with the
  // same query.
  const store = useLoaded(studyHome, { ...query, user });

  // Used for a choice in the sheet and for its cancel button, which passes 'default'. Tab and
  // keywords are kept. The search field instead updates from the latest state, so a callback it
  // has held on to can't bring back an older tab or order.
  const changeSort = (value: string) => setQuery({ ...query, sort_type: value });
  // The type of an opened article is taken from the current tab, not from the item. So `tab` must
  // stay among the dependencies, or rows would open with the type of an earlier tab.
  const drawDocument = useCallback(
    ({ item }: { item: BusinessDocument }) => (
      <ArticleRow
        document={item}
        onPress={() =>
          openCaseCenter({ type: 'region_boss_detail', ...articleParams(tab, 'home', item.id) })
        }
      />
    ),
    [tab],
  );

  return (
    <View style={local.page}>
      {insets.top > 0 && <StatusBarColor color={Theme.WHITE} />}
      <View style={[styles.safeAreaInsetTop, local.header]}>
        <View style={local.line}>
          <ArticleTabBar
            tabs={tabs}
            currentTab={tab}
            toggleTab={(next) => setQuery({ ...initialQuery, tab: next })}
            horizontalStyle={local.tabs}
          />
          <Touchable
            accessibilityLabel="我的收藏"
            onPress={() => openCaseCenter({ type: 'region_boss_collect', currentTab: tab })}
            style={local.collection}
          >
            <Glyph name="star-outline" color={Theme.CORVAN_PRIMARY_COLOR} />
          </Touchable>
        </View>
        <View style={local.line}>
          <ArticleSearchField
            keywords={keywords}
            store={store}
            changeKeyWords={(text = '') => setQuery((old) => ({ ...old, keywords: text }))}
            loadData={store.reload}
          />
          {tab !== 'solution' && (
            <PickerField
              plain
              accessibilityHint="选择排序"
              text={sorts.find(({ value }) => value === sort_type)?.name}
              onPress={() => sortSheet.current?.show()}
              style={local.sort}
            />
          )}
        </View>
      </View>
      <SimplePagedList
        store={store}
        style={local.list}
        empty={<NoArticles />}
        itemView={drawDocument}
      />
      <ActionSheet
        ref={sortSheet}
        actions={sorts}
        cancelText="取消"
        closeOnPressAction
        onSelect={({ value }) => changeSort(value)}
        // "取消" also resets the order.
        onCancel={() => changeSort(initialQuery.sort_type)}
      />
    </View>
  );
}

/**
 * Passed to the list as its `empty` content. It is the same whether the tab has no articles or the
 * search found none.
 */
function NoArticles() {
  return (
    <View style={local.noArticles}>
      <Glyph name="text-box-search-outline" size={96} color={Theme.GRAY_4} />
      <Text style={local.noArticlesTitle}> 此板块没有文章</Text>
      <Text style={local.noArticlesText}> 此板块没有文章，去其他板块看看吧</Text>
    </View>
  );
}

/**
 * The star is centred in a button 44 wide, which is easier to hit than the icon alone. The margin
 * of -10 moves it into the line's padding of 16, so the button ends 6 from the edge and the icon
 * doesn't look indented.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  list: { backgroundColor: Theme.WHITE },
  header: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Theme.BORDER_COLOR },
  line: { flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: 16 },
  tabs: { flex: 1, gap: 20 },
  collection: { width: 44, height: 44, marginRight: -10, ...styles.layoutCenterCenter },
  sort: { height: 44, marginLeft: 12 },
  noArticles: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  noArticlesTitle: { marginTop: 16, fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
  noArticlesText: { marginTop: 8, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
