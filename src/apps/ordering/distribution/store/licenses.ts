import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { toPage } from '#shell/common/page.ts';
import { loadsList } from '#store/loads.ts';

/** A business licence of the retailer. */
export interface EnterpriseInfo {
  enterprise_name: string;
  used?: boolean;
}

/** All come at once. */
export const licenseList = loadsList(
  'LicenseList',
  async (query: { org_code: string }) =>
    toPage<EnterpriseInfo>((await PurchaseOrderApi.getLicenseList(query))?.records),
  { keepOnLoad: true },
);
