/*
 * Builds the answers about credit lines: totals, quotas, movements, grant history, loans, deposits
 * and loan details. Nothing is stored here; the handlers derive their figures from the owners and
 * loans of `creditOf`, and debts come from `owed`, so the separate answers agree with each other.
 * `flowsOf` turns loans, repayments and deposits into one signed list, which feeds the month list,
 * the paged flows and the export. Amounts stay in fen throughout.
 */
import type { Area, Call, Db } from '../area.ts';
import { paged, refuse, withOrgCheck } from '../area.ts';
import { newestFirst, plainDate } from '../dates.ts';
import { purchaseOrdersOf } from '../purchase_orders.ts';
import { creditOf, type Loan, type Owner, owed, totalAmount } from './credit.ts';
import { cardOf, depositsOf, loansOf } from './cycle_bills.ts';
import { preparationOf } from './preparation.ts';

/**
 * Ids from the address or query are strings, so the numeric id is converted before comparing. A
 * missing id matches no owner and ends in the 404.
 */
const ownerById = (db: Db, id?: string) =>
  creditOf(db).owners.find((owner) => String(owner.id) === id) ?? refuse(404, '额度账户不存在');

/** The shops that use a credit line. Each of the three owners has every third shop. */
function shopsOf(db: Db, owner: Owner) {
  const { owners } = creditOf(db);
  // With three owners, the first has shops 0, 3, 6 and so on. Owners are compared as objects, so
  // `owner` must come from `creditOf`; a copy with the same id would get no shops.
  return db.world.shops.filter((_, index) => owners[index % owners.length] === owner);
}

/** The credit line of a legal person, and the shops that use it. */
function quotaOf(db: Db, owner: Owner) {
  const shops = shopsOf(db, owner);
  const total = totalAmount(owner.grants);
  // Counts every unrepaid loan, also those not due yet. With grants of 45,000,000 and 12,000,000
  // owed, 33,000,000 stays available.
  const used = owed(loansOf(db, owner));
  // Only the last owner is shown as frozen. `state` and `apply_state` both follow from this flag,
  // so that they can't contradict each other.
  const isYearlyCheckDue = owner === creditOf(db).owners.at(-1);
  return {
    business_credit_account_id: owner.id,
    cust_name: owner.name,
    owner_id: owner.id,
    funder_code: 'dwm',
    state: isYearlyCheckDue ? 'FREEZING' : 'ACTIVATED',
    apply_state: isYearlyCheckDue ? 4 : 1,
    shop_count: shops.length,
    shops: shops.map(({ name }, index) => ({ shop_name: name, state: index < 2 ? 1 : null })),
    total_amount: total,
    available_amount: total - used,
    used_amount: used,
    activate_amount: total,
    activate_deposit_amount: totalAmount(depositsOf(owner)),
    credit_contract: `/h5-vue-redirect/contract.html?account=${owner.id}`,
  };
}

/** The people who can apply for credit. */
const applicantsOf = (db: Db) =>
  preparationOf(db)
    .persons.filter(({ credit_status }) => credit_status === 'wait_sign_up')
    .map(({ id, name }) => ({
      business_credit_account_id: id,
      cust_name: name,
      owner_id: id,
      funder_code: 'xib',
      apply_state: 0,
      shop_count: 1,
      shops: db.world.shops.slice(-1).map(({ name }) => ({ shop_name: name, state: null })),
      total_amount: 0,
      available_amount: 0,
      used_amount: 0,
    }));

/** A movement on a credit line. */
interface Flow {
  /**
   * Date and time as "2024-05-01 15:20:00". The text order is the time order, and the first 7 or
   * 10 characters are the month or the day; sorting and filtering rely on that.
   */
  trade_at: string;
  /** Negative for repayments. */
  amount: number;
  /**
   * Loans and their repayments share the first value; deposits have the second. Only loans carry a
   * `csn`.
   */
  business: 'PURCHASING_BUSINESS' | 'MARGIN_BUSINESS';
  /** Id of the loan. */
  csn?: number;
  properties: { title: string };
}

