/*
 * Handles repayments that staff report as bank transfers for a legal person. A report puts one
 * record object into two tables: the list that users see and the queue of transfers the bank has
 * yet to find. Nothing runs in the background: requests for the amounts due or for the list first
 * settle what has waited long enough, and `bankSync` settles one owner's transfers at once.
 * Settling marks the shared record as finished and books the repayment, so it has to come before
 * any amounts are read.
 */
import type { Area, Db } from '../area.ts';
import { paged, refuse, withOrgCheck } from '../area.ts';
import { day, newestFirst, now } from '../dates.ts';
import { repay } from '../order_payments.ts';
import { seededRandom } from '../random.ts';
import { creditOf, type Owner } from './credit.ts';
import { cardOf, dueOf } from './cycle_bills.ts';

/**
 * The number is made from the id, padded to four digits: owner 7 ends in 0007. It is the same each
 * time, so a report can be matched to its owner by working the number out again.
 */
const idCardNo = ({ id }: Owner) => `33010619800101${String(id).padStart(4, '0')}`;

const unfinishedStates = [
  'AUDITING',
  'REFUSED',
  'HANDLE',
  'HANDLE_FAILED',
  'REVOKING',
  'REVOKE_FAILED',
];

interface TransferDetails {
  id: number;
  amount: number;
  created_at: string;
  state: string;
  operator: string;
}

/**
 * The month is the first seven characters of the creation time, so `created_at` must begin with
 * the year and a two-digit month.
 */
const newRecord = (owner: Owner, details: TransferDetails) => ({
  ...details,
  person_name: owner.name,
  id_card_no: idCardNo(owner),
  month: details.created_at.slice(0, 7),
});

/** The staff who report transfers. */
const operatorsOf = ({ world: { staff } }: Db) => staff.slice(0, 4).map(({ name }) => name);

/** The transfers that the staff have reported, newest first. A transfer that the bank finds becomes a repayment. */
export const recordsOf = (db: Db) =>
  db.table('pay_backs', () => {
    // The fixed seed gives the same sequence on each run. Values depend on the order of the draws,
    // so an extra draw in between changes those after it.
    const random = seededRandom('pay backs');
    const { owners, loans } = creditOf(db);
    // Repayments of other types didn't come from a reported transfer and are left out.
    const finished = loans.flatMap(({ owner_id, repayments }) =>
      repayments
        .filter(({ type }) => type === 'autonomy_repay')
        .map(({ amount, date }) => ({ owner_id, amount, date, state: 'FINISHED' })),
    );
    // Eighteen records over six states make three of each, dated from today back to 85 days ago in
    // steps of five.
    const unfinished = Array.from({ length: 18 }, (_, index) => ({
      owner_id: random.pick(owners).id,
      amount: random.between(1_000, 20_000) * 100,
      date: day(-index * 5),
      state: unfinishedStates[index % unfinishedStates.length]!,
    }));
    // Sorting has to come before numbering: the newest record gets 9900, the next 9899. New
    // reports rely on the first record having the highest id.
    return [...finished, ...unfinished]
      .sort(newestFirst('date'))
      .map(({ owner_id, amount, date, state }, index) => {
        const owner = owners.find(({ id }) => id === owner_id)!;
        return newRecord(owner, {
          id: 9900 - index,
          amount,
          created_at: `${date} 09:4${index % 10}:12`,
          state,
          operator: random.pick(operatorsOf(db)),
        });
      });
  });

interface PendingTransfer {
  owner: Owner;
  /** Time of the report, in milliseconds. */
  reported_at: number;
  /**
   * The same object as in `recordsOf`, so a change of its state shows up in the list.
   */
  record: ReturnType<typeof newRecord>;
}

/** The reported transfers that the bank will find. */
const pendingTransfersOf = (db: Db) => db.table('pending_transfers', (): PendingTransfer[] => []);

