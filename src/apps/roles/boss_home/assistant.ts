import { ConfigActions } from '#features/boss_home/boss_groups.ts';
import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** Something of the retailer's business that is to be set up. */
export interface ChecklistItem {
  config_name: string;
  /** The help article that explains it. */
  article_id?: Id | null;
  link?: string | null;
  is_finished?: boolean;
}

/** Opens the article that explains how to set it up. */
export const openSetupHelp = ({ article_id, link }: ChecklistItem) =>
  Page.jump(
    urlAppend('/rn.html?app=HelpCenterArticleApp', {
      id: article_id,
      url: link,
      from_app: 'dezovodari2',
    }),
  );

export interface ConfigChecklist {
  finished: ChecklistItem[];
  unfinished: ChecklistItem[];
}

interface OrgQuery {
  orgCode: string;
}

const path = '/velora/{orgCode}/businesses/config';
const list = { needs: 'list' } as const;
const get = endpoint<OrgQuery, ChecklistItem[]>(RetailerBackendJavaApiPath, `GET ${path}`, list);
const check = endpoint<OrgQuery, ChecklistItem[]>(RetailerBackendJavaApiPath, `POST ${path}`, list);

const grouped = (items: ChecklistItem[]): ConfigChecklist => ({
  finished: items.filter((item) => item.is_finished === true),
  unfinished: items.filter((item) => item.is_finished !== true),
});

export const AssistantConfigApi = {
  get: async (query: OrgQuery) => grouped(await get(query)),
  /** Has the back-end look anew at what is set up. */
  check: async (query: OrgQuery) => grouped(await check(query)),
};

/** The checklist, whether it was asked for or checked anew. */
export const config = loadsRecord(
  {
    ...ConfigActions,
    searchConfig: ConfigActions.loadChecked,
    searchConfigDone: ConfigActions.loadCheckedDone,
    searchConfigFail: ConfigActions.loadCheckedFail,
  },
  'Config',
  (asked: OrgQuery & { type: string }) =>
    asked.type === ConfigActions.loadChecked.type
      ? AssistantConfigApi.check(asked)
      : AssistantConfigApi.get(asked),
  { empty: { finished: [], unfinished: [] } },
);
