/*
 * Draws three gauges for a month's sales, gross profit and new customers, with the planned amounts
 * and the elapsed share of the month beneath them. Everything comes from one set of loaded
 * figures: the progress decides whether there is a card at all, while the plans only fill the
 * captions. If the caller can open settings, a title row with two buttons takes the place of the
 * plain title, and both variants lead to the same help topic.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Figures, FiguresCard } from '#features/data_screens/figures.tsx';
import { dataHelperScene } from '#features/shop_data/DataHelperModal.tsx';
import type { TargetSummary } from '#features/shop_data/records.ts';
import { GaugeGroup } from '#features/shop_data/widgets/Gauge.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';

interface TargetCardProps {
  targets: Figures<{ data: TargetSummary | null }>;
  /**
   * Without this callback the card keeps its plain title, and no settings button is drawn.
   */
  openSettings?: () => void;
}

/** The help text about this card. */
const HELP_TOPIC = 'ZBDC';

/** Shows how much of the month's targets is reached. Draws nothing without any result. */
export const TargetCard = memo(function TargetCard({ targets, openSettings }: TargetCardProps) {
  const { data } = targets;
  // `data` can be null. The empty object then leaves all four values undefined, so the check below
  // ends the render instead of the destructuring throwing.
  const { sales, gross_profit, new_customer, time_escaped } = data?.progress ?? {};
  // This is the order `GaugeGroup` takes, so it differs from `plans`: index 0 here, the sales,
  // belongs to index 1 there.
  const reached = [sales, gross_profit, new_customer];
  // `Number` turns undefined into NaN and null into 0, and both are falsy. Progress of 0, null and
  // 0 therefore draws no card, while 0, 0.2 and 0 draws one.
  if (!reached.some(Number)) return null;
  const money = (amount?: number) => Formatter.formatCurrency(amount, 1);
  const plannedProfit = data?.plan_total_profit;
  // The planned profit is a rate if the flag is 1. With another value, or none, it is an amount of
  // money.
  const isProfitRate = data?.profit_flag === 1;
  // `GaugeGroup` draws the gross profit first, although it takes the sales first.
  const plans = [
    isProfitRate ? Formatter.formatPercent(plannedProfit) : money(plannedProfit),
    money(data?.plan_sales),
    Formatter.formatNumberWithUnit(data?.plan_new_customer_num),
  ];
  // The captions are keyed by index because their places are fixed and two of them can hold the
  // same text.
  return (
    <FiguresCard
      figures={targets}
      title="指标达成"
      helperId={HELP_TOPIC}
      CardTitleComponent={openSettings && <TitleWithSettings openSettings={openSettings} />}
      bodyStyle={local.body}
    >
      <GaugeGroup width={340} height={138} values={reached} style={local.gauges} />
      <View style={local.plans}>
        {plans.map((plan, index) => (
          <Text key={index} numberOfLines={1} adjustsFontSizeToFit style={local.plan}>
            目标: {plan}
          </Text>
        ))}
      </View>
      <Text style={local.time}>当前时间进度{Formatter.formatPercent(time_escaped)}</Text>
    </FiguresCard>
  );
});

/** Replaces the card's own title and help button, to add a button for the settings. */
function TitleWithSettings({ openSettings }: { openSettings: () => void }) {
  const router = useRouter();
  // `as const` keeps the icon names as literal types instead of widening them to `string`.
  const buttons = [
    { icon: 'cog', label: '月度指标设置', open: openSettings },
    {
      icon: 'help-circle',
      label: '数据解读',
      open: () => router.open(dataHelperScene, { params: { topic: HELP_TOPIC } }),
    },
  ] as const;
  // The title takes the free width and so pushes the buttons to the right. They stand side by
  // side, so their press area grows only upwards and downwards: 32 high plus 8 on each side gives
  // 48.
  return (
    <View style={local.head}>
      <Text accessibilityRole="header" style={local.title}>
        指标达成
      </Text>
      {buttons.map(({ icon, label, open }) => (
        <Touchable
          key={icon}
          accessibilityLabel={label}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={open}
          style={local.button}
        >
          <Glyph name={icon} size={20} color="#158efe" />
        </Touchable>
      ))}
    </View>
  );
}

const local = StyleSheet.create({
  body: { minHeight: 200, paddingBottom: 12 },
  gauges: { alignSelf: 'center' },
  plans: { flexDirection: 'row', gap: 4, marginTop: 8, paddingHorizontal: 8 },
  plan: { flex: 1, fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#6d6d6d' },
  time: { marginTop: 8, fontSize: 15, textAlign: 'center', color: '#4d4d4d' },
  head: { ...styles.layoutRowStartCenter, flex: 1 },
  title: { flex: 1, marginLeft: 10, fontSize: 16, color: '#4A4A4A' },
  button: { ...styles.layoutCenterCenter, width: 38, height: 32 },
});
