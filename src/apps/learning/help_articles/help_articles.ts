import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import {
  type Answer,
  type Id,
  id,
  optionalText,
  page,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

interface Reader {
  org: string;
  user_id: Id;
}

/** An article with its content. */
const wholeArticle = record({
  title: required(text),
  release_time: text,
  /** HTML. */
  content: text,
  video: record({ source_url: text, snapshot_url: text }),
  /** Articles to read next. */
  document_associations: rows(record({ snapshot_id: required(id), title: text })),
});
export type WholeArticle = Answer<typeof wholeArticle>;

const listedArticle = record({
  id: required(id),
  title: text,
  /** The kind of article. Reported when the user opens it from a category, not from a search. */
  type: optionalText,
  /** The part of the business that the article is about. */
  business_codes: text,
  business_names: text,
});
export type ListedArticle = Answer<typeof listedArticle>;

const helpCategory = record({ code: required(text), name: text });
export type HelpCategory = Answer<typeof helpCategory>;

const getArticle = endpoint<Reader & { id: Id }>(
  GlobalBackendApiPath,
  'GET {org}/velora/documents/{id}.json',
  { query: ({ user_id }) => ({ user_id, type: 'use_help', need_browse: '1' }) },
).answers(wholeArticle);

/** Reports that the user has read an article. */
export const reportReading = endpoint<Reader & { id: Id; resource_type?: string }>(
  GlobalBackendApiPath,
  'POST common/staff_browse_records.json',
  {
    body: ({ org, user_id, id, resource_type }) => ({
      retailer_code: org,
      staff_id: user_id,
      // The same for every help article.
      path: 'pages/package/list/index',
      resource_id: id,
      resource_type,
    }),
  },
);

const queryArticles = endpoint<{ org: string; keywords?: string; business_code?: string } & Paging>(
  GlobalBackendApiPath,
  'GET {org}/velora/documents.json',
  {
    query: ({ keywords, business_code, page, limit }) => ({
      keywords: keywords || undefined,
      business_code,
      type: 'use_help',
      page,
      limit,
    }),
  },
).answers(page(listedArticle));

export const helpArticle = loadsRecord('HelpArticle', getArticle);
export const helpArticles = loadsList('HelpArticles', queryArticles, { pageSize: 10 });
export const helpCategories = loadsRecord(
  'HelpCategories',
  endpoint<object>(
    GlobalBackendApiPath,
    'GET special_package/business/root.json?document_type=use_help',
  ).answers(rows(helpCategory)),
  { empty: [] },
);
