import dayjs from 'dayjs';
import { put, select } from 'redux-saga/effects';
import type { Note } from '#components/form/NoteForm.tsx';
import { actionGroup, failure } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { toPage } from '#store/page.ts';
import { listener, requestWorkers, type Steps } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';
import { submitWorker } from '#store/submit.ts';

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

type Ended = (isSaved: boolean) => void;

const inTab = (shopId: Id, selectedTabIndex: number) => ({ shopId, selectedTabIndex });
const rows = (records: MemorandumRecord[], total: number) => ({ records, total });
const answer = (result: unknown) => ({ result });

export const MemorandumAction = actionGroup({
  loadMemorandums: inTab,
  loadMemorandumsDone: rows,
  loadMemorandumsFail: failure,
  refreshMemorandums: inTab,
  refreshMemorandumsDone: rows,
  loadMoreMemorandums: (shopId: Id, selectedTabIndex: number, page: number) => ({
    ...inTab(shopId, selectedTabIndex),
    page,
  }),
  loadMoreMemorandumsDone: rows,

  /** `ended` is told whether it was saved. */
  createMemorandum: (params: Note & { shop_id: Id }, ended: Ended) => ({ params, ended }),
  createMemorandumDone: answer,
  createMemorandumFail: failure,
  createMemorandumRemark: (params: Note & { record_id: Id }, shopId: Id, ended: Ended) => ({
    params,
    shopId,
    ended,
  }),
  createMemorandumRemarkDone: answer,
  createMemorandumRemarkFail: failure,
  execAction: (params: { id: Id; type: 'confirm' | 'skip' }) => ({ params }),
  execActionDone: (result: unknown, id: Id) => ({ result, id }),
  execActionFail: failure,
});

const queryMemorandums = endpoint<
  { limit: number; page: number; shopId: Id; selectedTabIndex: number },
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
  { body: ['record'], needs: 'success' },
);
const sendRemark = endpoint<{ record: object }>(
  null,
  'POST /normalization/memorandum_record_remarks.json',
  { body: ['record'], needs: 'success' },
);
const sendAction = endpoint<{ id: Id; type: string }>(
  null,
  'PUT /normalization/memorandum_records/{id}/{type}.json',
  { needs: 'success' },
);

/**
 * Sends a note. One that failed before is looked for first among those that are `there`: perhaps only the
 * answer was lost, and it would stand there twice.
 */
function sendNote<Action extends { params: Note }>(
  send: (request: { record: Note }) => Promise<unknown>,
  there: (action: Action) => Promise<(Note & { created_at: string })[]>,
) {
  const failed = new Set<string>();
  return async (action: Action) => {
    const { params } = action;
    const key = JSON.stringify(params);
    const isThere =
      failed.has(key) &&
      (await there(action)).some(
        ({ text, images, created_at }) =>
          text === params.text &&
          String(images) === String(params.images) &&
          dayjs().isSame(created_at, 'day'),
      );
    failed.add(key);
    const answer = isThere ? null : await send({ record: params });
    failed.delete(key);
    return answer;
  };
}

async function openMemos(shopId: Id): Promise<MemorandumRecord[]> {
  const request = { limit: 20, page: 1, ...inTab(shopId, OPEN) };
  return toPage(await queryMemorandums(request)).records;
}

const lists = requestWorkers(MemorandumAction, 'Memorandums', {
  call: queryMemorandums,
  pageSize: 20,
});

export const memorandum = listSlice(MemorandumAction, 'Memorandums', {
  handlers: {
    // It can't be finished a second time while the list is asked for again.
    EXEC_ACTION_DONE: ({ records }, { id }) => ({
      records: records.filter((record) => record.id !== id),
    }),
  },
});

type State = { memorandum: ReturnType<typeof memorandum> };

/** Renews the list that shows, if it is one of these tabs. */
const refresh = (...tabs: number[]) =>
  function* (): Steps {
    const { request } = (yield select((state: State) => state.memorandum)) as State['memorandum'];
    const { shopId, selectedTabIndex } = request as ReturnType<typeof inTab>;
    if (!tabs.includes(selectedTabIndex)) return;
    yield put(MemorandumAction.refreshMemorandums(shopId, selectedTabIndex));
  };
const refreshShown = refresh(OPEN, PROCESSED);

const ended = {
  after: (_: unknown, action: { ended: Ended }) => action.ended(true),
  *failed(_: unknown, action: { ended: Ended }) {
    action.ended(false);
    // Perhaps only the answer was lost.
    yield* refreshShown();
  },
};

const watchCreateMemorandum = submitWorker(MemorandumAction, 'createMemorandum', {
  call: sendNote(sendMemorandum, ({ params }) => openMemos(params.shop_id)),
  running: '正在创建...',
  success: '创建成功',
  failure: '创建失败',
  ...ended,
});

const watchCreateMemorandumRemark = submitWorker(MemorandumAction, 'createMemorandumRemark', {
  call: sendNote(sendRemark, async ({ params, shopId }) => {
    const memos = await openMemos(shopId);
    return memos.find(({ id }) => id === params.record_id)?.remarks ?? [];
  }),
  running: '正在添加...',
  success: '添加成功',
  failure: '添加失败',
  ...ended,
});

const watchExecAction = submitWorker(MemorandumAction, 'execAction', {
  call: ({ params }) => sendAction(params),
  done: (result, { params }) => [result, params.id],
  running: '提交中...',
  success: '已提交',
  failure: '提交失败',
  failed: refreshShown,
});

/** At once, not when the notice of the success has gone. */
const refreshers = [
  listener(MemorandumAction.createMemorandumDone.type, refresh(OPEN)),
  listener(MemorandumAction.createMemorandumRemarkDone.type, refreshShown),
  listener(MemorandumAction.execActionDone.type, refreshShown),
];

export const memorandumPart: StorePart = {
  reducers: { memorandum },
  listeners: [
    lists,
    watchCreateMemorandum,
    watchCreateMemorandumRemark,
    watchExecAction,
    ...refreshers,
  ],
};
