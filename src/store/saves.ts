import { call } from 'redux-saga/effects';
import type { Router } from '#shell/router/router.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type ActionGroup, actionGroup, type CreatorsOf, failure } from './actions';
import type { StorePart } from './create_store';
import { listener, type SagaSteps } from './listener';
import type { FailCreator, QueryCreator } from './load_types';
import { type Reloadable, reloadIfLoaded } from './loads';
import { type SubmitMessages, submitWorker } from './submit';

/** Creates the action that sends a request. */
type CreatesAction<R> = (...request: Parameters<QueryCreator<'request', R>>) => {
  type: string;
  request: R;
};

/** The actions by their names: `createMemo`, `createMemoDone` and `createMemoFail`. */
type SaveActions<Name extends string, Request, Answer> = {
  [K in Name]: QueryCreator<'request', Request>;
} & {
  [K in `${Name}Done`]: (result: Answer, request: Request) => { result: Answer; request: Request };
} & {
  [K in `${Name}Fail`]: FailCreator;
};

interface SaveOptions<Request, Answer> extends SubmitMessages<Request> {
  /** Lists and records that are loaded again, however the request ends. */
  reloads?: Reloadable[];
  /** The list that gets a new first row: it is loaded again, and scrolls to its top. */
  addsTo?: Reloadable;
  /**
   * Runs after a success, once its message has gone; as a generator it can put actions. The router is that of the
   * scene that has sent the request.
   */
  onSuccess?: (answer: Answer, request: Request, router: Router) => void;
  /** Runs after a failure, once its message has gone. */
  onFailure?: (error: RequestError, request: Request, router: Router) => void;
}

/** What `saves` declares: a part of the store, which a form sends with `useSaving`. */
export interface Saves<Request, Answer, Actions = ActionGroup> extends StorePart {
  actions: Actions;
  send: CreatesAction<Request>;
  /** Never set: it only tells `useSaving` the type of the answer. */
  answer?: Answer;
}

/**
 * Declares something that the user saves: `export const createMemo = saves('createMemo', postMemo, { success: '创建成功' })`.
 * A form sends it with `useSaving(createMemo)`. A request that costs money twice is made by `once`.
 */
export function saves<const Name extends string, Request, Answer>(
  name: Name,
  post: (request: Request) => Promise<Answer>,
  options: SaveOptions<Request, Answer> = {},
): Saves<Request, Answer, CreatorsOf<SaveActions<Name, Request, Answer>>> {
  type SendAction = { request: Request };
  const actions: ActionGroup = actionGroup({
    [name]: (request: Request) => ({ request }),
    [`${name}Done`]: (result: Answer, request: Request) => ({ result, request }),
    [`${name}Fail`]: failure,
  });
  const {
    running,
    success,
    isHandled,
    reloads = [],
    addsTo,
    onSuccess,
    onFailure,
    ...others
  } = options;

  function* renewAll(): SagaSteps {
    for (const loads of reloads) yield* reloadIfLoaded(loads);
    if (addsTo) yield* reloadIfLoaded(addsTo, { scrollsToTop: true });
  }
  // `submitWorker` passes the action to its options. The options of `saves` only take the request in it.
  const ofAction = (message: typeof running) =>
    typeof message === 'function' ? ({ request }: SendAction) => message(request) : message;
  const worker = submitWorker(
    actions,
    name as never,
    {
      ...others,
      call: ({ request }: SendAction) => post(request),
      done: (answer: Answer, { request }: SendAction) => [answer, request],
      running: ofAction(running),
      success: ofAction(success),
      isHandled: (error: RequestError, { request }: SendAction) => !!isHandled?.(error, request),
      onSuccess: (answer: Answer, { request }: SendAction, router: Router) =>
        onSuccess?.(answer, request, router),
      *onFailure(error: RequestError, { request }: SendAction, router: Router): SagaSteps {
        yield* renewAll();
        yield call(() => onFailure?.(error, request, router));
      },
    } as never,
  );
  // After a success the lists load at once, while its message still shows.
  const renewing = listener(actions[`${name}Done`]!, renewAll);
  return {
    actions: actions as CreatorsOf<SaveActions<Name, Request, Answer>>,
    send: actions[name] as unknown as CreatesAction<Request>,
    listeners: [worker, renewing],
  };
}
