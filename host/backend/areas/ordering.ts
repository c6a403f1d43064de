/*
 * Answers the requests of a platform where shops order goods from distributors: catalogue,
 * bulletins, cart, orders, delivery addresses, credit accounts and help texts. The `ordering` map
 * ties a method and path to a handler, which takes what it needs from the call and hands most cart
 * and order work to the platform modules. State lives behind `db`, and several handlers change the
 * arrays and objects they get from it in place, so those must be the stored ones and not copies.
 * Paying a deposit links two parts: `orderDeposit` writes a purchase order that `accountsOf` later
 * recognises by its fields.
 */
import { type Area, type Call, type Db, paged, refuse } from '../area.ts';
import { day, now } from '../dates.ts';
import { fileAddress } from '../pictures.ts';
import {
  cartGroups,
  cartOf,
  putIntoCart,
  removeFromCart,
  requestedLine,
  setQuantity,
} from '../platform_cart.ts';
import { offeredBy, partnerOf, sellerOf } from '../platform_goods.ts';
import {
  changeAmounts,
  createOrder,
  draftOf,
  operationHandler,
  operations,
} from '../platform_order_steps.ts';
import { platformOrdersOf, requestedOrder, visibleOrders } from '../platform_orders.ts';
import { newOrder, newPayment, purchaseOrdersOf } from '../purchase_orders.ts';
import type { World } from '../world.ts';
import { creditOf, owed, totalAmount } from './credit.ts';

/**
 * The callback builds the starting rows. The address handlers below add to, change and remove from
 * the returned array, so they rely on `db.table` handing back the same array under this name.
 */
const addressesOf = (db: Db) =>
  db.table('eos_consignees', ({ shops, staff }) =>
    shops.slice(0, 3).map((shop, index) => {
      // The first person found at the shop becomes the contact. Each of these three shops needs at
      // least one member of staff, because destructuring a missing one throws.
      const { name, phone } = staff.find(({ shop_id }) => shop_id === shop.id)!;
      return {
        id: 31 + index,
        name,
        phone,
        province: '浙江省',
        city: '杭州市',
        region: ['西湖区', '西湖区', '拱墅区'][index]!,
        address: shop.address.replace('杭州市', ''),
      };
    }),
  );

/** Credit that one legal person can still activate, in fen. */
const INACTIVE_CREDIT = 5_000_000;

const COLLECTING_DOCUMENTS = 1;
const CREDIT_GRANTED = 3;

/** The accounts of the legal persons, and one whose documents are incomplete. */
function accountsOf(db: Db) {
  const { owners, loans } = creditOf(db);
  // For example, grants of 10,000,000 with 3,000,000 owed leave 7,000,000 available. With another
  // 5,000,000 still inactive, the account shows a credit of 15,000,000, and 12,000,000 available
  // after activation.
  const accounts = owners.map(({ id, name, grants }, index) => {
    const active = totalAmount(grants);
    const available = active - owed(loans.filter(({ owner_id }) => owner_id === id));
    // Only the second owner in the list has credit left to activate, so the order of the owners
    // matters here.
    const inactive = index === 1 ? INACTIVE_CREDIT : 0;
    // The order carries the name of the person and not the account id, so the match is by name.
    // `orderDeposit` sets these same three fields. Change them in both places, or a deposit under
    // way no longer shows as 'paying'.
    const isPaying = purchaseOrdersOf(db).some(
      (order) =>
        order.buz_type === 'quota_activation' &&
        order.state === 'delivering' &&
        order.person_names === name,
    );
    return {
      id,
      person_name: name,
      state: CREDIT_GRANTED,
      credit_amount: active + inactive,
      activation_amount: active,
      inactive_amount: inactive,
      available_amount: available,
      activation_available_after_amount: available + inactive,
      quota_activation_state: isPaying ? 'paying' : null,
    };
  });
  // The extra account takes its id and name from the staff, not from the owners of credit. Someone
  // with this role has to exist, since the result is used without a check.
  const applicant = db.world.staff.find(({ roles }) => roles.includes('region_operation'))!;
  return [
    ...accounts,
    {
      id: applicant.id,
      person_name: applicant.name,
      state: COLLECTING_DOCUMENTS,
      credit_amount: 0,
      activation_amount: 0,
      inactive_amount: 0,
      available_amount: 0,
      activation_available_after_amount: 0,
    },
  ];
}

