import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { Toast } from '#shell/services/toast.ts';
import type { StorePart } from '#store/create_store.ts';
import { type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { requestWorker } from '#store/requests.ts';
import { submitWorker } from '#store/submit.ts';
import {
  ArticleAction,
  type ArticleQuery,
  type ArticlesQuery,
  CollectionAction,
  HomeAction,
  type OfUser,
  OperateAction,
  type Operation,
  type Reader,
} from './article_actions';

export interface BusinessDocument {
  id: number | string;
  title: string;
  author?: string;
  /** HTML. */
  content?: string;
  /** A content id or an address. */
  list_image?: string;
  video?: { snapshot_url: string; source_url: string } | null;
  restriction_type?: 'free' | 'charge';
  /** Of a charged document; `free` says that it costs nothing until `free_date`. */
  restriction_params?: { free?: boolean; cost?: number | string; free_date?: string } | null;
  master_browse_count?: number;
  praise_count?: number;
  collect_count?: number;
  business_code?: string | null;
  business_names?: string;
  /** "solution", "case" or "usage". */
  type?: string;
  state?: 'online' | 'offline';
  first_release_time?: string;
  /** What the signed-in user thinks of it. */
  appraise?: { is_collect?: boolean; operate_state?: string } | null;
  files?: Attachment[];
  document_associations?: RelatedDocument[];
}

export interface Attachment {
  name: string;
  url: string;
}

export interface RelatedDocument {
  snapshot_id: number | string;
  /** "use_help" for a help article, else a document's type. */
  associated_type?: string;
  title: string;
}

export const BusinessArticleActions = {
  HomeAction,
  ArticleAction,
  CollectionAction,
  OperateAction,
};

/** A call in the name of the user's organisation. */
function ofOrg<Request extends OfUser, Answer = unknown>(
  call: `${'GET' | 'POST'} ${string}`,
  options: EndpointOptions<Request & { org: string }>,
) {
  const send = endpoint<Request & { org: string }, Answer>(GlobalBackendApiPath, call, options);
  return (request: Request) => send({ ...request, org: request.user.org.code });
}

export const BusinessDocumentApi = {
  DataList: ofOrg<ArticlesQuery & Partial<Paging>, Page<BusinessDocument>>(
    'GET /{org}/velora/documents.json',
    {
      query: ({ tab, keywords, sort_type, page, limit }) => ({
        type: tab,
        keywords,
        sort_type,
        page,
        limit,
      }),
    },
  ),
  get: ofOrg<ArticleQuery, BusinessDocument>('GET /{org}/velora/documents/{id}', {
    query: ({ user, currentTab, need_browse }) => ({
      user_id: user.id,
      type: currentTab,
      need_browse,
    }),
    needs: ['id'],
  }),
  getCollection: ofOrg<ArticlesQuery, { records: BusinessDocument[] }>(
    'GET /{org}/velora/documents/collection.json',
    {
      query: ({ user, tab, keywords }) => ({ user_id: user.id, type: tab, keywords }),
      needs: ['records'],
    },
  ),
  operate: ofOrg<Operation>('POST /{org}/velora/documents/{id}/create_appraise.json', {
    body: ({ org, id, currentTab, user, operateType, description }) => ({
      retailer_code: org,
      target_id: id,
      target_type: currentTab,
      operator: user.id,
      operate_type: operateType,
      comment: description,
    }),
  }),
  browse: ofOrg<Reader & { path: string }>('POST /common/staff_browse_records.json', {
    body: ({ org, id, currentTab, user, path }) => ({
      record: {
        retailer_code: org,
        staff_id: user.id,
        path,
        resource_id: id,
        resource_type: currentTab,
      },
    }),
  }),
};

/** Editors leave ideographic commas behind, some with a bracket before them. */
const cleaned = (document: BusinessDocument) => ({
  ...document,
  content: document.content?.replaceAll('&lt;、', ' ').replaceAll('、', ','),
});

/** The documents of one business. */
export interface ArticleSection {
  key: string;
  name?: string;
  data: BusinessDocument[];
}

function sectioned({ records }: { records: BusinessDocument[] }) {
  const sections = new Map<string, ArticleSection>();
  for (const document of records) {
    const key = document.business_code ?? '';
    const section = sections.get(key) ?? { key, name: document.business_names, data: [] };
    section.data.push(document);
    sections.set(key, section);
  }
  return { sections: [...sections.values()] };
}

const inSections = sectioned({ records: [] });

export const studyHome = loadsList(HomeAction, 'Home', BusinessDocumentApi.DataList, {
  as: 'studyHome',
  pageSize: 10,
  more: inSections,
  handlers: {
    LOAD_HOME_DONE: sectioned,
    SEARCH_HOME_DONE: sectioned,
    REFRESH_HOME_DONE: sectioned,
  },
});

const collected = ({ result }: { result: { records: BusinessDocument[] } }) => sectioned(result);

export const collection = loadsRecord(
  CollectionAction,
  'Collection',
  BusinessDocumentApi.getCollection,
  {
    keepOnLoad: true,
    noError: false,
    more: { ...inSections, records: [], total: 0 },
    handlers: { LOAD_COLLECTION_DONE: collected, SEARCH_COLLECTION_DONE: collected },
  },
);

function answered(_: unknown, { result }: { result: BusinessDocument }) {
  const { is_collect, operate_state } = result.appraise ?? {};
  return {
    isCollection: !!is_collect,
    isPraise: operate_state === 'praise',
    isTread: operate_state === 'criticize',
    [result.id as number]: result,
  };
}

/** What the user thinks of the last document, and whether it was noted that he read it. */
interface Reading {
  isCollection: boolean;
  isPraise: boolean;
  isTread: boolean;
  setting: boolean;
  set: boolean;
  /** Like `error`. */
  setFail: string | boolean | null;
  /** Every document shown so far. */
  [id: number]: BusinessDocument;
}

const unread: Reading = {
  isCollection: false,
  isPraise: false,
  isTread: false,
  setting: false,
  set: false,
  setFail: null,
};

export const article = loadsRecord(ArticleAction, 'Article', BusinessDocumentApi.get, {
  keyOf: ({ id }) => String(id),
  done: (result, { type }) => ({
    result: type === ArticleAction.loadArticle.type ? cleaned(result) : result,
  }),
  // What the reader has just done doesn't show, and a second press would do it again.
  failed: (_, { isAfterPress }) => {
    if (isAfterPress) Toast.fail('操作已成功，但文章没有刷新，请重新打开查看');
  },
  keepOnLoad: true,
  noError: false,
  more: unread,
  handlers: {
    LOAD_ARTICLE_DONE: answered,
    REFRESH_ARTICLE_DONE: answered,
    SET_BROWSE_HISTORY: () => ({ setting: true, set: false, setFail: false }),
    SET_BROWSE_HISTORY_DONE: () => ({ setting: false, set: true, setFail: false }),
    SET_BROWSE_HISTORY_FAIL: (_, { error }) => ({ setting: false, set: true, setFail: error }),
  },
});

export const articlesPart: StorePart = {
  parts: [studyHome, article, collection],
  listeners: [
    requestWorker(ArticleAction, 'setBrowseHistory', { call: BusinessDocumentApi.browse }),
    submitWorker(OperateAction, 'loadOperate', {
      call: BusinessDocumentApi.operate,
      running: '操作中...',
      failure: '操作失败',
      after(_, { refresh }) {
        Toast.info('操作成功', 1);
        refresh?.();
      },
    }),
  ],
};
