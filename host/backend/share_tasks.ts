/*
 * Provides sample tasks that ask staff to share content with customers, and works out what came of
 * them. The tasks live in the share_tasks table, and stateOf derives their current state from the
 * stored state and the dates. resultOf makes up the figures of one person for one task from a
 * seed, and adds the real shares recorded in the share_task_shares set. requestedResults combines
 * the matching tasks with their staff into such rows, which figuresOfResults and rewardsOf then
 * add up.
 */
import type { Call, Db } from './area.ts';
import { refuse } from './area.ts';
import { sumOf } from './arithmetic.ts';
import { day } from './dates.ts';
import { fileAddress } from './pictures.ts';
import { seededRandom } from './random.ts';
import type { Staff, World } from './world.ts';

/**
 * The state as of today. It is calculated by stateOf and differs from the stored state of a task,
 * which knows nothing of dates.
 */
type State = 'draft' | 'will_begin' | 'going' | 'history' | 'cancel';

export interface SampleTask {
  id: number;
  name: string;
  state: 'draft' | 'online' | 'offline';
  /**
   * First and last day both belong to the task. They are compared as text with the result of
   * day(), so they must have its format.
   */
  begin_date: string;
  end_date: string;
  alert: boolean;
  /**
   * With "all" the whole staff has to share, with "shop_staffs" the guides of the shops in
   * targets, and with other values the guides of every shop.
   */
  target_type: string;
  /**
   * Read only when target_type is "shop_staffs", so an empty list doesn't shut anyone out for the
   * other types.
   */
  targets: { shop_ids: number[] };
  enable_reward: boolean;
  /** A person who wins `condition` members gets `amount` fen. */
  reward_config: { condition?: number; amount?: number };
  share_text: string;
  share_params_type: string;
  share_params: Record<string, any>;
}

const poster = (id: string) => ({
  type: 'fill_image',
  image_url: fileAddress(id),
  bg_image: { url: fileAddress(id), content_id: id, width: 750, height: 1334 },
  staff_photo: { width: 80, left: 30, top: 30 },
  applet_code: { width: 210, left: 30, top: 1050 },
});

/** The kinds of content of share tasks. The tasks take them in turn. */
const contents: ((name: string, world: World) => [type: string, params: object])[] = [
  (name) => ['image', { images: [poster(`sheet-${name}`)] }],
  (name, { goods }) => [
    'image',
    {
      images: [
        poster(`sheet-${name}`),
        ...goods.slice(0, 2).map(({ name: title, code, picture }) => ({
          type: 'product',
          title,
          product_code: code,
          image_url: fileAddress(picture),
        })),
        { type: 'image', image_url: fileAddress('banner-会员日') },
      ],
    },
  ],
  (name) => [
    'activity',
    {
      images: [],
      activity: {
        model_type: 'promotion',
        model_id: 'A12',
        weapp_url: 'pages/h5/mall/index',
        title: name,
        share_params: { title: `${name}，限时开抢`, image: fileAddress(`banner-${name}`) },
      },
    },
  ],
  (name) => [
    'micro',
    {
      images: [],
      micro: {
        link: 'https://wechat.sample.test/articles/18',
        title: `${name}：三个要点`,
        image_url: fileAddress(`banner-${name}`),
      },
    },
  ],
  (name) => [
    'video',
    {
      images: [],
      video: {
        name: 'v.mp4',
        duration: 26,
        source_url: fileAddress('video-18'),
        snapshot_url: fileAddress(`banner-${name}`),
      },
    },
  ],
];

/**
 * With 0 days left a task ends today and is still going.
 */
const going: [name: string, daysLeft: number][] = [
  ['新客奶粉试用装分享', 0],
  ['纸尿裤囤货季海报', 1],
  ['会员日直播预告', 3],
  ['辅食课堂第二期', 6],
];
const themes = ['奶粉节', '换季洗护', '宝宝生日会', '亲子摄影', '储值有礼', '玩具乐园', '孕妈课堂'];