/** Creates the order for the deposit that activates more credit. */
function orderDeposit({ body, db }: Call) {
  // Both ids are turned into text, so the account is found whether the body sends a number or a
  // string.
  const owner = creditOf(db).owners.find(({ id }) => String(id) === String(body.credit_account_id));
  if (!owner) refuse(422, '该法人没有可激活的额度');
  const orders = purchaseOrdersOf(db);
  // The deposit is a fifth of the credit to be activated, in the same unit: 5,000,000 gives
  // 1,000,000. Rounding keeps the amount whole.
  const amount = Math.round(Number(body.credit_amount) * 0.2);
  // The sequence number is the current count plus one, so it has to be worked out before the order
  // joins the list.
  const order = newOrder(db.world, orders.length + 1, amount, day());
  // `newOrder` gives a general purchase order, and these fields turn it into a deposit. The
  // payment is built from the order itself, which is why it can't be part of the call that creates
  // the order.
  Object.assign(order, {
    state: 'delivering',
    type: 'mortgage',
    buz_type: 'quota_activation',
    person_names: owner.name,
    promissory_person_name: owner.name,
    review_at: now(),
    payments: [newPayment(order, owner, amount)],
  });
  // The new order goes to the front of the list. From here on, `accountsOf` finds it and reports
  // the account as 'paying'.
  orders.unshift(order);
  return { id: order.id, tp_partner_name: order.tp_partner?.company };
}

/** The help documents, by code. */
const help: Record<string, { title: string; steps: string[] }> = {
  edushenqing: {
    title: '如何申请禾信金额度',
    steps: [
      '准备法人身份证、营业执照和银行卡',
      '在“商户证件资料”中按提示上传',
      '银行一般在 3 个工作日内完成审批',
    ],
  },
  edujihuo: {
    title: '缴纳保证金，激活剩余额度',
    steps: ['查看需要激活的额度', '缴纳额度的 20% 作为平台保证金', '支付完成后，额度当天即可使用'],
  },
  baozhengjinchongzhi: {
    title: '保证金不足时如何充值',
    steps: ['登录服务商后台', '进入“资金管理”，选择“保证金充值”', '到账后返回订单列表继续审核'],
  },
};

/**
 * `code` picks the distributor, whose id decides how many bulletins there are and what their ids
 * look like. Nothing is stored: the list is built again for every call, and the ids come out the
 * same each time, so `bulletin` can look one up later.
 */
function bulletinsOf(world: World, code?: string) {
  const { id, name } = partnerOf(world, code);
  // `from` and `to` are offsets in days from today. The first promotion is running, the second has
  // ended and the third hasn't begun. Their state is 'online' regardless, so the dates alone tell
  // them apart.
  const rows = [
    { title: '奶粉满 10 箱享 6 期免息', from: -10, to: 20, color: '#FFFFFF' },
    { title: '纸尿裤换季清仓', from: -40, to: -2, color: '#7A2E0E' },
    { title: '新春备货提前订', from: 5, to: 35, color: '#FFFFFF' },
  ];
  // An odd partner id gets three bulletins, an even one gets just the first. Partner 3 has the ids
  // 30, 31 and 32, and partner 4 has 40. The index stays below ten, so ids of different partners
  // can't collide.
  return rows.slice(0, id % 2 ? 3 : 1).map(({ title, from, to, color }, index) => ({
    id: id * 10 + index,
    title,
    banner: { content_id: index + 1, color },
    begin_date: day(from),
    end_date: day(to),
    state: 'online',
    content: `<p>活动期间通过采货台向${name}订货即可参加。</p><h3>活动规则</h3><p>1. 以订单审核时间为准；</p><p>2. 可与其他满减活动同时使用；</p><p>3. 退货后按实际数量重新计算。</p>`,
  }));
}

/**
 * A filter that is missing or empty lets every product through, and the filters that are given
 * must all match. Keywords may be any part of the name, but must equal the whole code. An empty
 * keyword matches because every string includes the empty string.
 */
function products(call: Call) {
  const { category_code, brand_code, keywords = '' } = call.query;
  const matching = offeredBy(call.db.world, sellerOf(call)).filter(
    ({ category, brand, name, code }) =>
      (!category_code || category === category_code) &&
      (!brand_code || brand === brand_code) &&
      (name.includes(keywords) || code === keywords),
  );
  // Paging comes after filtering, so the pages are cut from the matching products alone.
  return paged(matching, call.query);
}

/** Lists each name once. The names are their own codes. */
const withCodes = (names: string[]) => [...new Set(names)].map((name) => ({ code: name, name }));
/**
 * A category appears here only if the seller offers a product in it.
 */
