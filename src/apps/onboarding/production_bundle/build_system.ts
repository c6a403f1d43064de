import {
  BundleShowApi,
  type OwnBundle,
  type PackageBundle,
  type ServicePackage,
  ServicePackageApi,
} from '#features/product_bundles/product_bundles.ts';
import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { isUnderWay, LONGEST_BOOKING, once, throwUnsent } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';

/** What a retailer's system is built from. */
export interface BundleSubscription {
  retailer_code: string;
  retailer_name?: string;
  /** In yuan, before any discount; nothing where the back-end hasn't told each price. */
  total?: number;
  type: 'service_package';
  identify: 'open';
  properties: { signature: '' };
  service_package: Pick<ServicePackage, 'id' | 'code' | 'name'> & {
    special_packages: Pick<PackageBundle, 'id' | 'code' | 'name'>[];
  };
}

export function subscriptionOf(
  org: { code: string; name?: string },
  { id, code, name }: ServicePackage,
  chosen: PackageBundle[],
): BundleSubscription {
  const total = chosen.reduce((sum, { marked_price = Number.NaN }) => sum + marked_price, 0);
  return {
    retailer_code: org.code,
    retailer_name: org.name,
    total: Number.isNaN(total) ? undefined : total,
    type: 'service_package',
    identify: 'open',
    properties: { signature: '' },
    service_package: {
      id,
      code,
      name,
      special_packages: chosen.map((bundle) => ({
        id: bundle.id,
        name: bundle.name,
        code: bundle.code,
      })),
    },
  };
}

const subscribe = endpoint<BundleSubscription>(
  RetailerBackendJavaApiPath,
  'POST /velora/{retailer_code}/retailer_subscribe/service_package',
  { body: (subscription) => subscription },
);

/** What was subscribed here, and may not show among the retailer's bundles yet. */
interface Built {
  bundles: Pick<OwnBundle, 'id' | 'name' | 'from_subscribe_id'>[];
  at: number;
}
const lastBuilt = (retailer_code: string) =>
  journal<Built>('built-system', retailer_code, LONGEST_BOOKING);

/** What the retailer would pay for a second time if it subscribed these: what it has of them, or by a subscription. */
export async function subscribedAlready(
  retailer_code: string,
  chosen: Pick<PackageBundle, 'id'>[],
) {
  const { open } = await BundleShowApi.get({ org_code: retailer_code });
  const ids = new Set(chosen.map(({ id }) => String(id)));
  const known = open.filter(
    ({ id, from_subscribe_id }) => from_subscribe_id || ids.has(String(id)),
  );
  const { bundles = [] } = (await lastBuilt(retailer_code).find('last')) ?? {};
  const late = bundles.filter(({ id }) => !known.some((one) => isSameId(one.id, id)));
  return [...known, ...late];
}

type Offer = Pick<PackageBundle, 'id' | 'price' | 'marked_price'>;

/** One bundle of one subscription. */
export const bundleKey = ({ id, from_subscribe_id }: Built['bundles'][number]) =>
  `${id}/${from_subscribe_id ?? ''}`;

export interface Build extends BundleSubscription {
  /** What the user knew to be open already. */
  known: string[];
  /** What he has agreed to, and when: each time is one order, however often its page sends it. */
  agreed: { at: number; count: number; bundles: Offer[] };
}

/** The page may have stood open for hours, and so may a refusal: nobody orders at a price that he hasn't seen. */
async function checkAgreed({ agreed, retailer_code, service_package }: Build) {
  const packages = await ServicePackageApi.query({ org_code: retailer_code });
  const present = packages.find(({ id }) => isSameId(id, service_package.id));
  const isKept = ({ id, price, marked_price }: Offer) =>
    present?.special_packages.some(
      (one) =>
        isSameId(one.id, id) &&
        one.alternative !== 'disable' &&
        one.price === price &&
        one.marked_price === marked_price,
    );
  if (present?.count === agreed.count && agreed.bundles.every(isKept)) return;
  throw { message: '所选产品包的价格刚刚有变动，请返回核对后重新选择', isOutdated: true };
}

/** A colleague may have subscribed since: nobody pays for both. */
async function checkKnown({ known, retailer_code, service_package }: Build) {
  const open = await subscribedAlready(retailer_code, service_package.special_packages);
  const others = open.filter((one) => !known.includes(bundleKey(one)));
  if (!others.length) return;
  const names = others.map(({ name }) => name).join('、');
  throw { message: `刚刚已有同事开通：${names}。请返回核对后再订购`, isOutdated: true };
}

/** The subscriptions that the open bundles came with, by bundle. */
async function openBundles({ retailer_code }: Pick<BundleSubscription, 'retailer_code'>) {
  const { open } = await BundleShowApi.get({ org_code: retailer_code });
  return Object.fromEntries(
    open.map(({ id, from_subscribe_id }) => [id, from_subscribe_id ?? null]),
  );
}

interface Ordered {
  retailer_code: string;
  bundles: Id[];
  /** Earlier versions kept none. */
  names?: string;
}

async function hasArrived({ request, before }: { request: Ordered; before: unknown }) {
  const open = await openBundles(request);
  const former = before as typeof open;
  return request.bundles.every((id) => id in open && open[id] !== former[id]);
}

const build = once({
  name: 'system_build',
  async send(request: Build) {
    await Promise.all([checkKnown(request), checkAgreed(request)]).catch(throwUnsent);
    const { known: _, agreed: __, ...subscription } = request;
    const answer = await subscribe(subscription);
    const bundles = subscription.service_package.special_packages;
    await lastBuilt(request.retailer_code).hold('last', { bundles, at: Date.now() });
    return answer;
  },
  keyOf: ({ agreed }) => agreed.at,
  // A colleague on the same phone must not buy it a second time.
  ownerOf: ({ retailer_code }) => retailer_code,
  keep: ({ retailer_code, service_package }): Ordered => ({
    retailer_code,
    bundles: service_package.special_packages.map(({ id }) => id),
    names: service_package.special_packages.map(({ name }) => name).join('、'),
  }),
  before: openBundles,
  find: async (sent) => (await hasArrived(sent)) || undefined,
  // Its page only asks after it. Whoever orders again agrees to that once he has read of this one.
  patience: Number.POSITIVE_INFINITY,
});

/** What the user reads of orders from here that got no answer, before he agrees to another one. */
export async function findLost(order: Build): Promise<string[]> {
  const answered = await lastBuilt(order.retailer_code).find('last');
  const since = Math.max(answered?.at ?? 0, Date.now() - LONGEST_BOOKING);
  const texts: string[] = [];
  for (const sent of await build.listOpen(order)) {
    if (sent.at < since) continue;
    const { names = '产品包' } = sent.request;
    const time = Formatter.formatDateTime(sent.at, 'MM-DD HH:mm');
    const isOpen = await hasArrived(sent);
    if (!isOpen && isUnderWay(sent)) throw { message: '刚才的订购还没有收到结果，请两分钟后再试' };
    if (!isOpen && sent.isOffline) continue;
    const outcome = isOpen ? '现在查到已开通' : '至今没有查到，可能仍会开通';
    texts.push(`${time}订购的${names}没有收到结果，${outcome}。`);
  }
  return texts;
}

// The page tells how it ended.
export const buildSystem = saves('buildSystem', build, { refused: () => true });