/** The sample tasks. The role apps remind users of the first four. */
function makeTasks(world: World): SampleTask[] {
  const tasks: SampleTask[] = [];
  /** Adds a task with its first and last day, counted from today. */
  const add = (name: string, first: number, last: number, more: Partial<SampleTask> = {}) => {
    // The position sets the id, the content and the reward. The order of the add calls therefore
    // matters: a task inserted in between shifts the ids of those after it, and with them their
    // made-up results.
    const index = tasks.length;
    // The five kinds of content repeat, so the tasks at index 0 and 5 both get a single poster.
    const [share_params_type, share_params] = contents[index % contents.length]!(name, world);
    const rewarded = share_params_type === 'image' || share_params_type === 'activity';
    // The fields in "more" come last and replace the defaults. The condition cycles through 5, 10
    // and 15 members: index 4 would give 5 + 1 * 5 = 10, but as a video it has no reward. The
    // amount of 500 fen is 5 yuan.
    tasks.push({
      id: 4001 + index,
      name,
      state: 'online',
      begin_date: day(first),
      end_date: day(last),
      alert: false,
      target_type: 'all_shop_staffs',
      targets: { shop_ids: [] },
      enable_reward: rewarded,
      reward_config: rewarded ? { condition: 5 + (index % 3) * 5, amount: 500 } : {},
      share_text: `${name}来啦！到店出示海报，妈妈们都能领一份小礼物[爱心]`,
      share_params_type,
      share_params,
      ...more,
    });
  };
  for (const [index, [name, daysLeft]] of going.entries())
    add(name, -10 - index, daysLeft, { alert: true });
  add('开学季绘本分享', -2, 12);
  add('年货节海报', 4, 18);
  add('春季新品预告', 9, 25);
  // Its days are over, but it still counts as a draft, because stateOf looks at the stored state
  // first.
  add('会员日海报（草稿）', -20, -6, { state: 'draft' });
  add('满月礼推荐', 2, 16, { state: 'draft' });
  add('门店周年庆', 5, 12, {
    state: 'draft',
    target_type: 'shop_staffs',
    targets: { shop_ids: world.shops.slice(0, 3).map(({ id }) => id) },
  });
  // Today lies within its days, so only the stored state makes it a cancelled task.
  add('重复的奶粉海报', -15, 3, { state: 'offline' });
  for (let index = 0; index < 24; index++) {
    // Each of these tasks lasts ten days and ends a week before the previous one. Index 0 runs
    // from day -10 to -1 as number 24, index 23 from day -171 to -162 as number 1. As all have
    // ended, they fill the history.
    const end = -1 - index * 7;
    add(`${themes[index % themes.length]}第${24 - index}期`, end - 9, end);
  }
  return tasks;
}

export const tasksOf = (db: Db) => db.table('share_tasks', makeTasks);

/**
 * Ids of the tasks with made-up results: all sample tasks except the drafts. For tasks that are created or started in
 * the apps, only real shares count.
 */
const tasksWithSampleResults = (db: Db) =>
  db.table('share_tasks_before', (world) => {
    // Builds a fresh list instead of reading tasksOf, so that tasks added or started in the apps
    // can't get in. This relies on makeTasks giving the same ids on each call.
    const started = makeTasks(world).filter(({ state }) => state !== 'draft');
    return new Set(started.map(({ id }) => id));
  });

/**
 * The stored states draft and offline take precedence over the dates. Only an online task moves
 * from will_begin through going to history as days pass.
 */
export function stateOf({ state, begin_date, end_date }: SampleTask): State {
  if (state === 'draft') return 'draft';
  if (state === 'offline') return 'cancel';
  if (begin_date > day()) return 'will_begin';
  return end_date < day() ? 'history' : 'going';
}

/**
 * The id in the address is text, so the number is converted before comparing.
 */
export const findTask = ({ params, db }: Call): SampleTask =>
  tasksOf(db).find(({ id }) => String(id) === params.id) ?? refuse(404, '任务不存在');

export const isForShop = ({ target_type, targets }: SampleTask, shop: number) =>
  target_type !== 'shop_staffs' || targets.shop_ids.includes(shop);

/** The staff who have to share a task. */
export function staffOf(task: SampleTask, { staff, guides }: World): Staff[] {
  // This includes staff who aren't guides, unlike the line below.
  if (task.target_type === 'all') return staff;
  return guides.filter(({ shop_id }) => isForShop(task, shop_id));
}

/** The shares made in the apps, as "task/person". */
export const sharesOf = (db: Db) => db.table('share_task_shares', () => new Set<string>());

/**
 * One person's outcome for one task. The rewards are in fen, like the other amounts.
 */
export interface Result {
  task: SampleTask;
  staff: Staff;
  shared: boolean;
  visitors: number;
  members: number;
  buyers: number;
  /** The amount of the visitors' orders, in fen. */
  ordered: number;
  /** What the visitors spent in the shop within three days, in fen. */
  shopped: number;
  retailerReward: number;
  platformReward: number;
}

