import type { Area, Db } from '../area.ts';
import { checkOrg, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { day } from '../dates.ts';
import { seededRandom } from '../random.ts';

/** A company's legal representative (法人) who has credit. Dates are written "2024-05-01", amounts are in fen. */
export interface Owner {
  id: number;
  name: string;
  phone: string;
  /** The amounts that the bank has granted, at first and later. */
  grants: { date: string; amount: number }[];
}

interface Repayment {
  id: number;
  date: string;
  amount: number;
  /** By a transfer, or from the day's payments of customers. */
  type: 'autonomy_repay' | 'unipay_repay';
}

export interface Loan {
  id: number;
  owner_id: number;
  /** The purchase that was paid with the loan. */
  order_id: number;
  date: string;
  amount: number;
  due_on: string;
  repaid_on?: string;
  repayments: Repayment[];
}

/** The due date of a loan taken `offset` days after today: a 5th or 15th, the first at least sixty days later. */
export function dueAfter(offset = 0): string {
  const due = day(offset + 60);
  return /-(05|15)$/.test(due) ? due : dueAfter(offset + 1);
}

/** The owners, and their loans for purchases. */
export const creditOf = (db: Db) =>
  db.table('credit', ({ legalPersons }) => {
    const random = seededRandom('credit');
    const owners = legalPersons.slice(0, 3).map(({ id, name, phone }, index): Owner => {
      const first = { date: day(-300 - index * 10), amount: random.between(20, 60) * 1_000_000 };
      const raise = { date: day(-20 - index * 45), amount: random.between(3, 9) * 1_000_000 };
      return { id, name, phone, grants: [first, raise] };
    });
    const loans: Loan[] = [];
    for (let ago = 240; ago >= 0; ago -= 6) {
      const owner = random.pick(owners);
      const index = loans.length;
      const amount = random.between(8_000, 60_000) * 100;
      const due_on = dueAfter(-ago);
      const isRepaid = due_on < day();
      const transfer = {
        date: day(-Math.floor(ago / 2)),
        amount: Math.round(amount * (index % 5) * 0.15),
      };
      loans.push({
        id: 6001 + index,
        owner_id: owner.id,
        order_id: 1 + index,
        date: day(-ago),
        amount,
        due_on,
        repaid_on: isRepaid ? due_on : undefined,
        repayments: [
          { id: 8001 + 2 * index, ...transfer, type: 'autonomy_repay' as const },
          {
            id: 8002 + 2 * index,
            date: due_on,
            amount: isRepaid ? amount - transfer.amount : 0,
            type: 'unipay_repay' as const,
          },
        ].filter((repayment) => repayment.amount > 0),
      });
    }
    // One person is late with the last loan that was due.
    const late = loans.findLast((loan) => loan.repaid_on && loan.owner_id === owners[1]!.id)!;
    late.repaid_on = undefined;
    late.repayments = late.repayments.filter(({ type }) => type === 'autonomy_repay');
    return { owners, loans };
  });

export const totalAmount = (amounts: { amount: number }[]) =>
  sumOf(amounts, ({ amount }) => amount);

/** What is owed for the loans now, or was owed at the end of the day `until`. */
export const owed = (loans: Loan[], until = '9999') =>
  totalAmount(loans.filter(({ date }) => date <= until)) -
  totalAmount(loans.flatMap(({ repayments }) => repayments).filter(({ date }) => date <= until));

export const credit: Area = {
  'GET /api/finance_account/api/velora/financial_data/month.json': ({ query, db }) => {
    checkOrg(query.org_code, db);
    const month = /^\d{4}-(0[1-9]|1[0-2])(?=-01 00:00:00$)/.exec(query.month ?? '')?.[0];
    if (!month) refuse(422, '月份不正确');

    const { owners, loans } = creditOf(db);
    const isInMonth = ({ date }: { date: string }) => date.startsWith(month);
    const isUntilMonth = ({ date }: { date: string }) => date.slice(0, 7) <= month;
    const loansOf = (owner: Owner) => loans.filter(({ owner_id }) => owner_id === owner.id);
    const quotas = owners.map((owner) => ({
      name: owner.name,
      credit_quota: totalAmount(owner.grants.filter(isUntilMonth)),
      upgrade_quota: totalAmount(owner.grants.filter(isInMonth)),
      use_quota: owed(loansOf(owner), `${month}-31`),
    }));
    const usedQuotas = owners.map((owner) => {
      const newLoans = loansOf(owner).filter(isInMonth);
      return {
        name: owner.name,
        order_count: new Set(newLoans.map(({ order_id }) => order_id)).size,
        upgrade_use_quota: totalAmount(newLoans),
        loan_amount: owed(loansOf(owner)),
      };
    });
    return {
      quota: { credit_quota: sumOf(quotas, ({ credit_quota }) => credit_quota) },
      quota_list: quotas,
      use_quota_list: usedQuotas,
    };
  },
};
