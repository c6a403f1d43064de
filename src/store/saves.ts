import { call } from 'redux-saga/effects';
import type { Router } from '#shell/router/router.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type ActionGroup, actionGroup, type CreatorsOf, failure } from './actions';
import type { StorePart } from './create_store';
import { listener, type SagaSteps } from './listener';
import type { FailPayload, FieldPayload } from './load_types';
import type { SavedChange } from './loaded_slices';
import { type Reloadable, reloadIfLoaded } from './loads';
import { type SubmitMessages, submitListener } from './submit';

/** Creates the action that sends a request. */
type SendCreator<R> = (...request: Parameters<FieldPayload<'request', R>>) => {
  type: string;
  request: R;
};

type Saved<Request, Answer> = { result: Answer; request: Request };

/** The payloads of the actions, such as `createMemo`, `createMemoDone` and `createMemoFail`. */
type SavePayloads<Name extends string, Request, Answer> = {
  [K in Name]: FieldPayload<'request', Request>;
} & {
  [K in `${Name}Done`]: (done: Saved<Request, Answer>) => Saved<Request, Answer>;
} & {
  [K in `${Name}Fail`]: FailPayload;
};

interface SaveOptions<Request, Answer> extends SubmitMessages<Request> {
  /** Lists and records that are loaded again, after a failure too: the server may have saved the data. */
  reloads?: Reloadable[];
  /**
   * What a success changes in the record with the request's `id`, or null if the record leaves its list. The data in
   * `reloads` shows it at once.
   */
  becomes?: (request: Request) => object | null;
  /** The list whose first row is the saved record. It is loaded again, and scrolls to its top. */
  addsTo?: Reloadable;
  /**
   * Runs after a success. As a generator it can dispatch actions. The router belongs to the scene from which the
   * request was sent.
   */
  onSuccess?: (answer: Answer, request: Request, router: Router) => void;
  /** Runs after a failure, while the user may still read the error. */
  onFailure?: (error: RequestError, request: Request, router: Router) => void;
}

/** A part of the store that saves something. A form sends it with `useSaving`. */
export interface Saves<Request, Answer, Actions = ActionGroup> extends StorePart {
  actions: Actions;
  send: SendCreator<Request>;
  /** Never set. It only passes the type of the answer to `useSaving`. */
  answer?: Answer;
}

/**
 * Declares a request that saves something:
 *
 *     export const createMemo = saves('createMemo', postMemo, { success: '创建成功' });
 *
 * Add it to the `parts` of the mini app, and send it from a form with `useSaving(createMemo)`. If sending it twice
 * would cost money, wrap `postMemo` in `once`.
 */
export function saves<const Name extends string, Request, Answer>(
  name: Name,
  post: (request: Request) => Promise<Answer>,
  options: SaveOptions<Request, Answer> = {},
): Saves<Request, Answer, CreatorsOf<SavePayloads<Name, Request, Answer>>> {
  type SendAction = { request: Request };
  const actions: ActionGroup = actionGroup({
    [name]: (request: Request) => ({ request }),
    [`${name}Done`]: (done: Saved<Request, Answer>) => done,
    [`${name}Fail`]: failure,
  });
  const {
    running,
    success,
    isHandled,
    reloads = [],
    becomes,
    addsTo,
    onSuccess,
    onFailure,
    ...others
  } = options;

  function* reloadAll(saved?: SavedChange): SagaSteps {
    for (const slice of reloads) yield* reloadIfLoaded(slice, { saved });
    if (addsTo) yield* reloadIfLoaded(addsTo, { scrollsToTop: true });
  }
  // The options of `saves` take the request, but `submitListener` passes the whole action.
  const fromAction = (message: typeof running) =>
    typeof message === 'function' ? ({ request }: SendAction) => message(request) : message;
  const sender = submitListener(
    actions,
    name as never,
    {
      ...others,
      call: ({ request }: SendAction) => post(request),
      done: (result: Answer, { request }: SendAction) => ({ result, request }),
      running: fromAction(running),
      success: fromAction(success),
      isHandled: (error: RequestError, { request }: SendAction) => !!isHandled?.(error, request),
      onSuccess: (answer: Answer, { request }: SendAction, router: Router) =>
        onSuccess?.(answer, request, router),
      *onFailure(error: RequestError, { request }: SendAction, router: Router): SagaSteps {
        yield* reloadAll();
        yield call(() => onFailure?.(error, request, router));
      },
    } as never,
  );
  // After a success the lists are loaded at once, while the message still shows.
  const reloader = listener(actions[`${name}Done`]!, ({ request }) =>
    reloadAll(becomes && { id: request.id, becomes: becomes(request) }),
  );
  return {
    actions: actions as CreatorsOf<SavePayloads<Name, Request, Answer>>,
    send: actions[name] as unknown as SendCreator<Request>,
    listeners: [sender, reloader],
  };
}
