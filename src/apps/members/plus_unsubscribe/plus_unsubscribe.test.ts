/*
 * Tests the cancelling of PLUS memberships through the whole mini app, in a browser with a
 * simulated back-end. `open` must come first, since it starts the host and the app. For a refund,
 * a test picks a card from the sample data, gets to the filled form through `search`,
 * `openSummary` and `fillForm`, and sends it with `confirm`. It then checks the page, and often
 * also the stored terms and the requests. The last tests cover the list of cancelled memberships:
 * its receipts, paging and reloading.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { memberNo } from '#host/backend/members.ts';
import { type PlusCard, plusCards, unsubscriptions } from '#host/backend/plus.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  changeAnswers,
  expectText,
  type HostSettings,
  interceptRequests,
  moveClockByMinutes,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
  timedOut,
} from '#host/testing.tsx';

/**
 * Matches the summary but not the benefit lists: in `member_info/buy_info/7.json` no digits follow
 * `member_info/`.
 */
const summaryRequest = /^GET .*member_info\/\d+\.json/;

async function open(settings?: HostSettings) {
  // Taking a picture returns a fixed text, so no camera is needed. `functions` stands after the
  // spread and replaces any that `settings` brings.
  const host = playHost({ ...settings, functions: { takePicture: async () => 'cGljdHVyZQ==' } });
  await openMiniApp('PlusMemberApp');
  const { db } = host.backend;
  /** The requests that have reached the back-end. */
  const received = (method: string, part: string) =>
    host.requests.filter((request) => request.method === method && request.path.includes(part));
  // The cards are read once, before a test acts. The tests look at `card.terms` again after a
  // refund, so they rely on these same objects showing the change.
  return { ...host, db, cards: plusCards(db), received };
}

const search = async (keywords: string) => {
  await page.getByRole('textbox', { name: '请输入会员号或手机号搜索' }).fill(keywords);
  await press('搜索');
};

async function openSummary({ member }: PlusCard) {
  await search(member.phone);
  await press('退订会员权益');
  await expectText('开通金额：');
}

/** Opens the refund form of a member, filled in. */
async function fillForm(card: PlusCard) {
  await openSummary(card);
  // This button has the same text as the one that led to the summary. `openSummary` therefore has
  // to wait for 开通金额： first, or this press could hit the earlier button again.
  await press('退订会员权益');
  await page.getByLabelText('退款金额').fill('99.50');
}

async function confirm() {
  await press('确定退订');
  await expectText('提交退订会员权益?');
  // Even a double press sends only one refund.
  await page.getByRole('button', { name: '确认退订' }).dblClick();
}

/**
 * With two terms a test can see that a refund removes the last and keeps the first.
 */
const isRenewed = ({ terms }: PlusCard) => terms.length === 2;

test('a refund cancels the last term, and the back key skips the form', async () => {
  const { db, cards, received } = await open();
  const card = cards.find(isRenewed)!;
  // Both terms are kept here before the refund, because afterwards `card.terms` holds only the
  // first.
  const [first, last] = card.terms;
  await fillForm(card);
  const amount = page.getByLabelText('退款金额');
  // None of these is an amount: nothing at all, a negative number, a point without digits, and a
  // number with two points.
  for (const text of ['', '-5', '.', '1.2.3']) {
    await amount.fill(text);
    await expect.element(page.getByRole('button', { name: '确定退订' })).toBeDisabled();
  }
  await amount.fill('0.505');
  // The third decimal is cut off. Rounding up would give 0.51.
  await expect.element(amount).toHaveValue('0.50');
  await press('上传小票');
  await press('拍照');
  // The button disappears once there is a receipt. The test waits for that before it sends the
  // form, as the request must carry `upload-1`.
  await expect.element(page.getByRole('button', { name: '上传小票' })).not.toBeInTheDocument();
  await press('确定退订');
  const { member } = card;
  await expectText(new RegExp(`^会员号：${memberNo(member)}\\(${member.name}\\)退款金额：¥0.50`));
  // Cancelling must leave the form filled in, because `confirm` presses the same button again
  // without new input.
  await press('取消');
  await confirm();
  await expectText('完成退订,跳转到已退详情页面');
  await expectText('已退权益订单详情');

  expect(card.terms).toEqual([first]);
  expect(unsubscriptions(db)[0]).toMatchObject({ term: last, refund: { total: '0.50' } });
  // An array in `toMatchObject` must also match in length, so this proves that the double press in
  // `confirm` sent one request.
  expect(received('PUT', 'recede')).toMatchObject([
    { body: { opts: { id: card.id, end_date: last!.to, recede_image: 'upload-1' } } },
  ]);
  await expectText('0.50元');
  // From the details the back key leads to the list of cancelled memberships, not to the form that
  // was already sent. The next press then reaches the page with the term that is left.
  pressBackKey();
  await expect.element(page.getByRole('heading', { name: '已退订列表' })).toBeVisible();
  await pauseBetweenPresses();
  pressBackKey();
  await expectText(`${first!.from}至${first!.to}`);
});

