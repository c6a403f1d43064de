import type { Db } from './area.ts';
import { type DateFilter, day, newestFirst, plainDate } from './dates.ts';
import { seededRandom } from './random.ts';
import type { Shop } from './world.ts';

/** The reasons why guides contact members. */
export const schemes = [
  '新客熟化',
  '首单转化',
  '流失预警',
  '奶粉转段',
  '尿裤复购',
  '到期提醒',
  '孕期关怀',
  '生日关怀',
  '日常沟通',
];

/** A task of a guide to contact a member. */
interface Care {
  member_id: number;
  date: string;
  shop_id: number;
  guide_id: number;
  scheme: string;
  isDone: boolean;
  /** Days until the member came back to the shop. Null without a return. */
  returnedAfter: number | null;
}

/** The tasks for all members: about one a month for each. */
const allCare = (db: Db) =>
  db.table('member_care', ({ members }): Care[] =>
    members.flatMap(({ id, shop_id, guide_id, joined }) => {
      const random = seededRandom(`care ${id}`);
      const care = Array.from({ length: 13 }, (_, months) => {
        const isDone = random.next() < 0.7;
        return {
          member_id: id,
          date: day(-30 * months - random.between(0, 29), ''),
          shop_id,
          guide_id,
          scheme: random.pick(schemes),
          isDone,
          returnedAfter: isDone && random.next() < 0.45 ? random.between(1, 12) : null,
        };
      });
      return care.filter(({ date }) => date >= plainDate(joined));
    }),
  );

/** The tasks for the shops' members on the days that `covers` accepts. */
export function careOf(db: Db, covers: DateFilter, shops: Shop[]): Care[] {
  const ids = new Set(shops.map(({ id }) => id));
  return allCare(db).filter(({ date, shop_id }) => ids.has(shop_id) && covers(date));
}

/** The finished tasks for one member, newest first. */
export const careOfMember = (db: Db, id: number) =>
  allCare(db)
    .filter(({ member_id, isDone }) => member_id === id && isDone)
    .sort(newestFirst('date'));
