import { type GroupOrder, groupOrder } from '#features/order_detail/GroupOrderCard.tsx';
import { type Page, type Paging, toPage } from '#shell/common/page.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, failure, listActions, none } from '#store/actions.ts';
import { type Id, needed, page, record } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { daysOf, type GuidePeriod } from '../periods';

/** By figure and period: "reward_today". Amounts are in yuan. */
export type DistributionFigures = Partial<
  Record<`${'reward' | 'visited_members' | 'order_num' | 'sales'}_${GuidePeriod}`, number>
>;

interface Channel {
  id: Id;
  name: string;
}

/** What a guide may share; rewards are in yuan. */
export interface DistributionProduct {
  id: Id;
  product_name?: string;
  end_time?: string;
  reward_order_size?: number;
  rewards?: number;
  /** For one unit that a customer buys, that her friend buys, that the guide buys himself. */
  kol_level_one_reward?: number;
  kol_level_two_reward?: number;
  kol_self_buy_reward?: number;
}

interface Wrapped<Data> {
  data: Data;
}
const needs = ['data'];

const findFigures = endpoint<unknown, Wrapped<DistributionFigures>>(
  null,
  'GET /api/group_statistics/reward_statistics.json',
  { needs },
);

interface OrderQuery extends Paging {
  dateType: GuidePeriod;
}
const findOrders = endpoint<OrderQuery>(null, 'GET /api/group_statistics/orders.json', {
  query: ({ dateType, page, limit }) => ({ limit, page, ...daysOf(dateType) }),
}).answers(record({ data: needed(page(groupOrder)) }));

const findChannels = endpoint<unknown, Wrapped<Channel[]>>(
  null,
  'GET /api/group_statistics/channels.json',
  { needs },
);
const findProducts = endpoint<{ channel: Id } & Paging, Wrapped<Page<DistributionProduct>>>(
  null,
  'GET /api/group_statistics/channels/{channel}/group_activities.json',
  {
    query: ['limit', 'page'],
    needs,
  },
);

/** Retailers without channels have their products in this one. */
const ONLY_CHANNEL = 1;

interface ProductQuery extends Paging {
  type: string;
  channelId?: Id;
}

const DistributionAction = actionGroup({
  loadDistribution: none,
  loadDistributionDone: (item: DistributionFigures | null) => ({ item }),
  loadDistributionFail: failure,
});

const ordersOf = (dateType: GuidePeriod) => ({ dateType });
const ordersDone = (result: Page<GroupOrder>) => ({ result });
const DistributionOrderAction = actionGroup({
  ...listActions(
    'DistributionOrder',
    ordersOf,
    (dateType: GuidePeriod, page: number) => ({ dateType, page }),
    ordersDone,
    failure,
  ),
  resetDistributionOrder: none,
});

const productsOf = (channelId?: Id) => ({ channelId });
const productsDone = (result: Page<DistributionProduct> & { channels?: Channel[] }) => ({ result });
export const DistributionProductAction = actionGroup({
  ...listActions(
    'DistributionProduct',
    productsOf,
    (channelId: Id | undefined, page: number) => ({ channelId, page }),
    productsDone,
    failure,
  ),
  resetDistributionProduct: none,
});

/** A first load brings the channels too. Without a chosen one it shows the first. */
async function loadProducts({ type, channelId, page, limit }: ProductQuery) {
  const isFirst = type === DistributionProductAction.loadDistributionProduct.type;
  const channels = isFirst ? toPage((await findChannels({})).data).records : undefined;
  const channel = channelId ?? channels?.[0]?.id ?? ONLY_CHANNEL;
  const { data } = await findProducts({ channel, page, limit });
  return { ...toPage(data), channels };
}

/** What the guide earned by sharing group purchases. */
export const distribution = loadsRecord(
  DistributionAction,
  'Distribution',
  async () => (await findFigures({})).data,
  {
    field: 'item',
    empty: null,
    keepOnLoad: true,
    failed: ({ message }) => Notification.alert(message || '加载失败'),
  },
);

/** Group purchases of one period that came by the guide. */
export const distributionOrders = loadsList(
  DistributionOrderAction,
  'DistributionOrder',
  async (asked) => (await findOrders(asked)).data,
  { as: 'distributionOrders', pageSize: 10 },
);

/** What there is to share in one channel. */
export const distributionProducts = loadsList(
  DistributionProductAction,
  'DistributionProduct',
  loadProducts,
  {
    as: 'distributionProducts',
    pageSize: 10,
    done: (page) => page,
    more: { channels: [] as Channel[] },
    handlers: {
      LOAD_DISTRIBUTION_PRODUCT_DONE: (_, { result }) => ({ channels: result.channels }),
    },
  },
);

export const distributionPart: StorePart = {
  parts: [distribution, distributionOrders, distributionProducts],
};
