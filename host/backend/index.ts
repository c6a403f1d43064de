import type { Area, Db, Handler } from './area.ts';
import { Refusal } from './area.ts';
import { accounts } from './areas/accounts.ts';
import { appraise } from './areas/appraise.ts';
import { articles } from './areas/articles.ts';
import { bigOrders } from './areas/big_orders.ts';
import { boss } from './areas/boss.ts';
import { bundles } from './areas/bundles.ts';
import { changeShops } from './areas/change_shops.ts';
import { companyEye } from './areas/company_eye.ts';
import { content, pictureOf } from './areas/content.ts';
import { contestArea } from './areas/contests.ts';
import { coupons } from './areas/coupons.ts';
import { credit } from './areas/credit.ts';
import { creditLines } from './areas/credit_lines.ts';
import { cycleBills } from './areas/cycle_bills.ts';
import { distribution } from './areas/distribution.ts';
import { guideApp } from './areas/guide_app.ts';
import { guideManage } from './areas/guide_manage.ts';
import { guideRewards } from './areas/guide_rewards.ts';
import { journeys } from './areas/journeys.ts';
import { contractPages, legalContracts } from './areas/legal_contracts.ts';
import { mallSharing } from './areas/mall_sharing.ts';
import { memberChanges } from './areas/member_changes.ts';
import { members } from './areas/members.ts';
import { memorandum } from './areas/memorandum.ts';
import { monthSplits } from './areas/month_splits.ts';
import { newMembers } from './areas/new_members.ts';
import { noviceTasks } from './areas/novice_tasks.ts';
import { ordering } from './areas/ordering.ts';
import { bankSync, payBacks } from './areas/pay_backs.ts';
import { plusBenefits } from './areas/plus_benefits.ts';
import { plusOpen } from './areas/plus_open.ts';
import { plusUnsubscribe } from './areas/plus_unsubscribe.ts';
import { preparation } from './areas/preparation.ts';
import { priceAdjustments } from './areas/price_adjustments.ts';
import { productSharing } from './areas/product_sharing.ts';
import { purchaseOrders } from './areas/purchase_orders.ts';
import { recharge } from './areas/recharge.ts';
import { retailer } from './areas/retailer.ts';
import { roles } from './areas/roles.ts';
import { routineTasks } from './areas/routine_tasks.ts';
import { sales } from './areas/sales.ts';
import { serviceFees } from './areas/service_fees.ts';
import { shareTasks } from './areas/share_tasks.ts';
import { shopActivities } from './areas/shop_activities.ts';
import { shopData } from './areas/shop_data.ts';
import { shopManage } from './areas/shop_manage.ts';
import { shopStock } from './areas/shop_stock.ts';
import { sms } from './areas/sms.ts';
import { speakers } from './areas/speakers.ts';
import { staffManage } from './areas/staff_manage.ts';
import { swimming } from './areas/swimming.ts';
import { targets } from './areas/targets.ts';
import { tradeReport } from './areas/trade_report.ts';
import { trainVideos } from './areas/train_videos.ts';
import { unipay } from './areas/unipay.ts';
import { workChecks } from './areas/work_checks.ts';
import { workbench } from './areas/workbench.ts';
import type { SampleUser } from './world.ts';
import { createWorld, sampleUsers } from './world.ts';

/** All areas of the back-end. To add one, create a file in `areas/` and a line here. */
export const areas: Area[] = [
  accounts,
  appraise,
  articles,
  bigOrders,
  boss,
  bundles,
  changeShops,
  companyEye,
  content,
  contestArea,
  coupons,
  bankSync,
  credit,
  creditLines,
  cycleBills,
  distribution,
  guideApp,
  guideManage,
  guideRewards,
  journeys,
  legalContracts,
  contractPages,
  memberChanges,
  mallSharing,
  members,
  memorandum,
  monthSplits,
  newMembers,
  noviceTasks,
  ordering,
  payBacks,
  plusBenefits,
  plusUnsubscribe,
  plusOpen,
  preparation,
  priceAdjustments,
  productSharing,
  purchaseOrders,
  recharge,
  retailer,
  roles,
  routineTasks,
  sales,
  serviceFees,
  shareTasks,
  shopActivities,
  shopData,
  shopManage,
  shopStock,
  sms,
  speakers,
  staffManage,
  swimming,
  targets,
  tradeReport,
  trainVideos,
  unipay,
  workChecks,
  workbench,
];

/** The addresses of the sample servers. Areas get only the path behind the host name. */
export const sampleServers = {
  velora: 'https://velora.sample.test',
  corvan: 'https://corvan.sample.test',
  content: 'https://content.sample.test',
};

