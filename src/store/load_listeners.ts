import type { RequestError } from '#shell/services/http.ts';
import type { ActionGroup, ActionOf, AnyAction, UntypedCreator, UntypedGroup } from './actions';
import type { Listener } from './listener';
import type {
  Callbacks,
  DefaultDoneArgs,
  DefaultFailArgs,
  InputOf,
  RequiredUnlessAccepts,
  SendOptions,
  UntypedOptions,
} from './request_types';
import { doneAction, failAction, RequestTarget, requestListener } from './requests';

/** The names of the data that a group loads: `Memos` if it has `loadMemosFail` and a Done for loads or refreshes. */
export type LoadedNames<Group> = {
  [Name in keyof Group]: Name extends `load${infer Data}Done` | `refresh${infer Data}Done`
    ? `load${Data}Fail` extends keyof Group
      ? Data
      : never
    : never;
}[keyof Group];

/** The creators that load and refresh the same data. */
export interface LoadCreators {
  load?: UntypedCreator;
  loadDone?: UntypedCreator;
  loadFail: UntypedCreator;
  /** Loads the rows that match a search. They replace the rows of the last load. */
  search?: UntypedCreator;
  searchDone?: UntypedCreator;
  searchFail?: UntypedCreator;
  refresh?: UntypedCreator;
  refreshDone?: UntypedCreator;
  /** Loads the next page of a list. */
  loadMore?: UntypedCreator;
  loadMoreDone?: UntypedCreator;
  loadMoreFail?: UntypedCreator;
}

/** Finds the creators of a group by their names: `load` is `loadMemos` for the name `Memos`. */
export function findLoadCreators<Group extends ActionGroup>(
  group: Group,
  name: LoadedNames<Group> & string,
): LoadCreators {
  const creators = group as ActionGroup as UntypedGroup;
  const loadFail = creators[`load${name}Fail`];
  if (!loadFail) throw new Error(`load${name} needs its Fail`);
  return {
    load: creators[`load${name}`],
    loadDone: creators[`load${name}Done`],
    loadFail,
    search: creators[`search${name}`],
    searchDone: creators[`search${name}Done`],
    searchFail: creators[`search${name}Fail`],
    refresh: creators[`refresh${name}`],
    refreshDone: creators[`refresh${name}Done`],
    loadMore: creators[`loadMore${name}`],
    loadMoreDone: creators[`loadMore${name}Done`],
    loadMoreFail: creators[`loadMore${name}Fail`],
  };
}

export type CreatorOf<Group, Name extends string> = Name extends keyof Group ? Group[Name] : never;

/** The actions that start a request for the data. A search has the same fields as a load. */
type LoadActionOf<Group, Name extends string> = ActionOf<{
  [Creator in `load${Name}` | `refresh${Name}` | `loadMore${Name}`]: CreatorOf<Group, Creator>;
}>;

/** The argument of `call`: the action, and for a list also `page` and `limit`. */
type RequestOf<Group, Name extends string, Size> = [Size] extends [never]
  ? LoadActionOf<Group, Name>
  : LoadActionOf<Group, Name> & { page: number; limit: number };

/** The creator `loadMemosDone`, or `refreshMemosDone` in a group without it. */
type DoneCreatorOf<Group, Name extends string> = [CreatorOf<Group, `load${Name}Done`>] extends [
  never,
]
  ? CreatorOf<Group, `refresh${Name}Done`>
  : CreatorOf<Group, `load${Name}Done`>;
type FailCreatorOf<Group, Name extends string> = CreatorOf<Group, `load${Name}Fail`>;

