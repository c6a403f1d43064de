import type { Area, Call, Db } from '../area.ts';
import { paged, refuse, withOrgCheck } from '../area.ts';
import { addMonths, day, newestFirst, plainDate } from '../dates.ts';
import { purchaseOrdersOf } from '../purchase_orders.ts';
import { creditOf, type Loan, type Owner, owed, totalAmount } from './credit.ts';

/** Whether the bank has issued the bill of a month ("2024-05"), which it does on the 16th of the month before. */
export const isBillIssued = (month: string) => `${addMonths(month, -1)}-16` <= day();
/** The month in which a loan is due. Its bill lists the loan. */
const monthOf = ({ due_on }: Loan) => due_on.slice(0, 7);

export const loansOf = (db: Db, owner?: Owner) =>
  creditOf(db).loans.filter(({ owner_id }) => !owner || owner_id === owner.id);
const loansOnBill = (db: Db, month: string, owner?: Owner) =>
  loansOf(db, owner).filter((loan) => monthOf(loan) === month);

/** The amount to repay now, and its due date. */
export function dueOf(db: Db, owner?: Owner) {
  const open = loansOf(db, owner).filter((loan) => isBillIssued(monthOf(loan)) && owed([loan]) > 0);
  return { amount: owed(open), date: open.map(({ due_on }) => due_on).sort()[0] ?? '' };
}

/** The security that the bank holds: a tenth of each grant. */
export const depositsOf = ({ id, grants }: Owner) =>
  grants.map(({ date, amount }, index) => ({
    id: id * 10 + index,
    date,
    amount: Math.round(amount / 10),
  }));

/** The bank account to which a legal person repays. */
export const cardOf = ({ id }: Owner) => ({
  account_no: `62285803${String(id * 7919).padStart(11, '0')}`,
  bank_name: '澄川银行股份有限公司',
});

/** The account of a legal person. */
const accountOf = (db: Db, owner: Owner) => {
  const { amount, date } = dueOf(db, owner);
  return {
    type: 2,
    owner_name: owner.name,
    phone: owner.phone,
    financial_credit_account_id: owner.id,
    bank_card_no: cardOf(owner).account_no,
    deposit_amount: totalAmount(depositsOf(owner)),
    repayment_price: amount,
    state: amount ? 'published' : 'draft',
    last_repayment_date: date,
  };
};

const billId = (month: string, owner?: Owner) =>
  Number(`${owner ? owner.id : 1}${month.replace('-', '')}`);

function stateOf(loans: Loan[], month: string) {
  if (owed(loans) === 0) return 'repaid';
  return isBillIssued(month) ? 'published' : 'draft';
}

/** The amounts of loans with the same due date, and whether they are overdue. */
function dueFields(loans: Loan[]) {
  const { due_on } = loans[0]!;
  const daysLate = Math.round((Date.parse(day()) - Date.parse(due_on)) / 86_400_000);
  const openAmount = owed(loans);
  const isLate = openAmount > 0 && daysLate > 0;
  return {
    state: stateOf(loans, monthOf(loans[0]!)),
    total_ship_amount: totalAmount(loans),
    // The apps read `amount` before the bill is issued, and `left_amount` afterwards.
    amount: openAmount,
    left_amount: openAmount,
    overdue_state: isLate ? 'breaching' : '',
    overdue_days: isLate ? daysLate : 0,
  };
}

/** The bill of a month for a legal person, or for the company if no owner is given. */
function monthlyBill(db: Db, month: string, owner?: Owner) {
  const loans = loansOnBill(db, month, owner);
  if (!loans.length) refuse(404, '账单不存在');
  const dueDates = [...new Set(loans.map(({ due_on }) => due_on))].sort();
  return {
    id: billId(month, owner),
    bill_month: month,
    title: `${month.replace('-', '年')}月账单`,
    state: stateOf(loans, month),
    total_ship_amount: totalAmount(loans),
    left_amount: owed(loans),
    repay_plans: dueDates.map((repay_date) => {
      const dueLoans = loans.filter(({ due_on }) => due_on === repay_date);
      const personPlans = creditOf(db).owners.flatMap(({ id, name }) => {
        const ownLoans = dueLoans.filter(({ owner_id }) => owner_id === id);
        return ownLoans.length ? [{ person_name: name, ...dueFields(ownLoans) }] : [];
      });
      return {
        id: Number(plainDate(repay_date) + (owner?.id ?? '')),
        parent_id: billId(month, owner),
        repay_date,
        title: `${Number(repay_date.slice(-2))}日回款`,
        ...dueFields(dueLoans),
        ...(owner
          ? { financial_credit_account_id: owner.id, person_name: owner.name }
          : { person_repay_plans: personPlans }),
      };
    }),
  };
}

const billsOf = (db: Db, owner?: Owner) =>
  [...new Set(loansOf(db, owner).map(monthOf))]
    .sort()
    .reverse()
    .map((month) => monthlyBill(db, month, owner));

const findBill = (db: Db, id = '', owner?: Owner) =>
  billsOf(db, owner).find((bill) => String(bill.id) === id) ?? refuse(404, '账单不存在');

