/*
 * Serves the customers' reviews of their orders: the lists for guides and shops, the reply, the
 * order behind a review, and the average scores. The reviews are made once from recent purchases
 * and then kept in a table, so a reply written by one request appears in later lists. A stored row
 * also holds its shop id, guide id and whole order. The handlers filter by these, but remove them
 * from the reviews they send.
 */
import type { Area, Call } from '../area.ts';
import { checkShop, paged, refuse } from '../area.ts';
import { sum, sumOf, twoDecimals } from '../arithmetic.ts';
import { day, inRange, newestFirst } from '../dates.ts';
import { figuresOf } from '../figures.ts';
import { allPurchases, type Purchase } from '../members.ts';
import { seededRandom } from '../random.ts';
import { guidesOf, shopById } from '../world.ts';

interface Score {
  id: number;
  type: 'shopping' | 'service';
  target: { title: string };
  score: number;
  max_score: number;
  comment: string;
}

interface Appraisal {
  id: number;
  type: 'order';
  shop_id: number;
  guide_id: number;
  member: { name: string; phone: string; avatar?: string };
  shop: { name: string };
  guide: { name: string };
  order_sales_date: string;
  content: string;
  labels: string[];
  comments: Score[];
  reply: { context: string; by: { name: string } } | null;
  order: Purchase;
}

const texts = [
  '店员很耐心，教我怎么冲奶粉，宝宝喝得很好。',
  '东西齐全，就是周末排队有点久。',
  '',
  '送货比说好的晚了一天，不过打电话道歉了。',
  '给宝宝买的纸尿裤，尺码建议得很准。',
  '',
  '环境干净，宝宝很喜欢游戏角，下次还来！',
];
const labels = ['服务热情', '专业', '环境整洁', '价格实惠', '配送及时', '等待较久'];

/** The reviews of the members' latest orders. About one order in seven has a review. */
const appraisalsOf = ({ db }: Call) =>
  db.table('appraisals', ({ staff, members }) => {
    // All draws come from this one generator, in the order of the code. An extra draw, or another
    // order of the fields below, shifts the values of everything after it.
    const random = seededRandom('appraisals');
    // The date is tested before the draw, so older purchases use up no random number.
    const rows = allPurchases(db)
      .filter(({ time }) => time > day(-62) && random.next() < 0.15)
      .sort(newestFirst('time'));
    return rows.map((order, index): Appraisal => {
      const guide = staff.find(({ id }) => id === order.guide_id)!;
      const member = members.find(({ id }) => id === order.member_id)!;
      // Draws above 5 are cut to 5, the maximum score, which makes full marks more frequent than
      // the others.
      const score = () => Math.min(5, random.between(2, 7));
      // The rows are sorted newest first, so the older ones have replies. Of ten reviews, those at
      // positions 6 to 9 are answered and the six newest still wait.
      const isAnswered = index > rows.length / 2;
      return {
        id: 51001 + index,
        type: 'order',
        shop_id: order.shop_id,
        guide_id: guide.id,
        member: {
          name: member.name,
          phone: member.phone,
          avatar: random.next() < 0.7 ? `face-${member.id}` : undefined,
        },
        shop: { name: shopById(db.world, order.shop_id).name },
        guide: { name: guide.name },
        order_sales_date: order.time,
        content: random.pick(texts),
        labels: labels.filter(() => random.next() < 0.25),
        comments: [
          { type: 'shopping' as const, title: '购物过程' },
          { type: 'service' as const, title: '导购接待' },
        ].map(({ type, title }, position) => ({
          id: 2 * index + position + 1,
          type,
          target: { title },
          score: score(),
          max_score: 5,
          comment: '',
        })),
        reply: isAnswered
          ? { context: '感谢支持，欢迎下次再来哟！~', by: { name: guide.name } }
          : null,
        order,
      };
    });
  });

/**
 * Drops the fields that serve only for filtering and for the order details. What remains is the
 * answer for the app.
 */
const appraisalAnswer = ({ shop_id, guide_id, order, ...appraisal }: Appraisal) => appraisal;

/** A review as its guide sees it: the text and the reply belong to the score for the service. */
function answerForGuide(appraisal: Appraisal) {
  // The changed scores are copies. The stored ones keep their own comment, so the shop's view of
  // the same review still has the text and reply at the top level only.
  const { comments, content, reply } = appraisal;
  return {
    ...appraisalAnswer(appraisal),
    comments: comments.map((score) =>
      score.type === 'service' ? { ...score, comment: content, reply } : score,
    ),
  };
}

