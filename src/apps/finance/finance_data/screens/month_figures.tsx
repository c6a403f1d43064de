/*
 * Renders the credit quotas and the credit usage of one month as two sections of the same build.
 * Each passes a total, a button for the foot and one block per legal person to `Section`, which
 * shows the total at once and holds the blocks back until the user expands them. Amounts stay in
 * fen until `figureAndUnit` splits them into number and unit, so that the unit can be drawn
 * smaller than the number.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { FinanceMonthData } from '#features/finance_data/finance_data.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { unpaidRepaymentsScene } from './UnpaidRepaymentsScreen';

/** The quotas of the legal persons in a month. */
export const QuotaSection = ({ quota, quota_list }: FinanceMonthData) => (
  <Section
    title="授信额度"
    subTitle="法人总额度"
    total={quota?.credit_quota}
    foot={
      <Button
        plain
        size="small"
        color={Theme.PRIMARY_COLOR}
        text="查看账单"
        style={local.button}
        onPress={() => Page.jump('/rn.html?app=CompanyBillApp')}
      />
    }
  >
    {quota_list.map((person, index) => (
      <Person key={index} name={person.name}>
        <Figure title="授信额度" {...figureAndUnit(person.credit_quota)} />
        <Figure title="期内提升额度" {...figureAndUnit(person.upgrade_quota)} />
        <Figure title="已用额度" {...figureAndUnit(person.use_quota)} />
      </Person>
    ))}
  </Section>
);

/** The credit that the legal persons have used in a month. */
export function UsageSection({
  use_quota_list,
  isCurrentMonth,
}: FinanceMonthData & { isCurrentMonth: boolean }) {
  const router = useRouter();
  // The total is added up from the rows, whereas the quota section takes its total from the
  // answer. An empty list gives 0. Rows of 300,000 and 900,000 fen add up to 1,200,000, which is
  // then shown as 1.2 with the unit 万元.
  const total = use_quota_list.reduce((sum, { upgrade_use_quota }) => sum + upgrade_use_quota, 0);
  // The current loan is shown for the current month alone. Other months get "--" with an empty
  // unit, so the column keeps its place. The number of orders is a plain count and therefore
  // bypasses `figureAndUnit`.
  return (
    <Section
      title="用款情况"
      subTitle="期内用款"
      total={total}
      foot={
        <Button
          size="small"
          color={Theme.PRIMARY_COLOR}
          text="未及时回款明细"
          style={local.button}
          onPress={() => router.open(unpaidRepaymentsScene)}
        />
      }
    >
      {use_quota_list.map((person, index) => (
        <Person key={index} name={person.name}>
          <Figure title="用款笔数" figure={String(person.order_count)} unit="笔" />
          <Figure title="期内用款" {...figureAndUnit(person.upgrade_use_quota)} />
          <Figure
            title="当前借款"
            {...(isCurrentMonth ? figureAndUnit(person.loan_amount) : { figure: '--', unit: '' })}
          />
        </Person>
      ))}
    </Section>
  );
}

/** Splits an amount into a figure with one decimal and its unit. From 10,000 yuan on, the unit is "万元". */
export function figureAndUnit(fen = 0): { figure: string; unit: string } {
  // The limit is in fen: 1,000,000 fen are 10,000 yuan. An amount of 999,999 stays in 元, and
  // 1,000,000 already switches to 万元.
  const isLarge = fen >= 1_000_000;
  // The divisor has to match the chosen unit, with 100 fen to the yuan and 1,000,000 fen to 万元. So
  // 12,500,000 becomes 12.5 and 50,000 becomes 500. An undefined amount counts as 0 through the
  // default parameter.
  const figure = Formatter.formatNumber(fen / (isLarge ? 1_000_000 : 100), 1);
  return { figure, unit: isLarge ? '万元' : '元' };
}

interface SectionProps {
  title: string;
  subTitle: string;
  /**
   * In fen. When it is undefined, as for a month without `quota`, the section shows zero in 元.
   */
  total?: number;
  /**
   * Placed beside the toggle in the bottom row, and visible whether or not the section is
   * expanded.
   */
  foot: ReactNode;
  /** The legal persons, who are only shown after a press. */
  children: ReactNode[];
}

