/*
 * Serves a retailer's product bundles and service packages, and takes orders for a package. The
 * bundles are built from constant rows into a table, and an order changes those stored rows in
 * place, so the routes that list the bundles or show one reflect it afterwards. An order also sets
 * a flag in the preparation state, which belongs to another module.
 */
import type { Area, Db } from '../area.ts';
import { refuse, withOrgCheck } from '../area.ts';
import { day } from '../dates.ts';
import { fileAddress } from '../pictures.ts';
import { preparationOf } from './preparation.ts';

/** Whether a service package must, may or can't include a bundle. */
type Kind = 'required' | 'optional' | 'disable';

/** The product bundles. Prices are in yuan for a year. */
const rows: [name: string, kind: Kind, price: number, selling: string, introduce: string][] = [
  [
    '门店收银',
    'required',
    1280,
    '收银、会员、库存一体',
    '支持扫码、现金与会员余额收款，自动记录会员消费，日结账单一目了然。',
  ],
  [
    '会员营销',
    'required',
    980,
    '让老会员常回来',
    '按宝宝月龄提醒导购回访，支持优惠券、积分与生日祝福短信。',
  ],
  [
    '导购助手',
    'optional',
    680,
    '每位导购都有自己的工作台',
    '任务、业绩、会员跟进都在手机上完成，店长随时查看进度。',
  ],
  [
    '数据看板',
    'optional',
    860,
    '每天三分钟看懂生意',
    '销售、毛利、库存周转按店、按品类、按导购汇总，异常自动提醒；可与同规模商户对比，找到差距并给出改进建议，每月生成经营报告。',
  ],
  ['游泳预约', 'optional', 560, '预约、核销、提醒一步到位', '会员线上选时段，到店扫码核销。'],
  ['社群拼团', 'optional', 320, '老客带新客', '在微信群里发起拼团，订单自动归属到导购和门店。'],
  ['同城配送', 'disable', 1980, '三公里一小时送达', '对接多家配送平台，需要门店有专人拣货打包。'],
  ['跨境商城', 'disable', 3600, '保税仓直发', '需要商户具备跨境经营资质与售后团队。'],
];

interface Bundle {
  id: number;
  code: string;
  name: string;
  alternative: Kind;
  recommend: boolean;
  price: number;
  /**
   * A quarter above the price: 1280 becomes 1600.
   */
  marked_price: number;
  selling_point: string;
  introduce: string;
  /** Whether the retailer has the bundle. */
  opened: boolean;
  end_date?: string;
  /**
   * Shared by the bundles of one order, and absent for a bundle that came with no subscription.
   */
  from_subscribe_id?: number;
}

const bundlesOf = (db: Db) =>
  db.table('bundles', () =>
    rows.map(([name, alternative, price, selling_point, introduce], index): Bundle => {
      // The indexes tested below must stay under this limit, or a bundle that isn't opened would
      // carry a subscription or an end date.
      const opened = index < 4;
      return {
        id: 401 + index,
        code: `SP${401 + index}`,
        name,
        alternative,
        recommend: index === 2,
        price,
        marked_price: price * 1.25,
        selling_point,
        introduce,
        opened,
        // The first two belong to a subscription, the third expires, the fourth doesn't.
        ...(index < 2 && { from_subscribe_id: 51 }),
        ...(index === 2 && { end_date: day(180) }),
      };
    }),
  );

/** Groups the bundles by whether the retailer has them. */
export function groupedBundles(db: Db) {
  const all = bundlesOf(db);
  return {
    open: all.filter(({ opened }) => opened),
    unopen: all.filter(({ opened }) => !opened),
  };
}

/** Service packages. The retailer chooses `count` of the first `offered` bundles. */
const packages = [
  { id: 41, name: '基础版', description: '适合 1 至 3 家门店的商户', count: 3, offered: 6 },
  { id: 42, name: '连锁版', description: '适合 4 家以上门店的连锁商户', count: 5, offered: 8 },
];

export const bundles: Area = withOrgCheck({
  'GET /api/rbj/velora/:org/special_package/show': ({ db }) => groupedBundles(db),
  'GET /api/rbj/velora/:org/retailer_subscribe/service_packages': ({ db }) =>
    packages.map(({ offered, ...servicePackage }) => ({
      ...servicePackage,
      code: `FW${servicePackage.id}`,
      special_packages: bundlesOf(db).slice(0, offered),
    })),
  'POST /api/rbj/velora/:org/retailer_subscribe/service_package': ({ body, db }) => {
    const order = body?.service_package ?? {};
    const servicePackage = packages.find(({ id }) => id === order.id);
    // Filtering the stored bundles drops unknown ids and counts a repeated id once: 401, 401 and
    // 402 give two bundles, too few for package 41.
    const chosen = bundlesOf(db).filter(({ id }) =>
      order.special_packages?.some((bundle: any) => bundle.id === id),
    );
    // An unknown package leaves the count undefined, which no length equals, so it is refused here
    // too, before any bundle changes.
    if (chosen.length !== servicePackage?.count) refuse(422, '产品包数量不正确');
    // The default 0 keeps undefined out of Math.max, which would return NaN. With 51 as the
    // highest id, the first order becomes 52.
    const subscriptions = bundlesOf(db).map(({ from_subscribe_id = 0 }) => from_subscribe_id);
    const id = Math.max(...subscriptions) + 1;
    for (const bundle of chosen) {
      // A chosen bundle that was already open moves to the new subscription, and the explicit
      // undefined overwrites its old end date.
      Object.assign(bundle, { opened: true, end_date: undefined, from_subscribe_id: id });
    }
    preparationOf(db).hasServicePackage = true;
    return { id };
  },
  'GET /api/rbj/velora/:org/retailer_subscribe/special_package/:id': ({ params, db }) => {
    const bundle = bundlesOf(db).find(({ id }) => String(id) === params.id);
    if (!bundle) refuse(404, '产品包不存在');
    const picture = (name: string) =>
      `<p><img src="${fileAddress(`poster-${bundle.id}${name}`)}"/></p>`;
    // The description goes into a new object, so the stored bundle stays without it.
    return {
      ...bundle,
      description: `<p><strong>${bundle.selling_point}</strong></p><p>${bundle.introduce}</p>${picture('a')}<p>开通后由客户经理上门培训，首月免费答疑。</p>${picture('b')}`,
    };
  },
});
