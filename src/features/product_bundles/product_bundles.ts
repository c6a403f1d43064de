import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, fields, recordActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** A product bundle; prices are in yuan a year. */
export interface Bundle {
  id: Id;
  name: string;
  price?: number;
  /** Before the discount. */
  marked_price?: number;
  selling_point?: string;
  introduce?: string;
}

export interface OwnBundle extends Bundle {
  /** The last day; without one the bundle is valid for ever. */
  end_date?: string | null;
  /** The subscription that the bundle came with. */
  from_subscribe_id?: Id | null;
}

/** The retailer's bundles. */
export interface BundleShow {
  open?: OwnBundle[];
  unopen?: OwnBundle[];
}

export interface PackageBundle extends Bundle {
  code: string;
  alternative: 'required' | 'optional' | 'disable';
  recommend?: boolean;
  checked?: boolean;
  /** A remark above the bundle. */
  tip?: string;
}

/** A set of bundles, of which the retailer chooses `count`. */
export interface ServicePackage {
  id: Id;
  code: string;
  name: string;
  description?: string;
  count: number;
  /** How many are chosen. */
  choosed: number;
  special_packages: PackageBundle[];
}

export interface BundleDetail {
  name: string;
  /** HTML. */
  description?: string;
}

export const ProductionBundleActions = actionGroup(
  recordActions(
    'ProductionBundle',
    (payload: { org_code: string }) => ({ payload }),
    (payload: { result: BundleShow }) => ({ payload }),
  ),
);

export const ProductionActions = actionGroup({
  loadProductionDetail: fields<{ org_code: string; package_id: Id }>('org_code', 'package_id'),
  loadProductionDetailDone: fields('result'),
  loadProductionDetailFail: fields('error'),
});

export const BundleShowApi = {
  get: endpoint<{ org_code: string }, BundleShow>(
    RetailerBackendJavaApiPath,
    'GET /velora/{org_code}/special_package/show',
    { needs: [] },
  ),
};

const servicePackages = endpoint<{ org_code: string }, ServicePackage[]>(
  RetailerBackendJavaApiPath,
  'GET /velora/{org_code}/retailer_subscribe/service_packages',
  { needs: 'list' },
);

export const ServicePackageApi = {
  /** The service packages as the chooser starts with them. */
  query: async (params: { org_code: string }) => (await servicePackages(params)).map(prepared),
  get: endpoint<{ org_code: string; package_id: Id }, BundleDetail>(
    RetailerBackendJavaApiPath,
    'GET /velora/{org_code}/retailer_subscribe/special_package/{package_id}',
    { needs: ['name'] },
  ),
};

const disabledTip = '以下产品包对门店规模及商家后台运营管理能力有一定要求，不推荐立即开通';

function prepared(servicePackage: ServicePackage): ServicePackage {
  const given = servicePackage.special_packages ?? [];
  const bundles = (kind: PackageBundle['alternative']) =>
    given
      .filter(({ alternative }) => alternative === kind)
      .map((bundle) => ({ ...bundle, checked: kind === 'required' }));
  const required = bundles('required');
  const optional = bundles('optional');
  const disabled = bundles('disable');
  if (disabled[0]) disabled[0].tip = disabledTip;
  // Bundles of another kind are not offered, but those that the retailer has count.
  const others = given.filter(
    ({ alternative, checked }) =>
      checked && !['required', 'optional', 'disable'].includes(alternative),
  );
  return {
    ...servicePackage,
    special_packages: [...required, ...optional, ...disabled],
    choosed: required.length + others.length,
  };
}

export const productionBundle = loadsRecord(
  ProductionBundleActions,
  'ProductionBundle',
  ({ payload }) => BundleShowApi.get(payload),
  {
    keepOnLoad: true,
    done: (result) => ({ result }),
    read: ({ payload }) => payload.result,
  },
);

/** What a retailer can choose from. */
export const productionList = loadsRecord('ProductionList', ServicePackageApi.query, {
  empty: [],
});

/** The bundle that is being read. */
export const detail = loadsRecord(ProductionActions, 'ProductionDetail', ServicePackageApi.get, {
  as: 'detail',
});

export const productionBundlePart: StorePart = { parts: [productionBundle, detail] };
