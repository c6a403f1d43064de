import type { Note } from '#components/form/NoteForm.tsx';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, renew, saves } from '#store/loads.ts';
import { once } from '#store/once.ts';
import { toPage } from '#store/page.ts';

type Id = string | number;
type Person = { name: string } | null;

export interface MemorandumRecordRemark extends Note {
  creator: Person;
  created_at: string;
}

export interface MemorandumRecord extends Note {
  id: Id;
  /** "executing", "confirmed" or "skipped". */
  state: string;
  creator: Person;
  created_at: string;
  updated_at: string;
  finisher?: Person;
  finished_time?: string;
  remarks: MemorandumRecordRemark[];
}

/** Tabs of the list. */
export const OPEN = 0;
export const PROCESSED = 1;

interface OfTab {
  shopId: Id;
  selectedTabIndex: number;
}

const queryMemorandums = endpoint<
  OfTab & { limit: number; page: number },
  { items: MemorandumRecord[]; total: number }
>(null, 'GET /normalization/memorandum_records.json', {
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
});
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
  handlers: {
    // It can't be finished a second time while the list is asked for again.
    EXEC_ACTION_DONE: ({ records }, { request }) => ({
      records: records.filter(({ id }) => id !== request.id),
    }),
  },
});

const PAGE = 20;
const openMemos = async (shopId: Id, page = 1) =>
  toPage(await queryMemorandums({ limit: PAGE, page, shopId, selectedTabIndex: OPEN }));

/** On whatever page the memo stands. */
async function remarksOf(memo: Id, shopId: Id, page = 1): Promise<Note[]> {
  const { records, total } = await openMemos(shopId, page);
  const found = records.find(({ id }) => id === memo);
  if (found) return found.remarks ?? [];
  return records.length && page * PAGE < total ? remarksOf(memo, shopId, page + 1) : [];
}

/** Writes a note once: if it arrived, one more of its kind stands among those that are `there`. */
function noteOnce<Request extends Note>(
  name: string,
  send: (request: Request) => Promise<object>,
  there: (request: Request) => Promise<Note[]>,
) {
  const count = async (request: Request) =>
    (await there(request)).filter(
      ({ text, images }) =>
        text === request.text && String(images ?? []) === String(request.images),
    ).length;
  return once({
    name,
    send,
    before: count,
    find: async ({ request, before }) => ((await count(request)) > before ? {} : undefined),
    patience: 0,
  });
}

export const createMemorandum = saves(
  'createMemorandum',
  noteOnce<Note & { shop_id: Id }>(
    'memorandum',
    (record) => sendMemorandum({ record }),
    async ({ shop_id }) => (await openMemos(shop_id)).records,
  ),
  { running: '正在创建...', success: '创建成功', failure: '创建失败', adds: memorandums },
);

export const createMemorandumRemark = saves(
  'createMemorandumRemark',
  noteOnce<Note & { record_id: Id; shopId: Id }>(
    'memorandum-remark',
    ({ shopId, ...record }) => sendRemark({ record }),
    ({ record_id, shopId }) => remarksOf(record_id, shopId),
  ),
  { running: '正在添加...', success: '添加成功', failure: '添加失败', renews: [memorandums] },
);

/** Finishes a memo, or skips it. */
export const execAction = saves('execAction', sendAction, {
  running: '提交中...',
  success: '已提交',
  failure: '提交失败',
  renews: [memorandums],
  // Perhaps somebody else has dealt with it.
  failed: () => renew(memorandums),
});

export const memorandumPart: StorePart = {
  parts: [memorandums, createMemorandum, createMemorandumRemark, execAction],
};
