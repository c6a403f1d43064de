import type { Call, Db } from './area.ts';
import { day, plainDate } from './dates.ts';
import { seededRandom } from './random.ts';
import type { Staff } from './world.ts';

/** Something that guides have to share. The reward is in yuan. */
export interface CheckIn {
  id: number;
  name: string;
  start_at: string;
  end_at: string;
  target: number;
  reward: number;
}

const names = [
  '新品试用分享',
  '育儿课堂打卡',
  '会员日海报',
  '纸尿裤囤货分享',
  '辅食食谱分享',
  '亲子活动招募',
];

const time = (yearMonth: string, dayOfMonth: number, hour: string) => {
  const date = new Date(Number(yearMonth.slice(0, 4)), Number(yearMonth.slice(4)) - 1, dayOfMonth);
  const text = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return `${text.map((part) => String(part).padStart(2, '0')).join('-')} ${hour}`;
};

/** The activities that start in a month ("202405"). Each runs for some weeks. */
export const checkIns = (yearMonth: string): CheckIn[] =>
  names
    .map((name, index) => ({
      id: Number(yearMonth) * 10 + index + 1,
      name: `${Number(yearMonth.slice(4))}月${name}`,
      start_at: time(yearMonth, 1 + index * 4, '09:00:00'),
      end_at: time(yearMonth, 41 + index * 4, '22:00:00'),
      target: 10 + (index % 3) * 5,
      reward: 5 + (index % 4) * 5,
    }))
    .filter(({ start_at }) => start_at.slice(0, 10) <= day());

/** The check-ins that guides have started since the start of this back-end, by activity and guide. */
export const startedCheckIns = (db: Db) => db.table('check_ins', () => new Set<string>());
export const checkInKey = (activity: CheckIn, guide: Staff) => `${activity.id}/${guide.id}`;

/** The progress of a guide in an activity. */
export function checkInOf(activity: CheckIn, guide: Staff, db: Db) {
  const random = seededRandom(`check-in ${activity.id} ${guide.id}`);
  const effort = random.next();
  const visitors =
    effort < 0.6
      ? activity.target + random.between(0, 8)
      : effort < 0.8
        ? random.between(1, activity.target - 1)
        : 0;
  const isStarted = visitors > 0 || startedCheckIns(db).has(checkInKey(activity, guide));
  return { visitors, isStarted, isReached: visitors >= activity.target };
}

/** The activities of the requested assessment. */
export function assessedCheckIns({ query }: Call): CheckIn[] {
  const { publishing_id, month = day() } = query;
  const yearMonth = publishing_id ? publishing_id.slice(0, -1) : plainDate(month);
  const all = checkIns(yearMonth.slice(0, 6));
  return publishing_id ? all.filter(({ id }) => String(id) === publishing_id) : all;
}

/** The sums of the guides' check-ins in the assessed activities. */
export function assessment(call: Call, guides: Staff[]) {
  const each = guides.flatMap((guide) =>
    assessedCheckIns(call).map((activity) => checkInOf(activity, guide, call.db)),
  );
  const started = each.filter(({ isStarted }) => isStarted).length;
  const completed = each.filter(({ isReached }) => isReached).length;
  return {
    records_count: each.length,
    started_count: started,
    completed_count: completed,
    execution_rate: each.length && started / each.length,
    complete_rate: each.length && completed / each.length,
  };
}
