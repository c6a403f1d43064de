/*
 * Lists the articles that the user has collected, with a search field above them. Each search goes
 * both into the local state and into a load action, and the answer comes back through the
 * `collection` slice, whose records the list draws. Pressing a record opens the article as another
 * scene of the same router.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { ArticleLine } from './ArticleLine';
import { ArticleSearchField } from './ArticleSearchField';
import { articleParams } from './article_links';
import { useArticleScene } from './BusinessArticleDetail';
import { BusinessArticleActions, type BusinessDocument, collection } from './documents';

const { CollectionAction } = BusinessArticleActions;

/** The business articles that the user has collected. */
export function ArticleCollectionScreen() {
  const { staff: user, params } = useLaunch();
  // A link may ask for documents of one type.
  const tab: string | undefined = params.currentTab;
  const router = useRouter();
  const articleScene = useArticleScene();
  const dispatch = useDispatch();
  // `result` may still be missing here, in which case the list gets no records and a total of 0.
  const store = useSlice(collection);
  const [keywords, setKeywords] = useState('');

  // The action takes `text` and not `keywords`, because the new state is only visible at the next
  // render. Called without a text, it clears the search.
  const search = (text = '') => {
    setKeywords(text);
    dispatch(CollectionAction.loadCollection({ user, tab, keywords: text }));
  };
  const load = () => search(keywords);
  useLoad(load);
  // The refresh action takes no keywords, so a search is loaded again instead.
  const refresh = () => {
    // Refreshing during a search would otherwise replace the matches with the unfiltered
    // collection while the field still shows the words.
    if (keywords) load();
    else dispatch(CollectionAction.refreshCollection({ user, tab }));
  };
  // The user may have changed the collection in an article opened from here, so the list follows
  // the same path as a refresh by hand.
  useSceneReturn(refresh);

  // The whole collection is loaded at once, so there are never more records than these.
  const records = store.result?.records ?? [];
  // A record without a `type` is opened with the type from the link. The function stays the same
  // between renders until the router, the scene or that type changes.
  const drawDocument = useCallback(
    ({ item: { id, type = tab, title, author } }: { item: BusinessDocument }) => (
      <ArticleLine
        title={title}
        author={author}
        onPress={() => router.open(articleScene, articleParams(type, 'collection', id))}
      />
    ),
    [router, articleScene, tab],
  );
  return (
    <View style={local.page}>
      <View style={local.header}>
        <ArticleSearchField
          keywords={keywords}
          store={store}
          changeKeyWords={search}
          loadData={load}
        />
      </View>
      <SimplePagedList
        store={{ ...store, records, total: records.length }}
        load={load}
        refresh={refresh}
        style={local.list}
        empty={keywords ? '没有找到相关收藏' : '还没有收藏文章'}
        itemView={drawDocument}
      />
    </View>
  );
}

export const collectionScene = scene({
  key: 'collection',
  title: '收藏',
  screen: ArticleCollectionScreen,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  list: { backgroundColor: Theme.WHITE },
  header: { flexDirection: 'row', padding: Theme.PADDING_MD },
});
