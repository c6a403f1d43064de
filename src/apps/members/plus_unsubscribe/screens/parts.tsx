import dayjs from 'dayjs';
import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan, formatYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { PlusMemberInfo } from '../records';

export const SEARCH_HINT = '请输入会员号或手机号搜索';

/**
 * Counts the days with PLUS: "30天", or "-天" if a date is missing. A renewal that is cancelled before its first day
 * counts 0 days.
 */
export function daysOf(begin?: string | null, end?: string | null | Date): string {
  // `dayjs` would take undefined for today.
  const days = dayjs(end || null).diff(dayjs(begin || null), 'day');
  return `${Number.isNaN(days) ? '-' : Math.max(0, days)}天`;
}

/** "￥12.50" */
export const yuan = (amount?: number) => formatYuan(amount, { sign: '￥' });
/** "12.5元" */
export const plainYuan = (amount?: number) => `${formatExactYuan(amount)}元`;

/** "9002(王芳)" */
export const numberAndName = ({
  member_no,
  member_name,
}: Pick<PlusMemberInfo, 'member_no' | 'member_name'>) =>
  `${member_no ?? ''}(${member_name || '暂无姓名'})`;

/** Takes the name out of "由张丽推荐开通". */
export const nameOfReferrer = (text?: string) =>
  (text ?? '').replace('由', '').replace('推荐开通', '');

const states: Record<string, string> = {
  success: '退订成功',
  failed: '退订失败',
  executing: '退订中',
  init: '初始化',
};
/** The text shown for a cancellation's `state`. */
export const dealState = (state: string) => states[state] ?? '未知状态';

export function Line({ label, value }: { label: string; value?: ReactNode }) {
  return (
    <View style={local.line}>
      <Text style={local.label}>{label}</Text>
      {isValidElement(value) ? value : <Text style={local.value}>{value}</Text>}
    </View>
  );
}

interface PanelProps {
  title: string;
  /** A text at the right end of the title row. */
  mark?: string;
  markColor?: string;
  /** Leaves out the space above and below the content. */
  flush?: boolean;
  children: ReactNode;
}

export const Panel = ({
  title,
  mark,
  markColor = Theme.PRICE_COLOR,
  flush,
  children,
}: PanelProps) => (
  <Card
    color={Theme.DEPUTY_COLOR}
    titleStyle={local.head}
    CardTitleComponent={
      <>
        <Text accessibilityRole="header" style={local.title}>
          {title}
        </Text>
        {!!mark && <Text style={[local.mark, { color: markColor }]}>{mark}</Text>}
      </>
    }
  >
    <View style={!flush && local.body}>{children}</View>
  </Card>
);

interface BenefitProps {
  title: string;
  /** The value of the benefit. */
  total?: string;
  onPress: () => void;
  children: ReactNode;
}

/** Shows one kind of benefit. A press opens its list. */
export const Benefit = ({ title, total, onPress, children }: BenefitProps) => (
  <Touchable onPress={onPress} style={local.benefit}>
    <View style={local.benefitHead}>
      <Text style={local.benefitTitle}>{title}</Text>
      {!!total && <Text style={[local.mark, local.total]}>{total}</Text>}
      <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
    </View>
    {children}
  </Touchable>
);

/** Shows a label at the left and its value at the right. */
export const BenefitFigure = ({ label, value }: { label: string; value: string }) => (
  <View style={local.figure}>
    <Text style={local.label}>{label}</Text>
    <Text style={local.number}>{value}</Text>
  </View>
);

const text = { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 22 };

const local = StyleSheet.create({
  line: { flexDirection: 'row', paddingHorizontal: Theme.PADDING_MD, paddingVertical: 3 },
  label: { ...text, color: Theme.CAPTION_TEXT_COLOR },
  value: { ...text, flex: 1, color: Theme.TEXT_COLOR },
  head: { height: 'auto', minHeight: 40 },
  title: {
    flex: 1,
    marginHorizontal: 10,
    fontSize: Theme.FONT_SIZE_LG,
    color: Theme.TEXT_COLOR,
  },
  body: { paddingVertical: Theme.PADDING_SM },
  mark: { ...styles.number, marginRight: Theme.PADDING_MD, fontSize: Theme.FONT_SIZE_LG },
  benefit: {
    paddingLeft: Theme.PADDING_MD,
    paddingRight: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  benefitHead: { flexDirection: 'row', alignItems: 'center' },
  benefitTitle: { ...text, flex: 1, fontWeight: '500', color: Theme.TEXT_COLOR },
  total: { marginRight: 4, color: Theme.PRICE_COLOR },
  figure: { flexDirection: 'row', justifyContent: 'space-between', marginRight: 24, marginTop: 2 },
  number: { ...text, color: Theme.TEXT_COLOR, fontVariant: ['tabular-nums'] },
});
