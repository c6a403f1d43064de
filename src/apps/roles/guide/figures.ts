import type { MemberListKind } from '#features/member_profiles/member_list.ts';
import type { PeriodFigures } from '#features/workbench/dashboard.ts';
import { type GuidePeriod, guidePeriods } from './periods';

export interface GuideFigure {
  /** The figure's code. The back-end adds the prefix of a period to it: "SS_DD". */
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

/** The value of a figure in a period; undefined if the back-end sent none. */
export function periodValue(figures: PeriodFigures | null, period: GuidePeriod, key: string) {
  const { prefix } = guidePeriods.find(({ value }) => value === period)!;
  return figures?.[`${prefix}_${key}`];
}

/**
 * Returns a figure together with its value in a period. A missing value counts as 0. `registered` gets the value and
 * the list of `onlineRegistered` if that value is as high or higher.
 */
export function withValue(figures: PeriodFigures | null, period: GuidePeriod, figure: GuideFigure) {
  const { registered, onlineRegistered } = guideFigures;
  const received = periodValue(figures, period, figure.key);
  const value = Number(received) || 0;
  const online = periodValue(figures, period, onlineRegistered.key);
  const showsOnline =
    figure.key === registered.key && received != null && online != null && Number(online) >= value;
  return showsOnline
    ? { ...figure, value: Number(online), list: onlineRegistered.list }
    : { ...figure, value };
}
