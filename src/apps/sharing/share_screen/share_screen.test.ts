/*
 * Drives the whole task screen in a browser, with a played host that answers requests and stands
 * in for the phone's abilities. Each test but the last starts with `open`, which loads the task
 * and waits until it is shown; the test then presses buttons and looks at the page, the ability
 * calls and the reported shares. A recurring rule is that a share is reported after it succeeded,
 * and not at all when it failed or the screen was left. Several tests change a variable midway to
 * make the back-end recover.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Call, refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  clearList,
  expectText,
  type HostSettings,
  openMiniApp,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';

/**
 * Three pictures make this the kind 'many_image'. Tests that need the WeChat buttons replace them
 * with `onePicture`.
 */
const task = {
  id: 7,
  name: '海报',
  status: 'going',
  share_text: '<p>来店领礼物</p>',
  share_params_type: 'image',
  share_params: {
    images: ['a', 'b', 'c'].map((name) => ({ type: 'product', image_url: `http://c/${name}` })),
  },
};

const composePicture =
  'POST /api/vireon/:org/share/staff_tasks/:id/generate_product_share_image.json';
const readPicture = 'POST /api/vireon/api/open/transfer_to_base64.json';
const reportShare = 'POST /api/vireon/:org/share/staff_tasks/:id/share.json';

/** Opens a task. The data of a picture is just its name: "a+code" for "http://c/a+code". */
async function open(changes: object, { answers, ...hostSettings }: HostSettings = {}) {
  // The order of the spreads matters: a test's own `answers` come last and replace the defaults of
  // the same route, while its other settings go to the host unchanged.
  const host = playHost({
    ...hostSettings,
    answers: {
      'GET /api/vireon/:org/share/staff_tasks/:id': () => ({ ...task, ...changes }),
      // Adds the sharer's code. "?w=750" asks for a smaller picture, and must be gone when pictures are saved.
      [composePicture]: ({ body }: Call) => ({
        url: `${body!.config.image_url}+code?w=750`,
        thumbnail: 'small',
      }),
      // Removes just the host, so a query that was left on the address would show up in the saved
      // names and fail the order check.
      [readPicture]: ({ body }: Call) => ({ data: String(body!.url).replace('http://c/', '') }),
      [reportShare]: () => ({}),
      ...answers,
    },
  });
  await openMiniApp('ShareTaskDetail', { task_id: 7 });
  // This heading appears once the task has loaded and has something to share, so `open` can't be
  // used for a task without pictures.
  await expectText('怎么分享');
  // Filters the requests anew at each call, so a test can poll it for reports that arrive later.
  const reports = () =>
    host.requests.filter(({ path }) => path.endsWith('/share.json')).map(({ body }) => body);
  return { ...host, reports };
}

/**
 * Replaces the whole `share_params`, because `open` merges changes at the top level only.
 */
const onePicture = { share_params: { images: task.share_params.images.slice(0, 1) } };

test.each([
  // An album on Android shows the last saved picture first.
  ['ios', ['a+code', 'b+code', 'c+code']],
  ['android', ['c+code', 'b+code', 'a+code']],
] as const)(
  'on %s the pictures with the code are saved one by one, then count as shared',
  async (platform, order) => {
    const saved: string[] = [];
    // True while a save is running. A second save that starts in the meantime finds it true and
    // fails the check in `saveToAlbum`.
    let isSaving = false;
    const { reports } = await open(
      {},
      {
        platform,
        functions: {
          async saveToAlbum(_, { image }) {
            // Checks two rules at the start of each save: no other save is running, and no share
            // has been reported yet. `reports` already has its value here, as saving starts with a
            // press after `open` has returned.
            expect([isSaving, reports()]).toEqual([false, []]);
            isSaving = true;
            // Keeps each save open for 20 ms, so that saves started in parallel would overlap and
            // be noticed.
            await new Promise((done) => setTimeout(done, 20));
            isSaving = false;
            saved.push(image!);
          },
        },
      },
    );
    // The second press does nothing.
    await page.getByRole('button', { name: '保存图片' }).dblClick();
    await expectText('您可分享至微信');
    // The dialog can appear before the report has arrived, hence the poll. A length of 1 also
    // shows that the double click counted as one share.
    await expect.poll(reports).toHaveLength(1);
    expect(saved).toEqual(order);
  },
);

test('a picture that the album refuses shows an error, and no share is counted', async () => {
  // The second of three saves fails. Two calls in the end prove that the first error stops the
  // loop and the third picture is not tried.
  let attempts = 0;
  const { calls, reports } = await open(
    {},
    {
      functions: {
        saveToAlbum() {
          if (++attempts === 2) throw new Error('空间不足');
        },
      },
    },
  );
  await press('保存图片');
  await expectText('下载失败');
  // This check comes after the error text has appeared, when the attempt is over. Made earlier, it
  // would pass without proving anything.
  await expect.element(page.getByText('您可分享至微信')).not.toBeInTheDocument();
  expect(calls.filter(([ability]) => ability === 'saveToAlbum')).toHaveLength(2);
  expect(reports()).toEqual([]);
});

