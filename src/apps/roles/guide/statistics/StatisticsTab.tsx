/*
 * Shows the guide's member and sales figures for one period, with links to the lists behind them.
 * One load brings the figures of all periods, and `withValues` picks those of the chosen period at
 * each render, so switching the bar needs no new answer. A second load, `plusConfig`, decides
 * whether the PLUS figure, the poster link and the reward line appear. Pulling down refreshes both
 * loads.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArrowLink } from '#components/buttons/ArrowLink.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { FigureGrid } from '../FigureGrid';
import { type GuideFigure, guideFigures, withValue } from '../figures';
import { GuideFiguresCard } from '../GuideFiguresCard';
import { GuidePeriodBar } from '../GuidePeriodBar';
import { useOpenFigure } from '../open_figure';
import type { GuidePeriod } from '../periods';
import { SalesTip } from '../SalesTip';
import { SharePosterPopup, type SharePosterPopupRef } from './SharePosterPopup';
import { plusConfig, statistics } from './statistics';

const { onlineRegistered, onlineBound, upgraded, registered, pregnant, plus } = guideFigures;
const { orders, buyers, sales, commission } = guideFigures;

/** The guide's members and sales in figures, by period. */
export function StatisticsTab() {
  const { staff } = useLaunch();
  const poster = useRef<SharePosterPopupRef>(null);
  const [period, setPeriod] = useState<GuidePeriod>('today');
  // The query gets a function instead of the period itself, so a change of period doesn't make it
  // a different query. A later refresh still sends the period that is chosen by then.
  const chosenPeriod = useLatestCallback(() => period);
  const figures = useLoaded(statistics, chosenPeriod);
  // `config` is taken out, and the rest describes the load, which is what `pullToRefresh` needs.
  // `config` can be null until an answer has come, hence the `?.` below.
  const { config, ...plusLoad } = useLoaded(plusConfig, {});
  // Made anew with the current period, so a tapped figure opens its list on the period shown in
  // the bar.
  const open = useOpenFigure(period);
  // Joins each figure's definition with its value in the loaded data. For the same figure, 'today'
  // and 'last_month' lead to different values of the same answer.
  const withValues = (chosen: GuideFigure[]) =>
    chosen.map((figure) => withValue(figures.data, period, figure));
  // The figures that every guide sees. PLUS is added at the end, and only if the retailer offers
  // it.
  const memberFigures = [onlineRegistered, onlineBound, upgraded, registered, pregnant];
  // Only the path is passed. It has no '.png' in it, so the popup takes it for a back-end call
  // that describes the poster, not for a picture of a group purchase. The name and number tell the
  // back-end whose poster to make.
  const showPlusPoster = () =>
    poster.current?.show(
      urlAppend('/api/plus_member/configs/recommend_image_qrcode.json', {
        user_name: staff.name,
        no: staff.no,
      }),
    );
  // Both cards get the same `figures`, as they share one load. The reward line is left out when
  // `introduce` is 0, so a retailer that offers PLUS without a reward shows just the poster link.
  return (
    <View style={styles.fill}>
      <GuidePeriodBar period={period} onChoose={setPeriod} color={Theme.CORVAN_PRIMARY_COLOR} />
      <ScrollView refreshControl={pullToRefresh(figures, plusLoad)}>
        <SalesTip period={period} />
        <GuideFiguresCard figures={figures} title="会员" helperId="TONGJI11">
          <FigureGrid
            figures={withValues(config?.plus ? [...memberFigures, plus] : memberFigures)}
            onOpen={open}
          />
          {config?.plus && (
            <View style={local.foot}>
              <ArrowLink text="我要拓PLUS" onPress={showPlusPoster} />
              {config.introduce !== 0 && (
                <Text
                  style={local.reward}
                >{`开通一个会员可获得${formatExactYuan(config.introduce)}元奖励`}</Text>
              )}
            </View>
          )}
        </GuideFiguresCard>
        <GuideFiguresCard figures={figures} title="销售" helperId="TONGJI12">
          <FigureGrid figures={withValues([orders, buyers, sales, commission])} onOpen={open} />
          <View style={local.foot}>
            <ArrowLink
              text="我要找机会"
              onPress={() => Page.jump('/webapps/h5/communication/app.html')}
            />
          </View>
        </GuideFiguresCard>
      </ScrollView>
      <SharePosterPopup ref={poster} />
    </View>
  );
}

const local = StyleSheet.create({
  foot: { alignItems: 'center', paddingBottom: 12 },
  reward: { marginTop: 4, fontSize: 12, lineHeight: 17, color: Theme.CAPTION_TEXT_COLOR },
});
