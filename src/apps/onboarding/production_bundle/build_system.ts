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

/** What a retailer's system is built from. */
export interface BundleSubscription {
  retailer_code: string;
  retailer_name?: string;
  /** In yuan, before any discount. Missing if one of the prices is. */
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

/** Finds the chosen bundles that the retailer has already. */
export async function alreadyOpen(org_code: string, chosen: Pick<PackageBundle, 'id'>[]) {
  const { open } = await BundleShowApi.get({ org_code });
  return open.filter((one) => chosen.some(({ id }) => isSameId(id, one.id)));
}

/** Orders the bundles. The page tells how it ended. */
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
      const open = await alreadyOpen(retailer_code, chosen);
      return open.length >= chosen.length || undefined;
    },
    // The retailer may have had them before, and order them again.
    nameOf: () => '所选产品包已开通',
    // A colleague on the same phone must not order the bundles a second time.
    ownerOf: ({ retailer_code }) => retailer_code,
  }),
  { isHandled: () => true },
);
