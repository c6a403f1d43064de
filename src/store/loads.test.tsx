/*
 * Runs a mini app in the browser against a fake back end and checks how a list, a record and a
 * save work together. The three store parts are declared once, and `open` puts them into a new
 * store with its own rows and draws `Home`. From there a press opens the form or the detail scene,
 * a save goes out as a POST, and the list shows the row that the back end has added. Tests that
 * refuse or hold a request set this up after `open` and before `write`, because `write` already
 * sends the form.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '#components/buttons/Button.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import type { Area } from '#host/backend/area.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  expectText,
  holdRequests,
  interceptRequests,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Answer, type Id, id, page as pageOf, record, required, text } from './answer';
import { createMiniAppStore } from './create_store';
import { endpoint } from './endpoint';
import { useLoaded } from './hooks';
import { loadsList, loadsRecord } from './loads';
import { saves } from './saves';
import { useSaving } from './use_saving';

const memoAnswer = record({ id: required(id), type: text, text: required(text) });
type Memo = Answer<typeof memoAnswer>;

/**
 * Screens pass just `type`, as `Home` does: `page` and `limit` aren't part of a list's query.
 */
const queryMemos = endpoint<{ type: string; page: number; limit: number }>(
  null,
  'GET /memos.json',
  { query: ['type', 'page', 'limit'] },
).answers(pageOf(memoAnswer));
const getMemo = endpoint<{ id: Id }>(null, 'GET /memos/{id}.json').answers(memoAnswer);
const postMemo = endpoint<{ type: string; text: string }>(null, 'POST /memos.json', {
  body: ['type', 'text'],
}).answers(memoAnswer);

const memos = loadsList('Memos', queryMemos);
const memo = loadsRecord('Memo', getMemo);
/**
 * `reloads` ties the save to the list, so the tests can expect the new row without loading the
 * list themselves.
 */
const createMemo = saves('createMemo', postMemo, {
  running: '正在创建...',
  failure: '创建失败',
  reloads: [memos],
});

const detailScene = scene({
  key: 'detail',
  screen: ({ id }: { id: Id }) => (
    <LoadedView store={useLoaded(memo, { id })}>
      {({ text }) => <Text>详情：{text}</Text>}
    </LoadedView>
  ),
});
const formScene = scene({
  key: 'form',
  screen: function Form() {
    const [text, setText] = useState('');
    const [save, isSaving] = useSaving(createMemo);
    return (
      <>
        <TextInput value={text} onChangeText={setText} placeholder="内容" />
        <Button text="保存" onPress={() => save({ type: 'open', text })} />
        <Text>{isSaving ? '保存中' : '可保存'}</Text>
      </>
    );
  },
});

function Home() {
  const router = useRouter();
  return (
    <>
      <Button text="新建" onPress={() => router.open(formScene)} />
      <SimplePagedList
        store={useLoaded(memos, { type: 'open' })}
        itemView={({ item }) => (
          <Text onPress={() => router.open(detailScene, { id: item.id })}>{item.text}</Text>
        )}
      />
    </>
  );
}

/** Opens the mini app with its back-end. `savedForms()` are the forms that have reached the back-end. */
function open() {
  // Created anew in each call, so a row saved in one test doesn't appear in the next.
  const rows: Memo[] = [{ id: 1, type: 'open', text: '补货' }];
  // Answers with a copy, so that a later `push` can't change a list that was already handed out.
  // The handler ignores the query and returns all rows.
  const answers: Area = {
    'GET /memos.json': () => ({ items: [...rows], total: rows.length }),
    'GET /memos/:id.json': ({ params }) => rows.find(({ id }) => String(id) === params.id),
    'POST /memos.json': ({ body }) => {
      // The first saved memo gets id 2, as one row exists before the `push`.
      const memo = { id: rows.length + 1, ...body };
      rows.push(memo);
      return memo;
    },
  };
  const { backend, requests } = playHost({ answers });
  const store = createMiniAppStore({ parts: [memos, memo, createMemo] });
  drawMiniApp(store, [{ key: 'home', title: '备忘', screen: Home }]);
  // A function, because the requests arrive while the test runs: call it after waiting for the
  // result of a save.
  const savedForms = () =>
    requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
  return { backend, savedForms };
}

/**
 * Returns without waiting for the answer, so a test can still look at the pending or refused form.
 */
const write = async (text: string) => {
  await press('新建');
  await page.getByPlaceholder('内容').fill(text);
  await press('保存');
};

test('a saved record appears in the list, and a row of the list opens its record', async () => {
  const { savedForms } = open();
  await write('盘点');
  await expectText('盘点');
  await expect.element(page.getByPlaceholder('内容')).not.toBeInTheDocument();
  expect(savedForms()).toEqual([{ type: 'open', text: '盘点' }]);
  await page.getByText('补货').click();
  await expectText('详情：补货');
});

test('a refusal shows the message of the server, and the form can be sent again at once', async () => {
  const { backend, savedForms } = open();
  const refusal = { status: 422, body: { message: '备忘太多了' } };
  // The 1 limits the refusal to the first POST, so the second press of the button succeeds.
  interceptRequests(backend, /^POST/, () => refusal, 1);
  await write('盘点');
  await expectText('备忘太多了');
  await press('确认');
  await expect.element(page.getByPlaceholder('内容')).toHaveValue('盘点');
  await press('保存');
  await expect.element(page.getByPlaceholder('内容')).not.toBeInTheDocument();
  // Two forms were sent, but the refused one was answered by the interceptor and doesn't count.
  expect(savedForms()).toHaveLength(1);
});

test('a form cannot be left while it is sent, and a double press sends it once', async () => {
  const { backend, savedForms } = open();
  const releaseRequests = holdRequests(backend, /^POST/);
  await write('盘点');
  await expect.element(page.getByText('保存中')).toBeInTheDocument();
  // Clicks the DOM element directly while the first request is still held.
  (page.getByRole('button', { name: '保存' }).element() as HTMLElement).click();
  pressBackKey();
  // Gives a wrongly closed form time to disappear; otherwise the next check could pass too early.
  await pauseBetweenPresses();
  await expect.element(page.getByText('保存中')).toBeInTheDocument();
  releaseRequests();
  await expect.element(page.getByPlaceholder('内容')).not.toBeInTheDocument();
  await expectText('盘点');
  // Counted after the release, when a second held POST would have arrived too and made this 2.
  expect(savedForms()).toHaveLength(1);
});
