import { put, select } from 'redux-saga/effects';
import type { Page } from '#shell/common/page.ts';
import type { ActionGroup, AnyAction, CheckedGroup } from './actions';
import type { Id } from './answer';
import { type Listener, listener, type Steps } from './requests';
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
  { actions, reducers }: { actions: ActionGroup; reducers: Record<string, unknown> },
  feature: string,
  pageSize: number,
): { reducers: Record<string, Reducer>; listener: Listener } {
  const group = actions as CheckedGroup;
  const next = group[`loadMore${feature}`]!;
  const nextDone = group[`loadMore${feature}Done`]!;
  const firstPages = [group[`load${feature}Done`]!.type, group[`refresh${feature}Done`]!.type];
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

  return {
    reducers: { [name]: reduce },
    listener: listener(nextDone, function* (): Steps {
      const { request, page, until = 0 }: SharedList = yield select((state) => state[name]);
      if (page < until) yield put({ ...request, type: next.type, page: page + 1 });
    }),
  };
}
