/*
 * Drives the article screen in a browser against a test back-end that records the requests, and
 * also records calls that leave the app. Some tests use a sample article of that back-end, others
 * replace the answer for a path to reach a particular state, such as an article off line.
 * Successes are recognised through a spy on the toasts, which all tests share and which is cleared
 * between uses.
 */
import { beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import type { BackendRequest } from '#host/backend/index.ts';
import { fileAddress } from '#host/backend/pictures.ts';
import { expectText, press } from '#host/testing.tsx';
import { Toast } from '#shell/services/toast.ts';
import { openArticles } from './testing';

let toasts: MockInstance<typeof Toast.info>;
// The spy still shows the toasts. Clearing it stops a toast of an earlier test from passing as a
// success here.
beforeEach(() => {
  toasts = vi.spyOn(Toast, 'info').mockClear();
});

const button = (name: string | RegExp) => page.getByRole('button', { name });

/**
 * Key for `answers`, which replaces what the back-end returns for this method and path.
 */
const DETAIL = 'GET /gbj/api/global_backend/:org/velora/documents/:id';
const weighing = '县城小店一个月拉新 312 位会员，只靠一张称重表';
const milk = '临期奶粉从 86 罐降到 3 罐，我们每周五只做 20 分钟';
const firstArticle = { id: '201', currentTab: 'case', path: 'case/home/201' };

/**
 * Reduces the recorded requests to article, operation and comment, so a test can compare the whole
 * sequence at once.
 */
const appraisals = (requests: BackendRequest[]) =>
  requests
    .filter(({ path }) => path.endsWith('/create_appraise.json'))
    .map(({ body }: { body?: any }) => [body.target_id, body.operate_type, body.comment]);

const expectSuccess = async () => {
  // On a busy machine the toast may be gone before a look at the screen finds it.
  await expect.poll(() => toasts.mock.lastCall?.[0]).toBe('操作成功');
  // Waits for the toast to leave and then forgets it, so the next call can only be satisfied by a
  // new toast.
  await expect.element(page.getByText('操作成功')).not.toBeInTheDocument();
  toasts.mockClear();
};

test('praise stays with its article after another article was opened', async () => {
  const { requests } = openArticles('article', firstArticle);
  // The button's label contains the count: 149 before the praise, 150 after it, and 149 again once
  // it is withdrawn.
  await press('点赞，149');
  await expectSuccess();
  // Puts a second article into the store. The first must still show its own 150 on return.
  await button(milk).click();
  await expect.element(page.getByRole('heading', { name: milk })).toBeVisible();
  await press('返回');
  await press('点赞，150');
  await expect.element(button('点赞，149')).toBeVisible();
  expect(appraisals(requests)).toEqual([
    ['201', 'praise', undefined],
    ['201', 'init', undefined],
  ]);
});

test('criticism needs a comment, and a second press takes it back', async () => {
  const { requests } = openArticles('article', firstArticle);
  await press('提建议');
  // The empty form sends nothing, which the list of two requests at the end confirms.
  await press('提交');
  await expectText('请填写建议');
  const input = page.getByPlaceholder('留下您的宝贵意见吧~');
  await input.fill('字'.repeat(200));
  await input.click();
  // Moves the cursor to the end, where the field refuses a 201st character.
  await userEvent.keyboard('{Control>}{End}{/Control}多');
  // The text stays after a cancel.
  await press('取消');
  await press('提建议');
  await press('提交');
  await expectSuccess();
  // Withdrawing needs no form: the press alone sends 'init', without a comment.
  await press('提建议');
  await expectSuccess();
  // Exactly 200 characters arrive, so the extra one was not accepted.
  expect(appraisals(requests)).toEqual([
    ['201', 'criticize', '字'.repeat(200)],
    ['201', 'init', undefined],
  ]);
});

// Covers a refusal with a reason, one with an empty reason that falls back to a general text, and
// an answer that arrives normally but says `success: false`.
test.each([
  ['只有本人可以操作', () => refuse(403, '只有本人可以操作')],
  ['操作失败', () => refuse(403, '')],
  ['文章已下线', () => ({ success: false, message: '文章已下线' })],
])('a refused operation shows its reason and changes nothing: %s', async (message, answer) => {
  const path = 'POST /gbj/api/global_backend/:org/velora/documents/:id/create_appraise.json';
  openArticles('article', firstArticle, { answers: { [path]: answer } });
  await press('收藏，65');
  await expectText(message);
  await press('确认');
  // The count is still 65, so the refused operation left no trace on the screen.
  await expect.element(button('收藏，65')).toBeVisible();
});

test('an article that failed to load can be loaded again, and stays when another article fails', async () => {
  // The network fails from the start, so there is no stored article to fall back on.
  const { backend } = openArticles('article', firstArticle, { network: 'fail' });
  await expectText('重新加载');
  backend.network = 'ok';
  await press('重新加载');
  await expectText(weighing);
  // Now the first article is stored and just the second fails. Going back must show the first one
  // in spite of the later failure.
  backend.network = 'fail';
  await button(milk).click();
  await expectText('重新加载');
  await press('返回');
  await expectText(weighing);
});

test('an empty answer counts as a failure to load', async () => {
  openArticles('article', firstArticle, { answers: { [DETAIL]: () => null } });
  await expectText('重新加载');
});

test('the table of contents scrolls to a heading and opens recommended articles', async () => {
  openArticles('article', firstArticle);
  await press('目录');
  await button('第三次称重才问一句').click();
  const heading = page.getByText('第三次称重才问一句').first();
  // Scrolling takes time, so the position is polled. A top below 120 pixels means that the heading
  // has moved to the upper part of the screen.
  await expect.poll(() => heading.element().getBoundingClientRect().top).toBeLessThan(120);
  await press('目录');
  await page.getByRole('tab', { name: '相关推荐' }).click();
  // The article itself also has a button with this title, so the last match is taken to press the
  // one in the sheet.
  await button(milk).last().click();
  await expect.element(page.getByRole('heading', { name: milk })).toBeVisible();
});

test('a help article opens in its own mini app', async () => {
  const { calls } = openArticles('article', firstArticle);
  // A help article does not open in the article scene. It leaves by a jump, with its id appended
  // to the address.
  await button('使用帮助：怎样校验门店信息').click();
  expect(calls).toEqual([['jump', '/rn.html?app=HelpCenterArticleApp&id=1']]);
});

/**
 * The address has a query with '&' on purpose: unless it is encoded, 'b=2' would become a
 * parameter of the player's page.
 */
const video = { snapshot_url: 'https://a.test/1.png', source_url: 'https://a.test/1.mp4?a=1&b=2' };
const offer = {
  restriction_type: 'charge',
  restriction_params: { free: true, cost: 5, free_date: '5月1日' },
};

test('an article that was taken off line shows what else there is to read', async () => {
  // The answer includes text, video and offer, so their absence below results from the offline
  // state and not from missing data.
  const answer = {
    id: 7,
    title: '旧文',
    state: 'offline',
    content: '<p>正文</p>',
    video,
    ...offer,
    document_associations: [{ snapshot_id: 8, associated_type: 'case', title: '另一篇' }],
  };
  openArticles('article', { id: 7, currentTab: 'case' }, { answers: { [DETAIL]: () => answer } });
  await expectText('文章已下线，看看其他文章吧');
  await expectText('另一篇');
  for (const text of ['正文', '限免至5月1日']) {
    await expect.element(page.getByText(text)).not.toBeInTheDocument();
  }
  await expect.element(button('播放视频')).not.toBeInTheDocument();
  await expect.element(button(/^收藏/)).not.toBeInTheDocument();
});

test('a picture opens in the viewer, and the video in the player', async () => {
  const picture = (id: string) => `<p><img src="${fileAddress(id)}"/></p>`;
  // Two pictures with text between them show that the viewer collects pictures from the whole
  // article: pressing the second gives '2 / 2'.
  const content = `${picture('poster-1')}<p>字</p>${picture('poster-2')}`;
  const answer = { id: 7, title: '图', state: 'online', content, video, ...offer };
  const { calls } = openArticles(
    'article',
    { id: 7, currentTab: 'case' },
    { answers: { [DETAIL]: () => answer } },
  );
  await expectText('限免至5月1日');
  await press('播放视频');
  const address = encodeURIComponent(video.source_url);
  expect(calls).toEqual([
    ['jump', `/rn.html?app=PlayerApp&video_url=${address}&orientation=landscape`],
  ]);
  // The article has no attachments.
  await expect.element(button('附件')).not.toBeInTheDocument();
  await press('查看第2张图片');
  await expectText('2 / 2');
});

const succeed = async () => true;
/**
 * Rejects with a plain string instead of an Error, and its text must still reach the alert.
 */
const cancel = () => Promise.reject('用户取消了分享');

// Each case names the file, the fields derived from its name, the outcome of the share and the
// message that the user sees.
test.each([
  [
    '讲解.第2讲.mp4',
    { type: 'Video', fileExtension: 'mp4', description: '讲解.第2讲' },
    succeed,
    '分享成功',
  ],
  // Only an ending in small letters counts as a video.
  ['讲解.MP4', { type: 'file', fileExtension: 'MP4', description: '讲解' }, succeed, '分享成功'],
  ['说明', { type: 'file', fileExtension: '', description: '说明' }, cancel, '用户取消了分享'],
])('sharing the attachment %s', async (name, file, shareToWeChat, message) => {
  const url = 'https://a.test/file';
  const answer = { id: 7, title: '文', state: 'online', files: [{ name, url }] };
  const { calls } = openArticles(
    'article',
    { id: 7, currentTab: 'case' },
    { answers: { [DETAIL]: () => answer }, functions: { shareToWeChat } },
  );
  await press('附件');
  await press(`分享到微信：${name}`);
  await expectText(message);
  // The title keeps the full file name, while the description comes without the extension.
  const shared = { scene: 'session', title: name, url, ...file };
  expect(calls).toMatchObject([['shareToWeChat', shared]]);
});