/** Lets the bank find the pending transfers: after 15 seconds, or at once for the given owner. */
function letBankFindTransfers(db: Db, ownerId?: string) {
  const transfers = pendingTransfersOf(db);
  // The loop runs over a copy because transfers are removed from the original on the way. Without
  // it, the one after each removed transfer would be skipped.
  for (const transfer of [...transfers]) {
    const { owner, reported_at, record } = transfer;
    // A transfer waits only if it is both too recent and not the given owner's. One reported 10
    // seconds ago stays pending, unless its owner was asked for. Old transfers of other owners are
    // settled as well.
    if (Date.now() < reported_at + 15_000 && String(owner.id) !== ownerId) continue;
    transfers.splice(transfers.indexOf(transfer), 1);
    // The transfer has already left the queue, so a later request can't book the same repayment
    // twice.
    record.state = 'FINISHED';
    repay(db, owner.id, record.amount);
  }
}

const recordsPath = '/cbj/v2/api/velora/:org/active_pay_backs';

/** The amounts that the legal persons have to repay, and their transfers. */
export const payBacks: Area = withOrgCheck({
  'GET /cbj/v2/ze3/retailers/:org/need_repay_amount.json': ({ db }) => {
    letBankFindTransfers(db);
    // An owner with nothing due returns an empty array, which `flatMap` drops from the details.
    const details = creditOf(db).owners.flatMap((owner) => {
      const { amount } = dueOf(db, owner);
      if (!amount) return [];
      return {
        borrower_name: owner.name,
        borrower_id_card: idCardNo(owner),
        need_repay_amount: amount,
        financial_credit_account_id: owner.id,
        ...cardOf(owner),
      };
    });
    // Without an owner, `dueOf` is asked for the amount of everyone together. The deduction is an
    // eighth of it, rounded: 1,000 gives 125.
    const total = dueOf(db).amount;
    return { total_amount: total, should_deduct_amount: Math.round(total / 8), details };
  },
  [`GET ${recordsPath}.json`]: ({ query, db }) => {
    letBankFindTransfers(db);
    return paged(
      recordsOf(db).filter(
        ({ id_card_no, operator }) =>
          (!query.id_card_no || id_card_no === query.id_card_no) &&
          (!query.operator || operator === query.operator),
      ),
      query,
    );
  },
  [`POST ${recordsPath}.json`]: ({ body, user, db }) => {
    // The owner is found by the card number, and the name must then belong to the same person. A
    // missing body finds no owner and is refused on the next line.
    const owner = creditOf(db).owners.find((person) => idCardNo(person) === body?.id_card_no);
    if (!owner || owner.name !== body.person_name) refuse(422, '还款法人不存在');
    // `Number.isInteger` also turns away a missing amount and a number sent as text.
    if (!Number.isInteger(body.amount) || body.amount < 0) refuse(422, '打款金额有误');
    const records = recordsOf(db);
    const record = newRecord(owner, {
      id: records[0]!.id + 1,
      amount: body.amount,
      created_at: now(),
      state: 'AUDITING',
      operator: user.staff.name,
    });
    records.unshift(record);
    // The record itself is queued, not a copy, so that settling it changes the entry in the list.
    pendingTransfersOf(db).push({ owner, reported_at: Date.now(), record });
    return record;
  },
  // These "owners" are the staff who report transfers, not the legal persons.
  [`GET ${recordsPath}/owners.json`]: ({ query, db }) => {
    const rows = operatorsOf(db).map((operator) => ({ operator }));
    return paged(
      rows.filter(({ operator }) => operator.includes(query.keywords ?? '')),
      query,
    );
  },
  'GET /api/finance_account/api/velora/retailers/:org/credit_accounts/owners': ({ query, db }) => {
    const rows = creditOf(db).owners.map((owner) => ({
      cust_name: owner.name,
      id_card_no: idCardNo(owner),
    }));
    return paged(
      rows.filter(({ cust_name }) => cust_name.includes(query.keywords ?? '')),
      query,
    );
  },
});

/** Asks the bank for new transfers of a legal person, whose id is also that of the credit account. */
export const bankSync: Area = {
  'PUT /api/finance_account/api/velora/dwm/active_pay_backs/active_payment/:account': ({
    params,
    db,
  }) => {
    // The account id in the path is compared with owner ids as text, which is why it is passed on
    // unconverted.
    letBankFindTransfers(db, params.account);
    return {};
  },
};
