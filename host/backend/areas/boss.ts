/*
 * Fills the home page of the store boss with to-dos, a checklist of settings and the financial
 * totals. To-dos aren't stored but derived at each request from orders, credit, contracts and text
 * messages, so those that depend on a record's state vanish once it changes. The lists and the
 * statistics go through the same function, which keeps the counts in line with the rows. All
 * handlers are wrapped in the organisation check, so each path added here needs `:org`.
 */
import type { Todo as TodoRecord } from '#features/boss_home/todos.ts';
import type { Area, Call, Db } from '../area.ts';
import { paged, refuse, withOrgCheck } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { day, newestFirst } from '../dates.ts';
import { helpIdAbout } from '../help_texts.ts';
import { receivedPlatformOrdersOf } from '../platform_orders.ts';
import { purchaseOrdersOf } from '../purchase_orders.ts';
import { creditOf, type Owner, owed, totalAmount } from './credit.ts';
import { dueOf } from './cycle_bills.ts';
import { contractsOf } from './legal_contracts.ts';
import { smsOf } from './sms.ts';

/** With fewer text messages left, the boss is reminded to buy more. */
const FEW_MESSAGES = 3000;

/** The app's record has the properties of all kinds of to-dos. Each to-do has only those of its own kind. */
type Todo = Omit<TodoRecord, 'properties'> & { properties: Partial<TodoRecord['properties']> };
type Order = ReturnType<typeof purchaseOrdersOf>[number];

/**
 * Without `time` the to-do is dated by the order's last update, while finished ones pass the time
 * of receipt. Only products that must be paid for are listed, so free goods in an order don't
 * appear.
 */
const orderTodo = (order: Order, type: string, content: string, time?: string): Todo => ({
  id: `order-${order.id}`,
  catalog: 'purchase_order',
  content,
  created_at: time ?? order.updated_at!,
  properties: {
    type,
    purchase_type: order.type,
    amount: order.amount,
    products: order
      .details!.filter(({ need_pay }) => need_pay)
      .map(({ product_name }) => ({ name: product_name! })),
    purchase_order_id: order.id,
  },
});

/** The open to-dos about orders, credit, contracts and text messages. */
function openTodos(db: Db): Todo[] {
  const aboutOrders = purchaseOrdersOf(db)
    .filter(({ state }) => state === 'delivering')
    .map((order) =>
      order.type === 'gift'
        ? orderTodo(order, 'confirm_receipt', `铺货单 ${order.code} 的赠品已发出，请确认收货`)
        : orderTodo(order, 'pay', `铺货单 ${order.code} 已发货，请付款`),
    );
  // The to-dos below name three different owners, so the credit table must have at least three.
  // Copying only name and phone keeps grants and other data out of the answer.
  const [first, second, third] = creditOf(db).owners.map(({ name, phone }) => ({ name, phone }));
  // The id also sets the time: to-do 3 is dated three days ago at 10:23. It has to stay a single
  // digit for the time to be valid.
  const financeTodo = (id: number, content: string, properties: Todo['properties']): Todo => ({
    id: `finance-${id}`,
    catalog: 'finance',
    content,
    created_at: `${day(-id)} 10:2${id}:00`,
    properties,
  });
  // State 0 marks a contract as unsigned. Once no matching contract has it, the to-do about
  // signing disappears.
  const unsignedContracts = contractsOf(db).filter(({ state }) => state === 0);
  const { messages, recharges } = smsOf(db);
  // Bought minus sent: 10000 bought and 7500 sent leave 2500, which is below the limit and brings
  // up the reminder.
  const messagesLeft = sumOf(recharges, ({ sms_count }) => sms_count) - messages.length;
  // A condition that isn't met spreads an empty array, which adds no entry. The to-dos 1 and 3
  // have no condition and are always there.
  return [
    ...aboutOrders,
    financeTodo(1, `${third!.name}申请金融额度，请审核`, {
      type: 'credit_account_apply',
      owner: third,
    }),
    ...(unsignedContracts.some(({ type }) => type === 'service')
      ? [
          financeTodo(2, `${second!.name}的聚合支付合同待签署`, {
            type: 'unipay_sign',
            owner: second,
          }),
        ]
      : []),
    financeTodo(3, `${first!.name}的微信支付待认证`, {
      type: 'unipay_wxpay_authentication',
      owner: first,
      review_at: day(-4),
      url: 'https://velora.sample.test/org/demo/qrcode.png?text=unipay-sign',
    }),
    ...(unsignedContracts.some(
      ({ type, owner_phone }) => type === 'business' && owner_phone === first!.phone,
    )
      ? [financeTodo(4, '铺货业务合同待签署', { type: 'business_contract' })]
      : []),
    ...(messagesLeft < FEW_MESSAGES
      ? [
          {
            id: 'sms',
            catalog: 'system',
            content: '短信余量不多，请及时充值',
            created_at: `${day()} 08:00:00`,
            properties: { type: 'sms_recharge', count: messagesLeft, time: `${day()} 08:00` },
          },
        ]
      : []),
  ];
}