/** The requested review. A shop's manager can't open those of other shops. */
function requestedAppraisal(call: Call): Appraisal {
  const found = appraisalsOf(call).find(({ id }) => String(id) === call.params.id);
  if (!found) refuse(404, '评价不存在');
  // This needs the shop of the review, so an unknown id is answered with 404 before the right to
  // the shop is checked with 403.
  checkShop(found.shop_id, call);
  return found;
}

export const appraise: Area = {
  'GET /appraise/shopping_appraises.json': (call) => {
    const { query, user } = call;
    const rows = appraisalsOf(call);
    if (query.type === 'guide') {
      const isGuide = user.role === 'shopping_consultant';
      // For other roles `isGuide` is false, and the filter lets each row through.
      const visible = rows.filter(({ guide_id }) => !isGuide || guide_id === user.staff.id);
      return paged(visible.map(answerForGuide), query);
    }
    const shop = checkShop(query.shop_id, call);
    // The shop's list has no "all" state: a request without a state is refused as well.
    if (!['no_reply', 'replied'].includes(query.state ?? '')) refuse(422, '评价状态不正确');
    const isAnswered = query.state === 'replied';
    // Compares with the id of the shop that was found, because the one in the query is a text and
    // wouldn't equal a number.
    const matching = rows.filter((row) => row.shop_id === shop.id && !!row.reply === isAnswered);
    return paged(matching.map(appraisalAnswer), query);
  },
  'PUT /appraise/shopping_appraises/:id/reply.json': (call) => {
    const appraisal = requestedAppraisal(call);
    // `refuse` throws, so after this line `context` has a value. Empty text is refused like a
    // missing one.
    const context = call.body?.context || refuse(422, '请填写回复内容');
    if (appraisal.reply) refuse(422, '该评价已经回复过了');
    // Changes the row in the table. From now on the review counts as replied, and a second reply
    // is refused by the line above.
    appraisal.reply = { context, by: { name: call.user.staff.name } };
    return appraisalAnswer(appraisal);
  },
  'GET /appraise/shopping_appraises/:id/order_detail.json': (call) => {
    // Only the total and the prices are divided by 100: a stored 12900 goes out as 129. Quantities
    // are added up over all items.
    const { member, order } = requestedAppraisal(call);
    return {
      member_name: member.name,
      order_no: order.order_no,
      quantity: sumOf(order.items, ({ quantity }) => quantity),
      total: order.total / 100,
      sales_time: order.time,
      items: order.items.map(({ goods: { name, price }, quantity }) => ({
        name,
        price: price / 100,
        quantity,
      })),
    };
  },
  'GET /appraise/shopping_appraises/statistics.json': (call) => {
    const { query, db } = call;
    const shop = checkShop(query.shop_id, call);
    const { begin_date = '', end_date = '' } = query;
    // `||` also replaces an empty `end_date` by today, which the default value above wouldn't do.
    const covers = inRange(begin_date, end_date || day());
    const appraisals = appraisalsOf(call).filter(
      (row) => row.shop_id === shop.id && covers(row.order_sales_date),
    );
    // Rates a single guide, or the whole shop if `guideId` is left out. Both kinds of score come
    // from the same reviews, so `appraised` counts reviews, not scores.
    const ratingOf = (type: Score['type'], guideId?: number) => {
      const counted = appraisals.filter((row) => !guideId || row.guide_id === guideId);
      const scores = counted.flatMap(({ comments }) =>
        comments.filter((one) => one.type === type).map(({ score }) => score),
      );
      // The orders are counted with the same period, shop and guide as the reviews, so that the
      // difference makes sense: 40 orders with 6 reviews leave 34 without one.
      const { orders } = figuresOf(db, covers, { shops: [shop], guide_id: guideId });
      // Without scores the average is null, as dividing by zero would give NaN.
      return {
        average: scores.length ? twoDecimals(sum(scores) / scores.length) : null,
        appraised: counted.length,
        no_appraise: orders - counted.length,
      };
    };
    const guides = guidesOf(db.world, shop);
    return {
      shopping: ratingOf('shopping'),
      service: {
        average: ratingOf('service').average,
        guides: guides.map(({ id, no, name }) => ({
          name,
          guide_code: no,
          ...ratingOf('service', id),
        })),
      },
    };
  },
};