test('a picture without the sharer’s code is not shared; the next press composes it again', async () => {
  let isDown = true;
  const { calls, reports } = await open(onePicture, {
    answers: {
      // Reads `isDown` at each request, so setting it to false lets the next composition succeed
      // without a new host.
      [composePicture]: () =>
        isDown ? refuse(500, '') : { url: 'http://c/composed', thumbnail: '' },
    },
  });
  const shares = () => calls.filter(([ability]) => ability === 'shareToWeChat');
  // The first failure shows on opening, before any press, because the screen composes the pictures
  // right away.
  await expectText('图片加载失败');
  await press('发朋友圈');
  await expectText('图片加载失败');
  expect(shares()).toEqual([]);
  isDown = false;
  // The button rests until the failed press has ended.
  await expect
    .poll(async () => {
      // Presses again on each round of the poll, since a press on a resting button has no effect.
      // Until a share was made, the value below is undefined and the poll goes on.
      await press('发朋友圈');
      return shares()[0]?.[1];
    })
    .toMatchObject({ scene: 'timeline', image: 'composed', title: '来店领礼物' });
  await expect.poll(reports).toContainEqual({ channel: 'timeline' });
});

test('a refused share shows its reason and is not counted', async () => {
  // 4 × 1024 × 1024 + 1 is 4,194,305 characters, which the screen turns down as too large. The
  // later 'x' passes that check, so the second press gets as far as the error from
  // `shareToWeChat`.
  let data = 'x'.repeat(4 * 1024 * 1024 + 1);
  const { reports } = await open(onePicture, {
    answers: { [readPicture]: () => ({ data }) },
    functions: {
      shareToWeChat() {
        throw new Error('未安装微信');
      },
    },
  });
  await press('发微信好友');
  await expectText('图片过大');
  data = 'x';
  await press('发微信好友');
  await expectText('未安装微信');
  // Covers both presses: neither the picture that was too large nor the refusal by the host was
  // reported.
  expect(reports()).toEqual([]);
});

test('a share that could not be counted is no failure, so that nobody shares twice', async () => {
  const { reports } = await open(onePicture, {
    answers: { [reportShare]: () => refuse(500, '') },
  });
  await press('发朋友圈');
  // The refused report is still in the list of requests, which shows that it was tried once.
  await expect.poll(reports).toHaveLength(1);
  // Gives the refusal time to reach the screen. Without the wait, the missing dialog would prove
  // nothing.
  await waitForLateAnswer();
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('a text is copied without a request', async () => {
  const { requests, calls } = await open(onePicture);
  await expectText('复制文案');
  // Drops the requests that opening the task caused, so the final check sees just those of the
  // copy button.
  clearList(requests);
  await press('复制文案');
  await expectText('文案已复制');
  expect(calls).toContainEqual(['copy', '来店领礼物']);
  expect(requests).toEqual([]);
});

test('nothing is shared once the screen was left', async () => {
  // Does nothing until the picture is requested; the route below then puts the promise's `done`
  // here, and the test decides when the answer arrives.
  let answerPicture = (_: object) => {};
  const { calls, reports } = await open(onePicture, {
    answers: {
      [readPicture]: () =>
        new Promise((done) => {
          answerPicture = done;
        }),
    },
  });
  await press('发微信好友');
  await expectText('加载中...');
  // The order is essential: the app closes while the picture is still awaited, and the answer
  // comes afterwards. The wait that follows gives a wrongly continued share time to show up.
  closeMiniApp();
  answerPicture({ data: 'x' });
  await waitForLateAnswer();
  expect(calls.filter(([ability]) => ability === 'shareToWeChat')).toEqual([]);
  expect(reports()).toEqual([]);
});

test('a reward that was switched off is not promised', async () => {
  // The condition and the amount are filled in, so nothing but the false flag can keep the reward
  // off the page.
  const reward = { enable_reward: false, reward_config: { condition: 10, amount: 500 } };
  await open({ ...onePicture, ...reward });
  // The pattern covers the head of the card as well as the instructions, which both mention “奖励”
  // when a reward is on.
  await expect.element(page.getByText(/奖励/)).not.toBeInTheDocument();
});

test('an ended task shows a notice in place of the buttons', async () => {
  // Keeps the three pictures, so the missing button is due to the status and not to missing
  // material.
  await open({ status: 'history' });
  await expectText('任务已结束，无法分享');
  await expect.element(page.getByRole('button', { name: '保存图片' })).not.toBeInTheDocument();
});

test('a task that failed to load can be loaded again', async () => {
  let isDown = true;
  // Sets up the host itself, because `open` waits for the instructions, and these can't appear
  // while the task fails to load.
  playHost({
    answers: {
      'GET /api/vireon/:org/share/staff_tasks/:id': () =>
        isDown ? refuse(500, '任务维护中') : { ...task, ...onePicture },
    },
  });
  await openMiniApp('ShareTaskDetail', { task_id: 7 });
  // Anchored at the start only, so more text may follow the back-end's message.
  await expectText(/^任务维护中/);
  isDown = false;
  await press('重新加载');
  await expectText('来店领礼物');
});