function doneTodos(db: Db): Todo[] {
  // A time of receipt marks an order as done, both for gifts and for orders to be paid.
  const aboutOrders = purchaseOrdersOf(db)
    .filter(({ confirm_receipt_at }) => confirm_receipt_at)
    .map((order) => {
      const { code, confirm_receipt_at } = order;
      return order.type === 'gift'
        ? orderTodo(order, 'confirm_receipt', `铺货单 ${code} 的赠品已收货`, confirm_receipt_at)
        : orderTodo(order, 'pay', `铺货单 ${code} 已付款`, confirm_receipt_at);
    });
  // Dated by the owner's first grant, so each owner needs at least one.
  const aboutCredit = creditOf(db).owners.map(
    ({ name, phone, grants }): Todo => ({
      id: `signed-${phone}`,
      catalog: 'finance',
      content: `${name}的金融额度已开通`,
      created_at: `${grants[0]!.date} 16:40:00`,
      properties: { type: 'credit_account_apply', owner: { name, phone } },
    }),
  );
  return [...aboutOrders, ...aboutCredit];
}

/** The to-dos of the requested catalogue, newest first. */
function requestedTodos({ params, query, user, db }: Call, todos: (db: Db) => Todo[]): Todo[] {
  // The path names a staff member, but people can only ask for their own to-dos. The ids are
  // compared as texts because path values are strings.
  if (params.staff !== String(user.staff.id)) refuse(403, '您没有该员工的权限');
  // The app requests the catalogue "system" by another name.
  const catalog = query.catalog === 'retailer_preparation' ? 'system' : query.catalog;
  // Without a catalogue all to-dos pass. The filter makes a new array, which is then sorted in
  // place.
  return todos(db)
    .filter((todo) => !catalog || todo.catalog === catalog)
    .sort(newestFirst('created_at'));
}

const checklist = [
  '完善门店信息',
  '设置门店营业时间',
  '开通聚合支付',
  '配置会员等级与积分',
  '设置新客礼包',
  '装修线上商城首页',
  '绑定公众号',
  '配置缺货提醒',
];

/**
 * Kept in a table because checking the settings changes `is_finished`. At first the settings at
 * positions 0, 3 and 6 are finished, three of the eight.
 */
const checklistOf = (db: Db) =>
  db.table('business_config', () =>
    checklist.map((config_name, index) => ({
      config_name,
      article_id: helpIdAbout(config_name),
      link: `https://velora.sample.test/settings/${index + 1}`,
      is_finished: index % 3 === 0,
    })),
  );

const todosPath = '/api/rbj/v2/retailers/:org/staffs/:staff/todos';
const configPath = '/api/rbj/velora/:org/businesses/config';

/**
 * An owner can have several grants, so they are put into one list before adding up.
 */
const totalGranted = (owners: Owner[]) => totalAmount(owners.flatMap(({ grants }) => grants));

/** The to-dos of the store boss, the checklist of settings, and the finances. */
export const boss: Area = withOrgCheck({
  [`GET ${todosPath}`]: (call: Call) => paged(requestedTodos(call, openTodos), call.query),
  [`GET ${todosPath}/histories.json`]: (call: Call) =>
    paged(requestedTodos(call, doneTodos), call.query),
  [`GET ${todosPath}/statistics.json`]: (call: Call) => {
    // Replaces the whole query by the catalogue, so page and size from the request can't affect
    // the count. It takes the length before paging: 23 to-dos count as 23, not as a page of 10.
    const count = (catalog: string) =>
      requestedTodos({ ...call, query: { catalog } }, openTodos).length;
    return {
      total: count(''),
      purchase_order: count('purchase_order'),
      finance: count('finance'),
      retailer_preparation: count('retailer_preparation'),
    };
  },

  [`GET ${configPath}`]: ({ db }) => checklistOf(db),
  /** Checks the settings again. To show progress, each request marks one more as finished. */
  [`POST ${configPath}`]: ({ db }) => {
    const items = checklistOf(db);
    // Five of the eight settings are open at first, so the fifth request completes the list. After
    // that nothing is found, and the list is returned unchanged.
    const next = items.find(({ is_finished }) => !is_finished);
    if (next) next.is_finished = true;
    return items;
  },

  'GET /velora/:org/financial/summary': ({ user, db }) => {
    const { owners, loans } = creditOf(db);
    // Undefined if the user isn't one of the credit owners. The answer then has the state "init",
    // amounts of 0 and no account id, while the `retailer_` amounts still cover all owners.
    const own = owners.find(({ id }) => id === user.staff.id);
    const due = own && dueOf(db, own);
    // Orders count towards the purchases only once they have been received, so those still on the
    // way are missing from the totals.
    const orders = purchaseOrdersOf(db).filter(({ confirm_receipt_at }) => confirm_receipt_at);
    const eosOrders = receivedPlatformOrdersOf(db);
    return {
      quota_state: own ? 'activated' : 'init',
      quota_amount: totalAmount(own?.grants ?? []),
      used_amount: owed(loans.filter(({ owner_id }) => owner_id === user.staff.id)),
      owner_count: owners.length,
      retailer_quota_amount: totalGranted(owners),
      retailer_used_amount: owed(loans),
      wait_repay_amount: due?.amount ?? 0,
      repay_date: due?.date || undefined,
      financial_credit_account_id: own?.id,
      total_purchase_count: orders.length,
      total_purchase_amount: sumOf(orders, ({ amount }) => amount ?? 0),
      total_eos_count: eosOrders.length,
      total_eos_amount: sumOf(eosOrders, ({ real_amount }) => real_amount),
    };
  },

  'GET /cbj/api/retailers/:org/quota.json': ({ db }) => {
    const { owners, loans } = creditOf(db);
    const granted = totalGranted(owners);
    // Repaying a loan frees the quota again, as only what is still owed is subtracted: 500000
    // granted and 120000 owed leave 380000.
    return { total_quota_amount: granted, usable_quota_amount: granted - owed(loans) };
  },
});
