import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { toPage } from '#shell/common/page.ts';
import { loadsList } from '#store/loads.ts';

/** All come at once. */
export const licenseList = loadsList(
  'LicenseList',
  async (query: { org_code: string }) =>
    toPage((await PurchaseOrderApi.getLicenseList(query)).records),
  { keepOnLoad: true },
);