/** The lines of a bill for its loans and repayments, newest first. */
function linesOf(db: Db, loans: Loan[]) {
  const nameOf = ({ owner_id }: Loan) =>
    creditOf(db).owners.find(({ id }) => id === owner_id)!.name;
  const loanLines = loans.map((loan) => {
    const order = purchaseOrdersOf(db).find(({ id }) => id === loan.order_id)!;
    const line = { type: 'shipment', amount: loan.amount };
    return {
      ...line,
      id: loan.id,
      title: '铺货出账',
      description: `铺货单号：${order.code}`,
      time: `${loan.date} 15:20:00`,
      person_cycle_bill_details: [{ ...line, person_name: nameOf(loan) }],
      purchase_order: { ...order, title: `${order.real_partner?.company}铺货单` },
    };
  });
  const repaymentLine = (loan: Loan, { id, date, amount, type }: Loan['repayments'][number]) => ({
    id,
    type,
    title: type === 'unipay_repay' ? '聚合还款' : '自主回款',
    description: `还款流水：HK${id}`,
    amount: -amount,
    time: `${date} ${type === 'unipay_repay' ? '22:00:00' : '10:26:41'}`,
    person_cycle_bill_details: [{ type, person_name: nameOf(loan), amount: -amount }],
  });
  // Repayments of the same type and time are one line.
  const mergedRepayments = new Map<string, ReturnType<typeof repaymentLine>>();
  for (const loan of loans) {
    for (const repayment of loan.repayments) {
      const line = repaymentLine(loan, repayment);
      const key = line.type + line.time;
      const existing = mergedRepayments.get(key);
      if (existing) {
        existing.amount += line.amount;
        existing.person_cycle_bill_details.push(...line.person_cycle_bill_details);
      } else {
        mergedRepayments.set(key, line);
      }
    }
  }
  return [...loanLines, ...mergedRepayments.values()].sort(newestFirst('time'));
}

/** The lines of the requested bill, or only those of one due date. */
function requestedLines({ db, params, query }: Call, owner?: Owner) {
  const bill = findBill(db, params.bill, owner);
  const plan = bill.repay_plans.find(({ id }) => String(id) === query.plan_id);
  const loans = loansOnBill(db, bill.bill_month, owner);
  return linesOf(db, plan ? loans.filter(({ due_on }) => due_on === plan.repay_date) : loans);
}

/** Says who has paid how much of a repayment line. */
function describeRepayment(db: Db, id = '', owner?: Owner) {
  const line = billsOf(db, owner)
    .flatMap(({ bill_month }) => linesOf(db, loansOnBill(db, bill_month, owner)))
    .find((one) => String(one.id) === id);
  if (!line) refuse(404, '还款记录不存在');
  return line.person_cycle_bill_details.map(({ person_name, amount }) => ({
    repay_description: `${line.time.slice(0, 16)} ${person_name}还款${(-amount / 100).toFixed(2)}元`,
  }));
}

const ownerOf = ({ db, params }: Call) =>
  creditOf(db).owners.find(({ id }) => String(id) === params.account) ??
  refuse(404, '法人账户不存在');

const accountsPath = '/api/finance_account/api/velora/:org';
const billsPath = '/cbj/v2/api/retailers/:org/retailer_cycle_bills';
const personBillsPath = `${billsPath}/:account/person_bills`;

/** The bills of the legal persons, and those of the company, which are their sums. */
export const cycleBills: Area = withOrgCheck({
  [`GET ${accountsPath}/bills.json`]: ({ query, db }) => {
    const { owners, loans } = creditOf(db);
    const { amount, date } = dueOf(db);
    const company = {
      type: 1,
      repayment_price: amount,
      deposit_amount: totalAmount(owners.flatMap(depositsOf)),
      available_amount: totalAmount(owners.flatMap(({ grants }) => grants)) - owed(loans),
      details: owners.map(({ id, name }) => ({ id, name })),
      last_repayment_date: date,
      unipay_deduct_enable: 'true',
    };
    return paged<object>([company, ...owners.map((owner) => accountOf(db, owner))], query);
  },
  [`GET ${accountsPath}/bills/:account.json`]: (call) => accountOf(call.db, ownerOf(call)),
  /** Finds an account by its owner. */
  [`GET ${accountsPath}`]: ({ query, db }) => {
    const { owner_name, phone } = query;
    const found = creditOf(db).owners.find((one) => one.name === owner_name && one.phone === phone);
    return found ? { id: found.id } : {};
  },
  [`GET ${billsPath}.json`]: ({ query, db }) => paged(billsOf(db), query),
  [`GET ${billsPath}/:bill`]: ({ params, db }) => findBill(db, params.bill),
  [`GET ${billsPath}/:bill/details.json`]: (call) => paged(requestedLines(call), call.query),
  [`GET ${billsPath}/:line/repayment`]: ({ params, db }) => describeRepayment(db, params.line),
  [`GET ${billsPath}/:line/trading.json`]: ({ params, query, db }) => {
    const loan = creditOf(db).loans.find(({ id }) => String(id) === params.line);
    const order = purchaseOrdersOf(db).find(({ id }) => id === loan?.order_id);
    const rows = (order?.details ?? []).map(({ qty = 0, price = 0, refunded_qty, ...line }) => ({
      product_name: line.product_name,
      product_code: line.product_code,
      price,
      qty,
      refund_qty: refunded_qty,
      amount: qty * price,
    }));
    return paged(rows, query);
  },

  [`GET ${personBillsPath}.json`]: (call) => paged(billsOf(call.db, ownerOf(call)), call.query),
  [`GET ${personBillsPath}/:bill`]: (call) => findBill(call.db, call.params.bill, ownerOf(call)),
  [`GET ${personBillsPath}/:bill/details.json`]: (call) =>
    paged(requestedLines(call, ownerOf(call)), call.query),
  [`GET ${personBillsPath}/:line/repayment`]: (call) =>
    describeRepayment(call.db, call.params.line, ownerOf(call)),

  /** The rows of the exported spreadsheet. */
  'GET /cbj/v2/ze3/retailers/:org/bills/:bill/summary/export.xls': requestedLines,
});