const categories = (call: Call) =>
  withCodes(offeredBy(call.db.world, sellerOf(call)).map(({ category }) => category));
/**
 * The category is required here, unlike in `products`: without a `category_code` no product
 * matches and the list is empty.
 */
const brands = (call: Call) =>
  withCodes(
    offeredBy(call.db.world, sellerOf(call))
      .filter(({ category }) => category === call.query.category_code)
      .map(({ brand }) => brand),
  );
/**
 * The search covers the goods of all partners, not just those of the seller in the path, and the
 * first product with this id wins. The id from the path is text, hence the conversion.
 */
const product = ({ params, db }: Call) =>
  db.world.partners
    .flatMap(({ code }) => offeredBy(db.world, code))
    .find(({ id }) => String(id) === params.id) ?? refuse(404, '该商品已下架');
/**
 * Only the bulletins of this seller are searched, so an id that belongs to another partner gives a
 * 404.
 */
const bulletin = (call: Call) =>
  bulletinsOf(call.db.world, sellerOf(call)).find(({ id }) => String(id) === call.params.id) ??
  refuse(404, '该政策已删除');

/**
 * `:org` and the other names after a colon reach the handlers as `params`. Two bulletin paths
 * below have the organisation after `eos`, so they are written out instead of using this root.
 */
const root = '/velora/:org/eos';

