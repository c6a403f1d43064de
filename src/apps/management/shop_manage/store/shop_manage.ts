import {
  type OrgParams,
  queryAllShops,
  shopDetail,
  shopRecordsPart,
  shops,
} from '#features/shop_records/shop_records.ts';
import type { Paging } from '#shell/common/page.ts';
import { Utils } from '#shell/common/utils.ts';
import { type Answer, figure, type Id, id, page, record, required, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

/** An account that receives the aggregated payments of shops. */
const receivingAccount = record({
  id: required(id),
  /** Name of the legal person. */
  name: text,
  merchant_id: text,
  /** "ENABLED", or "DISABLED" for an account that isn't shown. */
  enabled_status: text,
  /** 1 once the account is approved. Until then it can't be chosen. */
  state: figure,
});
export type ReceivingAccount = Answer<typeof receivingAccount>;

const queryAccounts = endpoint<OrgParams & Paging>(
  null,
  'GET /retailers/{org_code}/receiving_accounts.json',
  { query: ['page', 'limit'] },
).answers(page(receivingAccount));
const queryLicences = endpoint<OrgParams>(null, 'GET /retailers/{org_code}/licences.json').answers(
  page(record({ enterprise_name: required(text) })),
);

export const receivingAccounts = loadsList('ReceiveAccount', queryAccounts);
/** The retailer's business licences. A licence counts as used if a shop has the same name. */
export const licences = loadsRecord('LicenseList', async ({ org_code }: OrgParams) => {
  const [licencePage, allShops] = await Promise.all([
    queryLicences({ org_code }),
    queryAllShops({ org_code }),
  ]);
  const shopNames = allShops.map(({ name }) => name);
  return licencePage.records.map((licence) => ({
    ...licence,
    isUsed: shopNames.includes(licence.enterprise_name),
  }));
});

/** A shop whose receiving account has changed. Its payment state and its codes are those of the former account. */
const withOtherAccount = () => ({ isOutdated: true, state: undefined });

interface ChosenAccount {
  /** Id of the shop. */
  id: Id;
  account_id: Id;
  /** Received with the list of shops, and sent back unchanged. */
  update_account_info?: unknown[];
}
export const setAccount = saves(
  'setAccount',
  endpoint<ChosenAccount>(null, 'PUT /shops/{id}/receiving_account.json', {
    body: ({ account_id, update_account_info }) => ({ id: account_id, update_account_info }),
  }),
  {
    running: '加载中...',
    failure: '请联系后台管理人员处理',
    reloads: [shops, shopDetail],
    becomes: withOtherAccount,
    // After a lost answer the account may have changed.
    onFailure: (_, { id }) =>
      reloadIfLoaded(shopDetail, { saved: { id, becomes: withOtherAccount() } }),
  },
);

interface ClosedShop extends OrgParams {
  id: Id;
}
const postOpening = endpoint<ClosedShop>(
  null,
  'POST /retailers/{org_code}/shops/{id}/operations.json',
  { body: () => ({ action: 'open' }) },
);
export const reopenShop = saves(
  'reopenShop',
  async (shop: ClosedShop) => {
    await postOpening(shop);
    // The back-end needs a moment to update its lists.
    await Utils.delay(500);
  },
  {
    running: '执行中...',
    failure: '执行失败，请联系后台管理人员处理',
    reloads: [shops],
    becomes: () => null,
  },
);

export const shopManagePart: StorePart = {
  parts: [shopRecordsPart, receivingAccounts, licences, setAccount, reopenShop],
};
