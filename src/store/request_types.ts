import type { Page, RowOf } from '#shell/common/page.ts';
import type { Router } from '#shell/router/router.ts';
import type { RequestError } from '#shell/services/http.ts';
import type { ActionOf, AnyAction, TakesRecord } from './actions';
import type { ActionCreator } from './listener';
import type { RequestTarget } from './requests';

// The types of the options that `requestListener`, `loadListeners` and `submitListener` take. In an action group the
// creator `loadMemo` starts a request, `loadMemoDone` carries its answer, and `loadMemoFail` its error.

/** Runs after a request. As a generator it can dispatch further actions. */
type Callback<Outcome, Action> = (outcome: Outcome, action: Action, router: Router) => void;

export interface Callbacks<Answer, Action> {
  /** Runs when the answer is in the store. */
  onSuccess?: Callback<Answer, Action>;
  onFailure?: Callback<RequestError, Action>;
}

/** The argument of a Done or Fail creator. These creators take only one. */
export type InputOf<C> = C extends (...args: infer P) => unknown
  ? Required<P>['length'] extends 0 | 1
    ? P[0]
    : never
  : unknown;

/**
 * The arguments that a Done creator gets if there is no `done` option. `Size` is the page size of a list, and `never`
 * for other data.
 */
export type DefaultDoneArgs<C, Answer, Size> = unknown extends Answer
  ? // TypeScript hasn't inferred the type of the answer yet.
    never
  : [Size] extends [never]
    ? WholeAnswerArgs<C, Answer>
    : [Page<RowOf<Answer>>];

type WholeAnswerArgs<C, Answer> = C extends TakesRecord ? [{ result: Answer }] : [Answer];

/** The arguments that a Fail creator gets if there is no `fail` option. */
export type DefaultFailArgs<C> = C extends TakesRecord ? [{ error: string }] : [string];

/** Makes an option compulsory if the creator doesn't accept the default arguments. */
export type RequiredUnlessAccepts<C, Args extends unknown[], Option extends string> = [C] extends [
  never,
]
  ? unknown
  : C extends (...args: Args) => unknown
    ? unknown
    : { [Name in Option]: unknown };

interface RequestOptions<Answer, Action, Done, Fail> extends Callbacks<Answer, Action> {
  call: (action: Action) => Promise<Answer>;
  /** Returns the argument of the Done creator. By default it gets the answer. */
  done?: (answer: Answer, action: Action) => InputOf<Done>;
  /** Returns the argument of the Fail creator. By default it gets the message. */
  fail?: (error: RequestError, action: Action) => InputOf<Fail>;
}
/** Options whose types were checked where the request is declared. */
export type UntypedOptions = RequestOptions<unknown, AnyAction, unknown, unknown>;

/** The action that one creator of a group makes. */
export type ActionNamed<Group, Name> = Name extends keyof Group
  ? ActionOf<Pick<Group, Name>>
  : never;
type DoneCreator<Group, Name extends string> = Group[`${Name}Done` & keyof Group];
type FailCreator<Group, Name extends string> = Group[`${Name}Fail` & keyof Group];

/** The names of the creators in a group that have both a Done and a Fail. */
export type RequestNames<Group> = {
  [Name in keyof Group & string]: `${Name}Done` | `${Name}Fail` extends keyof Group ? Name : never;
}[keyof Group & string];

/** The options of a request whose Done and Fail creators are found by their names. */
export type NamedOptions<Group, Name extends string, Answer> = RequestOptions<
  Answer,
  ActionNamed<Group, Name>,
  DoneCreator<Group, Name>,
  FailCreator<Group, Name>
> &
  RequiredUnlessAccepts<
    DoneCreator<Group, Name>,
    DefaultDoneArgs<DoneCreator<Group, Name>, Answer, never>,
    'done'
  > &
  RequiredUnlessAccepts<
    FailCreator<Group, Name>,
    DefaultFailArgs<FailCreator<Group, Name>>,
    'fail'
  >;

/** The options of a request that names its creators itself. */
export interface CustomOptions<A extends { type: string }, Answer> extends Callbacks<Answer, A> {
  /** The creator of the actions that start the request. */
  on: ActionCreator<A>;
  call: (action: A) => Promise<Answer>;
  done: (answer: Answer, action: A) => AnyAction;
  fail: (error: RequestError, action: A) => AnyAction;
}

export interface SendOptions<A> {
  target?: RequestTarget;
  /** Returns the key of the record that the action loads, for a slice with several records. */
  keyOf?: (action: A) => string;
  /** Whether the request loads the next page of a list. */
  isNextPage?: boolean;
  /** Shown while the request runs. It doesn't block the screen. */
  toast?: string;
}
