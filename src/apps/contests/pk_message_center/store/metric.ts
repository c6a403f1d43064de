/** A metric whose name has two pairs of brackets. The unit stands in the second pair. */
const MEMBER_UPGRADES = '全渠道会员升级数(注册+绑定)(人)';

/** The name of a metric without its unit: "销售额(元)" gives "销售额". */
export const targetLabel = (metric?: string | null) => (metric ?? '').replace(/\([^)]*\)/g, '');

/** The unit of a metric: "销售额(元)" gives "元". */
export const targetUnit = (metric?: string | null) =>
  metric === MEMBER_UPGRADES ? '人' : (/\(([^()]*)\)/.exec(metric ?? '')?.[1] ?? '');

/** Writes a figure as received, or "-" if it is missing. */
export const contestFigure = (value?: number | string | null) =>
  value == null || value === '' ? '-' : String(value);

export const nameOrDashes = (name?: string | null) => name || '--';

/** Describes the difference from today's target. Below 0, somebody is behind. */
export const leadOf = (difference: number) => ({
  word: difference < 0 ? '落后' : '领先',
  amount: Math.abs(difference),
});
