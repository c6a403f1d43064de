import { ContractCenterApiPath } from '#shell/common/api_paths.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  page,
  record,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

const contract = record({
  id,
  name: text,
  /** "business" for the cooperation with the bank, "partner_business" for that with a distributor. */
  type: text,
  /** 0 for an unsigned contract, 3 for a void one. */
  state: figure,
  /**
   * True: the contract is only on paper. False: it opens at `preview_url`. Missing: its scanned pages open, or
   * `preview_url` if it has none.
   */
  offline: withDefault(flag, undefined),
  /** Content ids of the scanned pages. */
  offline_contract_url: rows(text),
  /** The address at which the contract can be read, or downloaded as a PDF. */
  preview_url: text,
  sign_at: text,
  one_signer_owner_name: text,
  another_signer_name: text,
  another_signer_owner_name: text,
  third_signer_owner_name: text,
  /** The legal person who signs a "business" contract. */
  owner_name: text,
  owner_phone: text,
  partner_code: text,
});
export type ContractRecord = Answer<typeof contract>;

const contractsEndpoint = (filter: object) =>
  endpoint<{ org_code: string }>(ContractCenterApiPath, 'GET /retailer/{org_code}/contracts.json', {
    query: () => filter,
  }).answers(page(contract));

/** Contracts that are in force or still have to be signed. */
export const contracts = loadsList('Contracts', contractsEndpoint({ active: 1 }));
export const voidContracts = loadsList('VoidContracts', contractsEndpoint({ state: 3 }));
