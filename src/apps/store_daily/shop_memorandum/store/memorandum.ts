import type { Note } from '#components/form/NoteForm.tsx';
import type { Paging } from '#shell/common/page.ts';
import {
  type Answer,
  type Id,
  id,
  isSameId,
  needed,
  page,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { createsOnce } from '#store/creates_once.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { isSame } from '#store/old_merged.ts';
import { saves } from '#store/saves.ts';

const person = record({ name: text });
const note = { text, images: rows(text), creator: person, created_at: text };
const remark = record(note);
const memorandum = record({
  ...note,
  id: needed(id),
  /** "executing", "confirmed" or "skipped". */
  state: text,
  finisher: person,
  finished_time: text,
  remarks: rows(remark),
});
export type MemorandumRecordRemark = Answer<typeof remark>;
export type MemorandumRecord = Answer<typeof memorandum>;

/** Tabs of the list. */
export const OPEN = 0;
export const PROCESSED = 1;

interface OfTab {
  shopId: Id;
  selectedTabIndex: number;
}

const queryMemorandums = endpoint<OfTab & Paging>(
  null,
  'GET /normalization/memorandum_records.json',
  {
    query({ limit, page, shopId, selectedTabIndex }) {
      const isOpen = selectedTabIndex === OPEN;
      return {
        limit,
        page,
        shop_id: shopId,
        state: isOpen ? 'executing' : 'confirmed,skipped',
        [`sort[${isOpen ? 'created_at' : 'updated_at'}]`]: 'DESC',
      };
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

/** A shop's memos, those that wait to be dealt with or the others. */
export const memorandums = loadsList('Memorandums', queryMemorandums, {
  isShared: true,
  handlers: {
    // It can't be finished a second time while the list is asked for again.
    EXEC_ACTION_DONE: ({ records }, { request }: { request: { id: Id } }) => ({
      records: records.filter(({ id }) => !isSameId(id, request.id)),
    }),
  },
});

const PAGE = 20;
const memosOf = (selectedTabIndex: number, shopId: Id, page = 1) =>
  queryMemorandums({ limit: PAGE, page, shopId, selectedTabIndex });

/**
 * All memos that wait, and those that were dealt with last. Who saw the first page alone would take an old memo for a
 * new one as soon as it moves up.
 */
async function presentMemos(shopId: Id): Promise<MemorandumRecord[]> {
  const open = await memosOf(OPEN, shopId);
  const more = Math.max(0, Math.ceil(open.total / PAGE) - 1);
  const rest = await Promise.all(
    Array.from({ length: more }, (_, index) => memosOf(OPEN, shopId, index + 2)),
  );
  // Read last: one that a colleague deals with meanwhile is seen twice rather than never.
  const processed = await memosOf(PROCESSED, shopId);
  return [open, ...rest, processed].flatMap(({ records }) => records);
}

interface NewNote extends Note {
  /** Who writes it. */
  by?: string;
}
const isAlike = (note: Note) => (one: Note) =>
  isSame(one.text, note.text) && String(one.images) === String(note.images);

/** Colleagues may write the same: who wrote it tells whose it is. */
const written = {
  isOnly: ({ creator }: MemorandumRecordRemark, { by }: NewNote) => !!by && creator?.name === by,
  nameOf: ({ text, creator, created_at }: MemorandumRecordRemark) =>
    `${created_at} ${creator?.name ?? ''}：${text}`,
  nameNew: ({ text }: NewNote) => text,
};

export const createMemorandum = saves(
  'createMemorandum',
  createsOnce({
    name: 'memorandum',
    send: ({ by, ...record }: NewNote & { shop_id: Id }) => sendMemorandum({ record }),
    list: async (note: NewNote & { shop_id: Id }) =>
      (await presentMemos(note.shop_id)).filter(isAlike(note)),
    // A boss writes the same into each shop.
    subjectOf: ({ shop_id }) => shop_id,
    ...written,
  }),
  { running: '正在创建...', success: '创建成功', failure: '创建失败', adds: memorandums },
);

export const createMemorandumRemark = saves(
  'createMemorandumRemark',
  createsOnce({
    name: 'memorandum-remark',
    send: ({ by, shopId, ...record }: NewNote & { record_id: Id; shopId: Id }) =>
      sendRemark({ record }),
    async list(note: NewNote & { record_id: Id; shopId: Id }) {
      const memo = (await presentMemos(note.shopId)).find(({ id }) => isSameId(id, note.record_id));
      return (memo?.remarks ?? []).filter(isAlike(note));
    },
    idOf: ({ created_at }) => created_at,
    subjectOf: ({ record_id }) => record_id,
    ...written,
  }),
  { running: '正在添加...', success: '添加成功', failure: '添加失败', renews: [memorandums] },
);

/** Finishes a memo, or skips it. */
export const execAction = saves('execAction', sendAction, {
  running: '提交中...',
  success: '已提交',
  failure: '提交失败',
  renews: [memorandums],
});

export const memorandumPart: StorePart = {
  parts: [memorandums, createMemorandum, createMemorandumRemark, execAction],
};
