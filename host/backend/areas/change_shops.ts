/*
 * Produces sample applications to collect a purchase in another shop, and lets the user approve or
 * reject them. The applications are derived from recent purchases with a seeded random generator
 * and kept in a table. The list, the counts per shop, the details and the decisions work on the
 * same rows, so a decision shows up in later answers. Both decisions go through one function,
 * which accepts pending applications only.
 */
import type { Area, Call, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { day, newestFirst, now } from '../dates.ts';
import { allPurchases } from '../members.ts';
import { seededRandom } from '../random.ts';
import { shopById } from '../world.ts';

type ApplicationState = 'pending' | 'executing' | 'failed' | 'rejected' | 'finished' | 'canceled';

/**
 * Sent with each application as the reasons to choose from. The first one is also the text of the
 * sample rejections.
 */
const rejectReasons = [
  '该商品门店暂时缺货',
  '两店零售价相差较大',
  '商品为临期特价品，不能换店',
  '门店正在盘点',
];

/** The history of an application in each state. */
const histories: Record<ApplicationState, [event: string, description: string][]> = {
  pending: [['audit', '两店价格不同，需要商家确认']],
  executing: [
    ['approve', '商家已同意换店'],
    ['execute', '系统正在调拨库存'],
  ],
  failed: [
    ['approve', '商家已同意换店'],
    ['execute', '取货门店库存不足，换店失败'],
  ],
  finished: [
    ['execute', '系统正在调拨库存'],
    ['finish', '可以到新门店取货'],
  ],
  rejected: [['reject', rejectReasons[0]!]],
  canceled: [['cancel', '会员取消了申请']],
};

const openStates: ApplicationState[] = ['pending', 'failed', 'executing'];
/** Half of the closed applications are finished. */
const closedStates: ApplicationState[] = ['finished', 'rejected', 'finished', 'canceled'];

/** The customers' applications to collect an order in another shop, newest first. */
const applicationsOf = (db: Db) =>
  db.table('change_shop_applications', ({ shops, members }) => {
    // The fixed seed makes the sample data repeatable. The draws depend on their order, so an
    // added or moved draw changes the values after it.
    const random = seededRandom('change shops');
    // The times are compared as text. A time of today starts with today's date and is longer, so
    // it sorts after day() and is left out.
    const orders = allPurchases(db)
      .filter(({ time }) => time > day(-60) && time < day())
      .sort(newestFirst('time'));
    // The first 28 applications are still open, most of them pending.
    const stateOf = (index: number) => {
      // Index 28 is finished, 29 rejected, 30 finished and 31 canceled, then the cycle repeats.
      if (index >= 28) return closedStates[index % closedStates.length]!;
      // Of the first 28, the 21 whose index isn't a multiple of 4 are pending. The other seven get
      // a random open state, which can be pending too.
      return index % 4 ? 'pending' : random.pick(openStates);
    };
    return orders.slice(0, 90).map((order, index) => {
      const state = stateOf(index);
      const source = shopById(db.world, order.shop_id);
      // Compares object identity, so shopById has to return the very object that is in the list of
      // shops.
      const target = random.pick(shops.filter((shop) => shop !== source));
      const member = members.find(({ id }) => id === order.member_id)!;
      // Goods prices are in hundredths. A price of 19800 becomes 198 in the source shop and 198,
      // 201 or 196 in the target shop, with 198 in half of the draws.
      const items = order.items.map(({ goods, quantity }) => ({
        product_name: goods.name,
        product_imgs: [{ content_id: goods.picture }],
        qty: quantity,
        order_price: goods.price / 100,
        source_shop_price: goods.price / 100,
        target_shop_price: (goods.price + random.pick([0, 0, 300, -200])) / 100,
      }));
      // Goes back to whole hundredths before summing, because 19.9 * 100 is slightly less than
      // 1990 in floating point. Three items at 19.9 give 5970, so 59.7.
      const totalAt = (price: 'source_shop_price' | 'target_shop_price') =>
        sumOf(items, (item) => Math.round(item[price] * 100) * item.qty) / 100;
      // Pending and rejected applications count as manual without a draw; the others do in about
      // 60 percent of the cases.
      const isManual = state === 'pending' || state === 'rejected' || random.next() < 0.6;
      // The last step of the history doubles as the reason of a failed, rejected or canceled
      // application.
      const [, description] = histories[state].at(-1)!;
      const at = (time: string) => `${order.time.slice(0, 10)} ${time}`;
      const appliedAt = at('20:41:12');
      return {
        id: 71001 + index,
        order_no: order.order_no,
        state,
        source_shop_name: source.name,
        target_shop_id: target.id,
        target_shop_name: target.name,
        order_change_shop_order_items: items,
        total_qty: sumOf(items, ({ qty }) => qty),
        total_price: order.total / 100,
        total_source_shop_price: totalAt('source_shop_price'),
        total_target_shop_price: totalAt('target_shop_price'),
        member_name: member.name,
        member_phone: member.phone,
        created_at: appliedAt,
        ...(state !== 'pending' && {
          audit_person: db.world.staff.find(({ shop_id }) => shop_id === target.id)!.name,
          audit_time: at('21:05:40'),
        }),
        ...(isManual && { need_audit: [{ description: '两店价格不同，需要商家确认' }] }),
        failed_reason: state === 'failed' ? [{ description }] : null,
        reject_reason: state === 'rejected' ? [{ description }] : null,
        cancel_reason: state === 'canceled' ? [{ description }] : null,
        order_change_shop_operate_logs: [
          { event: 'create', description: '会员申请换店取货', created_at: appliedAt },
          ...histories[state].map(([event, text], step) => ({
            event,
            description: text,
            created_at: at(`21:0${5 + step}:40`),
          })),
        ],
        reasons: rejectReasons,
      };
    });
  });

/**
 * Returns the stored row itself, not a copy, so that decide can change it in place.
 */
const requestedApplication = ({ params, db }: Call) =>
  applicationsOf(db).find(({ id }) => String(id) === params.id) ?? refuse(404, '换店申请不存在');

/** Stores the user's decision. Refuses it if the application is already decided. */
function decide(call: Call, state: ApplicationState, event: string, description: string) {
  const application = requestedApplication(call);
  // Has to come before the changes: a second decision would otherwise overwrite the first and add
  // another log entry.
  if (application.state !== 'pending') refuse(422, '该申请已处理，请刷新后查看');
  Object.assign(application, { state, audit_person: call.user.staff.name, audit_time: now() });
  application.order_change_shop_operate_logs.push({ event, description, created_at: now() });
  return application;
}

export const changeShops: Area = {
  'GET /order_manage/change_shop_applications.json': ({ query, db }) => {
    // Without states the list is empty, since no state equals the empty string. The other filters
    // are skipped when missing. An audit_mode other than "manual" selects the applications without
    // need_audit.
    const { states = '', shop_id, keywords, audit_mode, month } = query;
    const rows = applicationsOf(db).filter(
      ({ state, target_shop_id, member_phone, need_audit, created_at }) =>
        states.split(',').includes(state) &&
        (!shop_id || String(target_shop_id) === shop_id) &&
        (!keywords || member_phone.endsWith(keywords)) &&
        (!audit_mode || !!need_audit === (audit_mode === 'manual')) &&
        (!month || created_at.startsWith(month)),
    );
    return paged(rows, query);
  },
  'GET /order_manage/change_shop_applications/shops.json': ({ query, db }) => {
    const count = (shopId: number, state: ApplicationState) =>
      applicationsOf(db).filter((one) => one.target_shop_id === shopId && one.state === state)
        .length;
    const shops = db.world.shops.filter(({ nickname }) => nickname.includes(query.keywords ?? ''));
    const rows = shops.map((shop) => ({
      id: shop.id,
      nickname: shop.nickname,
      pending_record_size: count(shop.id, 'pending'),
      failed_record_size: count(shop.id, 'failed'),
    }));
    return paged(rows, query);
  },
  'GET /order_manage/change_shop_applications/:id.json': requestedApplication,
  'POST /order_manage/change_shop_applications/:id/approve.json': (call) => {
    decide(call, 'executing', 'approve', '商家已同意换店');
    return { success: true };
  },
  'POST /order_manage/change_shop_applications/:id/reject.json': (call) => {
    const description: string = call.body?.reason ?? '';
    // decide returns the stored row, so the reason is saved with it. If decide refuses, nothing is
    // assigned.
    decide(call, 'rejected', 'reject', description).reject_reason = [{ description }];
    return { success: true };
  },
};
