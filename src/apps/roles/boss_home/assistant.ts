import { ConfigActions } from '#features/boss_home/home_actions.ts';
import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import { Page } from '#shell/services/page.ts';
import { type Answer, flag, id, optionalText, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** An entry of the checklist for setting up the business. */
const checklistItem = record({
  config_name: text,
  /** The help article about this entry. */
  article_id: id,
  link: optionalText,
  is_finished: flag,
});
export type ChecklistItem = Answer<typeof checklistItem>;

/** Opens the help article about an entry. */
export const openSetupHelp = ({ article_id, link }: ChecklistItem) =>
  Page.jump(
    urlAppend('/rn.html?app=HelpCenterArticleApp', {
      id: article_id,
      url: link,
      // Adds the button "去完成" to the article. Pressing it shows the address in `url`.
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
const checklistEndpoint = (call: `${'GET' | 'POST'} ${string}`) =>
  endpoint<OrgQuery>(RetailerBackendJavaApiPath, call).answers(rows(checklistItem));
const getItems = checklistEndpoint(`GET ${path}`);
const checkItems = checklistEndpoint(`POST ${path}`);

const groupItems = (items: ChecklistItem[]): ConfigChecklist => ({
  finished: items.filter(({ is_finished }) => is_finished),
  unfinished: items.filter(({ is_finished }) => !is_finished),
});

export const AssistantConfigApi = {
  get: async (query: OrgQuery) => groupItems(await getItems(query)),
  /** Makes the back-end check every entry again. */
  check: async (query: OrgQuery) => groupItems(await checkItems(query)),
};

/** The checklist. `loadConfig` only loads it. `loadChecked` makes the back-end check every entry again. */
export const setupChecklist = loadsRecord(
  {
    ...ConfigActions,
    // `loadsRecord` takes a second action that loads the data under the name `searchConfig`.
    searchConfig: ConfigActions.loadChecked,
    searchConfigDone: ConfigActions.loadCheckedDone,
    searchConfigFail: ConfigActions.loadCheckedFail,
  },
  'Config',
  (action: OrgQuery & { type: string }) =>
    action.type === ConfigActions.loadChecked.type
      ? AssistantConfigApi.check(action)
      : AssistantConfigApi.get(action),
  { keepOnLoad: true, empty: { finished: [], unfinished: [] } },
);
