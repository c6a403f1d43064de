import { ContractCenterApiPath } from '#shell/common/api_paths.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

export interface ContractRecord {
  id: Id;
  name: string;
  /** "business" is the cooperation with the bank, "partner_business" that with a distributor. */
  type: string;
  /** 0 until it is signed, 3 once it is void. */
  state: number | string;
  /** Set for a contract on paper. */
  offline?: boolean | number | null;
  /** Content ids of its scanned pages. */
  offline_contract_url?: string[] | null;
  /** Its page, which is also its PDF. */
  preview_url: string;
  sign_at?: string | null;
  one_signer_owner_name: string;
  another_signer_name?: string;
  another_signer_owner_name?: string;
  third_signer_owner_name?: string;
  /** The legal person who signs a "business" contract. */
  owner_name?: string;
  owner_phone?: string;
  partner_code?: string;
}

interface OrgQuery {
  org_code: string;
}

const queryContracts = (query: object) =>
  endpoint<OrgQuery, ContractRecord[]>(
    ContractCenterApiPath,
    'GET /retailer/{org_code}/contracts.json',
    { query: () => query },
  );

/** In force, or waiting for a signature. */
export const contracts = loadsList('Contracts', queryContracts({ active: 1 }));
export const voidContracts = loadsList('VoidContracts', queryContracts({ state: 3 }));
