/*
 * Serves the check-ins of a guide: the lists by state, the details, the visitors and the pictures
 * as base64. recordsOf derives the records from the activities and the guide's progress on each
 * request, and findRecord searches that result by id. Sales and visitors come from random
 * generators seeded with the record id, so that repeated requests agree. Starting a check-in hands
 * its activity to startCheckIn.
 */
import type { Area, Call } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { type CheckInActivity, checkInActivities, progressOf, startCheckIn } from '../check_ins.ts';
import { addMonths, month, now } from '../dates.ts';
import { fileAddress } from '../pictures.ts';
import { seededRandom } from '../random.ts';
import { base64Of } from './content.ts';

/** The user's check-ins, newest first. For a check-in, a guide shares pictures or a video with customers. */
const recordsOf = ({ user, db }: Call) =>
  [0, -1, -2, -3, -4, -5, -6]
    .flatMap((offset) => checkInActivities(addMonths(month(), offset)).reverse())
    .map((activity) => ({
      id: Number(`${activity.id}${user.staff.id}`),
      activity,
      ...progressOf(activity, user.staff, db),
    }));
type Row = ReturnType<typeof recordsOf>[number];

/**
 * A check-in stays on_going until its end, even once the target is reached. Only then does
 * isReached decide between the other two states. The times are compared as text, so end_at and
 * now() need the same format.
 */
function stateOf({ activity, isReached }: Row) {
  if (activity.end_at >= now()) return 'on_going';
  return isReached ? 'finished' : 'overdue';
}

/**
 * Covers the user's own records of this month and the six before it, so an older id leads to a
 * 404.
 */
const findRecord = (call: Call): Row =>
  recordsOf(call).find(({ id }) => String(id) === call.params.id) ?? refuse(404, '打卡活动不存在');

/**
 * One picture for all check-ins: imagesOf gives its address, and the request for a custom picture
 * returns its content.
 */
const customPicture = fileAddress('sheet-会员专享');

/** The pictures of a check-in: products, a video with products, or a mixture, depending on the activity. */
function imagesOf({ id }: CheckInActivity, { db }: Call) {
  const { goods } = db.world;
  const products = [0, 1, 2, 3].map((index) => {
    // Takes goods that lie seven apart and wraps around at the end of the list. With id 5 and 20
    // goods these are the positions 15, 2, 9 and 16.
    const { code, picture } = goods[(id * 3 + index * 7) % goods.length]!;
    return { img_type: 'product', product_code: code, url: fileAddress(picture) };
  });
  const custom = {
    img_type: 'custom',
    id,
    link: `https://velora.sample.test/pages/${id}`,
    url: customPicture,
  };
  const video = {
    img_type: 'video',
    url: fileAddress(`poster-${id}`),
    img_location: { source_url: fileAddress(`video-${id}`), duration: 26 },
  };
  const plain = { img_type: 'image', url: fileAddress(`poster-${id}`) };
  // The remainder of the id picks the set: id 5 leaves 2 and gets the mixture, id 6 leaves 0 and
  // gets the four products.
  const choices = [products, [video, ...products.slice(0, 2)], [plain, custom, products[0]!]];
  return choices[id % choices.length]!;
}

const recordAnswer = (row: Row, call: Call) => {
  const { activity, id, visitorCount } = row;
  const { user, db } = call;
  // One order for four visitors, rounded down: 10 visitors make 2 orders, next to 16 indirect
  // visitors. Fewer than four visitors give no orders and so no sales.
  const orders = Math.floor(visitorCount / 4);
  const sales = orders * seededRandom(`check-in sales ${id}`).between(80, 320);
  return {
    id,
    entry_url: `https://velora.sample.test/s/${id.toString(36)}`,
    org_code: db.world.org.code,
    tl_id: user.staff.tl_id,
    direct_visitors_count: visitorCount,
    indirect_visitors_count: Math.floor(visitorCount * 1.6),
    orders_count: orders,
    sales_total: sales,
    distribution_reward_total: sales * 0.05,
    target: {
      task: {
        speech: activity.speech,
        reward_amount: activity.reward,
        target_visitor_count: activity.target,
        plan: { name: activity.name, start_at: activity.start_at, end_at: activity.end_at },
        images: imagesOf(activity, call),
      },
    },
  };
};

/** The people who have opened the shared link, newest first. */
function visitorsOf({ id, activity, visitorCount }: Row, { db }: Call) {
  const random = seededRandom(`visitors ${id}`);
  const start = new Date(activity.start_at.replace(' ', 'T')).getTime();
  // A running check-in ends in the future, so its visits stop at the present moment. The text has
  // no time zone and is therefore read as local time.
  const end = Math.min(Date.now(), new Date(activity.end_at.replace(' ', 'T')).getTime());
  const firstIndex = random.between(0, db.world.members.length - 1);
  // The visits spread evenly backwards from the end: 4 visitors in 8 days come 0, 2, 4 and 6 days
  // before it. Without visitors the list is empty.
  return Array.from({ length: visitorCount }, (_, index) => {
    const member = db.world.members[(firstIndex + index * 7) % db.world.members.length]!;
    const isColleague = random.next() < 0.1;
    return {
      id: id * 100 + index,
      visitor_avatar_url: member.id % 5 ? fileAddress(`face-${member.id}`) : undefined,
      visitor_nickname: member.name,
      visitor_mobile: member.phone,
      visit_time: new Date(end - ((end - start) * index) / visitorCount).toISOString(),
      visitor_role_name: isColleague ? '导购' : '会员',
      effective: !isColleague,
    };
  });
}

export const productSharing: Area = {
  'GET /api/group_buying/product_sharing_task_records.json': (call) => {
    const { state = '' } = call.query;
    // A missing state becomes an empty text and is refused as well.
    if (!['on_going', 'finished', 'overdue'].includes(state)) refuse(422, '打卡活动状态不正确');
    const { items, total } = paged(
      recordsOf(call).filter((row) => stateOf(row) === state),
      call.query,
    );
    // Only the rows of the requested page are turned into full answers.
    return { items: items.map((row) => recordAnswer(row, call)), total };
  },
  'GET /api/group_buying/product_sharing_task_records/:id.json': (call) =>
    recordAnswer(findRecord(call), call),
  'GET /api/group_buying/product_sharing_task_records/:id/visit_logs': (call) =>
    visitorsOf(findRecord(call), call),
  'PUT /api/group_buying/product_sharing_task_records/:id/start.json': (call) => {
    startCheckIn(findRecord(call).activity, call.user.staff, call.db);
    return { success: true };
  },
  'POST /api/group_buying/product_sharing_task_records/get_custom_img_url.json': ({ body, db }) => {
    // The link and the id have to be there, but they have no influence on the picture.
    if (body?.org_code !== db.world.org.code || !body.tl_id || !body.link || !body.id) {
      refuse(422, '图片信息不完整');
    }
    return { success: true, data: base64Of(customPicture, db) };
  },
  'GET /api/group_statistics/product_sharing_task_images/:code.json': ({ params, db }) => {
    // An unknown code is answered with success false and not with a 404.
    const goods = db.world.goods.find(({ code }) => code === params.code);
    return goods
      ? { success: true, data: base64Of(fileAddress(goods.picture), db) }
      : { success: false };
  },
  'GET /content_node/contents/:id/access_base64.json': ({ params, db }) => ({
    data: base64Of(fileAddress(params.id!), db),
  }),
};
