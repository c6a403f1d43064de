import type { Area, Db } from '../area.ts';
import { checkOrg, refuse } from '../area.ts';
import { chance, day } from '../chance.ts';

/** Dates are "2024-05-01", amounts are in fen. */
interface Owner {
  id: number;
  name: string;
  phone: string;
  /** What the bank granted, at first and later on. */
  grants: { date: string; amount: number }[];
}

interface Loan {
  id: number;
  owner_id: number;
  date: string;
  amount: number;
  due_on: string;
  repaid_on?: string;
}

/** The legal persons with their credit, and what they borrowed to pay for goods. */
export const creditOf = (db: Db) =>
  db.table('credit', ({ staff }) => {
    const luck = chance('credit');
    const people = [
      staff.find((one) => one.roles.includes('region_legal_person'))!,
      ...staff.filter((one) => one.roles.includes('region_shopowner')).slice(3, 5),
    ];
    const owners = people.map(({ id, name, phone }, index): Owner => {
      const first = { date: day(-300 - index * 10), amount: luck.between(20, 60) * 1_000_000 };
      const raise = { date: day(-20 - index * 45), amount: luck.between(3, 9) * 1_000_000 };
      return { id, name, phone, grants: [first, raise] };
    });
    const loans: Loan[] = [];
    for (let ago = 240; ago >= 0; ago -= 6) {
      const owner = luck.pick(owners);
      loans.push({
        id: 6001 + loans.length,
        owner_id: owner.id,
        date: day(-ago),
        amount: luck.between(8_000, 60_000) * 100,
        due_on: day(60 - ago),
        repaid_on: ago > 60 ? day(60 - ago) : undefined,
      });
    }
    return { owners, loans };
  });

const sum = (amounts: { amount: number }[]) =>
  amounts.reduce((total, { amount }) => total + amount, 0);

export const credit: Area = {
  'GET /api/finance_account/api/velora/financial_data/month.json': ({ query, db }) => {
    checkOrg(query.org_code, db);
    const month = /^\d{4}-(0[1-9]|1[0-2])(?=-01 00:00:00$)/.exec(query.month ?? '')?.[0];
    if (!month) return refuse(422, '月份不正确');

    const { owners, loans } = creditOf(db);
    const within = ({ date }: { date: string }) => date.startsWith(month);
    const until = ({ date }: { date: string }) => date.slice(0, 7) <= month;
    const rows = owners.map(({ id, name, grants }) => {
      const own = loans.filter((loan) => loan.owner_id === id);
      const owed = own.filter(
        (loan) => until(loan) && !(loan.repaid_on && until({ date: loan.repaid_on })),
      );
      return {
        name,
        credit_quota: sum(grants.filter(until)),
        upgrade_quota: sum(grants.filter(within)),
        use_quota: sum(owed),
        order_count: own.filter(within).length,
        upgrade_use_quota: sum(own.filter(within)),
        loan_amount: sum(own.filter((loan) => !loan.repaid_on)),
      };
    });
    return {
      quota: { credit_quota: rows.reduce((total, row) => total + row.credit_quota, 0) },
      quota_list: rows,
      use_quota_list: rows,
    };
  },
};
