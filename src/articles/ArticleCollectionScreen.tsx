/*
 * Lists the user's collected articles, with a search field above them. A new search changes the
 * `search` state, whose effect dispatches a load, and the store's answer decides whether a
 * spinner, an error or the list is drawn. Pressing a row opens the article.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ErrorIndicator } from '../components/ErrorIndicator';
import { LoadEmptyView } from '../components/LoadEmptyView';
import { LoadingView } from '../components/LoadingView';
import { isEmpty, PagedList } from '../components/PagedList';
import { noop } from '../shell/common/noop';
import { Theme } from '../shell/common/theme';
import { useRouter, useSceneReturn } from '../shell/router/hooks';
import { ArticleLine } from './ArticleLine';
import { ArticleSearchField } from './ArticleSearchField';
import { articleParams } from './article_links';
import { type ArticleUser, BusinessArticleActions, type collection } from './documents';

const { CollectionAction } = BusinessArticleActions;

interface ArticleCollectionScreenProps {
  user: ArticleUser;
  /** `currentTab` limits the list to documents of one type. */
  params?: { currentTab?: string };
}

/** The business articles that the user has collected. */
export function ArticleCollectionScreen({ user, params }: ArticleCollectionScreenProps) {
  const tab = params?.currentTab;
  const router = useRouter();
  const dispatch = useDispatch();
  const store = useSelector(
    (state: { collection: ReturnType<typeof collection> }) => state.collection,
  );
  // Kept in an object so that searching for the same words again still loads: each `setSearch`
  // makes a new object, while an equal string would not run the effect.
  const [search, setSearch] = useState({ keywords: '' });
  const { keywords } = search;

  // `void` drops the result of `dispatch`, because an effect may return nothing but a cleanup
  // function.
  const load = () => void dispatch(CollectionAction.loadCollection({ user, tab, keywords }));
  useEffect(load, [search]);
  // A refresh knows no keywords.
  const refresh = () => {
    // With keywords the refresh repeats the search. Otherwise the refreshed list would no longer
    // match the words in the field.
    if (keywords) load();
    else dispatch(CollectionAction.refreshCollection({ user, tab }));
  };
  useSceneReturn(refresh);

  // `result` can be missing, for example before an answer has arrived, and then the list counts as
  // empty.
  const records = store.result?.records ?? [];
  // `total` equals the number of rows at hand, so by this count the list is complete. That fits
  // `loadMore`, which does nothing here.
  const rows = { ...store, records, total: records.length };
  // Loading comes before an error, and an error before the list, so old rows are hidden in both
  // cases. A row without a `type` of its own takes the one from `tab` for its link.
  return (
    <View style={local.page}>
      <View style={local.header}>
        <ArticleSearchField
          keywords={keywords}
          store={store}
          changeKeyWords={(text = '') => setSearch({ keywords: text })}
          loadData={load}
        />
      </View>
      {store.loading ? (
        <LoadingView />
      ) : store.error ? (
        <ErrorIndicator message={store.error} onRetry={load} style={local.page} />
      ) : (
        <PagedList
          store={rows}
          refresh={refresh}
          loadMore={noop}
          ListEmptyComponent={
            isEmpty(rows) ? (
              <LoadEmptyView message={keywords ? '没有找到相关收藏' : '还没有收藏文章'} />
            ) : null
          }
          renderItem={({ item: { id, type = tab, title, author } }) => (
            <ArticleLine
              title={title}
              author={author}
              onPress={() => router.open('article', articleParams(type, 'collection', id))}
            />
          )}
        />
      )}
    </View>
  );
}

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  header: { flexDirection: 'row', padding: Theme.PADDING_MD },
});
