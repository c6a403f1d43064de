type Figure = number | string | null | undefined;

const MEMBER_UPGRADES = '全渠道会员升级数(注册+绑定)(人)';

/** The name of a target without what stands in parentheses: "销售额(元)" is "销售额". */
export const targetLabel = (name?: string | null) => (name ?? '').replace(/\([^)]*\)/g, '');

/** What a target is counted in: "销售额(元)" in "元". */
export const targetUnit = (name?: string | null) =>
  name === MEMBER_UPGRADES ? '人' : (/\(([^()]*)\)/.exec(name ?? '')?.[1] ?? '');

/** As the back-end gives it. */
export const contestFigure = (value: Figure) =>
  value == null || value === '' ? '-' : String(value);

/** Of a contest, a legion, a shop or a guide. */
export const nameOf = (name?: string | null) => name || '--';

/** How far somebody is ahead of the target for this day, or behind it. */
export const leadOf = (difference: number) => ({
  word: difference < 0 ? '落后' : '领先',
  amount: Math.abs(difference),
});
