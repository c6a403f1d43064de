import type { StaffRecord } from '#shell/launch.ts';
import { actionGroup, allFields, fields, listActions, recordActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { BusinessDocument } from './documents';

/** Each request names the user and his organisation. */
export interface UserRequest {
  user: Pick<StaffRecord, 'id' | 'org'>;
}

/** A request about one article. */
export interface ArticleRequest extends UserRequest {
  /** The article's id. */
  id: Id;
  /** The article's type. */
  currentTab?: string;
}

export interface ArticleQuery extends ArticleRequest {
  /** Counts the article as read. */
  need_browse?: boolean;
}

export interface ArticleListQuery extends UserRequest {
  tab?: string;
  keywords?: string;
  sort_type?: string;
}

export interface Operation extends ArticleRequest {
  /** "init" withdraws praise or criticism. */
  operateType: 'collect' | 'cancel_collect' | 'praise' | 'criticize' | 'init';
  /** The user's comment. */
  description?: string;
  /** Called after a success. */
  refresh?: () => void;
}

/** Loads the list of business articles. */
export const HomeAction = actionGroup({
  ...listActions('Home', {
    query: allFields<ArticleListQuery>(),
    nextPage: allFields<ArticleListQuery & { page: number }>(),
    done: allFields(),
  }),
  loadMoreHomeFail: fields('error'),
  searchHome: allFields<ArticleListQuery>(),
  searchHomeDone: allFields(),
  searchHomeFail: fields('error'),
});

/** Loads a business article, and saves the visit in the browse history. */
export const ArticleAction = actionGroup({
  ...recordActions('Article', {
    query: allFields<ArticleQuery>(),
    done: fields<{ result: BusinessDocument }>('result'),
  }),
  setBrowseHistory: fields<ArticleRequest & { path: string }>('id', 'user', 'currentTab', 'path'),
  setBrowseHistoryDone: fields('result'),
  setBrowseHistoryFail: fields<{ error: string }>('error'),
});

/** Loads the business articles that the user has collected. */
export const CollectionAction = actionGroup({
  loadCollection: fields<ArticleListQuery>('user', 'tab', 'keywords'),
  loadCollectionDone: fields('result'),
  loadCollectionFail: fields('error'),
  refreshCollection: fields<ArticleListQuery>('user', 'tab'),
  refreshCollectionDone: fields('result'),
  searchCollection: fields<ArticleListQuery>('tab', 'keywords', 'user'),
  searchCollectionDone: fields('result'),
  searchCollectionFail: fields('error'),
});

/** Collects, praises or criticises a business article. */
export const OperateAction = actionGroup({
  loadOperate: allFields<Operation>(),
  loadOperateDone: fields('result'),
  loadOperateFail: fields('error'),
});