/** What a person has achieved with a task. */
export function resultOf(task: SampleTask, staff: Staff, db: Db): Result {
  // Seeding with task and person gives the same figures on every request without storing them. A
  // new random call between the existing ones would change the figures that follow.
  const random = seededRandom(`${task.id}/${staff.id}`);
  // A sample task that hasn't begun is in the set, but shows no results until its first day.
  const hasSampleResult =
    tasksWithSampleResults(db).has(task.id) &&
    ['going', 'history', 'cancel'].includes(stateOf(task));
  const hasSampleShare = hasSampleResult && random.next() < 0.72;
  const visitors = hasSampleShare ? random.between(0, 40) : 0;
  // Each figure is cut from the one before, so buyers never exceed members, nor members visitors.
  // With 30 visitors there are 12 members and at most 9 buyers.
  const members = Math.floor(visitors * 0.4);
  const buyers = Math.floor(members * random.next() * 0.8);
  const { condition = 0, amount = 0 } = task.reward_config;
  // Needs the sample share, because without a condition 0 members would satisfy 0. For a condition
  // of 5, 13 visitors give 5 members and earn the reward, while 12 give 4 and don't. The
  // platform's 200 fen come on top from 31 visitors.
  const isRewarded = task.enable_reward && hasSampleShare && members >= condition;
  return {
    task,
    staff,
    shared: hasSampleShare || sharesOf(db).has(`${task.id}/${staff.id}`),
    visitors,
    members,
    buyers,
    ordered: buyers * random.between(60, 260) * 100,
    shopped: Math.floor(buyers / 2) * random.between(80, 300) * 100,
    retailerReward: isRewarded ? amount : 0,
    platformReward: isRewarded && visitors > 30 ? 200 : 0,
  };
}

/** The results for the requested days, shop, staff and task. */
export function requestedResults({ query, db }: Pick<Call, 'query' | 'db'>): Result[] {
  // The defaults lie before and after any real date, so a missing bound doesn't limit the search.
  // A task matches if its days overlap the requested ones, even by a single day.
  const { start_date = '', end_date = '9999-12-31', shop_id, staff_id, task_id } = query;
  // A missing or empty parameter matches every id.
  const matches = (wanted: string | undefined, id: number) => !wanted || wanted === String(id);
  return tasksOf(db)
    .filter((task) => ['going', 'history'].includes(stateOf(task)) && matches(task_id, task.id))
    .filter((task) => task.begin_date <= end_date && task.end_date >= start_date)
    .flatMap((task) =>
      staffOf(task, db.world)
        .filter((person) => matches(shop_id, person.shop_id) && matches(staff_id, person.id))
        .map((person) => resultOf(task, person, db)),
    );
}

/**
 * A row stands for one person with one task. A guide with three tasks therefore counts three times
 * in total_staffs_num, while task_count counts distinct tasks.
 */
export function figuresOfResults(results: Result[]) {
  const tracked = results.filter(
    ({ task }) => !['video', 'micro'].includes(task.share_params_type),
  );
  const taskCount = (some: Result[]) => new Set(some.map(({ task }) => task.id)).size;
  return {
    shared_staffs_num: results.filter(({ shared }) => shared).length,
    total_staffs_num: results.length,
    shared_num: sumOf(results, ({ visitors }) => visitors),
    shared_members_num: sumOf(results, ({ members }) => members),
    total_shopped_member_num: sumOf(results, ({ buyers }) => buyers),
    total_ordered_amount: sumOf(results, ({ ordered }) => ordered),
    three_days_total_shopped_amount: sumOf(results, ({ shopped }) => shopped),
    task_count: taskCount(results),
    track_task_count: taskCount(tracked),
    track_task_members_num: sumOf(tracked, ({ visitors }) => visitors),
  };
}

/**
 * Adds up rewards in fen. If a going task brings 500 from the retailer and 200 from the platform,
 * and an ended one 500 from the retailer, the total is 1200, of which 500 of the retailer's part
 * is withdrawn.
 */
export function rewardsOf(results: Result[]) {
  const platformTotal = (some: Result[]) => sumOf(some, ({ platformReward }) => platformReward);
  const retailerTotal = (some: Result[]) => sumOf(some, ({ retailerReward }) => retailerReward);
  // The rewards of ended tasks count as withdrawn.
  const ended = results.filter(({ task }) => stateOf(task) === 'history');
  const platform_amount = platformTotal(results);
  const retailer_amount = retailerTotal(results);
  return {
    total_amount: platform_amount + retailer_amount,
    platform_amount,
    platform_withdrawn_amount: platformTotal(ended),
    retailer_amount,
    retailer_withdrawn_amount: retailerTotal(ended),
    completed_platform_task_count: results.filter(({ platformReward }) => platformReward > 0)
      .length,
  };
}
