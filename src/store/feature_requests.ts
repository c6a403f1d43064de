import type { RequestError } from '#shell/services/http.ts';
import type { ActionGroup, ActionOf, AnyAction, CheckedCreator, CheckedGroup } from './actions';
import type { Listener } from './listener';
import {
  type Callbacks,
  type CheckedOptions,
  callCreator,
  type DefaultDoneArgs,
  type DefaultFailArgs,
  doneAction,
  failAction,
  type InputOf,
  RequestTarget,
  type RequiredUnlessAccepts,
  requestWorker,
  type SendOptions,
} from './requests';

/** The features of a group: `Mine` where it has `loadMine`. Each needs a Fail, or it would load for ever. */
export type FeatureNames<Group> = {
  [Name in keyof Group]: Name extends `load${infer F}Done` | `refresh${infer F}Done`
    ? [keyof Group & (`load${F}Fail` | `${Uncapitalize<F>}Fail`)] extends [never]
      ? never
      : F
    : never;
}[keyof Group];

export interface FeatureCreators {
  load?: CheckedCreator;
  loadDone?: CheckedCreator;
  loadFail: CheckedCreator;
  /** Fills the slice as a load does. */
  search?: CheckedCreator;
  searchDone?: CheckedCreator;
  searchFail?: CheckedCreator;
  refresh?: CheckedCreator;
  refreshDone?: CheckedCreator;
  loadMore?: CheckedCreator;
  loadMoreDone?: CheckedCreator;
  loadMoreFail?: CheckedCreator;
}

/** Finds a feature's creators by their names. A failure without a creator of its own ends in the load's. */
export function featureCreators<Group extends ActionGroup>(
  group: Group,
  feature: FeatureNames<Group> & string,
): FeatureCreators {
  const creators = group as ActionGroup as CheckedGroup;
  const kinds = {
    load: creators[`load${feature}`],
    loadDone: creators[`load${feature}Done`],
    loadFail: creators[`load${feature}Fail`]!,
    search: creators[`search${feature}`],
    searchDone: creators[`search${feature}Done`],
    searchFail: creators[`search${feature}Fail`],
    refresh: creators[`refresh${feature}`],
    refreshDone: creators[`refresh${feature}Done`],
    loadMore: creators[`loadMore${feature}`],
    loadMoreDone: creators[`loadMore${feature}Done`],
    loadMoreFail: creators[`loadMore${feature}Fail`],
  };
  if (!kinds.loadFail) throw new Error(`load${feature} needs its Fail`);
  return kinds;
}

/** A feature's creator of one kind, as a type. */
export type CreatorOf<Group, Name extends string> = Name extends keyof Group ? Group[Name] : never;

/** The actions that ask for a feature. */
type AskingOf<Group, F extends string> = ActionOf<{
  [Name in `load${F}` | `refresh${F}` | `loadMore${F}`]: CreatorOf<Group, Name>;
}>;

type RequestOf<Group, F extends string, Size> = [Size] extends [never]
  ? AskingOf<Group, F>
  : AskingOf<Group, F> & { page: number; limit: number };

/** The Done creator from which the types of a feature are read. */
type AnyDoneOf<Group, F extends string> = [CreatorOf<Group, `load${F}Done`>] extends [never]
  ? CreatorOf<Group, `refresh${F}Done`>
  : CreatorOf<Group, `load${F}Done`>;

export interface FeatureOptions<Group, F extends string, Answer, Size>
  extends Callbacks<Answer, AskingOf<Group, F>> {
  /** Gets the action; with a `pageSize` also `page` and `limit`. */
  call: (request: RequestOf<Group, F, Size>) => Promise<Answer>;
  /** The rows on a page, for a list that comes page by page. The first page may have a `limit` of its own. */
  pageSize?: Size;
  /**
   * Makes what the Done creators take; several arguments as a list. By default they take the answer, with a `pageSize` its
   * rows and total.
   */
  done?: (answer: Answer, request: RequestOf<Group, F, Size>) => InputOf<AnyDoneOf<Group, F>>;
  /** Makes what the Fail creator takes. By default it takes the message. */
  fail?: (
    error: RequestError,
    request: RequestOf<Group, F, Size>,
  ) => InputOf<CreatorOf<Group, `load${F}Fail`>>;
  /** Where a slice keeps several records: which of them the action loads. */
  keyOf?: (action: AskingOf<Group, F>) => string;
  toast?: { load?: string; refresh?: string };
}

/** Options that a feature can't do without. */
export type RequiredOptions<Group, F extends string, Answer, Size> = RequiredUnlessAccepts<
  AnyDoneOf<Group, F>,
  DefaultDoneArgs<AnyDoneOf<Group, F>, Answer, Size>,
  'done'
> &
  RequiredUnlessAccepts<
    CreatorOf<Group, `load${F}Fail`>,
    DefaultFailArgs<CreatorOf<Group, `load${F}Fail`>>,
    'fail'
  >;

/**
 * The listeners of one feature: what loads, searches, refreshes and continues it. They share a line, so that the
 * newest request wins.
 */
export function requestWorkers<
  Group extends ActionGroup,
  const F extends FeatureNames<Group> & string,
  Answer,
  Size extends number = never,
>(
  group: Group,
  feature: F,
  options: FeatureOptions<Group, F, Answer, Size> & RequiredOptions<Group, F, Answer, Size>,
): Listener[] {
  const kinds = featureCreators(group, feature);
  const { pageSize, toast } = options;
  const given = options as unknown as CheckedOptions & SendOptions<AnyAction>;
  const { keyOf, onSuccess, onFailure } = given;
  const target = new RequestTarget();

  const worker = (
    on: CheckedCreator | undefined,
    done: CheckedCreator | undefined,
    fail: CheckedCreator,
    more: { isNextPage?: boolean; toast?: string } = {},
  ): Listener[] => {
    if (!on || !done) return [];
    const request = ({ pages, ...action }: AnyAction): AnyAction => {
      if (!pageSize) return action;
      if (more.isNextPage) return { ...action, limit: pageSize };
      return { ...action, page: 1, limit: action.limit ?? pageSize * Number(pages || 1) };
    };
    const made = requestWorker({
      on,
      call: (action) => given.call(request(action)),
      done: (answer, action) =>
        given.done
          ? callCreator(done, given.done(answer, request(action)))
          : doneAction(done, answer, !!pageSize),
      fail: (error, action) =>
        given.fail
          ? callCreator(fail, given.fail(error, request(action)))
          : failAction(fail, error),
      onSuccess,
      onFailure,
      target,
      keyOf,
      ...more,
    });
    return [made];
  };
  const { load, loadDone = kinds.refreshDone, loadFail } = kinds;
  return [
    ...worker(load, loadDone, loadFail, { toast: toast?.load }),
    ...worker(kinds.search, kinds.searchDone ?? loadDone, kinds.searchFail ?? loadFail),
    ...worker(kinds.refresh, kinds.refreshDone ?? loadDone, loadFail, { toast: toast?.refresh }),
    ...worker(kinds.loadMore, kinds.loadMoreDone, kinds.loadMoreFail ?? loadFail, {
      isNextPage: true,
    }),
  ];
}
