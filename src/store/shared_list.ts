import { put, select } from 'redux-saga/effects';
import type { Page } from '#shell/common/page.ts';
import type { ActionGroup, AnyAction } from './actions';
import type { Id } from './answer';
import { type Listener, listener, requestKinds, type Steps } from './requests';
import type { ListSlice } from './slices';

interface SharedList extends ListSlice {
  /** The fewest rows that the back-end has told since the first page. */
  least?: number;
  /** The page that leads on once those before it were read again. */
  until?: number;
}
type Reducer = (list: SharedList | undefined, action: AnyAction) => SharedList;

/** A row that is read again may have changed since: its id alone tells it. */
export const sharedId = ({ id }: { id?: Id }) => id != null && String(id);

/**
 * For a list that rows leave while it is read: the others move up on the back-end, and the next page would begin
 * behind some that nobody has seen. Where it tells fewer rows than before, the pages in which they stand now are read
 * again first.
 */
export function sharedList(
  {
    actions,
    reducers,
    listeners,
  }: { actions: ActionGroup; reducers: Record<string, unknown>; listeners: Listener[] },
  feature: string,
  pageSize: number,
  keyOf?: (action: AnyAction) => string,
): { reducers: Record<string, Reducer>; listeners: Listener[] } {
  const kinds = requestKinds(actions, feature as never);
  const next = kinds.loadMore!;
  const nextDone = kinds.loadMoreDone!;
  const firstPages = [kinds.loadDone?.type, kinds.refreshDone?.type];
  const [name, reducer] = Object.entries(reducers)[0] as [string, Reducer];

  const reduce: Reducer = (before, action) => {
    const after = reducer(before, action);
    if (firstPages.includes(action.type)) return { ...after, least: after.total, until: 0 };
    if (!before || action.type !== nextDone.type) return after;
    const { page, least = 0, until = 0 } = before;
    const { records, total } = action as unknown as Page<unknown>;
    // Those that are gone stay here, and count.
    const all = Math.max(before.total, total);
    if (total < least) {
      const last = Math.floor(((page - 1) * pageSize - (least - total)) / pageSize);
      const back = { page: Math.max(0, last), until: Math.max(page, until) };
      return { ...after, ...back, records: before.records, total: all, least: total };
    }
    return records.length ? { ...after, total: all } : after;
  };

  const readOn = listener(nextDone, function* (done: AnyAction): Steps {
    const held = yield select((state) => state[name]);
    const { request, page, until = 0 }: SharedList = keyOf ? held[keyOf(done)] : held;
    if (page < until) yield put({ ...request, type: next.type, page: page + 1 });
  });
  return { reducers: { [name]: reduce }, listeners: [...listeners, readOn] };
}
