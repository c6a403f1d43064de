import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { Toast } from '#shell/services/toast.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  optionalText,
  pageOrEmpty,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { requestListener } from '#store/requests.ts';
import { submitListener } from '#store/submit.ts';
import {
  ArticleAction,
  type ArticleListQuery,
  type ArticleQuery,
  type ArticleRequest,
  CollectionAction,
  HomeAction,
  OperateAction,
  type Operation,
} from './article_actions';

const attachment = record({ name: text, url: text });
export type Attachment = Answer<typeof attachment>;

const relatedDocument = record({
  snapshot_id: required(id),
  /** "use_help" for a help article, else a document's type. */
  associated_type: optionalText,
  title: text,
});

const documentFields = {
  id,
  title: text,
  author: text,
  /** HTML. */
  content: text,
  /** A content id or an address. */
  list_image: text,
  video: record({ snapshot_url: text, source_url: text }),
  /** "free" or "charge". */
  restriction_type: text,
  /** The price of a charged document. If `free` is set, the document costs nothing until `free_date`. */
  restriction_params: record({ free: flag, cost: text, free_date: text }),
  master_browse_count: withDefault(figure, 0),
  praise_count: withDefault(figure, 0),
  collect_count: withDefault(figure, 0),
  business_code: text,
  business_names: text,
  /** "solution", "case" or "usage". */
  type: optionalText,
  /** "online" or "offline". */
  state: text,
  first_release_time: text,
  /** Whether the user has collected, praised or criticised the document. */
  appraise: record({ is_collect: flag, operate_state: text }),
  files: rows(attachment),
  document_associations: rows(relatedDocument),
};
/** The back-end may send a row without an id. Opening this row shows an error. */
const listedDocument = record(documentFields);
const document = record({ ...documentFields, id: required(id) });
export type BusinessDocument = Answer<typeof listedDocument>;

export const BusinessArticleActions = {
  HomeAction,
  ArticleAction,
  CollectionAction,
  OperateAction,
};

export const BusinessDocumentApi = {
  DataList: endpoint<ArticleListQuery & Partial<Paging>>(
    GlobalBackendApiPath,
    'GET /{user.org.code}/velora/documents.json',
    {
      query: ({ tab, keywords, sort_type, page, limit }) => ({
        type: tab,
        keywords,
        sort_type,
        page,
        limit,
      }),
    },
  ).answers(pageOrEmpty(listedDocument)),

  get: endpoint<ArticleQuery>(GlobalBackendApiPath, 'GET /{user.org.code}/velora/documents/{id}', {
    query: ({ user, currentTab, need_browse }) => ({
      user_id: user.id,
      type: currentTab,
      need_browse,
    }),
  }).answers(document),

  getCollection: endpoint<ArticleListQuery>(
    GlobalBackendApiPath,
    'GET /{user.org.code}/velora/documents/collection.json',
    { query: ({ user, tab, keywords }) => ({ user_id: user.id, type: tab, keywords }) },
  ).answers(pageOrEmpty(listedDocument)),

  operate: endpoint<Operation>(
    GlobalBackendApiPath,
    'POST /{user.org.code}/velora/documents/{id}/create_appraise.json',
    {
      body: ({ id, currentTab, user, operateType, description }) => ({
        retailer_code: user.org.code,
        target_id: id,
        target_type: currentTab,
        operator: user.id,
        operate_type: operateType,
        comment: description,
      }),
    },
  ),

  browse: endpoint<ArticleRequest & { path: string }>(
    GlobalBackendApiPath,
    'POST /common/staff_browse_records.json',
    {
      body: ({ id, currentTab, user, path }) => ({
        record: {
          retailer_code: user.org.code,
          staff_id: user.id,
          path,
          resource_id: id,
          resource_type: currentTab,
        },
      }),
    },
  ),
};

/** Replaces "&lt;、" with a space, and every other "、" with a comma. */
const cleanContent = (document: BusinessDocument) => ({
  ...document,
  content: document.content.replaceAll('&lt;、', ' ').replaceAll('、', ','),
});

