import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

/** In whose name documents are read. */
interface Reader {
  org: string;
  user_id: Id;
}

export interface HelpArticle {
  id: Id;
  /** The kind of the document. */
  type?: string;
  title: string;
  release_time?: string;
  /** HTML. */
  content?: string;
  video?: { source_url: string; snapshot_url: string } | null;
  /** Recommended after it. */
  document_associations?: { snapshot_id: Id; title: string }[] | null;
  /** The part of the business that it belongs to. */
  business_codes?: string | null;
  business_names?: string;
}

export interface HelpCategory {
  code: string;
  name: string;
}

const getArticle = endpoint<Reader & { id: Id }, HelpArticle>(
  GlobalBackendApiPath,
  'GET {org}/velora/documents/{id}.json',
  { query: ({ user_id }) => ({ user_id, type: 'use_help', need_browse: '1' }), needs: ['title'] },
);

/** Notes that somebody has read a document. */
export const noteReading = endpoint<Reader & { id: Id; resource_type?: string }>(
  GlobalBackendApiPath,
  'POST common/staff_browse_records.json',
  {
    body: ({ org, user_id, id, resource_type }) => ({
      retailer_code: org,
      staff_id: user_id,
      path: 'pages/package/list/index',
      resource_id: id,
      resource_type,
    }),
  },
);

const queryArticles = endpoint<
  { org: string; keywords?: string; business_code?: string } & Paging,
  Page<HelpArticle>
>(GlobalBackendApiPath, 'GET {org}/velora/documents.json', {
  query: ({ keywords, business_code, page, limit }) => ({
    keywords: keywords || undefined,
    business_code,
    type: 'use_help',
    page,
    limit,
  }),
});

export const helpArticle = loadsRecord('HelpArticle', getArticle);
export const helpArticles = loadsList('HelpArticles', queryArticles, { pageSize: 10 });
export const helpCategories = loadsRecord(
  'HelpCategories',
  endpoint<object, HelpCategory[]>(
    GlobalBackendApiPath,
    'GET special_package/business/root.json?document_type=use_help',
    { needs: 'list' },
  ),
  { empty: [] },
);
