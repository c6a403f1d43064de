import type { Call, Db } from './area.ts';
import { addDays, dashedDate, day, plainDate, month as thisMonth } from './dates.ts';
import { seededRandom } from './random.ts';
import type { Staff } from './world.ts';

/** An activity in which guides share something with customers. A guide's part in it is a check-in. */
export interface CheckInActivity {
  /** The month and one more digit: 2024051. */
  id: number;
  name: string;
  start_at: string;
  end_at: string;
  /** Number of visitors that a guide should reach. */
  target: number;
  /** In yuan. */
  reward: number;
  /** The text that guides share. */
  speech: string;
}

const activities = [
  {
    name: '新品试用分享',
    speech: '宝宝换季皮肤干，这款面霜我家也在用，清爽不黏。到店还能领试用装，点这里看看：',
  },
  {
    name: '育儿课堂打卡',
    speech: '育儿课堂开讲啦！宝宝夜醒怎么哄，老师现场答疑，名额不多，先报名：',
  },
  {
    name: '会员日海报',
    speech: '会员日全场满减，囤奶粉纸尿裤就等这一天，戳链接先把券领好：',
  },
  {
    name: '纸尿裤囤货分享',
    speech: '纸尿裤囤货价来了，家里快用完的妈妈别错过，点这里先占一包：',
  },
  {
    name: '辅食食谱分享',
    speech: '六到十二个月的辅食食谱整理好了，每天换着做不重样，点开就能看：',
  },
  {
    name: '亲子活动招募',
    speech: '周末带宝宝来店里做手工、玩游戏，名额有限，点这里报名：',
  },
];

/** The activities of a month ("202405") that have already started. Each runs for some weeks. */
export const checkInActivities = (yearMonth: string): CheckInActivity[] =>
  activities
    .map(({ name, speech }, index) => {
      const start = addDays(dashedDate(`${yearMonth}01`), index * 4);
      return {
        id: Number(yearMonth) * 10 + index + 1,
        name: `${Number(yearMonth.slice(4))}月${name}`,
        start_at: `${start} 09:00:00`,
        end_at: `${addDays(start, 40)} 22:00:00`,
        target: 10 + (index % 3) * 5,
        reward: 5 + (index % 4) * 5,
        speech,
      };
    })
    .filter(({ start_at }) => start_at.slice(0, 10) <= day());

/** The keys of the check-ins that guides have started in the app. */
const startedCheckIns = (db: Db) => db.table('check_ins', () => new Set<string>());
const keyOf = (activity: CheckInActivity, guide: Staff) => `${activity.id}/${guide.id}`;

export const startCheckIn = (activity: CheckInActivity, guide: Staff, db: Db) =>
  void startedCheckIns(db).add(keyOf(activity, guide));

/** The number of visitors that a guide has brought. Most guides reach the target, some don't share anything. */
function countVisitors({ id, target }: CheckInActivity, guide: Staff): number {
  const random = seededRandom(`check-in ${id} ${guide.id}`);
  const effort = random.next();
  if (effort < 0.6) return target + random.between(0, 8);
  return effort < 0.8 ? random.between(1, target - 1) : 0;
}

/** The progress of a guide in an activity. */
export function progressOf(activity: CheckInActivity, guide: Staff, db: Db) {
  const visitorCount = countVisitors(activity, guide);
  const isStarted = visitorCount > 0 || startedCheckIns(db).has(keyOf(activity, guide));
  return { visitorCount, isStarted, isReached: visitorCount >= activity.target };
}

/** The requested activity, or all of the requested month. */
export function requestedActivities({ query }: Call): CheckInActivity[] {
  const { publishing_id, month = thisMonth() } = query;
  if (!publishing_id) return checkInActivities(plainDate(month).slice(0, 6));
  return checkInActivities(publishing_id.slice(0, -1)).filter(
    ({ id }) => String(id) === publishing_id,
  );
}

/** How many check-ins the guides should do, have started and have completed. */
export function assessment(call: Call, guides: Staff[]) {
  const results = guides.flatMap((guide) =>
    requestedActivities(call).map((activity) => progressOf(activity, guide, call.db)),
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
