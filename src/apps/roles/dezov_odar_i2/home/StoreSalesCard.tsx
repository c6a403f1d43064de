/*
 * Shows the sales figures of a chosen period with their growth rates, and lets the user open
 * details, help and the comparison settings. Two stores feed the card: the sales, loaded for the
 * period, and the comparison target, loaded for the organisation. The period and the indicator
 * last explained are local state, and the two popups are opened through refs. The growth rates
 * arrive with the sales, so a change of the comparison settings has to fetch the sales again.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { bossHelpScene } from '../../../../boss/BossHelpScreen';
import { StoreAction, TargetAction } from '../../../../boss/boss_groups';
import { target } from '../../../../boss/compare_target';
import {
  type SalesIndicator,
  SalesIndicatorPopup,
  type SalesPeriod,
  salesIndicators,
  salesPeriods,
} from '../../../../boss/SalesIndicatorPopup';
import { type StoreSales, store } from '../../../../boss/store_sales';
import { Card } from '../../../../components/Card';
import { Glyph, type GlyphName } from '../../../../components/Glyph';
import type { LegacyPopupRef } from '../../../../components/LegacyPopup';
import { LoadingView } from '../../../../components/LoadingView';
import { Text } from '../../../../components/Text';
import { Toast } from '../../../../components/Toast';
import { Formatter } from '../../../../shell/common/formatter';
import { styles } from '../../../../shell/common/styles';
import { Theme } from '../../../../shell/common/theme';
import { useRouter } from '../../../../shell/router/hooks';
import { Dudod } from '../../../../shell/services/device';
import { useLoad, useLoaded, useSlice } from '../../../../store/hooks';
import { CompareTargetSettings, type CompareTargetSettingsRef } from './CompareTargetSettings';
import { homeCard } from './home_card';

/** The sales of all shops beside those of an earlier period. */
export function StoreSalesCard({ org }: { org: { code: string } }) {
  const dispatch = useDispatch();
  const router = useRouter();
  const [time, setTime] = useState<SalesPeriod>('today');
  // The indicator that the popup explains. It keeps its last value while the popup is closed.
  const [type, setType] = useState<SalesIndicator>('sales');
  const popup = useRef<LegacyPopupRef>(null);
  const settings = useRef<CompareTargetSettingsRef>(null);

  const sales = useLoaded({ store }, StoreAction.loadStore({ time }));
  // This only reads the slice. Loading it is up to `loadTarget`, which runs below and again when
  // the settings need it.
  const compared = useSlice({ target });
  const loadTarget = () =>
    void dispatch(TargetAction.loadTarget({ params: { org_code: org.code } }));
  // Runs when the card appears and again after each change of period.
  useLoad(loadTarget, [time]);
  // Unlike the load above, this runs on request: from the line with the time of the data, and
  // after the comparison settings report back.
  const refresh = () => void dispatch(StoreAction.refreshStore({ time }));

  const choose = (period: SalesPeriod) => {
    setTime(period);
    // The label is taken from `period`, because `time` still holds the old period until the next
    // render.
    Dudod.uploadDudodInfo('select_sdd_time', { time: salesPeriods[period] });
  };
  const explain = (indicator: SalesIndicator) => {
    const { name } = salesIndicators[indicator];
    // The tap is reported before the check below, so it counts even if no popup opens. `time` is
    // sent as its key, such as 'today', whereas `choose` sends the label.
    Dudod.uploadDudodInfo('view_sdd_indicator', { indicator_name: name, time });
    // For 'create_member' and 'today' the user gets a message instead of the popup. The same
    // indicator with another period opens it.
    if (!isCompared(indicator, time)) return Toast.info('今日新会员还在增加，明天可查看对比');
    setType(indicator);
    popup.current?.show();
  };
  // Either a finished load or a `day_type` already in the result is enough to open the settings,
  // so values that are present stay editable while they load again.
  const openSettings = () => {
    // Saving what never came would overwrite the settings that hold.
    if (compared.loaded || compared.result.day_type) return settings.current?.show();
    // A load under way isn't started twice. The settings don't open by themselves when it ends, so
    // the message asks the user to try again.
    if (!compared.loading) loadTarget();
    Toast.info('正在获取对比设置，请稍后再试');
  };
  const openHelp = () => {
    router.open(bossHelpScene);
    Dudod.uploadDudodInfo('view_sdd_helper');
  };

  // The order of the tabs and of the figures is the key order of `salesPeriods` and
  // `salesIndicators`. The casts are needed because `Object.keys` returns plain strings. The
  // chosen tab is disabled, so pressing it again neither reports nor changes anything.
  return (
    <Card
      hideTitle
      shadow={false}
      style={homeCard.card}
      store={sales}
      onReload={() => dispatch(StoreAction.loadStore({ time }))}
      bodyStyle={local.body}
      CardLoadingComponent={<LoadingView />}
      CardHeaderComponent={
        <View style={local.head}>
          <View accessibilityRole="tablist" style={local.periods}>
            {(Object.keys(salesPeriods) as SalesPeriod[]).map((period) => (
              <Pressable
                key={period}
                accessibilityRole="tab"
                accessibilityState={{ selected: period === time }}
                disabled={period === time}
                hitSlop={{ top: 8, bottom: 8 }}
                onPress={() => choose(period)}
                style={[local.period, period === time && local.chosen]}
              >
                <Text style={[local.periodText, period === time && local.chosenText]}>
                  {salesPeriods[period]}
                </Text>
              </Pressable>
            ))}
          </View>
          <IconButton name="help-circle-outline" label="数据说明" onPress={openHelp} />
          <IconButton name="cog" label="对比指标设置" onPress={openSettings} />
        </View>
      }
    >
      <View style={local.figures}>
        {(Object.keys(salesIndicators) as SalesIndicator[]).map((indicator) => (
          <Figure
            key={indicator}
            indicator={indicator}
            time={time}
            sales={sales.result}
            onPress={() => explain(indicator)}
          />
        ))}
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="刷新销售数据"
        disabled={sales.refreshing}
        hitSlop={8}
        onPress={refresh}
        style={({ pressed }) => [local.updated, pressed && styles.pressed]}
      >
        <Text style={local.caption}>
          {sales.refreshing
            ? '正在刷新…'
            : `数据截止 ${Formatter.formatDateTime(sales.result.updated_at, 'MM-DD HH:mm')}`}
        </Text>
        <Glyph name="refresh" size={14} color={Theme.CAPTION_TEXT_COLOR} />
      </Pressable>
      <SalesIndicatorPopup ref={popup} type={type} time={time} result={sales.result} />
      <CompareTargetSettings
        ref={settings}
        target={compared}
        org={org}
        callbackFn={() => {
          // The target is loaded for the next opening of the settings, and the sales because their
          // growth rates aren't computed here.
          loadTarget();
          refresh();
        }}
      />
    </Card>
  );
}

