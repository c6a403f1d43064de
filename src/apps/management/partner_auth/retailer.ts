import { type Answer, flag, record } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

const consent = record({
  /** Whether partners can see the retailer's total sales of the partners' own brands. */
  enable_non_sensitive_data: flag,
});

export const retailer = loadsRecord(
  'Retailer',
  endpoint<object>(null, 'GET /retailer/find').answers(consent),
);
export const updateRetailer = saves(
  'updateRetailer',
  endpoint<Answer<typeof consent>>(null, 'PUT /retailer/update', {
    body: (consent) => ({ retailer: consent }),
  }),
  { running: '正在更新...', success: '更新成功', failure: '更新失败', reloads: [retailer] },
);

export const retailerPart: StorePart = { parts: [retailer, updateRetailer] };