/** The documents of one business. */
export interface ArticleSection {
  key: string;
  name: string;
  data: BusinessDocument[];
}

function groupByBusiness({ records }: { records: BusinessDocument[] }) {
  const sections = new Map<string, ArticleSection>();
  for (const document of records) {
    const key = document.business_code;
    const section = sections.get(key) ?? { key, name: document.business_names, data: [] };
    section.data.push(document);
    sections.set(key, section);
  }
  return { sections: [...sections.values()] };
}

const noSections: { sections: ArticleSection[] } = { sections: [] };

export const studyHome = loadsList(HomeAction, 'Home', BusinessDocumentApi.DataList, {
  sliceName: 'studyHome',
  pageSize: 10,
  keepOnLoad: true,
  initialFields: noSections,
  // Further pages only add to `records`. The sections stay those of the first page.
  handlers: {
    LOAD_HOME_DONE: groupByBusiness,
    SEARCH_HOME_DONE: groupByBusiness,
    REFRESH_HOME_DONE: groupByBusiness,
  },
});

const groupCollection = ({ result }: { result: { records: BusinessDocument[] } }) =>
  groupByBusiness(result);

export const collection = loadsRecord(
  CollectionAction,
  'Collection',
  BusinessDocumentApi.getCollection,
  {
    keepOnLoad: true,
    initialError: false,
    // `records` and `total` are never filled. The documents are in `result`.
    initialFields: { ...noSections, records: [], total: 0 },
    handlers: { LOAD_COLLECTION_DONE: groupCollection, SEARCH_COLLECTION_DONE: groupCollection },
  },
);

/** Adds a loaded document to the slice, with the user's opinion of it. */
function addDocument(_: unknown, { result }: { result: BusinessDocument }) {
  const { is_collect, operate_state } = result.appraise ?? {};
  return {
    isCollection: !!is_collect,
    isPraise: operate_state === 'praise',
    isTread: operate_state === 'criticize',
    [result.id as number]: result,
  };
}

interface ArticleState {
  /** Whether the user has collected the document that was loaded last. */
  isCollection: boolean;
  /** Whether the user has praised the document that was loaded last. */
  isPraise: boolean;
  /** Whether the user has criticised the document that was loaded last. */
  isTread: boolean;
  /** Whether the visit to a document is being saved in the browse history. */
  setting: boolean;
  /** Whether the saving has ended, with or without success. */
  set: boolean;
  /** The error message if the saving has failed. */
  setFail: string | boolean | null;
  /** The documents loaded so far, by their ids. */
  [id: number]: BusinessDocument;
}

const initialState: ArticleState = {
  isCollection: false,
  isPraise: false,
  isTread: false,
  setting: false,
  set: false,
  setFail: null,
};

export const article = loadsRecord(ArticleAction, 'Article', BusinessDocumentApi.get, {
  keyOf: ({ id }) => String(id),
  // A refresh keeps the content as the back-end sends it.
  done: (result, { type }) => ({
    result: type === ArticleAction.loadArticle.type ? cleanContent(result) : result,
  }),
  keepOnLoad: true,
  initialError: false,
  initialFields: initialState,
  handlers: {
    LOAD_ARTICLE_DONE: addDocument,
    REFRESH_ARTICLE_DONE: addDocument,
    SET_BROWSE_HISTORY: () => ({ setting: true, set: false, setFail: false }),
    SET_BROWSE_HISTORY_DONE: () => ({ setting: false, set: true, setFail: false }),
    SET_BROWSE_HISTORY_FAIL: (_, { error }) => ({ setting: false, set: true, setFail: error }),
  },
});

export const articlesPart: StorePart = {
  parts: [studyHome, article, collection],
  listeners: [
    requestListener(ArticleAction, 'setBrowseHistory', { call: BusinessDocumentApi.browse }),
    submitListener(OperateAction, 'loadOperate', {
      call: BusinessDocumentApi.operate,
      running: '操作中...',
      failure: '操作失败',
      onSuccess(_, { refresh }) {
        Toast.info('操作成功', 1);
        refresh?.();
      },
    }),
  ],
};
