import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { loadsList } from '#store/loads.ts';

/** The business licences of a retailer. One request loads them all. */
export const licenseList = loadsList(
  'LicenseList',
  async (query: { org_code: string }) => (await PurchaseOrderApi.getLicenseList(query)).records,
  { keepOnLoad: true, pageSize: Number.POSITIVE_INFINITY, toast: '加载中...' },
);
