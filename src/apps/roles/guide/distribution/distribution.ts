import { datesOf } from '#features/member_profiles/member_list.ts';
import { groupOrder } from '#features/order_detail/GroupOrderCard.tsx';
import type { Page, Paging } from '#shell/common/page.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, failure, listActions, noFields } from '#store/actions.ts';
import {
  type Answer,
  figure,
  figuresByName,
  type Id,
  id,
  page,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import type { GuidePeriod } from '../periods';

/** The figures by name and period, such as "reward_today". Amounts are in yuan. */
export type DistributionFigures = Answer<typeof figuresByName>;

const channel = record({ id: required(id), name: text });
type Channel = Answer<typeof channel>;

/** A product that a guide may share. Rewards are in yuan. */
const distributionProduct = record({
  id: required(id),
  product_name: text,
  end_time: text,
  /** The orders that the guide has brought so far. */
  reward_order_size: withDefault(figure, 0),
  /** What the guide has earned with them. */
  rewards: withDefault(figure, 0),
  /** For each unit that a customer buys. */
  kol_level_one_reward: figure,
  /** For each unit that a friend of the customer buys. */
  kol_level_two_reward: figure,
  /** For each unit that the guide buys. */
  kol_self_buy_reward: figure,
});
export type DistributionProduct = Answer<typeof distributionProduct>;

const findFigures = endpoint(null, 'GET /api/group_statistics/reward_statistics.json').answers(
  record({ data: required(figuresByName) }),
);

interface OrderQuery extends Paging {
  dateType: GuidePeriod;
}
const findOrders = endpoint<OrderQuery>(null, 'GET /api/group_statistics/orders.json', {
  query: ({ dateType, page, limit }) => ({ limit, page, ...datesOf(dateType) }),
}).answers(record({ data: required(page(groupOrder)) }));

const findChannels = endpoint(null, 'GET /api/group_statistics/channels.json').answers(
  record({ data: required(page(channel)) }),
);
const findProducts = endpoint<{ channel: Id } & Paging>(
  null,
  'GET /api/group_statistics/channels/{channel}/group_activities.json',
  { query: ['limit', 'page'] },
).answers(record({ data: required(page(distributionProduct)) }));

/** Stands for the channel if the retailer has set up none. */
const DEFAULT_CHANNEL = 1;

interface ProductQuery extends Paging {
  /** The type of the action that asks for the products. */
  type: string;
  channelId?: Id;
}

const DistributionAction = actionGroup({
  loadDistribution: noFields,
  loadDistributionDone: (item: DistributionFigures | null) => ({ item }),
  loadDistributionFail: failure,
});

export const DistributionProductAction = actionGroup({
  ...listActions('DistributionProduct', {
    query: (channelId?: Id) => ({ channelId }),
    nextPage: (channelId: Id | undefined, page: number) => ({ channelId, page }),
    done: (result: Page<DistributionProduct> & { channels?: Channel[] }) => ({ result }),
    fail: failure,
  }),
  resetDistributionProduct: noFields,
});

/** Loads the products of a channel, by default of the first one. */
async function loadProducts({ type, channelId, page, limit }: ProductQuery) {
  const isLoad = type === DistributionProductAction.loadDistributionProduct.type;
  // A load always updates the channels to choose from. A refresh needs them only to find the first one.
  const needsChannels = isLoad || (page === 1 && channelId === undefined);
  const channels = needsChannels ? (await findChannels({})).data.records : undefined;
  const channel = channelId ?? channels?.[0]?.id ?? DEFAULT_CHANNEL;
  const { data } = await findProducts({ channel, page, limit });
  return { ...data, channels };
}

/** The guide's rewards for sharing group purchases. */
export const distribution = loadsRecord(
  DistributionAction,
  'Distribution',
  async () => (await findFigures({})).data,
  {
    field: 'item',
    empty: null,
    keepOnLoad: true,
    onFailure: ({ message }) => Notification.alert(message || '加载失败'),
  },
);

/** The group purchases of one period that came through the guide. */
export const distributionOrders = loadsList(
  'DistributionOrder',
  async (query: OrderQuery) => (await findOrders(query)).data,
  { sliceName: 'distributionOrders', pageSize: 10 },
);

/** The products to share in one channel. */
export const distributionProducts = {
  ...loadsList(DistributionProductAction, 'DistributionProduct', loadProducts, {
    sliceName: 'distributionProducts',
    pageSize: 10,
    keepOnLoad: true,
    done: wholeAnswer,
    initialFields: { channels: [] as Channel[] },
    handlers: {
      LOAD_DISTRIBUTION_PRODUCT_DONE: (_, { result }) => ({ channels: result.channels }),
    },
  }),
  load: ({ channelId }: { channelId?: Id }) =>
    DistributionProductAction.loadDistributionProduct(channelId),
};

export const distributionPart: StorePart = {
  parts: [distribution, distributionOrders, distributionProducts],
};
