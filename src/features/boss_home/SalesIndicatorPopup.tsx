/*
 * Shows a pop-up with a sales figure, the figure of an earlier period and the growth between them.
 * `type` selects the name and the fields of `StoreSales`, while `time` selects the wording of the
 * period. `comparedPeriod` words the earlier period from the kind of comparison in `day_type`, the
 * clock and the dates in the sales. The growth rate comes with the sales and is not computed here;
 * the formula only illustrates it with rounded figures. The owner opens and closes the pop-up
 * through its ref.
 */
import dayjs from 'dayjs';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import type { StoreSales } from './store_sales';

/** The sales figures that the pop-up explains, each with its fields in `StoreSales`. */
export const salesIndicators = {
  sales: {
    name: '门店交易额',
    figure: 'total_sales',
    compared: 'last_sale',
    growth: 'compare_sales',
  },
  trade_member: {
    name: '交易会员数',
    figure: 'trade_member_num',
    compared: 'last_trade_member',
    growth: 'compare_trade_member_num',
  },
  create_member: {
    name: '发展新会员数',
    figure: 'create_member_num',
    compared: 'last_create_member',
    growth: 'compare_create_member_num',
  },
} as const;
/**
 * The keys also serve as the columns of the tables in `comparedPeriod`, so a new period needs a
 * wording there and in `figureLabels`.
 */
export const salesPeriods = { today: '今日', yesterday: '昨日', current_month: '当月' };

export type SalesIndicator = keyof typeof salesIndicators;
export type SalesPeriod = keyof typeof salesPeriods;

const { formatDateTime, formatNumber } = Formatter;

/** Names the earlier period that the sales are compared with; empty without a comparison. */
function comparedPeriod(time: SalesPeriod, sales: StoreSales): string {
  // Weekdays and months follow the device's clock, not `updated_at`. On 31 March, subtracting a
  // month gives the last day of February, so the month is still 02.
  const now = dayjs();
  const weekday = (daysAgo: number) => formatDateTime(now.subtract(daysAgo, 'day').toDate(), 'ddd');
  const lastYear = `去年${formatDateTime(sales.compare_date, 'MM月DD日')}`;
  const earlierPeriods: Record<string, Record<SalesPeriod, string>> = {
    daily: { today: '昨天', yesterday: '前天', current_month: '上月' },
    weekly: { today: `上${weekday(0)}`, yesterday: `上${weekday(1)}`, current_month: '上月' },
    holiday: { today: lastYear, yesterday: lastYear, current_month: '上月' },
    member_day: { today: '上月会员日', yesterday: '上月会员日', current_month: '上月' },
    monthly: {
      today: '昨天',
      yesterday: '前天',
      current_month: `上月${now.subtract(1, 'month').format('MM')}月`,
    },
    yearly: { today: '', yesterday: '', current_month: `去年${now.format('MM')}月` },
  };
  // A missing or unknown `day_type` finds no row and ends in an empty name, just like the empty
  // entries of `yearly`. Returning early keeps the part of the day from standing alone.
  const earlierPeriod = earlierPeriods[sales.day_type ?? '']?.[time];
  if (!earlierPeriod) return '';
  // On a Wednesday with an update at 14:05, `weekly` and `today` give 上周三截止14:05. For
  // `current_month`, a `day` of 15 gives 1-15日.
  const part = {
    today: `截止${formatDateTime(sales.updated_at, 'HH:mm')}`,
    yesterday: '全天',
    current_month: `1-${sales.day}日`,
  };
  return earlierPeriod + part[time];
}

interface SalesIndicatorPopupProps {
  ref: Ref<PopupRef>;
  /** The figure to explain. */
  type: SalesIndicator;
  time: SalesPeriod;
  result: StoreSales;
}

/** Explains a sales figure and its growth. */
export function SalesIndicatorPopup({ ref, type, time, result: sales }: SalesIndicatorPopupProps) {
  const sheet = useRef<LegacyPopupRef>(null);
  const hide = () => sheet.current?.hide();
  // Callers get only `show` and `hide`; the sheet itself stays private to this component.
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.show(), hide }));

  const { name, ...fields } = salesIndicators[type];
  const unit = type === 'sales' ? '元' : '';
  const figure = formatNumber(sales[fields.figure] || 0);
  // This is a rounded text, and the growth below is hidden when it is exactly `0`. An earlier
  // figure of 0.2 therefore hides it as well, which keeps a zero out of the formula's divisor.
  const compared = formatNumber(sales[fields.compared] || 0);
  // Serves only to choose the colour. A missing growth becomes NaN, which is neither above nor
  // below 0, so the neutral colour stays.
  const growth = Number(sales[fields.growth]);
  const figureLabels = {
    today: `今日截止${formatDateTime(sales.updated_at, 'HH:mm')}${name}`,
    yesterday: `昨日全天${name}`,
    current_month: `当月${name}(含今日)`,
  };
  // If this is empty, the label below stays empty too instead of showing the bare name of the
  // figure.
  const earlierPeriod = comparedPeriod(time, sales);
  const divisionSign = type === 'create_member' ? '/' : ' / ';
  return (
    <LegacyPopup ref={sheet} title={salesPeriods[time] + name} popupStyle={local.box}>
      <View style={local.rows}>
        <Row label={figureLabels[time]} value={figure + unit} />
        <Row label={earlierPeriod && earlierPeriod + name} value={compared + unit} />
        {compared !== '0' && (
          <View>
            <Text style={local.label}>{salesPeriods[time]}环比增长率：</Text>
            <Text numberOfLines={1} adjustsFontSizeToFit style={local.formula}>
              {`(${figure} - ${compared})${divisionSign}${compared} = `}
              <Text style={[local.rate, growth > 0 && local.up, growth < 0 && local.down]}>
                {formatNumber(sales[fields.growth], 1)}%
              </Text>
            </Text>
          </View>
        )}
      </View>
      <Button
        text="知道了"
        color={Theme.CORVAN_DEPUTY_COLOR}
        style={local.button}
        textStyle={local.buttonText}
        onPress={hide}
      />
    </LegacyPopup>
  );
}

/**
 * The colon is drawn even with an empty label, so an unnamed comparison reads `：10000元`.
 */
function Row({ label, value }: { label: string; value: string }) {
  return (
    <Text style={local.label}>
      {label}：<Text style={local.value}>{value}</Text>
    </Text>
  );
}

/**
 * `rate` holds the neutral colour of zero growth; `up` and `down` come after it in the style list
 * and override it.
 */
const local = StyleSheet.create({
  box: { width: 300, paddingHorizontal: Theme.PADDING_LG, paddingBottom: Theme.PADDING_LG },
  rows: { gap: Theme.V_SPACING_MD },
  label: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  value: { fontWeight: '600', color: Theme.TEXT_COLOR },
  formula: { marginTop: 2, fontSize: 13, lineHeight: 20, color: Theme.TEXT_COLOR },
  rate: { fontWeight: '600', color: Theme.CAPTION_TEXT_COLOR },
  up: { color: Theme.DANGER_COLOR },
  down: { color: Theme.SUCCESS_COLOR },
  button: { alignSelf: 'center', width: 140, height: 36, marginTop: 20, borderRadius: 18 },
  buttonText: { fontSize: 14 },
});
