import type { Reducer } from 'redux';
import { ConfigActions } from '#features/boss_home/boss_groups.ts';
import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import { Page } from '#shell/services/page.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { Line, requestWorkers } from '#store/requests.ts';
import { type RecordSlice, recordSlice } from '#store/slices.ts';

/** Something of the retailer's business that is to be set up. */
export interface ChecklistItem {
  config_name: string;
  /** The help article that explains it. */
  article_id?: number | string | null;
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

const line = new Line();
const loading = requestWorkers(ConfigActions, 'Config', { line, call: AssistantConfigApi.get });
const checking = requestWorkers(ConfigActions, 'Checked', { line, call: AssistantConfigApi.check });

type State = RecordSlice<ConfigChecklist>;
const empty: ConfigChecklist = { finished: [], unfinished: [] };
const loaded = recordSlice<typeof ConfigActions, ConfigChecklist>(ConfigActions, 'Config', {
  empty,
});
const checked = recordSlice<typeof ConfigActions, ConfigChecklist>(ConfigActions, 'Checked', {
  empty,
});

/** The checklist, whether it was asked for or checked anew. */
export const config: Reducer<State> = (state, action) => checked(loaded(state, action), action);

export const assistantPart: StorePart = {
  reducers: { config },
  listeners: [loading, checking],
};