/** The loans, repayments and deposits of a credit line, newest first. */
function flowsOf(db: Db, owner: Owner): Flow[] {
  const business = 'PURCHASING_BUSINESS' as const;
  // A loan gives one positive flow and a negative one for each repayment. A loan of 1,000,000
  // repaid with 150,000 and 850,000 gives three flows that add up to 0. The purchase order must
  // exist, or reading its code throws.
  const loanFlows = loansOf(db, owner).flatMap(
    ({ id, date, amount, order_id, repayments }): Flow[] => [
      {
        business,
        csn: id,
        amount,
        trade_at: `${date} 15:20:00`,
        properties: {
          title: `借款-铺货单${purchaseOrdersOf(db).find((one) => one.id === order_id)!.code}`,
        },
      },
      ...repayments.map(({ date, type, amount }) => ({
        business,
        amount: -amount,
        trade_at: `${date} ${type === 'unipay_repay' ? '22:00:00' : '10:26:41'}`,
        properties: { title: type === 'unipay_repay' ? '聚合还款' : '自主回款' },
      })),
    ],
  );
  const depositFlows = depositsOf(owner).map(({ date, amount }) => ({
    business: 'MARGIN_BUSINESS' as const,
    amount,
    trade_at: `${date} 09:00:00`,
    properties: { title: '缴纳平台保证金' },
  }));
  return [...loanFlows, ...depositFlows].sort(newestFirst('trade_at'));
}

/**
 * Serves both the paged list and the export, so the two apply the same filters.
 */
function requestedFlows({ query, db }: Call) {
  const owner = ownerById(db, query.financial_credit_account_id);
  const { business_type, operate_type, begin_date, end_date } = query;
  // An absent filter lets everything through. The sign decides between LOAN and REPAY, so a
  // deposit, being positive, falls under LOAN. Both dates are inclusive: without the cut to 10
  // characters, "2024-05-31 22:00:00" would sort after "2024-05-31" and the last day would be
  // lost.
  return flowsOf(db, owner).filter(
    ({ business, amount, trade_at }) =>
      (!business_type || business === business_type) &&
      (!operate_type || operate_type === (amount > 0 ? 'LOAN' : 'REPAY')) &&
      (!begin_date || trade_at.slice(0, 10) >= begin_date) &&
      (!end_date || trade_at.slice(0, 10) <= end_date),
  );
}

/**
 * The bank name is passed in because it belongs to the owner's card, not to the loan. An open loan
 * has no `repaid_on`, so `updated_at` falls back to the loan's date.
 */
function loanRow(loan: Loan, bank_name: string) {
  return {
    id: loan.id,
    effect_date: `${loan.date} 15:20:00`,
    amount: loan.amount,
    paid_amount: totalAmount(loan.repayments),
    // Repayments that the bank still has to settle. Here it settles them at once.
    wait_repay_amount: 0,
    updated_at: `${loan.repaid_on ?? loan.date} 22:00:00`,
    bank_loan_no: `JJ${plainDate(loan.date)}${loan.id}`,
    bank_name,
  };
}

function loanDetail(db: Db, owner: Owner, id?: string) {
  // Searches only this owner's loans, so the id of another owner's loan also gives a 404.
  const loan = loansOf(db, owner).find((one) => String(one.id) === id) ?? refuse(404, '借款不存在');
  // All steps fall on the day of the loan. The last one, 15:20:00, is the time that `loanRow` and
  // `flowsOf` also use, so change them together.
  const at = (time: string, content: string) => ({ content, created_at: `${loan.date} ${time}` });
  return {
    amount: loan.amount,
    borrower_name: owner.name,
    bank_name: cardOf(owner).bank_name,
    funder_code: 'dwm',
    flows: [
      at('15:02:11', '提交借款申请'),
      at('15:09:48', '银行审批通过'),
      at('15:20:00', '放款成功'),
    ],
    contracts: [
      {
        scene_type: 'loan',
        scene_type_cn: '人民币经营性贷款借款合同',
        url: `/h5-vue-redirect/contract.html?loan=${loan.id}`,
      },
    ],
  };
}

