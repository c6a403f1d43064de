/*
 * Uses the article list in a browser as a reader would, on sample answers of the back-end.
 * `openList` starts the app and returns its host, whose `requests` and `calls` record what the app
 * has asked of the back-end and of the host. The tests act on the page, wait for a text that shows
 * the step has ended, and then compare texts or these records. `listRequests` reduces the requests
 * to short lines, so an expected list fixes their number and order too.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { BackendRequest } from '#host/backend/index.ts';
import { expectText, press } from '#host/testing.tsx';
import { openArticles } from './testing';

const LIST = 'GET /gbj/api/global_backend/:org/velora/documents.json';

/** Opens the list with the sample articles, or with these ones. */
function openList(articles?: object[]) {
  // An empty array still replaces the sample answer; only a missing argument keeps it. `total`
  // equals the number of rows, so the first page is already the whole list.
  const answers = articles && { [LIST]: () => ({ records: articles, total: articles.length }) };
  return openArticles('home', {}, { answers });
}

/** The type, keywords, order and page of each request for a list, such as `case 会 most 2`. */
const listRequests = (requests: BackendRequest[]) =>
  requests
    .map(({ path }) => new URL(path, 'http://host').searchParams)
    .filter((query) => query.has('sort_type'))
    .map((query) =>
      ['type', 'keywords', 'sort_type', 'page'].map((name) => query.get(name)).join(' '),
    );

// Two spaces in an expected line stand for empty keywords. Choosing 会员经营 and then pressing Enter
// may ask for it just once, and the `usage` tab must be back at `default`.
test('another tab starts without the sort order and the keywords of the last one', async () => {
  const { requests } = openList();
  await expectText('1 月经营方案：年货囤够，宝宝过暖年');
  await expect.element(page.getByText('综合排序')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '优秀案例' }).click();
  await press('综合排序');
  await press('最多访问');
  await page.getByRole('search').click();
  await press('会员经营');
  await page.getByPlaceholder('搜索').click();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('search', { name: '搜索：会员经营' })).toBeVisible();
  await page.getByRole('tab', { name: '业务玩法' }).click();
  await expectText('会员生日提醒怎么用，才不会让人烦');
  expect(listRequests(requests)).toEqual([
    'solution  default 1',
    'case  default 1',
    'case  most 1',
    'case 会员经营 most 1',
    'usage  default 1',
  ]);
});

test('scrolling loads further pages until the list is complete', async () => {
  const { requests } = openList();
  await expectText('1 月经营方案：年货囤够，宝宝过暖年');
  await expect
    .poll(() => {
      // Each poll scrolls to the last article drawn so far, so a page that has just arrived is
      // scrolled through in turn until the closing text appears.
      page
        .getByText(/月经营方案/)
        .elements()
        .at(-1)!
        .scrollIntoView();
      return page.getByText('没有更多了').elements().length;
    })
    .toBe(1);
  await expectText('12 月经营方案：年终谢谢你');
  expect(listRequests(requests)).toEqual(['solution  default 1', 'solution  default 2']);
});

test('a row shows the price of its document', async () => {
  openList([
    { id: 1, title: '甲', restriction_type: 'free', master_browse_count: 3, praise_count: 2 },
    { id: 2, title: '乙', restriction_type: 'charge', restriction_params: { cost: '9.90' } },
    {
      id: 3,
      title: '丙',
      restriction_type: 'charge',
      restriction_params: { free: true, cost: 5, free_date: '5月1日' },
    },
  ]);
  // Only one digit before 阅读 is split off, so the counts of readers here need a single digit:
  // `￥9.900阅读` becomes `￥9.90 0阅读`. The rows 乙 and 丙 send no counts and show 0.
  const rows = page.getByRole('button', { name: '阅读' });
  // Puts a space between the price and the number of readers.
  await expect
    .poll(() => rows.elements().map((row) => row.textContent.replace(/\d阅读/, ' $&')))
    .toEqual(['甲免费 3阅读2点赞', '乙￥9.90 0阅读0点赞', '丙限免￥5限免至5月1日 0阅读0点赞']);
});

test('listed documents and the collection open in another mini app', async () => {
  const { calls } = openList();
  await page.getByRole('button', { name: /^1 月经营方案/ }).click();
  await press('我的收藏');
  const center = '/rn.html?app=GoodCaseCenterApp&type=';
  expect(calls).toEqual([
    ['jump', `${center}region_boss_detail&id=101&currentTab=solution&path=solution%2Fhome%2F101`],
    ['jump', `${center}region_boss_collect&currentTab=solution`],
  ]);
});

test('an empty tab says so, and a failed one can be loaded again', async () => {
  const { backend } = openList([]);
  await expectText('此板块没有文章，去其他板块看看吧');
  // The network has to fail before the tab is opened, because opening it sends the request.
  backend.network = 'fail';
  await page.getByRole('tab', { name: '优秀案例' }).click();
  await expectText('重新加载');
  backend.network = 'ok';
  await press('重新加载');
  await expectText('此板块没有文章，去其他板块看看吧');
});

test('submitted keywords are kept once in the history, and cancelling shows the whole list', async () => {
  const { requests } = openList();
  const search = page.getByRole('search');
  const submit = async (text: string) => {
    await search.click();
    await page.getByPlaceholder('搜索').fill(text);
    await userEvent.keyboard('{Enter}');
    // Waits until the search has closed; otherwise the next `submit` could click while the old one
    // is still open.
    await expect.element(page.getByText('取消')).not.toBeInTheDocument();
  };
  // The repeated 会员 must not become a third entry of the history.
  await submit('会员');
  await submit('奶粉');
  await submit('会员');
  await search.click();
  await expectText('常见分类');
  await expect.element(page.getByRole('button', { name: '会员', exact: true })).toBeVisible();
  await press('取消');
  await expect.poll(() => AsyncStorage.getItem('searchHistory')).toBe('["会员","奶粉"]');
  // Further pages are dropped, so each search counts once. The last two lines show that cancelling
  // asks for the list without keywords.
  const searches = listRequests(requests).filter((line) => line.endsWith(' 1'));
  expect(searches.slice(-2)).toEqual(['solution 会员 default 1', 'solution  default 1']);
});

test('a search result highlights the keywords, and opens inside the mini app', async () => {
  // The open bracket in the search text would be invalid in an unescaped regular expression. The
  // capital B shows that matching ignores case while the title keeps its own spelling.
  const title = 'Baby (新) 与 baby (新)';
  const { requests } = openList([{ id: 201, type: 'case', title }]);
  await AsyncStorage.setItem('searchHistory', '["旧"]');
  await page.getByRole('search').click();
  await expectText('旧');
  await press('清空历史搜索');
  await page.getByPlaceholder('搜索').fill('baby (');
  const marked = page.getByText('Baby (', { exact: true });
  await expect.element(marked).toBeVisible();
  await marked.click();
  // This text comes from the sample document, since only the answer for the list is replaced.
  await expectText('县城小店一个月拉新 312 位会员，只靠一张称重表');
  const { record } = requests.at(-1)!.body as { record: object };
  expect(record).toMatchObject({ resource_id: 201, path: 'case/search/201' });
  // Only cancelling or submitting a search saves the history.
  expect(await AsyncStorage.getItem('searchHistory')).toBe('["旧"]');
});