/**
 * The shared frame of both sections. It knows nothing about quotas or usage and gets everything
 * specific through its props.
 */
function Section({ title, subTitle, total, foot, children }: SectionProps) {
  // Each section holds its own flag, so they open and close independently, and both start
  // collapsed.
  const [isExpanded, setExpanded] = useState(false);
  const { figure, unit } = figureAndUnit(total);
  // The persons are left out of the tree while collapsed, not just hidden, so a long list costs no
  // views until it is wanted. The toggle reports its state through `accessibilityState`, since the
  // arrow alone says nothing to a screen reader.
  return (
    <View style={local.section}>
      <Text accessibilityRole="header" style={local.title}>
        {title}
      </Text>
      <Text style={local.caption}>{subTitle}</Text>
      <Text style={local.total}>
        {figure}
        <Text style={local.unit}>{unit}</Text>
      </Text>
      {isExpanded && children}
      <View style={local.foot}>
        <Touchable
          accessibilityState={{ expanded: isExpanded }}
          onPress={() => setExpanded(!isExpanded)}
          style={local.toggle}
        >
          <Text style={local.toggleText}>{isExpanded ? '收起' : '查看'}法人明细</Text>
          <Glyph
            name={isExpanded ? 'chevron-up' : 'chevron-down'}
            size={18}
            color={Theme.PRIMARY_COLOR}
          />
        </Touchable>
        {foot}
      </View>
    </View>
  );
}

/**
 * Puts a name line above a row of figures. The figures come as children because the two sections
 * show different ones for a person.
 */
const Person = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={local.person}>
    <View style={local.name}>
      <Glyph name="account" size={18} color={Theme.GRAY_6} />
      <Text style={local.nameText}>法人：{name}</Text>
    </View>
    <View style={local.figures}>{children}</View>
  </View>
);

/**
 * The unit is nested in the number's text, so the two stay on one line and share a baseline
 * despite their different sizes. The prop names `figure` and `unit` match the result of
 * `figureAndUnit`, which lets callers spread it.
 */
const Figure = ({ title, figure, unit }: { title: string; figure: string; unit: string }) => (
  <View style={local.figure}>
    <Text style={local.caption}>{title}</Text>
    <Text style={local.number}>
      {figure}
      <Text style={local.caption}>{unit}</Text>
    </Text>
  </View>
);

/**
 * `figure` uses `flex: 1` to give a person's figures equal widths, so the columns line up from one
 * person to the next. `unit` sets just a size and inherits the colour of the large total around
 * it.
 */
const local = StyleSheet.create({
  section: { padding: Theme.PADDING_LG, borderRadius: 10, backgroundColor: Theme.WHITE },
  title: { marginBottom: 4, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  total: {
    ...styles.number,
    marginBottom: Theme.PADDING_SM,
    fontSize: 30,
    lineHeight: 42,
    color: Theme.PRIMARY_COLOR,
  },
  unit: { fontSize: 14 },
  person: { ...styles.bt, gap: Theme.PADDING_SM, paddingVertical: Theme.PADDING_MD },
  name: { ...styles.layoutRowStartCenter, gap: 4 },
  nameText: { flexShrink: 1, fontSize: 14, fontWeight: '500', color: Theme.TEXT_COLOR },
  figures: { flexDirection: 'row' },
  figure: { flex: 1 },
  number: { ...styles.number, fontSize: 16, lineHeight: 24, color: Theme.TEXT_COLOR },
  foot: {
    ...styles.layoutRowSpaceBetweenCenter,
    ...styles.bt,
    paddingTop: Theme.PADDING_SM,
  },
  toggle: { ...styles.layoutRowStartCenter, height: 44 },
  toggleText: { fontSize: 14, color: Theme.PRIMARY_COLOR },
  button: { paddingHorizontal: Theme.PADDING_MD },
});