/** New members of a day that isn't over say nothing beside those of a whole one. */
const isCompared = (indicator: SalesIndicator, time: SalesPeriod) =>
  indicator !== 'create_member' || time !== 'today';

interface FigureProps {
  indicator: SalesIndicator;
  time: SalesPeriod;
  /**
   * The whole result is passed, and the figure picks its two fields from it.
   */
  sales: StoreSales;
  onPress: () => void;
}

function Figure({ indicator, time, sales, onPress }: FigureProps) {
  // `figure` and `growth` are names of fields in the sales, not values.
  const { name, figure, growth } = salesIndicators[indicator];
  // null stands for a comparison that isn't made. It is drawn as '-', just like a rate that the
  // sales lack.
  const rate = isCompared(indicator, time) ? sales[growth] : null;
  // A rate of 5 gets a plus sign and -5 brings its own minus. For 0 or null there is no sign,
  // since `Number(null)` is 0.
  const sign = Number(rate) > 0 ? '+' : '';
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        local.figure,
        indicator === 'sales' && local.wide,
        pressed && styles.pressed,
      ]}
    >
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
    </Pressable>
  );
}

/**
 * Growth takes the danger colour and decline the success colour, following the Chinese custom of
 * showing rises in red. A missing rate arrives as 0 or NaN, fails both comparisons and gets the
 * neutral colour.
 */
function growthColor(rate: number): string {
  if (rate > 0) return Theme.DANGER_COLOR;
  return rate < 0 ? Theme.SUCCESS_COLOR : Theme.CAPTION_TEXT_COLOR;
}

interface IconButtonProps {
  name: GlyphName;
  /**
   * Read out by screen readers, because the button shows no text.
   */
  label: string;
  onPress: () => void;
}

const IconButton = ({ name, label, onPress }: IconButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [local.icon, pressed && styles.pressed]}
  >
    <Glyph name={name} size={20} color={Theme.CAPTION_TEXT_COLOR} />
  </Pressable>
);

/**
 * A tab is 28 high and its frame adds 2 above and below, so the frame's radius of 16 is half of
 * its 32 and rounds the ends fully. The automatic margin after the tabs pushes the icons to the
 * right. An icon's box is 40 wide around a glyph of 20, which leaves 10 on each side, and the
 * head's negative margin moves the last one outwards to make up for that space.
 */
const local = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -Theme.PADDING_SM },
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
  icon: { width: 40, height: 44, ...styles.layoutCenterCenter },
  body: { minHeight: 104 },
  figures: { flexDirection: 'row', gap: Theme.H_SPACING_SM, marginTop: Theme.V_SPACING_SM },
  figure: { flex: 1, gap: 4 },
  wide: { flex: 1.4 },
  number: { fontSize: 20, lineHeight: 28, color: Theme.TEXT_COLOR },
  caption: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  updated: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    marginTop: Theme.V_SPACING_MD,
  },
});
