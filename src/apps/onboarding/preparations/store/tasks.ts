import {
  CommerceBackendApiPath,
  GlobalBackendApiPath,
  UnipayBackendApiPath,
} from '#shell/common/api_paths.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

interface OrgQuery {
  org_code: string;
}

/** Goods that distributors have placed with the retailer. The amount is in fen. */
interface PlacedGoods {
  unclosed_purchase_order_num?: number;
  waiting_payment_amount?: number;
}

/** Has applied for aggregated payment. */
export interface Applicant {
  name: string;
  phone: string;
  /** "5" until the contract is signed. */
  state: string;
}

const getPlacedGoods = endpoint<OrgQuery, PlacedGoods>(
  CommerceBackendApiPath,
  'GET /retailers/{org_code}/purchase_orders/summary.json',
  { needs: [] },
);
const getMaterialTask = endpoint<OrgQuery, { id?: Id | null }>(
  GlobalBackendApiPath,
  'GET /collect/collect_task/retailer/{org_code}',
  { needs: [] },
);
const queryApplicants = endpoint<OrgQuery, Applicant[]>(
  UnipayBackendApiPath,
  'GET merchants/{org_code}/persons.json',
);

export const placedGoods = loadsRecord('PlacedGoods', getPlacedGoods);
/** In which the retailer's documents are collected. */
export const materialTask = loadsRecord('MaterialTask', getMaterialTask);
export const legalPersons = loadsList('LegalPersons', queryApplicants);