export type Network = 'ok' | 'slow' | 'fail' | 'timeout';
export type PaymentOutcome = 'paid' | 'failed' | 'cancelled';

export interface BackendRequest {
  method: string;
  /** A path or a full address. The host name is ignored. */
  path: string;
  body?: unknown;
}

/**
 * An answer of the back-end. Status 0 means that no answer came; the body is then 'offline' or 'timeout'. The body
 * of a refusal is a record with a message, or a plain text.
 */
export interface BackendAnswer {
  status: number;
  body: unknown;
}

export interface Backend {
  request(request: BackendRequest): Promise<BackendAnswer>;
  /** Stores the result of a payment when the wallet has closed. */
  paymentEnded(orderNo: string, outcome: PaymentOutcome): void;
  /** Finds a picture of the sample content server, as a data address. Other addresses are unchanged. */
  picture(address: string): string;
  network: Network;
  user: SampleUser;
  db: Db;
}

export interface BackendOptions {
  network?: Network;
  /** Key of the signed-in sample user. By default the store boss. */
  user?: string;
  /** Additional areas. Their handlers replace those of the sample areas for the same path. */
  areas?: Area[];
}

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

interface Route {
  method: string;
  /** The names of the parameters in the path: "id" for ":id". */
  names: string[];
  pattern: RegExp;
  handler: Handler;
}

function route([key, handler]: [string, Handler]): Route {
  const [method = '', path = ''] = key.split(' ');
  const names: string[] = [];
  const pattern = path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/:(\w+)/g, (_, name) => {
    names.push(name);
    return '([^/]+?)';
  });
  return { method, names, pattern: new RegExp(`^${pattern}$`), handler };
}

/** The routes of the areas. A fixed path such as "/shops/all.json" comes before "/shops/:id.json". */
const routesOf = (list: Area[]) =>
  list
    .flatMap((area) => Object.entries(area).map(route))
    .sort((one, other) => one.names.length - other.names.length);

/** Reads the parameters from a path. */
function paramsOf({ names, pattern }: Route, address: string) {
  const [, ...values] = pattern.exec(address)!;
  return Object.fromEntries(names.map((name, index) => [name, decodeURIComponent(values[index]!)]));
}

/** Runs a handler, and copies its answer as a network does. A refusal becomes an answer with its status. */
async function answerOf(handle: () => unknown): Promise<BackendAnswer> {
  try {
    return { status: 200, body: JSON.parse(JSON.stringify((await handle()) ?? null)) };
  } catch (error) {
    if (error instanceof Refusal) return { status: error.status, body: error.body };
    console.error(error);
    return { status: 500, body: 'Internal Server Error' };
  }
}

const sampleRoutes = routesOf(areas);

/** Creates a sample back-end with new data. The data is lost when the page or process ends. */
export function createBackend(options: BackendOptions = {}): Backend {
  const tables = new Map<string, unknown>();
  const world = createWorld();
  const users = sampleUsers(world);
  const db: Db = {
    world,
    table<T>(name: string, seed: (world: Db['world']) => T): T {
      if (!tables.has(name)) tables.set(name, seed(world));
      return tables.get(name) as T;
    },
  };
  const routes = [...routesOf(options.areas ?? []), ...sampleRoutes];

  const backend: Backend = {
    db,
    network: options.network ?? 'ok',
    user: users.find((one) => one.key === options.user) ?? users[0]!,

    async request({ method, path, body }) {
      if (backend.network === 'fail') return { status: 0, body: 'offline' };
      if (backend.network === 'timeout') {
        await wait(5000);
        return { status: 0, body: 'timeout' };
      }
      if (backend.network === 'slow') await wait(2000);

      const [address = '', search = ''] = path.replace(/^https?:\/\/[^/]*/, '').split(/[?#]/);
      const match = routes.find((one) => one.method === method && one.pattern.test(address));
      if (!match) return { status: 404, body: { code: 404, message: '样例后台没有这个接口' } };
      return answerOf(() => {
        const query = Object.fromEntries(new URLSearchParams(search));
        return match.handler({
          params: paramsOf(match, address),
          query,
          body,
          user: backend.user,
          db,
        });
      });
    },

    // Areas read the outcome from the table "payments", by order number.
    paymentEnded(orderNo, outcome) {
      db.table('payments', (): Record<string, PaymentOutcome> => ({}))[orderNo] = outcome;
    },

    picture: (address) => pictureOf(address, db),
  };
  return backend;
}
