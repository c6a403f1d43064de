/*
 * Loads the retailer's consent setting and saves changes to it. A successful save reloads
 * `retailer`, from which the screen takes the value it shows.
 */
import { type Answer, flag, record } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

const consent = record({
  /** Whether a partner can see how much the retailer sells of the partner's brands. */
  enable_non_sensitive_data: flag,
});

export const retailer = loadsRecord(
  'Retailer',
  endpoint<object>(null, 'GET /retailer/find').answers(consent),
);
export const updateRetailer = saves(
  'updateRetailer',
  endpoint<Answer<typeof consent>>(null, 'PUT /retailer/update', {
    // The answer has the field at its top level, but the update expects it inside `retailer`.
    body: (consent) => ({ retailer: consent }),
  }),
  { running: '正在更新...', success: '更新成功', failure: '更新失败', reloads: [retailer] },
);

export const retailerPart: StorePart = { parts: [retailer, updateRetailer] };
