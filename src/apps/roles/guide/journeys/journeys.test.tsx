/*
 * Plays the journey scenes in a browser against a simulated host and back-end. `open` draws one
 * scene, with the answers that a test supplies for certain requests, and returns the recorded
 * requests and host calls. Tests then press through the scenes and check the visible text, the
 * requests or the calls to WeChat. The lines of `guidePrizeLines` are checked directly, without a
 * scene.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { type Area, type Call, refuse } from '#host/backend/area.ts';
import { launchProps } from '#host/modules/launch.ts';
import {
  expectText,
  holdRequests,
  loseAnswers,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import type { Scene } from '#shell/router/router.ts';
import { journeyAwardListScene } from './CommerceJourneyAwardList';
import { journeyHomeScene } from './CommerceJourneyHome';
import { journeyMemberScene } from './CommerceJourneyMemberDetail';
import { journeyMemberListScene } from './CommerceJourneyMemberList';
import { guidePrizeLines } from './guide_prize';
import type { JourneyEvent } from './journey_records';
import { journeysPart } from './journeys';

const BASE = '/api/commerce_journey/retailers/:org/guides/:guide/journeys/:journey' as const;
/**
 * Stands in the request paths as the guide's id.
 */
const PHONE = '13805713542';
const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

/** Opens a scene of the guides' app on the sample back-end. */
function open<Params>(scene: Scene<{ params: Params }>, params: Params, answers?: Area) {
  // The host has to be there before the app is drawn, because a scene sends its first requests at
  // once.
  const host = playHost({ user: 'guide', answers });
  const App = miniApp({ parts: [journeysPart], scenes: [{ ...scene, props: { params } }] });
  draw(<App {...launchProps({ platform: 'android', hostApp: 'velora', user: 'guide' })} />);
  const requestsTo = (path: string) =>
    host.requests.map((request) => request.path).filter((one) => one.includes(path));
  // A function, so that polling sees calls made after `open` has returned.
  const shareCalls = () => host.calls.filter(([ability]) => ability === 'shareToWeChat');
  return { ...host, requestsTo, shareCalls };
}

/** Goes back from the scene that shows this text. */
async function leave(text: string) {
  await pauseBetweenPresses();
  // Scenes below the top one can still be in the document, so the last back button is the one to
  // click. Waiting for the text to go makes sure that the scene is closed before the next step.
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect.element(page.getByText(text)).not.toBeInTheDocument();
}

/**
 * Puts the id from the path into the title, which later tells which journey was shared.
 */
const journey = ({ params }: Call) => ({
  activity_code: params.journey,
  share_params: { title: `活动${params.journey}`, url: 'https://sample.test' },
});

test('a journey’s home shares its own journey after a visit to another one', async () => {
  const { shareCalls } = open(
    journeyHomeScene,
    { journeyId: 'A', journeyLabel: '安朵' },
    {
      [`GET ${BASE}.json`]: journey,
      [`GET ${BASE}/members.json`]: () => ({
        items: [{ id: 1, tl_id: 49002, member_no: '9002', name: '周小满' }],
        total: 1,
      }),
      // The member belongs to journey B although the home shows A, so the press on the activity
      // opens the other journey.
      [`GET ${BASE}/members/:id.json`]: () => ({
        tl_id: 49002,
        member_no: '9002',
        journeys: [{ retailer_activity: { label: '晨芽' }, activity_code: 'B' }],
      }),
    },
  );
  await press(/查看全部/);
  await press(/周小满/);
  await press('活动详情');
  await expectText('晨芽活动政策');
  // Closes the policy, the member and the list in that order, back to the home of A.
  for (const text of ['晨芽活动政策', '会员备注', '去联系Ta']) await leave(text);
  await press('分享活动');
  await press('分享给好友');
  await expect
    .poll(shareCalls)
    .toEqual([['shareToWeChat', expect.objectContaining({ title: '活动A', scene: 'session' })]]);
});

