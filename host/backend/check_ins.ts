import type { Call, Db } from './area.ts';
import { addDays, dashedDate, day, plainDate } from './dates.ts';
import { seededRandom } from './random.ts';
import type { Staff } from './world.ts';

/** An activity for which guides have to share something with customers. */
export interface CheckIn {
  /** The month and one more digit: 2024051. */
  id: number;
  name: string;
  start_at: string;
  end_at: string;
  /** Number of visitors that a guide should reach. */
  target: number;
  /** In yuan. */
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

/** The activities that start in a month ("202405"). Each runs for some weeks. */
export const checkIns = (yearMonth: string): CheckIn[] =>
  names
    .map((name, index) => {
      const start = addDays(dashedDate(`${yearMonth}01`), index * 4);
      return {
        id: Number(yearMonth) * 10 + index + 1,
        name: `${Number(yearMonth.slice(4))}月${name}`,
        start_at: `${start} 09:00:00`,
        end_at: `${addDays(start, 40)} 22:00:00`,
        target: 10 + (index % 3) * 5,
        reward: 5 + (index % 4) * 5,
      };
    })
    .filter(({ start_at }) => start_at.slice(0, 10) <= day());

/** The keys of the check-ins that guides have started in the app. */
export const startedCheckIns = (db: Db) => db.table('check_ins', () => new Set<string>());
export const checkInKey = (activity: CheckIn, guide: Staff) => `${activity.id}/${guide.id}`;

/** The number of visitors that a guide has brought. Most guides reach the target, some don't share anything. */
function visitorsOf({ id, target }: CheckIn, guide: Staff): number {
  const random = seededRandom(`check-in ${id} ${guide.id}`);
  const effort = random.next();
  if (effort < 0.6) return target + random.between(0, 8);
  return effort < 0.8 ? random.between(1, target - 1) : 0;
}

/** The progress of a guide in an activity. */
export function checkInOf(activity: CheckIn, guide: Staff, db: Db) {
  const visitors = visitorsOf(activity, guide);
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
  const results = guides.flatMap((guide) =>
    assessedCheckIns(call).map((activity) => checkInOf(activity, guide, call.db)),
  );
  const started = results.filter(({ isStarted }) => isStarted).length;
  const completed = results.filter(({ isReached }) => isReached).length;
  return {
    records_count: results.length,
    started_count: started,
    completed_count: completed,
    execution_rate: results.length && started / results.length,
    complete_rate: results.length && completed / results.length,
  };
}
