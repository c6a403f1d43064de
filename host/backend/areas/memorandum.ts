/*
 * Keeps the memos of each shop and lets staff add memos, remark on them and end them. `memosOf`
 * builds sample memos, and the handlers then work on that stored list. A memo starts as
 * `executing` and ends once, as `confirmed` or `skipped`; remarks and endings both go through
 * `findOpenMemo`, which refuses memos that have ended. New memos and remarks take their text and
 * pictures from `sentNote`.
 */
import { type Area, type Call, checkShop, paged, refuse } from '../area.ts';
import { day, newestFirst, now, twoDigits } from '../dates.ts';
import { seededRandom } from '../random.ts';

/** What a memo and a remark on it have in common. */
interface Note {
  text: string;
  images: string[];
  creator: { name: string };
  created_at: string;
}

interface Memo extends Note {
  id: number;
  shop_id: number;
  /**
   * While this is `executing`, `finisher` and `finished_time` are null; ending the memo fills
   * both.
   */
  state: 'executing' | 'confirmed' | 'skipped';
  updated_at: string;
  finisher: { name: string } | null;
  finished_time: string | null;
  remarks: Note[];
}

const texts = [
  '二楼货架第三层的价签掉了，补打后贴回。',
  '陈女士预订的 3 段奶粉 6 罐，到货后电话通知她来取。',
  '门口地垫湿滑，下雨天记得换上防滑垫。',
  '周末会员日的易拉宝放到收银台左侧，活动结束后收回仓库。',
  '洗护区缺试用装，向仓库申请一箱。',
  '空调滤网该清洗了，联系物业安排时间。',
  '王女士反映上次买的纸尿裤漏尿，留了样品在前台，等厂家回复。',
  '新到的辅食先进先出，把 12 月到期的移到促销台。',
  '收银机小票纸只剩两卷。',
  '游泳区水温计读数偏低，明早开店前再量一次。',
];
const remarkTexts = ['已联系，等回复。', '货已经到了，放在前台。', '今天没来得及，明天早班继续。'];
const pictures = ['shop-21', 'goods-2003', 'goods-2016', 'shop-34'];

const memosOf = ({ db }: Call) =>
  db.table('memorandum', ({ shops, staff }) => {
    // One generator serves all rows, so an added or moved draw changes the values that follow it.
    const random = seededRandom('memorandum');
    return shops.flatMap((shop, shopIndex) => {
      const people = staff.filter(({ shop_id }) => shop_id === shop.id);
      const someone = () => ({ name: random.pick(people).name });
      return Array.from({ length: shopIndex === 0 ? 52 : 14 }, (_, index): Memo => {
        // Five memos cover four days: indexes 0 to 5 fall 0, 1, 2, 3, 4 and 4 days back.
        const date = day(-Math.ceil(index * 0.8));
        // Memos 4 and 5 share a day and get 08:55 and 08:54. The minute starts over at 59 after 50
        // rows, which keeps it in range.
        const created_at = `${date} 08:${twoDigits(59 - (index % 50))}:00`;
        const isOpen = index % 2 === 0;
        const finished_time = isOpen ? null : `${date} 18:${10 + (index % 50)}:00`;
        const remark = () => ({
          text: random.pick(remarkTexts),
          images: random.next() < 0.3 ? [random.pick(pictures)] : [],
          creator: someone(),
          created_at: `${date} 09:30:00`,
        });
        const remarks = random.next() < 0.6 ? [] : [remark()];
        const endState = () => (random.next() < 0.7 ? 'confirmed' : 'skipped');
        // Each shop has a block of 100 ids: row 3 of the third shop gets 41001 + 200 + 3 = 41204.
        // New memos count from 49001.
        return {
          id: 41001 + shopIndex * 100 + index,
          shop_id: shop.id,
          text: texts[(index + shopIndex) % texts.length]!,
          images: random.next() < 0.3 ? pictures.slice(0, random.between(1, 3)) : [],
          state: isOpen ? 'executing' : endState(),
          creator: someone(),
          created_at,
          updated_at: finished_time ?? created_at,
          finisher: isOpen ? null : someone(),
          finished_time,
          remarks,
        };
      });
    });
  });

/** Reads the text and the pictures of a new memo or remark. */
function sentNote({ body, user }: Call): Note {
  const { text, images } = body?.record ?? {};
  // The length counts before trimming, so spaces at the ends use up the limit too.
  if (!text || text.length > 100) refuse(422, '请填写100字以内的内容');
  if (!Array.isArray(images) || images.length > 4) refuse(422, '最多上传4张图片');
  return { text: text.trim(), images, creator: { name: user.staff.name }, created_at: now() };
}

/** Finds a memo that has not ended yet. */
function findOpenMemo(id: unknown, call: Call): Memo {
  // Ids come from the path as text or from the body, so both sides are turned into text.
  const memo = memosOf(call).find((one) => String(one.id) === String(id));
  if (!memo) refuse(404, '备忘项不存在');
  checkShop(memo.shop_id, call);
  if (memo.state !== 'executing') refuse(422, '该备忘项已被处理', 'wrong_state');
  return memo;
}

/** Creates a handler that ends a memo. */
const endMemo =
  (state: Memo['state']) =>
  (call: Call): Memo => {
    const memo = findOpenMemo(call.params.id, call);
    const time = now();
    const finisher = { name: call.user.staff.name };
    return Object.assign(memo, { state, finisher, finished_time: time, updated_at: time });
  };

export const memorandum: Area = {
  'GET /normalization/memorandum_records.json': (call) => {
    const { query } = call;
    const shop = checkShop(query.shop_id, call);
    // Without `state` the list stays empty, so no memo matches.
    const states = query.state?.split(',') ?? [];
    const sortKey = 'sort[updated_at]' in query ? 'updated_at' : 'created_at';
    // `filter` makes a new array, so sorting leaves the stored order alone.
    const rows = memosOf(call)
      .filter((memo) => memo.shop_id === shop.id && states.includes(memo.state))
      .sort(newestFirst(sortKey));
    return paged(rows, query);
  },
  'POST /normalization/memorandum_records.json': (call) => {
    const shop = checkShop(call.body?.record?.shop_id, call);
    const note = sentNote(call);
    const memos = memosOf(call);
    // No memo is ever removed here, so the growing length gives each new one its own id.
    const memo: Memo = {
      ...note,
      id: 49001 + memos.length,
      shop_id: shop.id,
      state: 'executing',
      updated_at: note.created_at,
      finisher: null,
      finished_time: null,
      remarks: [],
    };
    memos.push(memo);
    return memo;
  },
  'POST /normalization/memorandum_record_remarks.json': (call) => {
    const memo = findOpenMemo(call.body?.record?.record_id, call);
    const remark = sentNote(call);
    memo.remarks.push(remark);
    memo.updated_at = remark.created_at;
    return remark;
  },
  'PUT /normalization/memorandum_records/:id/confirm.json': endMemo('confirmed'),
  'PUT /normalization/memorandum_records/:id/skip.json': endMemo('skipped'),
};