test.each([
  ['answer', true],
  ['request', false],
])('a refund whose %s got lost is given once', async (_, isReceived) => {
  const { backend, cards, received } = await open();
  const card = cards.find(isRenewed)!;
  await fillForm(card);
  // The 1 at the end limits this to the first PUT. The case of the lost request needs the second
  // one to get through.
  interceptRequests(
    backend,
    /^PUT/,
    async (forward) => {
      // In the first case the back-end carries out the refund and only its answer is lost. In the
      // second case nothing reaches it. The app sees the same timeout both times.
      if (isReceived) await forward();
      return timedOut;
    },
    1,
  );
  await confirm();
  await expectText(/没有收到结果，请核对后再试/);
  await press('确认');
  // The next press sends again only after a minute, because the first request may still arrive.
  moveClockByMinutes(2);
  await confirm();
  // The question appears only if the back-end already has the refund. Declining it opens the
  // details of that refund instead of sending another.
  if (isReceived) {
    await expectText(/已退订该会员到.*为止的PLUS。\s*还要再提交一份吗？/);
    await press('不用了');
  }
  await expectText('已退权益订单详情');
  await expectText('99.50元');
  expect(card.terms).toHaveLength(1);
  // One request arrives in both cases: the first if its answer was lost, the second if the first
  // request was lost.
  expect(received('PUT', 'recede')).toHaveLength(1);
});

// A refusal is a definite result, whether it comes as status 422 or as 200 with `success: false`.
// Unlike after a timeout, the form can be sent again without moving the clock.
test.each([
  ['android', { status: 422, body: { message: '财务已锁定' } }],
  ['ios', { status: 422, body: { message: '财务已锁定' } }],
  ['android', { status: 200, body: { success: false, message: '财务已锁定' } }],
] as const)(
  'a refund that was refused can be sent again at once (%s, %j)',
  async (platform, refusal) => {
    const { backend, cards } = await open({ platform });
    interceptRequests(backend, /^PUT/, () => refusal, 1);
    const card = cards.find(isRenewed)!;
    await fillForm(card);
    await confirm();
    await expectText(/^财务已锁定$/);
    // The refused request must not have touched the terms; only the second one removes a term.
    expect(card.terms).toHaveLength(2);
    await press('确认');
    await confirm();
    await expectText('99.50元');
    expect(card.terms).toHaveLength(1);
  },
);

test('rewards without a sum are not shown as 0', async () => {
  const { backend, cards } = await open();
  changeAnswers(backend, summaryRequest, (member) =>
    Object.assign(member, { plus_group_unused_sum: null, plus_coupon_unused_count: null }),
  );
  await fillForm(cards[0]!);
  // Both sentences must appear without a number, as the answer holds null for the sum and for the
  // count.
  await expectText(/并收回没有提现的分销奖励/);
  await expectText(/收回没有使用的优惠券和兑换券/);
});

test('the savings of a member without any sums are not shown as 0', async () => {
  const { backend, cards } = await open();
  // Changes the answer in place, so nothing has to be returned.
  changeAnswers(backend, summaryRequest, (member) => {
    for (const name of ['plus_bean_sum', 'plus_coupon_sum', 'referee_sum', 'group_sum']) {
      member[name] = null;
    }
  });
  await openSummary(cards[0]!);
  await expectText(/^已经累计为该会员节省: ?-/);
});

