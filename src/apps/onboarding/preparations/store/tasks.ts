import {
  CommerceBackendApiPath,
  GlobalBackendApiPath,
  UnipayBackendApiPath,
} from '#shell/common/api_paths.ts';
import { type Answer, allowEmpty, figure, id, page, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

interface OrgQuery {
  org_code: string;
}

const getPlacedGoodsSummary = endpoint<OrgQuery>(
  CommerceBackendApiPath,
  'GET /retailers/{org_code}/purchase_orders/summary.json',
).answers(record({ unclosed_purchase_order_num: figure, waiting_payment_amount: figure }));
const getMaterialTask = endpoint<OrgQuery>(
  GlobalBackendApiPath,
  'GET /collect/collect_task/retailer/{org_code}',
).answers(allowEmpty(record({ id }), {}));

/** A legal person who has applied for aggregated payment. */
const legalPerson = record({
  name: text,
  phone: text,
  /** "5" until the contract is signed. */
  state: text,
});
export type LegalPerson = Answer<typeof legalPerson>;
const queryLegalPersons = endpoint<OrgQuery>(
  UnipayBackendApiPath,
  'GET merchants/{org_code}/persons.json',
).answers(page(legalPerson));

/** Sums up the goods that distributors have placed with the retailer. The unpaid amount is in fen. */
export const placedGoodsSummary = loadsRecord('PlacedGoodsSummary', getPlacedGoodsSummary);
/** The task that collects the retailer's documents. Without an `id` there is none. */
export const materialTask = loadsRecord('MaterialTask', getMaterialTask);
export const legalPersons = loadsList('LegalPersons', queryLegalPersons);
