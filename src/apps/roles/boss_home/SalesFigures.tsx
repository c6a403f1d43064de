/*
 * Draws the tabs for choosing a period, and a row of sales figures with their growth. Neither part
 * keeps the period: the caller holds it, passes it to both as `time`, and has to supply the
 * `sales` that belong to it. `salesIndicators` names the fields of `sales` that hold the figure
 * and the growth of each indicator. `hasComparison` decides both whether a growth is shown and
 * whether a press explains it, so the two agree.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import {
  type SalesIndicator,
  SalesIndicatorPopup,
  type SalesPeriod,
  salesIndicators,
  salesPeriods,
} from '#features/boss_home/SalesIndicatorPopup.tsx';
import type { StoreSales } from '#features/boss_home/store_sales.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * The tabs appear in the order of the keys of `salesPeriods`.
 */
interface SalesPeriodTabsProps {
  time: SalesPeriod;
  onChoose: (time: SalesPeriod) => void;
}

/** The tabs that choose the period of the sales figures. */
export const SalesPeriodTabs = ({ time, onChoose }: SalesPeriodTabsProps) => (
  <PlainTabs
    options={(Object.keys(salesPeriods) as SalesPeriod[]).map((value) => ({
      label: salesPeriods[value],
      value,
    }))}
    chosen={time}
    onChoose={onChoose}
    hitSlop={{ top: 8, bottom: 8 }}
    style={local.periods}
    tabStyle={local.period}
    chosenStyle={local.chosen}
    textStyle={local.periodText}
    chosenTextStyle={local.chosenText}
  />
);

interface SalesFiguresProps {
  time: SalesPeriod;
  sales: StoreSales;
  /** Called when the user presses a figure. */
  onPressFigure?: (indicator: SalesIndicator) => void;
}

/** Shows the sales of a period and their growth. A press on a figure explains its growth. */
export function SalesFigures({ time, sales, onPressFigure }: SalesFiguresProps) {
  // What the popup explains. The first value is only a valid start, as each press that opens the
  // popup sets it anew.
  const [explained, setExplained] = useState<SalesIndicator>('sales');
  const popup = useRef<PopupRef>(null);
  const explain = (indicator: SalesIndicator) => {
    // Comes before the check below, so the caller hears of each press, even of one on today's new
    // members, which opens no popup.
    onPressFigure?.(indicator);
    if (!hasComparison(indicator, time)) return;
    setExplained(indicator);
    // The popup is always mounted and only shown here, so its ref is already set and the new
    // `explained` reaches it as a prop.
    popup.current?.show();
  };
  return (
    <>
      <View style={local.figures}>
        {(Object.keys(salesIndicators) as SalesIndicator[]).map((indicator) => (
          <Figure
            key={indicator}
            indicator={indicator}
            time={time}
            sales={sales}
            onPress={() => explain(indicator)}
          />
        ))}
      </View>
      <SalesIndicatorPopup ref={popup} type={explained} time={time} result={sales} />
    </>
  );
}

/** All figures are compared with an earlier period, except today's new members. */
const hasComparison = (indicator: SalesIndicator, time: SalesPeriod) =>
  !(indicator === 'create_member' && time === 'today');

interface FigureProps {
  indicator: SalesIndicator;
  time: SalesPeriod;
  sales: StoreSales;
  onPress: () => void;
}

/**
 * A long amount is shrunk to fit its single line instead of being cut off.
 */
function Figure({ indicator, time, sales, onPress }: FigureProps) {
  const { name, figure, growth } = salesIndicators[indicator];
  // Null stands for "no comparison" and is drawn as "-", even if `sales` has a growth for today's
  // new members.
  const rate = hasComparison(indicator, time) ? sales[growth] : null;
  // Only a rise needs a sign of its own: 5 gets a "+", -5 already has its minus, and 0 has none.
  // `Number` turns null into 0, so it gets none either.
  const sign = Number(rate) > 0 ? '+' : '';
  return (
    <Touchable onPress={onPress} style={[local.figure, indicator === 'sales' && local.wide]}>
      <Text style={local.caption}>
        {name}
        {indicator === 'sales' && '(元)'}
      </Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, local.number]}>
        {Formatter.toThousands(Formatter.formatNumber(sales[figure]))}
      </Text>
      <Text style={[local.caption, { color: growthColor(Number(rate)) }]}>
        {rate == null ? '-' : `环比 ${sign}${Formatter.formatNumber(rate, 1)}%`}
      </Text>
    </Touchable>
  );
}

/**
 * Growth has the danger colour and decline the success colour, in line with the Chinese custom of
 * red for a rise and green for a fall. Zero gets the neutral caption colour, and so does a missing
 * rate, because neither 0 nor NaN passes the two comparisons.
 */
function growthColor(rate: number): string {
  if (rate > 0) return Theme.DANGER_COLOR;
  return rate < 0 ? Theme.SUCCESS_COLOR : Theme.CAPTION_TEXT_COLOR;
}

/**
 * `wide` gives the sales amount more room than the others: beside two other figures it gets 1.4 of
 * 3.4 shares, about 41% of the width without the gaps.
 */
const local = StyleSheet.create({
  periods: {
    flexDirection: 'row',
    marginRight: 'auto',
    padding: 2,
    borderRadius: 16,
    backgroundColor: Theme.GRAY_1,
  },
  period: { ...styles.layoutCenterCenter, height: 28, paddingHorizontal: 14, borderRadius: 14 },
  chosen: { backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  periodText: { fontSize: Theme.FONT_SIZE_SM, color: Theme.PARAGRAPH_TEXT_COLOR },
  chosenText: { fontWeight: '600', color: Theme.WHITE },
  figures: { flexDirection: 'row', gap: Theme.H_SPACING_SM, marginTop: Theme.V_SPACING_SM },
  figure: { flex: 1, gap: 4 },
  wide: { flex: 1.4 },
  number: { fontSize: 20, lineHeight: 28, color: Theme.TEXT_COLOR },
  caption: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