test('after the refusal "wrong_state" the summary shows again, newly loaded', async () => {
  const { cards, requests } = await open({
    answers: {
      'PUT /plus_member/member_info/:id/recede_member.json': () =>
        refuse(422, '该会员正在退订中', 'wrong_state'),
    },
  });
  const card = cards[0]!;
  await fillForm(card);
  await confirm();
  await expectText('该会员正在退订中');
  await press('确认');
  await expectText('开通金额：');
  // The newest request must be the one for the summary. This shows that it was loaded after the
  // refusal and not just drawn again from what was known.
  expect(requests.at(-1)!.path).toBe(`/plus_member/member_info/${card.id}.json`);
});

test('a new receipt is recorded, and the details are loaded again', async () => {
  const { db, requests } = await open();
  await press('已退订列表');
  // The first row is taken to be `unsubscriptions(db)[0]`, whose id the paths below must contain.
  await page.getByRole('button', { name: '查看退订详情' }).first().click();
  await expectText('退订金额：');
  await press('更新小票');
  await press('从手机相册选择');
  await expectText('上传成功');
  // Only the last two requests count, since opening the list and the details has sent others
  // before. Their order matters: details loaded before the receipt is recorded would still show
  // the old one.
  await expect
    .poll(() => requests.slice(-2).map(({ method, path }) => `${method} ${path}`))
    .toEqual([
      `POST /plus_member/member_unsubscribe/upload_img/${unsubscriptions(db)[0]!.id}.json`,
      `GET /plus_member/member_unsubscribe/${unsubscriptions(db)[0]!.id}.json`,
    ]);
  expect(unsubscriptions(db)[0]!.refund.image).toBe('upload-1');
});

test('the next page belongs to the search, and a new search starts at the first', async () => {
  const { received } = await open();
  const requestedPages = () =>
    received('GET', 'member_unsubscribe.json').map(({ path }) => {
      // Shortens each request to its keywords and page, such as `139 2`. Without keywords the text
      // starts with a space, as in ` 1`.
      const query = new URLSearchParams(path.split('?')[1]);
      return `${query.get('keywords')} ${query.get('page[index]')}`;
    });
  const scrollUntilRequested = (pages: string[]) =>
    expect
      .poll(() => {
        // Stops scrolling once all pages were requested: otherwise the list would request the next one.
        const isRequested = requestedPages().length >= pages.length;
        // Until the first rows are drawn there is no last element, and `?.` lets the poll simply
        // try again.
        if (!isRequested) page.getByText('查看退订详情').elements().at(-1)?.scrollIntoView();
        return requestedPages();
      })
      .toEqual(pages);
  await press('已退订列表');
  await scrollUntilRequested([' 1', ' 2']);
  await search('139');
  // A page number carried over from the earlier list would show up here as `139 3`.
  await scrollUntilRequested([' 1', ' 2', '139 1', '139 2']);
});

test('pulling the list of unsubscribed members down shows all of them', async () => {
  const { received } = await open();
  const requestedKeywords = () =>
    received('GET', 'member_unsubscribe.json').map(({ path }) =>
      new URLSearchParams(path.split('?')[1]).get('keywords'),
    );
  await press('已退订列表');
  await search('139');
  // The search must have been requested before the pull, or the third request could not be told
  // from it.
  await expect.poll(requestedKeywords).toEqual(['', '139']);
  // A wheel turned upwards stands for the pull. It is dispatched on a text within a row, so it
  // must bubble to reach the list around it.
  const pull = new WheelEvent('wheel', { deltaY: -300, bubbles: true });
  const row = page.getByText('查看退订详情').first();
  // `element()` below looks only once and throws if it finds nothing, so the row has to be there
  // first.
  await expect.element(row).toBeVisible();
  row.element().dispatchEvent(pull);
  await expect.poll(requestedKeywords).toEqual(['', '139', '']);
  // The field must be emptied too, or it would show a search that the list no longer follows.
  await expect.element(page.getByRole('textbox')).toHaveValue('');
});
