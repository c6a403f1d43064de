/*
 * Runs the member list and the filter screen in a browser against a played back-end, and checks
 * the requests sent, the texts shown and the state of the store. For each test `open` creates a
 * new store, draws a small home screen and gives access to the queries of the recorded requests.
 * Some tests press their way through the screens, others dispatch member actions straight to the
 * store. A test that needs special answers passes them to `open`.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '#components/buttons/Button.tsx';
import { MemberAction } from '#features/member_profiles/member_actions.ts';
import { memberFilter } from '#features/member_profiles/member_filter.ts';
import { members, membersPart } from '#features/member_profiles/member_list.ts';
import { drawMiniApp } from '#frame/testing.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { expectText, playHost, press, waitForLateAnswer } from '#host/testing.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { useSlice } from '#store/hooks.ts';
import { MemberCardList } from './MemberCardList';
import { memberFilterScene } from './MemberFilterScreen';

const searchUrl = '/members/members_with_tags.json';
/**
 * The id and the organization code come back as `user_id` and `org_code` in the queries of the
 * dated lists.
 */
const user = { id: 506, org: { code: 'hebei001' } };

/**
 * Joins the list and the filter through the same two slices as the real search tab, but has no
 * text field, so `q` stays empty in the requests.
 */
function SearchScreen() {
  const router = useRouter();
  return (
    <>
      <Button text="筛选" onPress={() => router.open(memberFilterScene, { searchUrl })} />
      <MemberCardList
        members={useSlice(members)}
        searchParams={useSlice({ memberFilter })}
        searchUrl={searchUrl}
      />
    </>
  );
}

/**
 * `answers` maps a method and path to what the back-end replies in this test.
 */
function open(answers?: Area) {
  const { requests } = playHost({ user: 'guide', answers });
  const store = createMiniAppStore(membersPart);
  drawMiniApp(store, [{ key: 'home', screen: SearchScreen }]);
  /** The query parameters of all requests to a path. */
  const queriesOf = (path: string) =>
    requests
      .filter((request) => request.path.startsWith(path))
      .map((request) => Object.fromEntries(new URLSearchParams(request.path.split('?')[1])));
  return { ...store, queriesOf };
}

/**
 * Tags are found by their checkbox role, which also lets a test read whether they are chosen.
 */
const tag = (name: string) => page.getByRole('checkbox', { name });

/** Chooses an age in months. The wheel starts at -10. */
async function pickAge(field: string, age: number) {
  await press(field);
  const wheel = page.getByRole('slider', { name: '月龄' });
  await expect.element(wheel).toBeVisible();
  // One key press moves the wheel by one month: age 0 takes ten presses, age 6 takes sixteen.
  for (let month = -10; month < age; month++) {
    wheel
      .element()
      .dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown', bubbles: true }));
  }
  await press('确定');
  // Waits until the wheel is gone, so that a second call can't take hold of the old one.
  await expect.element(wheel).not.toBeInTheDocument();
}

test('a search by tags loads page by page, and the chosen tags stay until they are reset', async () => {
  const { queriesOf } = open();
  await press('筛选');
  await tag('活跃熟客').click();
  await tag('奶粉').click();
  await press('搜索');
  await expect.element(page.getByText(/^会员名/).first()).toBeVisible();
  // The list asks for its second page without a scroll. That request comes some time after the
  // first members appear, hence the poll.
  await expect.poll(() => queriesOf(searchUrl).at(-1)).toMatchObject({ page: '2', limit: '5' });
  // Each page must repeat the whole search. The groups of the two chosen tags are joined in
  // `keys`, and each group has its code in a parameter of its own.
  for (const query of queriesOf(searchUrl)) {
    expect(query).toMatchObject({ keys: 'ML,GWPL', ML: '2', GWPL: '01', q: '' });
  }
  await press('筛选');
  await expect.element(tag('奶粉')).toBeChecked();
  await press('重置');
  await expect.element(tag('奶粉')).not.toBeChecked();
  // A reset keeps the tags of the member structure, such as this one.
  await expect.element(tag('活跃熟客')).toBeChecked();
  // Without a search the reset is dropped.
  await press('取消');
  await press('筛选');
  await expect.element(tag('奶粉')).toBeChecked();
  // The filter was opened three times, yet the tags were requested once, since they stay in the
  // slice.
  expect(queriesOf('/members/load_tags.json')).toHaveLength(1);
});

test('a range of ages needs both ends, and each end is sent as today plus the age', async () => {
  const { queriesOf } = open();
  await press('筛选');
  await pickAge('选择开始月龄', 0);
  // With only a start the search is refused. The next press closes the alert, and the filter
  // screen is still open with the start age kept.
  await press('搜索');
  await expectText('请选择结束月龄');
  await press('确定');
  await pickAge('选择结束月龄', 6);
  await press('搜索');
  // The back-end expects this in place of the date of birth.
  const days = [0, 6].map((months) => dayjs().add(months, 'month').format('YYYY-MM-DD'));
  // On 2024-03-10 the ages 0 and 6 would be sent as `2024-03-10~2024-09-10`.
  await expect
    .poll(() => queriesOf(searchUrl).at(-1))
    .toMatchObject({ keys: 'birthday', birthday: days.join('~') });
});

