import type { Area, Call } from '../area.ts';
import { checkOrg, refuse } from '../area.ts';
import { inRange, now } from '../dates.ts';
import { guideFigures } from '../guide_figures.ts';
import { membersCountedAs } from '../member_profiles.ts';
import { fileAddress } from '../pictures.ts';
import { tasksOfToday } from '../routine_tasks.ts';

const shopOf = ({ user, db }: Call) =>
  db.world.shops.find(({ id }) => id === user.staff.shop_id) ?? refuse(403, '您不是导购');

const lessons = [
  '如何让新客 30 天内再次到店',
  '奶粉转段沟通话术',
  '朋友圈素材怎么发更有效',
  '会员标签使用说明',
  '拼团分销奖励规则',
  '孕期会员服务要点',
  '门店群运营技巧',
];

/** The payment code that guides show to customers. It changes every ten seconds. */
const payCode = ({ user }: Call) =>
  `https://velora.sample.test/pay/${user.staff.no}?t=${Math.floor(Date.now() / 10000)}`;

/** The home screen of guides: their figures, codes for customers, and tasks. */
export const guideApp: Area = {
  'GET /members/guider_summary.json': (call) => {
    const { avatar, name, no } = call.user.staff;
    return {
      avatar: fileAddress(avatar),
      guider_name: name,
      guider_no: no,
      org_name: call.db.world.org.name,
      guider_shop: shopOf(call).name,
    };
  },
  'GET /members/qrcodes.json': (call) => {
    const { name, no } = call.user.staff;
    const site = 'https://velora.sample.test';
    return [
      {
        label: '我的专属二维码',
        url: `${site}/guides/${no}`,
        guider_name: name,
        guider_shop: shopOf(call).name,
      },
      { label: '微商城二维码', url: `${site}/mall?guide=${no}` },
      {
        label: '会员付款码',
        url: payCode(call),
        auto_refresh: true,
        refresh_url: '/members/qrcodes/pay.json',
      },
    ];
  },
  'GET /members/qrcodes/pay.json': (call) => ({ url: payCode(call) }),
  /** Counts the guide's new members, and those of them who registered online. */
  'GET /members/acquire_customers.json': (call) => {
    const { start_date = '', end_date = '' } = call.query;
    if (start_date > end_date) refuse(422, '结束日期不得早于开始日期');
    const covers = inRange(start_date, end_date);
    const count = (kind: string) => membersCountedAs(call, kind, covers).length;
    const registered = count('registed');
    const online = count('registed_online');
    return [
      {
        new_member_count: registered,
        online_member_count: online,
        online_rate: registered ? online / registered : null,
      },
    ];
  },

  /** The tasks that the guide does in place of the shop's manager. */
  'GET /normalization/tasks/replaced.json': (call) => tasksOfToday(call, call.user.staff.shop_id),
  'GET /activity_fab_activities.json': ({ query }) =>
    query.activity_types === 'user_help'
      ? lessons.map((name, index) => ({ id: 401 + index, name }))
      : refuse(422, '缺少文章类型'),
  /** Settings of the home screen. The app loads them, but doesn't use them. */
  'GET /dashboard/base_interfaces/interface_config.json': () => ({}),

  'GET /api/rodoz_areru/first_page': (call) => {
    checkOrg(call.query.org_code, call.db);
    return { ...guideFigures(call), SS_latest_sales_time: now() };
  },
  'GET /api/rodoz_areru/statistics_page': (call) => guideFigures(call),
};