export interface LoadListenerOptions<Group, Name extends string, Answer, Size>
  extends Callbacks<Answer, LoadActionOf<Group, Name>> {
  /** Gets the action. With a `pageSize` it also gets `page` and `limit`. */
  call: (request: RequestOf<Group, Name, Size>) => Promise<Answer>;
  /**
   * Number of rows on a page, for a list that is loaded page by page. An action can set another `limit` for its first
   * page.
   */
  pageSize?: Size;
  /**
   * Returns the argument of the Done creators. By default they get the answer, or with a `pageSize` the rows and their
   * total.
   */
  done?: (
    answer: Answer,
    request: RequestOf<Group, Name, Size>,
  ) => InputOf<DoneCreatorOf<Group, Name>>;
  /** Returns the argument of the Fail creator. By default it gets the message. */
  fail?: (
    error: RequestError,
    request: RequestOf<Group, Name, Size>,
  ) => InputOf<FailCreatorOf<Group, Name>>;
  /** Returns the key of the record that the action loads, for a slice with several records. */
  keyOf?: (action: LoadActionOf<Group, Name>) => string;
  toast?: { load?: string; refresh?: string };
}

/** Makes `done` and `fail` compulsory if the creators don't accept the default arguments. */
export type RequiredOptions<Group, Name extends string, Answer, Size> = RequiredUnlessAccepts<
  DoneCreatorOf<Group, Name>,
  DefaultDoneArgs<DoneCreatorOf<Group, Name>, Answer, Size>,
  'done'
> &
  RequiredUnlessAccepts<
    FailCreatorOf<Group, Name>,
    DefaultFailArgs<FailCreatorOf<Group, Name>>,
    'fail'
  >;

/**
 * Makes the listeners that load, search and refresh the same data, and load its next page:
 * `loadListeners(MemoActions, 'Memos', { call })`. Of all their requests only the newest counts.
 */
export function loadListeners<
  Group extends ActionGroup,
  const Name extends LoadedNames<Group> & string,
  Answer,
  Size extends number = never,
>(
  group: Group,
  name: Name,
  typedOptions: LoadListenerOptions<Group, Name, Answer, Size> &
    RequiredOptions<Group, Name, Answer, Size>,
): Listener[] {
  const creators = findLoadCreators(group, name);
  const { pageSize, toast: toasts } = typedOptions;
  const options = typedOptions as unknown as UntypedOptions & SendOptions<AnyAction>;
  const { keyOf, onSuccess, onFailure } = options;
  const target = new RequestTarget();

  /** Adds the page and its size to the action. With `pages`, one request loads that many pages. */
  const requestOf = ({ pages, ...action }: AnyAction, isNextPage?: boolean): AnyAction => {
    if (!pageSize) return action;
    if (isNextPage) return { ...action, limit: pageSize };
    return { ...action, page: 1, limit: action.limit ?? pageSize * Number(pages || 1) };
  };
  /** Returns the listener of one request, or none if the group doesn't have that request. */
  const listenTo = (
    on: UntypedCreator | undefined,
    done: UntypedCreator | undefined,
    fail: UntypedCreator,
    { isNextPage, toast }: Pick<SendOptions<AnyAction>, 'isNextPage' | 'toast'> = {},
  ): Listener[] => {
    if (!on || !done) return [];
    const listener = requestListener({
      on,
      call: (action) => options.call(requestOf(action, isNextPage)),
      done: (answer, action) =>
        options.done
          ? done(options.done(answer, requestOf(action, isNextPage)))
          : doneAction(done, answer, !!pageSize),
      fail: (error, action) =>
        options.fail
          ? fail(options.fail(error, requestOf(action, isNextPage)))
          : failAction(fail, error),
      onSuccess,
      onFailure,
      target,
      keyOf,
      isNextPage,
      toast,
    });
    return [listener];
  };
  const { load, search, refresh, loadMore, loadFail } = creators;
  // Several requests of a group can share one Done and one Fail.
  const loadDone = creators.loadDone ?? creators.refreshDone;
  const { searchDone = loadDone, refreshDone = loadDone } = creators;
  const { searchFail = loadFail, loadMoreFail = loadFail } = creators;
  return [
    ...listenTo(load, loadDone, loadFail, { toast: toasts?.load }),
    ...listenTo(search, searchDone, searchFail),
    ...listenTo(refresh, refreshDone, loadFail, { toast: toasts?.refresh }),
    ...listenTo(loadMore, creators.loadMoreDone, loadMoreFail, { isNextPage: true }),
  ];
}