/** The platform on which shops order from their distributors. */
export const ordering: Area = {
  [`GET ${root}/partners.json`]: ({ db }) =>
    db.world.partners.map(({ code, name }) => ({ code, real_name: name })),
  // `:org` is used as a partner code here: the answer describes the distributor that the path
  // names.
  [`GET ${root}/configurations/current.json`]: ({ params, db }) => {
    const { code, name } = partnerOf(db.world, params.org);
    return { partner: { code, real_name: name } };
  },
  // The second path of each pair is for distributors, who preview what retailers see.
  [`GET ${root}/product_categories.json`]: categories,
  [`GET ${root}/products/category_for_retailer`]: categories,
  [`GET ${root}/brands.json`]: brands,
  [`GET ${root}/products/brand_for_retailer`]: brands,
  [`GET ${root}/products.json`]: products,
  [`GET ${root}/products/preview`]: products,
  [`GET ${root}/products/:id.json`]: product,
  [`GET ${root}/products/:id/preview`]: product,
  'GET /velora/eos/:org/partners/:partner/bulletins': ({ params, db }) =>
    bulletinsOf(db.world, params.partner),
  // In the preview the distributor is the organisation itself, while the retailer's path names it
  // separately as `:partner`.
  [`GET ${root}/bulletins/preview`]: ({ params, db }) => bulletinsOf(db.world, params.org),
  'GET /velora/eos/:org/partners/:partner/bulletins/:id': bulletin,
  [`GET ${root}/bulletins/:id`]: bulletin,

  [`GET ${root}/cart`]: ({ db }) => ({ items: cartGroups(db) }),
  // Deferred payment is offered by the first partner only, and ordering by proxy by all of them.
  [`GET ${root}/cart/defer`]: ({ db }) =>
    db.world.partners.map(({ code }, index) => ({
      partner_code: code,
      proxy_enabled: true,
      defer_enabled: index === 0,
    })),
  [`POST ${root}/cart/items`]: ({ body, db }) =>
    putIntoCart(db, body.product_id, body.stock_id, body.quantity),
  [`PUT ${root}/cart/remove`]: ({ body, db }) => removeFromCart(db, body.ids),
  [`PUT ${root}/cart/items/:id/quantity`]: (call) =>
    setQuantity(requestedLine(call), call.body.quantity),
  // The assignment changes the cart directly, so `requestedLine` has to return the stored line.
  // The handler answers with no body.
  [`PUT ${root}/cart/items/:id/selected`]: (call) => {
    requestedLine(call).selected = call.body.selected;
  },
  // Selects or clears every line of one partner at once. A partner without lines in the cart
  // changes nothing and is no error.
  [`PUT ${root}/cart/selected`]: ({ body, db }) => {
    for (const line of cartOf(db).lines.get(body.partner_code) ?? []) line.selected = body.selected;
  },

  // An absent or empty state means orders in any state. Filtering happens before paging, so a page
  // isn't left short by orders that don't match.
  [`GET ${root}/orders`]: (call) => {
    const { state } = call.query;
    return paged(
      visibleOrders(call).filter(({ order_state }) => !state || order_state === state),
      call.query,
    );
  },
  [`GET ${root}/orders/:id`]: requestedOrder,
  // An order without repayment plans answers with an empty list instead of nothing.
  [`GET ${root}/orders/:id/repayment_plans.json`]: (call) =>
    requestedOrder(call).repayment_plans ?? [],
  [`POST ${root}/orders/pre_generate`]: ({ body, db }) => draftOf(db, body.cart_item_ids),
  [`POST ${root}/orders`]: createOrder,
  ...Object.fromEntries(
    Object.keys(operations).map((name) => [
      `PUT ${root}/orders/:id/${name}.json`,
      operationHandler(name),
    ]),
  ),
  /** The bank's page for requesting the loan. Here the loan is requested as soon as the page is opened. */
  [`GET ${root}/orders/:id/pay_url`]: (call) => {
    // The time is kept in milliseconds. The order must already have a payment, since the first one
    // is changed without a check.
    const order = requestedOrder(call);
    order.loan_requested_at = Date.now();
    order.payments![0]!.state = 'paying';
  },
  [`PUT ${root}/orders/:id/convert_to_offline.json`]: (call) => {
    // The three fields belong together: an order paid offline can't be deferred, so the flag and
    // the deferred amount are reset along with the payment type.
    Object.assign(requestedOrder(call), {
      payment_type: 'offline',
      is_defer_order: false,
      defer_amount: 0,
    });
    return { success: true };
  },
  [`PUT ${root}/orders/:id/change_amount`]: changeAmounts,
  // Repeats an order by putting its lines into the cart through the same function as a normal
  // addition. The old order stays as it is, and no new one is created yet.
  [`POST ${root}/orders/:id/again.json`]: (call) => {
    for (const { product_id, stock_id, quantity } of requestedOrder(call).items) {
      putIntoCart(call.db, product_id, stock_id, quantity);
    }
    return { success: true };
  },
  [`DELETE ${root}/orders/:id.json`]: (call) => {
    const orders = platformOrdersOf(call.db);
    // `requestedOrder` must return the very object that is in this list. For a copy, `indexOf`
    // would give -1, and `splice` would then take out the last order.
    orders.splice(orders.indexOf(requestedOrder(call)), 1);
    return { success: true };
  },

  [`GET ${root}/consignees`]: ({ db }) => addressesOf(db),
  [`POST ${root}/consignees`]: ({ body, db }) => {
    const addresses = addressesOf(db);
    // The new id is one above the highest: 31 to 33 are followed by 34. The 30 makes 31 the first
    // id when the list is empty. `id` stands after the spread so that an id sent in the body can't
    // replace it.
    const address = { ...body, id: Math.max(30, ...addresses.map(({ id }) => id)) + 1 };
    addresses.unshift(address);
    return address;
  },
  [`PUT ${root}/consignees/:id`]: ({ params, body, db }) => {
    const address = addressesOf(db).find(({ id }) => String(id) === params.id);
    // Fields missing from the body keep their value. An unknown id is refused before anything is
    // assigned.
    return Object.assign(address ?? refuse(404, '该地址已删除'), body);
  },
  [`DELETE ${root}/consignees/:id`]: ({ params, db }) => {
    const addresses = addressesOf(db);
    const index = addresses.findIndex(({ id }) => String(id) === params.id);
    // The check is needed because `splice(-1, 1)` would remove the last address. Deleting an
    // address that is already gone counts as success.
    if (index >= 0) addresses.splice(index, 1);
    return { success: true };
  },

  'POST /api/finance_account/api/velora/financial_data/retailer/credit_quota/list': ({ db }) => [
    { credit_accounts: accountsOf(db) },
  ],
  'POST /cbj/api/commerce_backend/retailers/:org/purchase_orders/auto_create_mortgage_order.json':
    orderDeposit,
  'GET /gbj/api/global_backend/:org/velora/documents/help/:code': ({ params }) => {
    // `steps` is a list of plain texts. The answer numbers them from one and wraps each in a
    // paragraph, so the texts shouldn't carry numbers of their own.
    const { title, steps } = help[params.code!] ?? refuse(404, '暂无该说明');
    return {
      title,
      content: steps.map((text, index) => `<p>${index + 1}. ${text}</p>`).join(''),
      video: {
        source_url: fileAddress('video-1'),
        snapshot_url: fileAddress(`banner-${title.slice(0, 8)}`),
      },
    };
  },
};
