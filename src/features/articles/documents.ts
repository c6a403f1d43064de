import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { Toast } from '#shell/services/toast.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  optionalText,
  or,
  page,
  record,
  required,
  rows,
  type Shape,
  text,
} from '#store/answer.ts';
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
  /** Of a charged document; `free` says that it costs nothing until `free_date`. */
  restriction_params: record({ free: flag, cost: figure, free_date: text }),
  master_browse_count: or(figure, 0),
  praise_count: or(figure, 0),
  collect_count: or(figure, 0),
  business_code: text,
  business_names: text,
  /** "solution", "case" or "usage". */
  type: optionalText,
  /** "online" or "offline". */
  state: text,
  first_release_time: text,
  /** Whether the user has collected, praised or criticised it. */
  appraise: record({ is_collect: flag, operate_state: text }),
  files: rows(attachment),
  document_associations: rows(relatedDocument),
};
/** A row may come without an id. A press on it then shows an error. */
const listed = record(documentFields);
const document = record({ ...documentFields, id: required(id) });
export type BusinessDocument = Answer<typeof listed>;

export const BusinessArticleActions = {
  HomeAction,
  ArticleAction,
  CollectionAction,
  OperateAction,
};

/** A call in the name of the user's organisation. */
function ofOrg<Request extends OfUser>(
  call: `${'GET' | 'POST'} ${string}`,
  options: EndpointOptions<Request & { org: string }>,
) {
  const send = endpoint<Request & { org: string }>(GlobalBackendApiPath, call, options);
  const inOrg =
    <Answer>(run: (request: Request & { org: string }) => Promise<Answer>) =>
    (request: Request) =>
      run({ ...request, org: request.user.org.code });
  const answers = <Value>(answer: Shape<Value>) => inOrg(send.answers(answer));
  return Object.assign(inOrg(send), { answers });
}

export const BusinessDocumentApi = {
  DataList: ofOrg<ArticlesQuery & Partial<Paging>>('GET /{org}/velora/documents.json', {
    query: ({ tab, keywords, sort_type, page, limit }) => ({
      type: tab,
      keywords,
      sort_type,
      page,
      limit,
    }),
  }).answers(page(listed)),
  get: ofOrg<ArticleQuery>('GET /{org}/velora/documents/{id}', {
    query: ({ user, currentTab, need_browse }) => ({
      user_id: user.id,
      type: currentTab,
      need_browse,
    }),
  }).answers(document),
  getCollection: ofOrg<ArticlesQuery>('GET /{org}/velora/documents/collection.json', {
    query: ({ user, tab, keywords }) => ({ user_id: user.id, type: tab, keywords }),
  }).answers(page(listed)),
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

/** Replaces the ideographic commas that the back-end's editor inserts, some with a bracket before them. */
const cleaned = (document: BusinessDocument) => ({
  ...document,
  content: document.content.replaceAll('&lt;、', ' ').replaceAll('、', ','),
});

/** The documents of one business. */
export interface ArticleSection {
  key: string;
  name: string;
  data: BusinessDocument[];
}

function sectioned({ records }: { records: BusinessDocument[] }) {
  const sections = new Map<string, ArticleSection>();
  for (const document of records) {
    const key = document.business_code;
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

/** The user's opinion of the last document, and the progress of reporting that it was read. */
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
