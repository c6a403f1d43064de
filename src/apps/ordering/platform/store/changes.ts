import { call, put, select, take } from 'redux-saga/effects';
import { asRequestError } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import { actionGroup } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { type Loads, renew } from '#store/loads.ts';
import type { Steps } from '#store/requests.ts';
import { endingText } from '#store/submit.ts';

interface Pending<Change> {
  change: Change;
  /**
   * It still has to be sent, or was; or else what it changes is being asked for anew, and the answer will know
   * of it.
   */
  state: 'wanted' | 'sent' | 'asked';
}

/** By what they change, the oldest first. */
export type Changes<Change> = Record<string, Pending<Change>>;

/**
 * Changes that show at once: they lie over what `loads` holds until the back-end has answered with them. They are
 * sent one at a time; of several to the same thing, the newest. One that is refused is told and taken back.
 */
export function changesOf<const Name extends string, Change extends { key: string }, State, Query>(
  name: Name,
  loads: Loads<State, Query>,
  send: (change: Change) => Promise<unknown>,
) {
  const actions = actionGroup({
    [name]: (change: Change) => ({ change }),
    [`${name}Sent`]: (change: Change) => ({ change }),
    [`${name}Refused`]: (change: Change) => ({ change }),
  }) as Record<string, ((change: Change) => { type: string; change: Change }) & { type: string }>;
  const [wish, sent, refused] = [
    actions[name]!,
    actions[`${name}Sent`]!,
    actions[`${name}Refused`]!,
  ];
  const asking = [loads.load, loads.refresh].map(
    (one) => (one as unknown as { type: string }).type,
  );
  const answered = asking.map((type) => `${type}_DONE`);

  type Held = Changes<Change>;
  const only = (state: Held, isKept: (one: Pending<Change>) => boolean): Held =>
    Object.values(state).every(isKept)
      ? state
      : Object.fromEntries(Object.entries(state).filter(([, one]) => isKept(one)));

  function reducer(state: Held = {}, action: { type: string; change?: Change }): Held {
    const { type, change } = action;
    const isThis = (one: Pending<Change>) => one.change === change;
    if (type === wish.type) {
      const { [change!.key]: _, ...others } = state;
      return { ...others, [change!.key]: { change: change!, state: 'wanted' } };
    }
    if (type === refused.type) return only(state, (one) => !isThis(one));
    if (type === sent.type) {
      const one = state[change!.key];
      return one && isThis(one) ? { ...state, [change!.key]: { ...one, state: 'sent' } } : state;
    }
    if (answered.includes(type)) return only(state, (one) => one.state !== 'asked');
    if (!asking.includes(type) || !Object.values(state).some((one) => one.state === 'sent')) {
      return state;
    }
    return Object.fromEntries(
      Object.entries(state).map(([key, one]) => [
        key,
        one.state === 'sent' ? { ...one, state: 'asked' } : one,
      ]),
    );
  }

  const nextWanted = (state: Record<string, Held>) =>
    Object.values(state[`${name}s`]!).find((one) => one.state === 'wanted');

  function* sendAll(): Steps {
    while (true) {
      const next: Pending<Change> | undefined = yield select(nextWanted);
      if (!next) return;
      try {
        yield call(send, next.change);
        yield put(sent(next.change));
      } catch (cause) {
        const error = asRequestError(cause);
        // What may have arrived is open until the back-end has told.
        yield put((error.isUnknown ? sent : refused)(next.change));
        Toast.fail(endingText(error, '修改失败'));
      }
    }
  }

  function* watch(): Steps {
    while (true) {
      yield take(wish.type);
      yield* sendAll();
      yield* renew(loads);
    }
  }

  const reducers = { [`${name}s`]: reducer } as { [K in `${Name}s`]: typeof reducer };
  const part = { reducers, listeners: [watch] } satisfies StorePart;
  return { ...part, change: wish };
}

export const changesIn = <Change>(state: Changes<Change>): Change[] =>
  Object.values(state).map(({ change }) => change);

/** Whether some are still on their way. Of the others the back-end has yet to tell what became of them. */
export const isSending = (state: Changes<unknown>) =>
  Object.values(state).some((one) => one.state !== 'asked');