test('sharing a journey that failed to load shows a notice and loads it again', async () => {
  // Read anew at each request, so changing it affects only later ones.
  let isDown = true;
  const { shareCalls } = open(
    journeyHomeScene,
    { journeyId: 'A' },
    { [`GET ${BASE}.json`]: (call: Call) => (isDown ? refuse(500, '') : journey(call)) },
  );
  await expectText('今日旅程动态');
  // Gives the first request the time to fail.
  await wait(100);
  isDown = false;
  // This press finds no content, so it starts a new load and shows the notice. The next press
  // finds the content and opens the sheet.
  await press('分享活动');
  await expectText('活动内容正在加载，请稍后再试');
  await press('分享活动');
  await press('分享到朋友圈');
  await expect.poll(shareCalls).toHaveLength(1);
});

test('a late answer for another period is ignored', async () => {
  open(
    journeyAwardListScene,
    { journeyId: 'A', dateType: 'today', awardType: 'all' },
    {
      [`GET ${BASE}/rewards.json`]: async ({ query }: Call) => {
        // Today's answer takes 300 ms and the month's none, so the older request is answered last.
        await wait(query.period === 'today' ? 300 : 0);
        return [{ order_no: `小票${query.period}`, reward_type: 'journey', reward_amount: 12.5 }];
      },
    },
  );
  await page.getByRole('tab', { name: '本月' }).click();
  await expectText('小票current_month');
  await expectText('12.50');
  // Longer than the 300 ms of the late answer. Without this wait the check would pass before that
  // answer came.
  await wait(400);
  await expect.element(page.getByText('小票today')).not.toBeInTheDocument();
});

test('the next pages search for the submitted text, not for what was typed since', async () => {
  const { requestsTo } = open(
    journeyMemberListScene,
    { journeyId: 'A/B', dateType: 'lack_n_to_arrive' },
    {
      // Two pages of 10 and one of 5 make the total of 25. The names repeat the keywords, so each
      // row shows which search found it.
      [`GET ${BASE}/members.json`]: ({ query }: Call) => ({
        items: Array.from({ length: query.page === '3' ? 5 : 10 }, (_, index) => ({
          id: `${query.page}-${index}`,
          name: `${query.keywords}${query.page}-${index}`,
        })),
        total: 25,
      }),
    },
  );
  const field = page.getByPlaceholder('输入会员姓名或手机号');
  await field.fill('周 满');
  await press('查询');
  await expectText(/周 满1-0/);
  // Typed without pressing the search button, so the following pages must keep the earlier text.
  await field.fill('周');
  // Scrolling to the last row of a page makes the list ask for the next one.
  for (const last of [/周 满1-9/, /周 满2-9/, /周 满3-4/]) {
    await expect.element(page.getByText(last)).toBeInTheDocument();
    page.getByText(last).element().scrollIntoView();
  }
  await expectText('没有更多了');
  const submitted = encodeURIComponent('周 满');
  const typedSince = encodeURIComponent('周');
  // The first load, before the search, had no keywords and so isn't among the requests compared
  // here.
  const searchOf = (page: number) =>
    `/api/commerce_journey/retailers/hebei001/guides/${PHONE}/journeys/A%2FB/members.json?page=${page}&limit=10&pagination=body&keywords=${submitted}&lack_n_to_arrive=1`;
  // Both texts begin with 周, so this finds the requests for either.
  expect(requestsTo(`keywords=${typedSince}`)).toEqual([1, 2, 3].map(searchOf));
});

test('an edited member is updated in the detail and in the list', async () => {
  const { requests } = open(journeyMemberListScene, { journeyId: 'HB-CHENYA' });
  const member = page.getByRole('button', { name: /姓名/ }).first();
  await member.click();
  await press('修改会员信息');
  await page.getByRole('textbox', { name: '会员姓名', exact: true }).fill('周小满');
  // A double click must not save twice; the count of PUT requests below checks this.
  await page.getByRole('button', { name: '保存' }).dblClick();
  await expectText('保存成功');
  await press('确定');
  await expect.element(page.getByText(/^姓名: 周小满/).last()).toBeVisible();
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
  // With the detail closed, the name that is found next is the one in the list's row.
  await leave('会员备注');
  await expectText(/^姓名: 周小满/);
});

