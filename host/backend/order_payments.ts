import { type Db, refuse } from './area.ts';
import { creditOf, dueAfter, type Loan, owed, totalAmount } from './areas/credit.ts';
import { hasSignedWithBank } from './areas/legal_contracts.ts';
import { sumOf } from './arithmetic.ts';
import { day, now } from './dates.ts';
import { partnerOf } from './platform_goods.ts';
import {
  companyContact,
  logEvent,
  newOrder,
  newPayment,
  type Payment,
  type PurchaseOrder,
  purchaseOrdersOf,
} from './purchase_orders.ts';

/** Whether an order is the deposit with which a legal person activates more credit. */
const isDeposit = ({ buz_type }: PurchaseOrder) => buz_type === 'quota_activation';

/** The legal persons who can pay an order, with their remaining credit and the part that each pays. */
export function payersOf(db: Db, order: PurchaseOrder) {
  const { owners, loans } = creditOf(db);
  // A deposit that names its legal person is paid by nobody else.
  const named = owners.filter(({ name }) => isDeposit(order) && name === order.person_names);
  const payers = named.length > 0 ? named : owners;
  return payers.map((owner) => {
    const debt = owed(loans.filter((loan) => loan.owner_id === owner.id));
    const locked = order.payments.filter(
      ({ user_id, state }) => user_id === owner.id && state === 'locked',
    );
    return {
      financial_account_id: owner.id,
      owner_name: owner.name,
      amount: Math.max(0, totalAmount(owner.grants) - debt),
      lock_amount: order.has_chosen_payers ? totalAmount(locked) : 0,
    };
  });
}

type Payers = ReturnType<typeof payersOf>;

/** Splits an amount among the payers: the first one pays as much as his credit allows, then the next. */
export function splitAmount(payers: Payers, total: number) {
  let remaining = total;
  const shares = payers.map((payer) => {
    const lock_amount = Math.min(remaining, payer.amount);
    remaining -= lock_amount;
    return { ...payer, lock_amount };
  });
  if (remaining > 0) refuse(422, '所选付款人的可用额度不足');
  return shares.filter(({ lock_amount }) => lock_amount > 0);
}

/** Replaces the payments of an order by one for each payer. */
export function setPayers(db: Db, order: PurchaseOrder, payers: Payers) {
  const shares = splitAmount(payers, order.charge_retailer_amount!);
  order.payments = [];
  for (const { financial_account_id, lock_amount } of shares) {
    const owner = creditOf(db).owners.find(({ id }) => id === financial_account_id)!;
    order.payments.push(newPayment(order, owner, lock_amount));
  }
}

/** The payments of an order. While nobody has chosen who pays, the amount is divided among all possible payers. */
export function preparePayments(db: Db, order: PurchaseOrder): Payment[] {
  const canBePaid =
    isDeposit(order) || (order.state === 'delivering' && !['gift', 'cash'].includes(order.type));
  if (canBePaid && order.payments.length === 0) setPayers(db, order, payersOf(db, order));
  return order.payments.map((one) => ({
    ...one,
    business_contract_state: hasSignedWithBank(db, one.owner_phone),
  }));
}

type Instalment = Pick<Loan, 'amount' | 'due_on'>;

/** Makes a payment with a loan for each instalment. The order is paid when all its payments are made. */
export function payWithLoans(
  db: Db,
  order: PurchaseOrder,
  payment: Payment,
  instalments: Instalment[] = [{ amount: payment.amount, due_on: dueAfter() }],
) {
  if (payment.state === 'succeed') refuse(422, '该笔付款已完成');
  payment.state = 'succeed';
  const { loans } = creditOf(db);
  for (const instalment of instalments) {
    loans.push({
      id: 6001 + loans.length,
      owner_id: payment.user_id,
      order_id: order.id,
      date: day(),
      repayments: [],
      ...instalment,
    });
  }
  if (order.payments.every(({ state }) => state === 'succeed')) {
    // From now on the retailer repays the loans.
    order.state = 'recycling';
    order.pay_state = 'succeed';
    order.person_names = order.payments.map(({ owner_name }) => owner_name).join('、');
    order.pay_at = now();
    order.confirm_receipt_at = order.pay_at;
    logEvent(order, '商户确认支付');
  }
  return payment;
}

/** Pays goods from the ordering platform with loans. Loans belong to a purchase order, so this creates one. */
export function lendForPlatformOrder(
  db: Db,
  ownerId: number,
  partnerCode: string,
  goods: { name: string; price: number; qty: number }[],
  instalments: Instalment[],
): Loan[] {
  const { world } = db;
  const orders = purchaseOrdersOf(db);
  const { loans, owners } = creditOf(db);
  const owner = owners.find(({ id }) => id === ownerId) ?? refuse(422, '付款法人不存在');
  const order = newOrder(world, 1 + orders.length, totalAmount(instalments), day());
  const partner = companyContact(partnerOf(world, partnerCode));
  Object.assign(order, {
    buz_type: 'partner_purchase',
    real_partner: partner,
    tp_partner: partner,
    tp_partner_code: partnerCode,
    qty: sumOf(goods, ({ qty }) => qty),
    details: goods.map(({ name, price, qty }) => ({
      product_code: world.goods.find((one) => one.name === name)?.code,
      product_name: name,
      price,
      qty,
      type: 'normal',
      need_pay: 'need_pay',
      shipped_qty: 0,
      refunding_qty: 0,
      refunded_qty: 0,
    })),
  });
  order.payments = [newPayment(order, owner, order.amount)];
  orders.unshift(order);
  payWithLoans(db, order, order.payments[0]!, instalments);
  return loans.slice(-instalments.length);
}

/** Repays loans of a legal person with a transfer, beginning with those that are due first. */
export function repay(db: Db, ownerId: number, amount: number) {
  const { loans } = creditOf(db);
  const open = loans
    .filter((loan) => loan.owner_id === ownerId && owed([loan]) > 0)
    .sort((one, other) => one.due_on.localeCompare(other.due_on));
  let remaining = amount;
  for (const loan of open) {
    const repaid = Math.min(remaining, owed([loan]));
    if (!repaid) return;
    remaining -= repaid;
    const id = 8500 + loans.flatMap(({ repayments }) => repayments).length;
    loan.repayments.push({ id, date: day(), amount: repaid, type: 'autonomy_repay' });
    if (!owed([loan])) loan.repaid_on = day();
    const order = purchaseOrdersOf(db).find((one) => one.id === loan.order_id)!;
    order.charged_retailer_amount! += repaid;
    if (order.charged_retailer_amount! >= order.amount) {
      order.state = 'finished';
      order.finished_at = now();
    }
  }
}
