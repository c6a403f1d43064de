import AsyncStorage from '@react-native-async-storage/async-storage';
import { put, select } from 'redux-saga/effects';
import { noop } from '#shell/common/noop.ts';
import { urlAppend, urlDecode } from '#shell/common/url.ts';
import { currentUserKey } from '#shell/current_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Answer, asReceived, optionalText, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { loadsRecord } from '#store/loads.ts';
import { qrcodes } from './boss_data';

interface Range {
  start?: string;
  end?: string;
}

/** The parameters of the scene that a tile opens. */
interface EntryParams {
  url?: string;
  key?: string;
  type?: string;
  /** The tag groups by which the list of members can be filtered. */
  filterKeys?: string[];
  filters?: { tags: Record<string, string[]>; birthday?: Range; birthday_md?: Range };
}

const entry = record({
  /** The name of the tile's metric. Some tiles have none. */
  name: optionalText,
  format: optionalText,
  unit: optionalText,
  desc: optionalText,
  icon: optionalText,
  /** A web page, or the key of a scene. */
  url: optionalText,
  params: asReceived<EntryParams>(),
});
export type DashboardEntry = Answer<typeof entry>;

const section = record({
  title: text,
  desc: record({ desc: optionalText }),
  config: record({ theme_color: optionalText, helper: optionalText }),
  items: rows(record({ type: text, items: rows(entry) })),
});
export type DashboardSection = Answer<typeof section>;

const template = record({ items: rows(section) });

/** The metrics by name, shown as received. */
export type Metrics = Record<string, number | string | null | undefined>;
const metrics = asReceived<Metrics>();

interface Dashboard {
  template: Answer<typeof template>;
  data: Metrics;
}

/** The member lists behind the tiles, by the tile's `url`. */
const listsByUrl: Record<string, string> = {
  new_customer_operate: '/members/operate_new_members.json',
  online_sale_operate: '/members/online_sale_members.json',
  consume: '/members/old_member_consume.json',
  menu: '/members/operate_cycle_buys.json',
};
/** The member lists behind the tiles with the `url` "new_customer", by the `key` among the tile's parameters. */
const listsByKey: Record<string, string> = {
  new_customer: '/members/new_members_with_tags.json',
  old_customer: '/members/old_members_with_tags.json',
};

function parseRange(text: string): Range {
  const [start, end] = text.split('~');
  return { start, end };
}

/**
 * Adds the address of the member list behind a tile. Filters in the address become parameters of their own. No scene
 * shows these lists so far.
 */
export function withMemberList(entry: DashboardEntry): DashboardEntry {
  const { url = '', params = {} } = entry;
  if (url === 'new_customer') {
    const address = params.url || listsByKey[params.key ?? ''];
    return address ? { ...entry, params: { ...params, ...splitAddress(address) } } : entry;
  }
  const listUrl = listsByUrl[url];
  return listUrl ? { ...entry, params: { ...params, url: listUrl } } : entry;
}

/** Splits the address of a member list: "/all.json?keys=age&age=1,2&shop=7" gives "/all.json?shop=7" and the ages. */
function splitAddress(address: string): EntryParams {
  const [path = '', query] = address.split('?');
  const { keys, birthday, birthday_md, ...fields } = urlDecode(query);
  const filterKeys = keys?.split(',') ?? [];
  const tags: Record<string, string[]> = {};
  const otherFields: Record<string, string> = {};
  for (const [name, value] of Object.entries(fields)) {
    if (filterKeys.includes(name)) tags[name] = value.split(',');
    else otherFields[name] = value;
  }
  return {
    url: urlAppend(path, otherFields),
    filterKeys,
    filters: {
      tags,
      ...(birthday && { birthday: parseRange(birthday) }),
      ...(birthday_md && { birthday_md: parseRange(birthday_md) }),
    },
  };
}

const queryTemplate = endpoint<object>(null, 'GET /rodoz_areru/dashboard_template.json').answers(
  template,
);
const queryTotals = endpoint<object>(null, 'GET /rodoz_areru/member_totals.json').answers(metrics);

/** Always loads from the back-end. `useCache` is for the `cacheListener`. */
async function loadDashboard(_: { useCache?: boolean }): Promise<Dashboard> {
  const [template, data] = await Promise.all([queryTemplate({}), queryTotals({})]);
  const items = template.items.map((section) => ({
    ...section,
    items: section.items.map((group) => ({ ...group, items: group.items.map(withMemberList) })),
  }));
  return { template: { ...template, items }, data };
}

const OWNER_KEY = 'dashboardToken';
const TEMPLATE_KEY = 'dashboardTemplate';
const DATA_KEY = 'dashboardData';

const writeCache = ({ template, data }: Dashboard) =>
  AsyncStorage.multiSet([
    [OWNER_KEY, currentUserKey()],
    [TEMPLATE_KEY, JSON.stringify(template)],
    [DATA_KEY, JSON.stringify(data)],
  ]).catch(noop);

/** Reads the dashboard that the phone keeps, if it belongs to the current user. */
async function readCache(): Promise<Dashboard | null> {
  const entries = await AsyncStorage.multiGet([OWNER_KEY, TEMPLATE_KEY, DATA_KEY]);
  const [owner, templateText, dataText] = entries.map(([, text]) => text);
  if (!owner || owner !== currentUserKey()) return null;
  const cachedTemplate = template.read(JSON.parse(templateText ?? 'null'));
  const data = JSON.parse(dataText ?? 'null');
  return cachedTemplate && data && { template: cachedTemplate, data };
}

/** The company's dashboard template, with its metrics. */
export const dashboard = loadsRecord('Dashboard', loadDashboard, {
  *onSuccess(answer): SagaSteps {
    yield put(qrcodes.load({}));
    writeCache(answer);
  },
  onFailure: ({ message }) => void Notification.alert({ message }),
});

/** Shows the cached dashboard until the answer comes. */
const cacheListener = listener(dashboard.actions.loadDashboard, function* ({ query }): SagaSteps {
  if (!query.useCache) return;
  const cached = yield readCache().catch(() => null);
  const { loading } = yield select((state) => state.dashboard);
  if (cached && loading) yield put(dashboard.actions.loadDashboardDone(cached));
});

export const dashboardPart: StorePart = { parts: [dashboard, qrcodes], listeners: [cacheListener] };
