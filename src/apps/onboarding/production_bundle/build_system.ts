import {
  BundleShowApi,
  type PackageBundle,
  type ServicePackage,
} from '#features/product_bundles/product_bundles.ts';
import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { isSameId } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';

/** The purchase of the bundles from which the retailer's system is built. */
export interface BundleSubscription {
  retailer_code: string;
  retailer_name?: string;
  /** In yuan, before any discount. Undefined if a bundle has no price. */
  total?: number;
  type: 'service_package';
  identify: 'open';
  properties: { signature: '' };
  service_package: Pick<ServicePackage, 'id' | 'code' | 'name'> & {
    special_packages: Pick<PackageBundle, 'id' | 'code' | 'name'>[];
  };
}

function totalPrice(bundles: PackageBundle[]): number | undefined {
  let total = 0;
  for (const { marked_price } of bundles) {
    if (marked_price === undefined) return undefined;
    total += marked_price;
  }
  return total;
}

export function subscriptionOf(
  org: { code: string; name?: string },
  { id, code, name }: ServicePackage,
  chosen: PackageBundle[],
): BundleSubscription {
  return {
    retailer_code: org.code,
    retailer_name: org.name,
    total: totalPrice(chosen),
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

/** Finds those of the chosen bundles that the retailer already has. */
export async function findOwnedBundles(org_code: string, chosen: Pick<PackageBundle, 'id'>[]) {
  const { open: owned } = await BundleShowApi.get({ org_code });
  return owned.filter((bundle) => chosen.some(({ id }) => isSameId(id, bundle.id)));
}

/** Buys the bundles. `BuildSystemPage` shows a failure itself. */
export const buildSystem = saves(
  'buildSystem',
  once({
    name: 'system_build',
    send: subscribe,
    keep: ({ retailer_code, service_package }) => ({
      retailer_code,
      chosen: service_package.special_packages.map(({ id }) => ({ id })),
    }),
    async find({ retailer_code, chosen }) {
      const owned = await findOwnedBundles(retailer_code, chosen);
      const areAllOwned = owned.length >= chosen.length;
      return areAllOwned ? owned : undefined;
    },
    // Asks the user whether to buy again, because the retailer may have had the bundles before.
    foundText: () => '所选产品包已开通',
    // Belongs to the retailer, so that a colleague on the same phone doesn't buy the bundles a second time.
    ownerOf: ({ retailer_code }) => retailer_code,
  }),
  { isHandled: () => true },
);
