import type { StaffRecord } from '#shell/launch.ts';
import { actionGroup, fields, listActions, recordActions, whole } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { BusinessDocument } from './documents';

export interface OfUser {
  user: Pick<StaffRecord, 'id' | 'org'>;
}

/** An article, and the user who reads it. */
export interface Reader extends OfUser {
  /** The article's id. */
  id: Id;
  /** The article's type. */
  currentTab?: string;
}

export interface ArticleQuery extends Reader {
  /** Counts the article as read. */
  need_browse?: boolean;
}

export interface ArticlesQuery extends OfUser {
  tab?: string;
  keywords?: string;
  sort_type?: string;
}

export interface Operation extends Reader {
  /** "init" takes back praise or criticism. */
  operateType: 'collect' | 'cancel_collect' | 'praise' | 'criticize' | 'init';
  /** The user's comment. */
  description?: string;
  /** Called after a success. */
  refresh?: () => void;
}

/** Loads the list of business articles. */
export const HomeAction = actionGroup({
  ...listActions(
    'Home',
    whole<ArticlesQuery>(),
    whole<ArticlesQuery & { page: number }>(),
    whole(),
  ),
  loadMoreHomeFail: fields('error'),
  searchHome: whole<ArticlesQuery>(),
  searchHomeDone: whole(),
  searchHomeFail: fields('error'),
});

/** Loads a business article, and reports that it was read. */
export const ArticleAction = actionGroup({
  ...recordActions(
    'Article',
    whole<ArticleQuery>(),
    fields<{ result: BusinessDocument }>('result'),
  ),
  setBrowseHistory: fields<Reader & { path: string }>('id', 'user', 'currentTab', 'path'),
  setBrowseHistoryDone: fields('result'),
  setBrowseHistoryFail: fields<{ error: string }>('error'),
});

/** Loads the business articles that the user has collected. */
export const CollectionAction = actionGroup({
  loadCollection: fields<ArticlesQuery>('user', 'tab', 'keywords'),
  loadCollectionDone: fields('result'),
  loadCollectionFail: fields('error'),
  refreshCollection: fields<ArticlesQuery>('user', 'tab'),
  refreshCollectionDone: fields('result'),
  searchCollection: fields<ArticlesQuery>('tab', 'keywords', 'user'),
  searchCollectionDone: fields('result'),
  searchCollectionFail: fields('error'),
});

/** Collects, praises or criticises a business article. */
export const OperateAction = actionGroup({
  loadOperate: whole<Operation>(),
  loadOperateDone: fields('result'),
  loadOperateFail: fields('error'),
});
