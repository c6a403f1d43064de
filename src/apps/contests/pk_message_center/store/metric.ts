type Figure = number | string | null | undefined;

const MEMBER_UPGRADES = '全渠道会员升级数(注册+绑定)(人)';

/** The name of a metric without its unit: "销售额(元)" gives "销售额". */
export const targetLabel = (name?: string | null) => (name ?? '').replace(/\([^)]*\)/g, '');

/** The unit of a metric: "销售额(元)" gives "元". */
export const targetUnit = (name?: string | null) =>
  name === MEMBER_UPGRADES ? '人' : (/\(([^()]*)\)/.exec(name ?? '')?.[1] ?? '');

/** Writes a figure as the back-end gives it. */
export const contestFigure = (value: Figure) =>
  value == null || value === '' ? '-' : String(value);

/** The name of a contest, legion, shop or guide. */
export const nameOf = (name?: string | null) => name || '--';

/** How far somebody is ahead of today's target, or behind it. */
export const leadOf = (difference: number) => ({
  word: difference < 0 ? '落后' : '领先',
  amount: Math.abs(difference),
});
