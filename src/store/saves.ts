import { call } from 'redux-saga/effects';
import type { Router } from '#shell/router/router.ts';
import type { RequestError } from '#shell/services/http.ts';
import { type ActionGroup, actionGroup, failure, type Made } from './actions';
import type { StorePart } from './create_store';
import { type Failed, type Renewed, renew, type Takes } from './loads';
import { listener, type SagaSteps } from './requests';
import { submitWorker, type Telling } from './submit';

type Sends<R> = (...request: Parameters<Takes<'request', R>>) => { type: string; request: R };

type SaveTable<Name extends string, Request, Answer> = {
  [K in Name]: Takes<'request', Request>;
} & {
  [K in `${Name}Done`]: (result: Answer, request: Request) => { result: Answer; request: Request };
} & {
  [K in `${Name}Fail`]: Failed;
};

interface SaveOptions<Request, Answer> extends Telling<Request> {
  /** Lists and records that are loaded again, however the request ends. */
  renews?: Renewed[];
  /** The list that gets a new first row: it is loaded again, and scrolls to its top. */
  adds?: Renewed;
  /** Runs after the success was shown; as a generator it can put actions. The router is that of the scene that sent it. */
  after?: (answer: Answer, request: Request, router: Router) => void;
  failed?: (error: RequestError, request: Request, router: Router) => void;
}

/** A part of the store that sends something, as `saves` makes it and `useSaving` takes it. */
export interface Saves<Request, Answer, Actions = ActionGroup> extends StorePart {
  actions: Actions;
  send: Sends<Request>;
  /** Only a type: what `useSaving` gives at the end. */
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
): Saves<Request, Answer, Made<SaveTable<Name, Request, Answer>>> {
  const actions: ActionGroup = actionGroup({
    [name]: (request: Request) => ({ request }),
    [`${name}Done`]: (result: Answer, request: Request) => ({ result, request }),
    [`${name}Fail`]: failure,
  });
  const { running, success, refused, renews = [], adds, after, failed, ...told } = options;
  function* renewAll(): SagaSteps {
    for (const loads of renews) yield* renew(loads);
    if (adds) yield* renew(adds, false, { fromTop: true });
  }
  type Sent = { request: Request };
  const text = (given: typeof running) =>
    typeof given === 'function' ? ({ request }: Sent) => given(request) : given;
  const worker = submitWorker(
    actions,
    name as never,
    {
      ...told,
      call: (action: Sent) => post(action.request),
      done: (answer: Answer, { request }: Sent) => [answer, request],
      running: text(running),
      success: text(success),
      refused: (error: RequestError, { request }: Sent) => !!refused?.(error, request),
      after: (answer: Answer, { request }: Sent, router: Router) =>
        after?.(answer, request, router),
      *failed(error: RequestError, { request }: Sent, router: Router): SagaSteps {
        yield* renewAll();
        yield call(() => failed?.(error, request, router));
      },
    } as never,
  );
  // Starts at once, while the notice of the success still shows.
  const renewing = listener(actions[`${name}Done`]!, renewAll);
  return {
    actions: actions as Made<SaveTable<Name, Request, Answer>>,
    send: actions[name] as unknown as Sends<Request>,
    listeners: [worker, renewing],
  };
}