test('after a lost answer the member’s form keeps what was typed, and the detail shows what was saved', async () => {
  const { backend } = open(journeyMemberListScene, { journeyId: 'HB-CHENYA' });
  await page.getByRole('button', { name: /姓名/ }).first().click();
  await press('修改会员信息');
  const name = page.getByRole('textbox', { name: '会员姓名', exact: true });
  await name.fill('周小满');
  // Set up just before saving, so that only the answer to the save is lost.
  loseAnswers(backend, /^PUT/);
  await press('保存');
  await expectText(/没有收到结果，请核对后再试/);
  await press('确定');
  await expect.element(page.getByText(/^姓名: 周小满/).last()).toBeInTheDocument();
  await expect.element(name).toHaveValue('周小满');
});

test('a member who is opened again can’t be edited before the newest profile is loaded', async () => {
  const { backend } = open(journeyMemberListScene, { journeyId: 'HB-CHENYA' });
  const member = page.getByRole('button', { name: /姓名/ }).first();
  await member.click();
  await expectText('修改会员信息');
  await leave('会员备注');
  // Holds back the second load, so that what the first visit left in the store is all the scene
  // could show.
  holdRequests(backend, /members/);
  await member.click();
  await expectText('加载中...');
  await expect.element(page.getByText('修改会员信息')).not.toBeInTheDocument();
});

test('a member who can’t be loaded shows the error', async () => {
  open(
    journeyMemberScene,
    { journeyId: 'A', tlId: 1, memberNo: '1' },
    { [`GET ${BASE}/members/:id.json`]: () => refuse(404, '会员不在此旅程中') },
  );
  await expectText(/^会员不在此旅程中/);
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
});

const event = {
  order_time: '2024-05-01 10:20:30',
  member_phone: '139',
  order_no: '1',
  shop_name: '文新店',
};
const twoStations = [
  { round: 1, position: 2, amount: 30 },
  { round: 1, position: 3, amount: 50 },
];
// In the first case the stations' 30 and 50 make 80, and the commission of 5 brings the sum to 85.
// In the last, plain addition of 0.1 and 0.2 gives 0.30000000000000004, which must not reach the
// screen.
test.each<[string, Partial<JourneyEvent>, string[]]>([
  [
    'a sale that reaches two stations',
    {
      valid_qty: 2,
      journey_rewards: twoStations,
      journey_reward_amount: 80,
      commission_reward_amount: 5,
    },
    ['我获得第1次旅程站点2奖金30元', '第1次旅程站点3奖金50元', '销售提成5元', '+85'],
  ],
  [
    'a return without stations',
    { valid_qty: -1, commission_reward_amount: -4.5 },
    ['退单', '我失去销售提成-4.5元'],
  ],
  [
    'a sale with rewards of 0.1 and 0.2 yuan',
    { valid_qty: 1, journey_reward_amount: 0.1, commission_reward_amount: 0.2 },
    ['+0.3'],
  ],
])('%s shows its amounts', async (_, fields, texts) => {
  open(
    journeyHomeScene,
    { journeyId: 'HB-ANDUO' },
    { [`GET ${BASE}/rewards/events.json`]: () => [{ ...event, ...fields }] },
  );
  for (const text of texts) {
    // An exact match is needed, as "+0.3" is also the beginning of the unrounded sum.
    await expect.element(page.getByText(text, { exact: true })).toBeInTheDocument();
  }
});

// In the last case round 1 has its own amount of 20, while round 2 has none and falls back on 10.
test.each([
  [null, ['无提成']],
  [{ round: 0, amount: 0 }, ['无提成']],
  [{ round: 2, amount: 50 }, ['第2次旅程奖金50元', '其他旅程无提成']],
  [{ round: 0, amount: 50 }, ['所有旅程奖金50元']],
  [
    { round: [1, 2], amount: 10, amounts: { amount1: 20 } },
    ['第1次旅程奖金20元', '第2次旅程奖金10元', '其他旅程无提成'],
  ],
])('a station’s prize %j reads %j', (prize, lines) => {
  expect(guidePrizeLines(prize)).toEqual(lines);
});

// The answer has neither rows nor a total, and must read as an empty page rather than as an error.
test('an answer without members shows an empty list', async () => {
  open(
    journeyMemberListScene,
    { journeyId: '7', dateType: '' },
    { [`GET ${BASE}/members.json`]: () => ({}) },
  );
  await expectText('没有找到符合条件的会员');
});
