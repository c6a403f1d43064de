import type { memberListKinds } from '#features/member_profiles/member_list.ts';
import type { PeriodFigures } from '#features/workbench/dashboard.ts';
import { type GuidePeriod, guidePeriods } from './periods';

type MemberListKind = (typeof memberListKinds)[number];

export interface GuideFigure {
  key: string;
  label: string;
  unit: '人' | '单' | '元';
  /** The list behind the figure: members, or the guide's orders or awards. */
  list: { members: MemberListKind } | 'orders' | 'awards';
}

export const guideFigures = {
  onlineRegistered: {
    key: 'XSZCHY',
    label: '线上注册会员',
    unit: '人',
    list: { members: 'registed_online' },
  },
  onlineBound: {
    key: 'XSBDHY',
    label: '线上绑定会员',
    unit: '人',
    list: { members: 'bind_online' },
  },
  upgraded: { key: 'QQDHY', label: '升级全渠道会员', unit: '人', list: { members: 'all' } },
  registered: { key: 'JRZCHY', label: '总注册会员', unit: '人', list: { members: 'registed' } },
  pregnant: {
    key: 'ZCYQYH',
    label: '总注册孕期会员',
    unit: '人',
    list: { members: 'tag_member' },
  },
  plus: { key: 'PLUS', label: '开通PLUS会员', unit: '人', list: { members: 'plus' } },
  orders: { key: 'DD', label: '销售订单', unit: '单', list: 'orders' },
  buyers: { key: 'XFHY', label: '销售会员', unit: '人', list: { members: 'shopping' } },
  sales: { key: 'XSE', label: '销售金额', unit: '元', list: 'orders' },
  commission: { key: 'SPTCJE', label: '商品提成金额', unit: '元', list: 'awards' },
} satisfies Record<string, GuideFigure>;

/** The value of a figure in a period, if the record has it. */
export function periodValue(figures: PeriodFigures | null, period: GuidePeriod, name: string) {
  const { prefix } = guidePeriods.find(({ value }) => value === period)!;
  return figures?.[`${prefix}_${name}`];
}

/** A figure with its value in a period; 0 if it is missing. */
export function valued(figures: PeriodFigures | null, period: GuidePeriod, figure: GuideFigure) {
  const value = Number(periodValue(figures, period, figure.key) ?? 0) || 0;
  const { registered, onlineRegistered } = guideFigures;
  const online = periodValue(figures, period, onlineRegistered.key);
  // The total is updated later than the online registrations, but can't be lower.
  const isLate =
    figure.key === registered.key &&
    periodValue(figures, period, figure.key) != null &&
    online != null &&
    value <= Number(online);
  return isLate
    ? { ...figure, value: Number(online), list: onlineRegistered.list }
    : { ...figure, value };
}
