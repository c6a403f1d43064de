/*
 * Tests the store of the articles without any screen. `play` sets up a host whose answers come
 * from one function, and a store that holds only the articles part. The tests dispatch actions and
 * poll the state, because answers arrive later; the recorded requests show which paths and queries
 * the actions lead to.
 */
import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import * as documents from './documents';

const { HomeAction, ArticleAction, CollectionAction } = documents.BusinessArticleActions;
/**
 * The organisation code `a/b` contains a slash, which must be sent as `%2F` so that it does not
 * split the path.
 */
const documentsPath = '/gbj/api/global_backend/a%2Fb/velora/documents';
const user = { id: 5, org: { code: 'a/b' } };

/**
 * Lists and single documents get the same `answer`, so a test that uses both has to tell them
 * apart by the query.
 */
function play(answer: (query: Record<string, string>) => unknown) {
  const { requests } = playHost({
    answers: {
      'GET /gbj/api/global_backend/:org/velora/documents.json': ({ query }) => answer(query),
      'GET /gbj/api/global_backend/:org/velora/documents/:id': ({ query }) => answer(query),
    },
  });
  const store = createMiniAppStore(documents.articlesPart);
  const state = (): any => store.getState();
  return { store, state, requests };
}

// Business `mall` keeps the name of its first row, 微商城, although document 3 calls it 商城. Document
// 4 has no business and lands in a section without a name. Document 5 joins `records` but no
// section.
test('only the documents of the first page are grouped by business', async () => {
  const pages: Record<string, object[]> = {
    1: [
      { id: 1, business_code: 'mall', business_names: '微商城' },
      { id: 2, business_code: 'member', business_names: '会员经营' },
      { id: 3, business_code: 'mall', business_names: '商城' },
      { id: 4 },
    ],
    2: [{ id: 5, business_code: 'mall' }],
  };
  const { store, state, requests } = play(({ page }) => ({ records: pages[page!], total: 5 }));
  const query = { tab: 'case', keywords: '', sort_type: 'default', user };
  store.dispatch(HomeAction.searchHome(query));
  // The first page must have arrived before the second is requested, as the second is added to its
  // records.
  await expect.poll(() => state().studyHome.loaded).toBe(true);
  store.dispatch(HomeAction.loadMoreHome({ ...query, page: 2 }));
  await expect.poll(() => state().studyHome.records.length).toBe(5);
  const sections: documents.ArticleSection[] = state().studyHome.sections;
  expect(sections.map(({ name, data }) => [name, ...data.map(({ id }) => id)])).toEqual([
    ['微商城', 1, 3],
    ['会员经营', 2],
    ['', 4],
  ]);
  expect(requests.map(({ path }) => path)).toEqual(
    [1, 2].map(
      (page) => `${documentsPath}.json?type=case&keywords=&sort_type=default&page=${page}&limit=10`,
    ),
  );
});

// The order of the replacements matters: `&lt;、` goes first, giving a space. If every 、 were
// replaced first, `&lt;,` would remain in the text.
test('loading a document replaces "<、" with a space and any other "、" with a comma, but a refresh replaces nothing', async () => {
  const content = '<p>奶粉&lt;、尿裤、湿巾</p>';
  const { store, state, requests } = play(() => ({ id: 7, content }));
  const query = { id: 7, currentTab: 'case', user };
  store.dispatch(ArticleAction.loadArticle(query));
  await expect.poll(() => state().article[7]?.content).toBe('<p>奶粉 尿裤,湿巾</p>');
  store.dispatch(ArticleAction.refreshArticle(query));
  await expect.poll(() => state().article[7].content).toBe(content);
  // `need_browse` is not set in the query, and so it is absent from the address.
  expect(requests[0]?.path).toBe(`${documentsPath}/7?user_id=5&type=case`);
});

test('an answer without a list has no documents', async () => {
  const { store, state } = play(() => ({}));
  const query = { user, tab: 'case', keywords: '', sort_type: 'default' };
  store.dispatch(HomeAction.loadHome(query));
  store.dispatch(CollectionAction.loadCollection(query));
  const empty = { loaded: true, sections: [] };
  await expect.poll(state).toMatchObject({ studyHome: empty, collection: empty });
});

test('a failed search of the collection removes the previous result', async () => {
  const { store, state } = play(({ keywords }) => {
    if (keywords === '坏') refuse(500, '查询失败');
    return { records: [{ id: 1 }] };
  });
  const search = (keywords: string) =>
    store.dispatch(CollectionAction.searchCollection({ user, tab: 'case', keywords }));
  search('好');
  // The good result must be in the state first, or its absence at the end would prove nothing.
  await expect.poll(() => state().collection.result?.records).toMatchObject([{ id: 1 }]);
  search('坏');
  await expect.poll(() => state().collection.error).toBe('查询失败');
  expect(state().collection).toMatchObject({ loading: false });
  expect(state().collection.result?.records).toBeUndefined();
});
