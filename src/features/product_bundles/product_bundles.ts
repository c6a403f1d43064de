import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, fields, recordActions } from '#store/actions.ts';
import {
  type Answer,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

// The back-end calls a bundle a special package.

const bundleFields = {
  id: required(id),
  name: text,
  /** Yuan a year. */
  price: figure,
  /** Yuan a year before the discount. */
  marked_price: figure,
  selling_point: text,
  introduce: text,
};
const bundle = record(bundleFields);
export type Bundle = Answer<typeof bundle>;

/** A bundle with its validity for the retailer. */
const retailerBundle = record({
  ...bundleFields,
  /** The last valid day. Empty if the bundle never ends. */
  end_date: text,
  /** Id of the subscription that the bundle came with. */
  from_subscribe_id: id,
});
export type RetailerBundle = Answer<typeof retailerBundle>;

/** The bundles that the retailer has opened, and the others. */
const bundleShow = record({ open: rows(retailerBundle), unopen: rows(retailerBundle) });
type BundleShow = Answer<typeof bundleShow>;

const packageBundle = record({
  ...bundleFields,
  code: optionalText,
  recommend: flag,
  /** "required" or "optional". "disable" if the bundle isn't advised. */
  alternative: text,
});
export type PackageBundle = Answer<typeof packageBundle> & {
  /** Whether the bundle is chosen from the start. */
  checked: boolean;
  /** A remark above the bundle. */
  tip?: string;
};

/** A set of bundles, of which the retailer chooses `count`. */
const servicePackage = record({
  id: required(id),
  code: optionalText,
  name: text,
  description: text,
  special_packages: rows(packageBundle),
  count: withDefault(figure, 0),
});
export type ServicePackage = Omit<Answer<typeof servicePackage>, 'special_packages'> & {
  special_packages: PackageBundle[];
  /** Number of bundles that are chosen from the start. */
  choosed: number;
};

const bundleDetail = record({
  name: required(text),
  /** HTML. */
  description: text,
});

export const ProductionBundleActions = actionGroup(
  recordActions('ProductionBundle', {
    query: (payload: { org_code: string }) => ({ payload }),
    done: (payload: { result: BundleShow }) => ({ payload }),
  }),
);

export const ProductionActions = actionGroup({
  loadProductionDetail: fields<{ org_code: string; package_id: Id }>('org_code', 'package_id'),
  loadProductionDetailDone: fields('result'),
  loadProductionDetailFail: fields('error'),
});

export const BundleShowApi = {
  get: endpoint<{ org_code: string }>(
    RetailerBackendJavaApiPath,
    'GET /velora/{org_code}/special_package/show',
  ).answers(bundleShow),
};

const servicePackages = endpoint<{ org_code: string }>(
  RetailerBackendJavaApiPath,
  'GET /velora/{org_code}/retailer_subscribe/service_packages',
).answers(rows(servicePackage));

export const ServicePackageApi = {
  query: async (params: { org_code: string }) =>
    (await servicePackages(params)).map(prepareForChoosing),
  /** Loads the introduction of one bundle. Its id is sent as `package_id`. */
  get: endpoint<{ org_code: string; package_id: Id }>(
    RetailerBackendJavaApiPath,
    'GET /velora/{org_code}/retailer_subscribe/special_package/{package_id}',
  ).answers(bundleDetail),
};

const notAdvisedTip = '以下产品包对门店规模及商家后台运营管理能力有一定要求，不推荐立即开通';

/** Chooses the required bundles, and moves those that are not advised to the end of the list. */
function prepareForChoosing(received: Answer<typeof servicePackage>): ServicePackage {
  const bundlesOfKind = (kind: string): PackageBundle[] =>
    received.special_packages
      .filter(({ alternative }) => alternative === kind)
      .map((bundle) => ({ ...bundle, checked: kind === 'required' }));
  const chosen = bundlesOfKind('required');
  const optional = bundlesOfKind('optional');
  const notAdvised = bundlesOfKind('disable');
  // The remark stands once, above all bundles that are not advised.
  if (notAdvised[0]) notAdvised[0].tip = notAdvisedTip;
  return {
    ...received,
    special_packages: [...chosen, ...optional, ...notAdvised],
    choosed: chosen.length,
  };
}

/** The retailer's own bundles, and those that can still be opened. */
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

/** The service packages whose bundles a retailer chooses from. */
export const productionList = loadsRecord('ProductionList', ServicePackageApi.query, {
  empty: [],
});

/** The introduction of one bundle. */
export const bundleIntroduction = loadsRecord(
  ProductionActions,
  'ProductionDetail',
  ServicePackageApi.get,
  { sliceName: 'detail' },
);

export const productionBundlePart: StorePart = { parts: [productionBundle, bundleIntroduction] };