test('after a failure the tags are loaded again at the next visit', async () => {
  // The answer reads this variable at each request, so one and the same store meets a failure
  // first and a success later.
  let fails = true;
  open({
    'GET /members/load_tags.json': () =>
      fails
        ? refuse(500, '服务器忙')
        : [
            {
              name: '关怀',
              type: 'merged',
              items: [{ code: 'A', labels: [{ 0: '否' }, { 1: '是' }] }],
            },
          ],
  });
  await press('筛选');
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('加载失败');
  await press('确定');
  // The screen loads its tags when it opens, so the test has to leave it and come back.
  await press('取消');
  fails = false;
  await press('筛选');
  // Of the tags yes and no, the filter offers only the yes.
  await expect.element(tag('是')).toBeVisible();
  expect(tag('否').query()).toBeNull();
});

test("a saved profile updates the name and the baby's birthday in the list", async () => {
  // An edited profile holds the baby's birthday in `birthday`, the list shows `baby_birthday`.
  const birthdays = { birthday: '2024-01-01', baby_birthday: '2024-01-01 08:00' };
  // Both rows start with the same name and birthday, so a change that lands in the wrong row would
  // show.
  const rows = ['1', '2'].map((member_no) => ({ member_no, name: '周佳敏', ...birthdays }));
  const { dispatch, getState } = open({ [`GET ${searchUrl}`]: () => ({ items: rows, total: 2 }) });
  dispatch(MemberAction.loadMembers(searchUrl, {}, user));
  await expectText(/会员号: 1/);
  // The first update changes only the name, the second only the birthday.
  dispatch(MemberAction.updateMemberDone({ ...rows[0], name: '周小满' } as any));
  dispatch(MemberAction.updateMemberDone({ ...rows[1], birthday: '2024-02-02' } as any));
  // The first row loses the time of day although its birthday wasn't edited: `2024-01-01 08:00`
  // becomes `2024-01-01`, because the list takes over the `birthday` of the profile.
  expect(getState().members.records).toMatchObject([
    { name: '周小满', baby_birthday: '2024-01-01' },
    { name: '周佳敏', baby_birthday: '2024-02-02' },
  ]);
});

test('a cleared list stays empty when an earlier request is answered', async () => {
  // Does nothing until the request arrives; then it is replaced by the function that answers that
  // request.
  let answer = () => {};
  const { dispatch, getState } = open({
    [`GET ${searchUrl}`]: () =>
      new Promise((done) => {
        // Keeps the request open until the test decides to answer it.
        answer = () => done({ items: [{ member_no: '1', name: '周佳敏' }], total: 1 });
      }),
  });
  dispatch(MemberAction.loadMembers(searchUrl, {}, user));
  dispatch(MemberAction.clearMembers());
  // Gives the request time to reach the back-end. If `answer` were called earlier, it would still
  // be the empty function, and the test would prove nothing.
  await new Promise((done) => setTimeout(done, 50));
  answer();
  // Without this wait the state would be checked before the late answer could have changed it.
  await waitForLateAnswer();
  expect(getState().members).toMatchObject({ records: [], loading: false, loaded: false });
});

const yesterday = dayjs().subtract(1, 'day');
const lastMonth = dayjs().subtract(1, 'month');

// Each row holds the list, the kind of date, the paging parameters, and the first and last day
// expected. The list `plus` counts its pages in `page[index]` with 20 rows, the other in `page`
// with 5. For `last_month` the days span the whole calendar month: in March 2024 they would be
// 20240201 and 20240229.
test.each([
  ['plus', 'yesterday', { 'page[index]': '1', 'page[size]': '20' }, yesterday, yesterday],
  [
    'visited_members',
    'last_month',
    { page: '1', limit: '5' },
    lastMonth.startOf('month'),
    lastMonth.endOf('month'),
  ],
])('the list %s of %s sends its page and its dates', async (list, dateType, paging, start, end) => {
  const { dispatch, queriesOf } = open();
  dispatch(MemberAction.loadMembers(list, { dateType }, user));
  // An array matches only one of the same length, so this also expects exactly one request to the
  // path.
  await expect
    .poll(() => queriesOf(`/api/rodoz_areru/members/${list}`))
    .toMatchObject([
      {
        ...paging,
        dateType,
        start_date: start.format('YYYYMMDD'),
        end_date: end.format('YYYYMMDD'),
        org_code: 'hebei001',
        user_id: '506',
      },
    ]);
});

// The first and the last answer both lack members. A total of 0 explains that, so the list is
// empty; a total of 3 contradicts it, so the user is offered another load.
test.each([
  ['without members shows an empty list', { data: { total: 0 } }, '没有找到符合条件的会员'],
  ['with a message in place of members shows the message', { message: '服务器忙' }, '服务器忙'],
  ['with a total but no members is a failure', { total: 3 }, '重新加载'],
])('an answer %s', async (_, answer, text) => {
  const { dispatch } = open({ [`GET ${searchUrl}`]: () => answer });
  dispatch(MemberAction.loadMembers(searchUrl, {}, user));
  await expectText(text);
});
