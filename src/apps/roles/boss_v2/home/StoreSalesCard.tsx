/*
 * Shows sales figures for a chosen period and lets the user refresh them or change what they are
 * compared with. The period is local state and a parameter of the sales load, so another tab leads
 * to another load. The comparison settings live in a store slice, which this card loads itself and
 * hands to the popup. After a save both are fetched again, as the figures depend on the settings.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { bossHelpScene } from '#apps/roles/boss_home/BossHelpScreen.tsx';
import { SalesFigures, SalesPeriodTabs } from '#apps/roles/boss_home/SalesFigures.tsx';
import { homeCardStyles } from '#apps/roles/home_card_styles.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { TargetAction } from '#features/boss_home/home_actions.ts';
import {
  type SalesIndicator,
  type SalesPeriod,
  salesIndicators,
  salesPeriods,
} from '#features/boss_home/SalesIndicatorPopup.tsx';
import { totalSales } from '#features/boss_home/store_sales.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Dudod } from '#shell/services/device.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { CompareTargetSettings } from './CompareTargetSettings';
import { target } from './compare_target';

/** Shows the sales of all shops in a period, compared with an earlier one. */
export function StoreSalesCard() {
  const { org } = useLaunch().staff;
  const dispatch = useDispatch();
  const router = useRouter();
  const [time, setTime] = useState<SalesPeriod>('today');
  const settingsPopup = useRef<PopupRef>(null);

  const sales = useLoaded(totalSales, { time });
  // Reads the slice only; `loadSettings` below fills it.
  const settings = useSlice(target);
  // `void` drops the result of the dispatch, so callers learn the outcome from `settings`.
  const loadSettings = () =>
    void dispatch(TargetAction.loadTarget({ params: { org_code: org.code } }));
  useLoad(loadSettings);

  // The state keeps the key of the period, while the event carries its entry in `salesPeriods`.
  const choose = (period: SalesPeriod) => {
    setTime(period);
    Dudod.uploadDudodInfo('select_sdd_time', { time: salesPeriods[period] });
  };
  const reportIndicator = (indicator: SalesIndicator) => {
    const { name } = salesIndicators[indicator];
    Dudod.uploadDudodInfo('view_sdd_indicator', { indicator_name: name, time });
  };
  const openSettings = () => {
    // Without the loaded settings the form would save empty ones. After a failed save they are still there, although
    // `loaded` is false.
    const hasSettings = settings.loaded || !!settings.result.day_type;
    // Opens the popup at once, which copies `settings.result` at that moment.
    if (hasSettings) return settingsPopup.current?.show();
    // Starts a load only if none is running, for example after the first one failed. The message
    // appears in both cases, and the popup doesn't open by itself later: the user has to press
    // again.
    if (!settings.loading) loadSettings();
    Toast.info('正在获取对比设置，请稍后再试');
  };
  const openHelp = () => {
    router.open(bossHelpScene);
    Dudod.uploadDudodInfo('view_sdd_helper');
  };

  // The refresh line is disabled during a refresh, so repeated taps don't start more. Its text is
  // the time of the data, or "-" if that formats to nothing. The settings popup is a child of the
  // card, but its own ref controls when it is visible.
  return (
    <Card
      hideTitle
      shadow={false}
      style={homeCardStyles.card}
      store={sales}
      onReload={sales.reload}
      bodyStyle={local.body}
      CardLoadingComponent={<LoadingView />}
      CardHeaderComponent={
        <View style={local.head}>
          <SalesPeriodTabs time={time} onChoose={choose} />
          <IconButton name="help-circle-outline" label="数据说明" onPress={openHelp} />
          <IconButton name="cog" label="对比指标设置" onPress={openSettings} />
        </View>
      }
    >
      <SalesFigures time={time} sales={sales.result} onPressFigure={reportIndicator} />
      <Touchable
        accessibilityLabel="刷新销售数据"
        disabled={sales.refreshing}
        hitSlop={8}
        onPress={sales.refresh}
        style={local.updated}
      >
        <Text style={local.caption}>
          {sales.refreshing
            ? '正在刷新…'
            : `数据截止 ${Formatter.formatDateTime(sales.result.updated_at, 'MM-DD HH:mm') || '-'}`}
        </Text>
        <Glyph name="refresh" size={14} color={Theme.CAPTION_TEXT_COLOR} />
      </Touchable>
      <CompareTargetSettings
        ref={settingsPopup}
        target={settings}
        callbackFn={() => {
          // The slice is loaded again so that the next opening of the popup starts from what was
          // stored.
          loadSettings();
          sales.refresh();
        }}
      />
    </Card>
  );
}

/**
 * `label` is needed because the button shows a glyph without text, and screen readers would have
 * nothing to read out.
 */
interface IconButtonProps {
  name: GlyphName;
  label: string;
  onPress: () => void;
}

/**
 * The glyph measures 20 points, but the pressable box around it is 40 by 44, which makes it easier
 * to hit.
 */
const IconButton = ({ name, label, onPress }: IconButtonProps) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={local.icon}>
    <Glyph name={name} size={20} color={Theme.CAPTION_TEXT_COLOR} />
  </Touchable>
);

/**
 * The negative margin moves the header's icons outward, to make up for the blank space inside the
 * last button's box. The minimum height keeps the body from collapsing when it has little content.
 */
const local = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -Theme.PADDING_SM },
  icon: { width: 40, height: 44, ...styles.layoutCenterCenter },
  body: { minHeight: 104 },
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
