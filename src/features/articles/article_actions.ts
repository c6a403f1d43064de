import { actionGroup, fields, whole } from '#store/actions.ts';
import type { BusinessDocument } from './documents';

/** Opens a business article. */
interface ArticleQuery {
  id: number | string;
  user: object;
  currentTab?: string;
  [field: string]: unknown;
}

interface Operation {
  id: number | string;
  user: object;
  currentTab: string;
  /** "init" takes back praise or criticism. */
  operateType: 'collect' | 'cancel_collect' | 'praise' | 'criticize' | 'init';
  /** The user's comment. */
  description?: string;
  /** Called after a success. */
  refresh?: () => void;
}

/** Business articles: the list. */
export const HomeAction = actionGroup({
  loadHome: whole(),
  loadHomeDone: whole(),
  loadHomeFail: fields('error'),
  refreshHome: whole(),
  refreshHomeDone: whole(),
  loadMoreHome: whole(),
  loadMoreHomeDone: whole(),
  loadMoreHomeFail: fields('error'),
  searchHome: whole(),
  searchHomeDone: whole(),
  searchHomeFail: fields('error'),
});

/** Business articles: one of them, and that it was read. */
export const ArticleAction = actionGroup({
  loadArticle: whole<ArticleQuery>(),
  loadArticleDone: fields<{ result: BusinessDocument }>('result'),
  loadArticleFail: fields('error'),
  refreshArticle: whole<ArticleQuery>(),
  refreshArticleDone: fields<{ result: BusinessDocument }>('result'),
  setBrowseHistory: fields('id', 'user', 'currentTab', 'path'),
  setBrowseHistoryDone: fields('result'),
  setBrowseHistoryFail: fields('error'),
});

/** Business articles that the user has collected. */
export const CollectionAction = actionGroup({
  loadCollection: fields('user', 'tab', 'keywords'),
  loadCollectionDone: fields('result'),
  loadCollectionFail: fields('error'),
  refreshCollection: fields('user', 'tab'),
  refreshCollectionDone: fields('result'),
  searchCollection: fields('tab', 'keywords', 'user'),
  searchCollectionDone: fields('result'),
  searchCollectionFail: fields('error'),
});

/** Collecting, praising and criticising a business article. */
export const OperateAction = actionGroup({
  loadOperate: whole<Operation>(),
  loadOperateDone: fields('result'),
  loadOperateFail: fields('error'),
});
