import { select } from 'redux-saga/effects';
import type { Note } from '#components/form/NoteForm.tsx';
import type { Paging } from '#shell/common/page.ts';
import { type Answer, type Id, id, page, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { loadsList, reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

const person = record({ name: text });
const noteFields = { text, images: rows(text), creator: person, created_at: text };
const remark = record(noteFields);
const memorandum = record({
  ...noteFields,
  id: required(id),
  /** "executing", "confirmed" or "skipped". */
  state: text,
  finisher: person,
  finished_time: text,
  remarks: rows(remark),
});
export type MemorandumRecordRemark = Answer<typeof remark>;
export type MemorandumRecord = Answer<typeof memorandum>;

/** The indexes of the tabs. */
export const UNPROCESSED = 0;
export const PROCESSED = 1;

interface TabQuery {
  shopId: Id;
  selectedTabIndex: number;
}

const queryMemorandums = endpoint<TabQuery & Paging>(
  null,
  'GET /normalization/memorandum_records.json',
  {
    query({ limit, page, shopId, selectedTabIndex }) {
      const paging = { limit, page, shop_id: shopId };
      return selectedTabIndex === UNPROCESSED
        ? { ...paging, state: 'executing', 'sort[created_at]': 'DESC' }
        : { ...paging, state: 'confirmed,skipped', 'sort[updated_at]': 'DESC' };
    },
  },
).answers(page(memorandum));
const sendMemorandum = endpoint<{ record: object }>(
  null,
  'POST /normalization/memorandum_records.json',
  { body: ['record'] },
);
const sendRemark = endpoint<{ record: object }>(
  null,
  'POST /normalization/memorandum_record_remarks.json',
  { body: ['record'] },
);
const sendAction = endpoint<{ id: Id; type: 'confirm' | 'skip' }>(
  null,
  'PUT /normalization/memorandum_records/{id}/{type}.json',
);

/** A shop's unprocessed or processed memos. */
export const memorandums = loadsList('Memorandums', queryMemorandums);

/** Loads the unprocessed memos again, and scrolls to the new one at their top. Processed memos stay as they are. */
function* showNewMemorandum(): SagaSteps {
  const { request } = yield select((state) => state.memorandums);
  if (request?.query.selectedTabIndex !== UNPROCESSED) return;
  yield* reloadIfLoaded(memorandums, { scrollsToTop: true });
}

export const createMemorandum = saves(
  'createMemorandum',
  (note: Note & { shop_id: Id }) => sendMemorandum({ record: note }),
  {
    running: '正在创建...',
    success: '创建成功',
    failure: '创建失败',
    // The memo may have been saved, and only the answer lost.
    onFailure: showNewMemorandum,
  },
);

export const createMemorandumRemark = saves(
  'createMemorandumRemark',
  (note: Note & { record_id: Id }) => sendRemark({ record: note }),
  { running: '正在添加...', success: '添加成功', failure: '添加失败', reloads: [memorandums] },
);

/** Marks a memo as finished or skipped. */
export const execAction = saves('execAction', sendAction, {
  running: '提交中...',
  success: '已提交',
  failure: '提交失败',
  reloads: [memorandums],
  becomes: () => null,
});

export const memorandumPart: StorePart = {
  parts: [memorandums, createMemorandum, createMemorandumRemark, execAction],
  // The list is loaded while the message about the success still shows.
  listeners: [listener(createMemorandum.actions.createMemorandumDone, showNewMemorandum)],
};
