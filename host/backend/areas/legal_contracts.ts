import type { ContractRecord } from '#apps/onboarding/contracts/contracts.ts';
import type { Area, Db } from '../area.ts';
import { refuse, withOrgCheck } from '../area.ts';
import { day, now } from '../dates.ts';
import { creditOf } from './credit.ts';

/** A contract. State 0 is unsigned, 1 is signed, 3 is void. */
type Contract = Partial<ContractRecord> & { id: number };

export const contractsOf = (db: Db) =>
  db.table('contracts', ({ org, partners }) => {
    const platform = '岚拓科技有限公司';
    const bank = '澄川银行';
    const contracts: Contract[] = [];
    const add = (contract: Omit<Contract, 'id' | 'preview_url' | 'one_signer_owner_name'>) => {
      const id = 9101 + contracts.length;
      const preview_url = `/h5-vue-redirect/contract_view.html?id=${id}`;
      contracts.push({ id, preview_url, one_signer_owner_name: org.name, ...contract });
    };
    const partner = partners[0]!;
    add({ name: '平台服务协议', type: 'service', state: 0, another_signer_owner_name: platform });
    for (const [index, { name, phone }] of creditOf(db).owners.entries()) {
      const isSigned = index === 2;
      add({
        name: `金融合作协议（${name}）`,
        type: 'business',
        state: isSigned ? 1 : 0,
        sign_at: isSigned ? `${day(-41)} 10:12` : undefined,
        another_signer_name: name,
        third_signer_owner_name: bank,
        owner_name: name,
        owner_phone: phone,
      });
    }
    add({
      name: '铺货合作协议',
      type: 'partner_business',
      state: 0,
      another_signer_owner_name: partner.name,
      partner_code: partner.code,
    });
    add({
      name: '聚合支付服务协议',
      type: 'service',
      state: 1,
      sign_at: `${day(-96)} 14:30`,
      another_signer_owner_name: platform,
      offline_contract_url: ['poster-11', 'poster-12'],
    });
    add({
      name: '门店装修支持协议',
      type: 'service',
      state: 1,
      sign_at: `${day(-210)} 09:00`,
      another_signer_owner_name: partner.name,
      offline: true,
    });
    add({
      name: '平台服务协议（2023 版）',
      type: 'service',
      state: 3,
      sign_at: `${day(-420)} 16:45`,
      another_signer_owner_name: platform,
    });
    return contracts;
  });

/** Signs the matching contracts that aren't signed yet. */
export function signContracts(db: Db, matches: (contract: Contract) => boolean) {
  for (const contract of contractsOf(db)) {
    if (contract.state === 0 && matches(contract)) {
      Object.assign(contract, { state: 1, sign_at: now().slice(0, 16) });
    }
  }
}

/** Whether a legal person has signed the contract with the bank. */
export const hasSignedWithBank = (db: Db, phone?: string) =>
  contractsOf(db).some(
    ({ type, state, owner_phone }) => type === 'business' && state === 1 && owner_phone === phone,
  );

/** Codes of the distributors that have signed the platform's contract. At first only the last one hasn't. */
export const signedPartners = (db: Db) =>
  db.table(
    'signed_partners',
    ({ partners }) => new Set(partners.slice(0, -1).map(({ code }) => code)),
  );

/** Phone numbers of the legal persons who have asked for an early settlement. */
const advanceSettlesOf = (db: Db) => db.table('advance_settles', () => new Set<string>());

const isLegalPerson = (db: Db, name?: string, phone?: string) =>
  creditOf(db).owners.some((one) => one.name === name && one.phone === phone);

/** The contracts of the retailer and its legal persons. */
export const legalContracts: Area = withOrgCheck({
  'GET /api/contract-center/retailer/:org/contracts.json': ({ query, db }) =>
    contractsOf(db).filter(({ state }) =>
      query.state ? String(state) === query.state : Number(state) < 3,
    ),
  'GET /api/contract-center/retailer/:org/contracts/:id/sign.json': ({ params, db }) => {
    signContracts(db, ({ id }) => String(id) === params.id);
    return { success: true };
  },
  'GET /cbj/v2/api/retailers/:org/business_contracts/state.json': ({ query, db }) => {
    // The contract is found by the phone number of the legal person, or by their credit account.
    const account = query.financial_credit_account_id;
    const owner = creditOf(db).owners.find(({ id }) => String(id) === account);
    return { result: hasSignedWithBank(db, owner?.phone ?? query.phone) };
  },
  'POST /cbj/v2/api/retailers/:org/business_contracts.json': ({ body, db }) => {
    if (!isLegalPerson(db, body?.name, body?.phone)) refuse(422, '法人信息不存在');
    return contractsOf(db).find(
      ({ type, owner_phone }) => type === 'business' && owner_phone === body.phone,
    );
  },
  'GET /cbj/v2/api/velora/:org/advance_settles/state.json': ({ query, db }) => ({
    state: advanceSettlesOf(db).has(query.phone ?? ''),
  }),
  'POST /cbj/v2/api/velora/:org/advance_settles.json': ({ body, db }) => {
    const { owner_name, owner_phone } = body ?? {};
    if (!isLegalPerson(db, owner_name, owner_phone)) refuse(422, '法人信息不存在');
    advanceSettlesOf(db).add(owner_phone);
    return { success: true };
  },
});

/** Paths without `:org`, and web pages of the platform. Opening a page signs the contracts on it. */
export const contractPages: Area = {
  'GET /api/contract-center/fadada/definitions/business/view.json': () => ({
    pdf_path: '/h5-vue-redirect/contract_view.html?template=business',
  }),
  'GET /api/finance_account/api/velora/finance/retailer/account': () => ({
    is_annual_verification: 0,
  }),
  'GET /h5-vue-redirect/business_contract.html/sign_contract': ({ query, db }) =>
    signContracts(db, ({ id, type }) => (query.id ? String(id) === query.id : type === 'service')),
  'GET /h5-vue-redirect/contract.html/form': ({ query, user, db }) => {
    // The staff number of a distributor's user is the distributor's code.
    if (user.hostApp === 'corvan') signedPartners(db).add(user.staff.no);
    else signContracts(db, ({ partner_code }) => partner_code === query.partnerCode);
  },
};
