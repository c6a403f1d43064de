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
  /** Tag groups by which a list of members is filtered. */
  filterKeys?: string[];
  filters?: { tags: Record<string, string[]>; birthday?: Range; birthday_md?: Range };
}

const entry = record({
  /** The name of the tile's metric; empty without one. */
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

/** The metrics by name: figures or texts, shown as they come. */
export type Metrics = Record<string, number | string | null | undefined>;
const metrics = asReceived<Metrics>();

interface Dashboard {
  template: Answer<typeof template>;
  data: Metrics;
}

const operatedLists: Record<string, string> = {
  new_customer_operate: '/members/operate_new_members.json',
  online_sale_operate: '/members/online_sale_members.json',
  consume: '/members/old_member_consume.json',
  menu: '/members/operate_cycle_buys.json',
};
const customerLists: Record<string, string> = {
  new_customer: '/members/new_members_with_tags.json',
  old_customer: '/members/old_members_with_tags.json',
};

function rangeOf(text: string): Range {
  const [start, end] = text.split('~');
  return { start, end };
}

/** Moves the filters from the address of a member list into its parameters. */
export function preparedEntry(entry: DashboardEntry): DashboardEntry {
  const { url = '', params = {} } = entry;
  const operated = operatedLists[url];
  if (operated) return { ...entry, params: { ...params, url: operated } };
  const address = params.url || customerLists[params.key ?? ''];
  if (url !== 'new_customer' || !address) return entry;

  const [path = '', query] = address.split('?');
  const { keys, birthday, birthday_md, ...fields } = urlDecode(query);
  const filterKeys = keys?.split(',') ?? [];
  const isFilter = ([name]: [string, string]) => filterKeys.includes(name);
  const chosen = Object.entries(fields).filter(isFilter);
  const others = Object.entries(fields).filter((field) => !isFilter(field));
  return {
    ...entry,
    params: {
      ...params,
      url: urlAppend(path, Object.fromEntries(others)),
      filterKeys,
      filters: {
        tags: Object.fromEntries(chosen.map(([name, codes]) => [name, codes.split(',')])),
        ...(birthday && { birthday: rangeOf(birthday) }),
        ...(birthday_md && { birthday_md: rangeOf(birthday_md) }),
      },
    },
  };
}

const queryTemplate = endpoint<object>(null, 'GET /rodoz_areru/dashboard_template.json').answers(
  template,
);
const queryTotals = endpoint<object>(null, 'GET /rodoz_areru/member_totals.json').answers(metrics);

async function loadDashboard(_: { useCache?: boolean }): Promise<Dashboard> {
  const [template, data] = await Promise.all([queryTemplate({}), queryTotals({})]);
  const items = template.items.map((section) => ({
    ...section,
    items: section.items.map((group) => ({ ...group, items: group.items.map(preparedEntry) })),
  }));
  return { template: { ...template, items }, data };
}

const stored = ['dashboardToken', 'dashboardTemplate', 'dashboardData'] as const;

const keep = ({ template, data }: Dashboard) =>
  AsyncStorage.multiSet([
    [stored[0], currentUserKey()],
    [stored[1], JSON.stringify(template)],
    [stored[2], JSON.stringify(data)],
  ]).catch(noop);

async function recall(): Promise<Dashboard | null> {
  const [owner, ...texts] = (await AsyncStorage.multiGet(stored)).map(([, text]) => text);
  if (!owner || owner !== currentUserKey()) return null;
  const [kept, data] = texts.map((text) => JSON.parse(text ?? 'null'));
  const known = template.read(kept);
  return known && data && { template: known, data };
}

/** The company's dashboard template, with its metrics. */
export const dashboard = loadsRecord('Dashboard', loadDashboard, {
  *onSuccess(answer): SagaSteps {
    yield put(qrcodes.load({}));
    keep(answer);
  },
  onFailure: ({ message }) => void Notification.alert({ message }),
});

/** Shows the dashboard that the phone has kept for this user until the answer comes. */
const recalling = listener(dashboard.actions.loadDashboard, function* ({ query }): SagaSteps {
  const known = query.useCache && (yield recall().catch(() => null));
  const { loading } = yield select((state) => state.dashboard);
  if (known && loading) yield put(dashboard.actions.loadDashboardDone(known));
});

export const dashboardPart: StorePart = { parts: [dashboard, qrcodes], listeners: [recalling] };
