/*
 * Checks the help center, a single help article and the case center, mostly by driving whole mini
 * apps in a browser against a played host. `playHost` comes before a mini app is opened, since it
 * supplies the answers and records the requests and host calls that the tests look at afterwards.
 * The grouping of articles is tested as a plain function, and the footer of an article with a
 * store that holds only its own part.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { HelpArticleScreen } from './help_articles/HelpArticleScreen';
import { helpArticle } from './help_articles/help_articles';
import { groupIntoSections } from './help_center/sections';

test('articles are grouped by their part of the business, and the first of each group has a heading', () => {
  // The index serves as the id, so the expected ids below show how the rows have moved. The empty
  // code checks that such articles form a section too.
  const rows = ['a', 'b', 'a', '', 'b'].map((business_codes, id) => ({
    id,
    title: '',
    business_codes,
    business_names: `part ${business_codes}`,
  }));
  // Sections follow their first articles: `a` starts at 0, `b` at 1 and the empty code at 3. Row 2
  // therefore moves up behind row 0, and row 4 behind row 1.
  expect(groupIntoSections(rows).map(({ id, heading }) => [id, heading])).toEqual([
    [0, 'part a'],
    [2, undefined],
    [1, 'part b'],
    [4, undefined],
    [3, 'part '],
  ]);
});

test('a search covers all categories, and afterwards the chosen category is still open', async () => {
  const { requests } = playHost();
  await openMiniApp('HelpCenterApp');
  await page.getByRole('tab', { name: '收款通知' }).click();
  await page.getByRole('search').click();
  await expectText('暂无数据...');
  await page.getByRole('textbox').fill('logo');
  await press('怎样上传商户LOGO');
  await expectText(/正方形/);
  // The article was opened from the search, and opening it must also have recorded that this
  // retailer's staff read it.
  const browseRecord = requests.find(({ path }) => path.endsWith('staff_browse_records.json'));
  expect(browseRecord?.body).toMatchObject({ retailer_code: 'hebei001', resource_id: 6 });
  await press('返回');
  await press('取消');
  // This article belongs to the tab chosen at the start. The one found by the search is absent, so
  // the search hasn't changed the category.
  await expectText('怎样短信充值');
  await expect.element(page.getByText('怎样上传商户LOGO')).not.toBeInTheDocument();
});

test('the article of a task tells where to do the task, and going back from a recommended article leads to the host app', async () => {
  const { calls } = playHost();
  // Such a link stands in the boss's list of unfinished tasks.
  const link = { id: 1, from_app: 'dezovodari2', url: 'https://shop.sample.test/settings?step=1' };
  await openMiniApp('HelpCenterArticleApp', link);
  await press('去完成');
  await expectText(`请打开${link.url}进行配置`);
  await press('复制链接');
  await expect.poll(() => calls).toContainEqual(['copy', link.url]);
  await press('怎样完善门店信息');
  await expectText(/报表里/);
  // The button belongs to the task's link, so the recommended article must not inherit it.
  await expect.element(page.getByRole('button', { name: '去完成' })).not.toBeInTheDocument();
  await press('返回');
  // A single press is enough to reach the host, so the first article must not reappear in between.
  await expect.poll(() => calls.at(-1)?.[0]).toBe('back');
});

test.each([
  [{}, '月度经营方案'],
  [{ type: 'region_boss_detail', id: 102, currentTab: 'solution' }, '推荐阅读'],
  [{ type: 'region_boss_collect', currentTab: 'case' }, '还没有收藏文章'],
])('the case center opened with %o shows %s', async (params, text) => {
  playHost();
  await openMiniApp('GoodCaseCenterApp', params);
  await expect.element(page.getByText(text).first()).toBeInTheDocument();
});

test('an article opened from the collection has a dark title on a light bar', async () => {
  const document = { id: 201, title: '县城小店', type: 'case' };
  playHost({
    answers: {
      'GET /gbj/api/global_backend/:org/velora/documents/collection.json': () => ({
        records: [document],
      }),
    },
  });
  await openMiniApp('GoodCaseCenterApp', { type: 'region_boss_collect', currentTab: 'case' });
  await press(/^县城小店/);
  const title = page.getByText('详情', { exact: true });
  await expect.element(title).toHaveStyle({ color: 'rgb(36, 40, 46)' });
});

// Each row holds the flag and the number of headings expected with it.
test.each([
  [false, 1],
  [true, 0],
])(
  'with disabledFooter %s a help article ends with %d lists of recommended articles',
  async (disabledFooter, count) => {
    playHost();
    const props = { id: 1, disabledFooter };
    const store = createMiniAppStore({ parts: [helpArticle] });
    drawMiniApp(store, [{ key: 'article', screen: HelpArticleScreen, props }]);
    // Waits for the date of the article. Otherwise the count of 0 could pass just because nothing
    // had been drawn yet.
    await expectText(/^\d{4}-\d\d-\d\d/);
    expect(page.getByText('推荐阅读').elements()).toHaveLength(count);
  },
);