/** The grants of all credit lines, newest first, with the amounts before and after. */
const changesOf = (db: Db) =>
  creditOf(db)
    .owners.flatMap((owner) =>
      owner.grants.map(({ date, amount }, step) => {
        // Relies on the grants being in order of date. Grants of 40,000,000 and 5,000,000 give 0
        // to 40,000,000, then 40,000,000 to 45,000,000.
        const before = totalAmount(owner.grants.slice(0, step));
        // The id stays unique as long as an owner has at most ten grants: owner 7 gives 70 and 71.
        return {
          id: owner.id * 10 + step,
          funder_name: '澄川',
          cust_name: owner.name,
          shops: shopsOf(db, owner).map(({ name }) => name),
          // 1 for the first grant, 2 for a raise.
          use_type: step ? 2 : 1,
          before_amount: before,
          after_amount: before + amount,
          approve_time: `${date} 11:30:00`,
        };
      }),
    )
    .sort(newestFirst('approve_time'));

const root = '/api/finance_account/api/velora/retailers/:org/credit_accounts';

/** The credit lines of the legal persons. */
export const creditLines: Area = withOrgCheck({
  [`GET ${root}/summary.json`]: ({ db }) => {
    const { owners, loans } = creditOf(db);
    const total = totalAmount(owners.flatMap(({ grants }) => grants));
    // Equals the sum of the owners' available amounts in `quotaOf`, since every loan belongs to
    // one of these owners.
    return { total_amount: total, available_amount: total - owed(loans) };
  },
  [`GET ${root}/quota_management.json`]: ({ db }) => [
    ...creditOf(db).owners.map((owner) => quotaOf(db, owner)),
    ...applicantsOf(db),
  ],
  /** The months with movements on any credit line. */
  [`GET ${root}/credit_account_approve_time`]: ({ db }) => {
    const flows = creditOf(db).owners.flatMap((owner) => flowsOf(db, owner));
    // Owners often have movements in the same month, and the set keeps each month once. "2024-05"
    // sorts correctly as text.
    const months = new Set(flows.map(({ trade_at }) => trade_at.slice(0, 7)));
    return [...months].sort().reverse();
  },
  [`GET ${root}/credit_amount_used_summary`]: ({ db }) =>
    creditOf(db).owners.map((owner) => {
      const loans = loansOf(db, owner);
      // For loans of 1,000,000 with 150,000 repaid, the three loan totals are 850,000, 1,000,000
      // and 150,000.
      return {
        financial_credit_account_id: owner.id,
        person_name: owner.name,
        total_purchasing_amount: owed(loans),
        total_purchase_amount: totalAmount(loans),
        total_repay_amount: totalAmount(loans) - owed(loans),
        total_margin_in_debt_amount: totalAmount(depositsOf(owner)),
      };
    }),
  [`GET ${root}/flows.json`]: (call) => paged(requestedFlows(call), call.query),
  /** The rows of the exported spreadsheet. */
  [`GET ${root}/flows/export`]: requestedFlows,
  [`GET ${root}/quota_change_history.json`]: ({ query, db }) => paged(changesOf(db), query),
  [`GET ${root}/:account/loans.json`]: ({ params, query, db }) => {
    const owner = ownerById(db, params.account);
    // Any other state, or none, selects the open loans.
    const isSettled = query.state === 'settled';
    const rows = loansOf(db, owner).filter(({ repaid_on }) => !!repaid_on === isSettled);
    // Loans are created from oldest to newest, so reversing puts the newest first. `reverse` works
    // in place, which is fine only because `filter` has made a new array; otherwise the shared
    // table would be reordered.
    return paged(
      rows.reverse().map((loan) => loanRow(loan, cardOf(owner).bank_name)),
      query,
    );
  },
  [`GET ${root}/:account/deposits`]: ({ params, query, db }) => {
    // `depositsOf` follows the order of the grants, oldest first, hence the reversal before
    // paging.
    const rows = depositsOf(ownerById(db, params.account)).map(({ id, date, amount }) => ({
      id,
      pay_time: `${date} 09:00:00`,
      amount,
      state: 'draft',
      pay_url: `/h5-vue-redirect/voucher.html?deposit=${id}`,
    }));
    return paged(rows.reverse(), query);
  },
  'GET /api/finance_account/api/velora/retailers/:org/transactions/:account/detail/:csn.json': ({
    params,
    db,
  }) => loanDetail(db, ownerById(db, params.account), params.csn),
});
