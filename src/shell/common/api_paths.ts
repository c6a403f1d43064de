import { requiredSetting } from '#settings.ts';

const join = (prefix: string, path: string) =>
  path.startsWith('/') ? prefix + path : `${prefix}/${path}`;

const under = (prefix: string) => (path: string) => join(prefix, path);

// Each of these functions adds the prefix of one back-end to a path.

export const CommerceBackendApiPath = under('/cbj/api/commerce_backend');
export const CommerceBackendJavaPath = under('/cbj/v2');
/** A full address, because this service doesn't run on the main host. */
export const CommerceBackendJavaPathV3 = (path: string) =>
  join(requiredSetting('commerceV3Address'), path);

export const GlobalBackendApiPath = under('/gbj/api/global_backend');
export const VeloraGlobalBackendApiPath = under('/gbj/velora');
export const GlobalBackendJavaPath = under('/gbj/v2');
export const GbjPath = under('/gbj/api');

export const FinanceAccountApiPath = under('/api/finance_account/api');
export const VeloraFinanceAccountApiPath = under('/api/finance_account/api/velora');

export const RetailerBackendApiPath = under('/api/retailer_backend');
export const RetailerBackendJavaApiPath = under('/api/rbj');

export const UnipayBackendApiPath = under('/api/unipay_backend');
export const UnipayApiPath = under('/api/unipay');

export const VireonBackendApiPath = under('/api/vireon');
export const ContractCenterApiPath = under('/api/contract-center');
export const QuentaApiPath = under('/api/quenta');
