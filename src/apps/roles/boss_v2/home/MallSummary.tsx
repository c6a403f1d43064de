import { StyleSheet, View } from 'react-native';
import { Swiper } from '#components/picture/Swiper.tsx';
import { Text } from '#components/text/Text.tsx';
import { mallSales } from '#features/boss_home/home_figures.ts';
import type { MallSales } from '#features/boss_home/store_sales.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';

/** Alternates between the sales of the online mall today and yesterday. */
export function MallSummary() {
  const { loading, result } = useLoaded(mallSales, {});
  const { today, yesterday } = result;
  // The empty line keeps the cards below from moving when the figures arrive.
  if (!today) return loading ? <View style={local.line} /> : null;
  return (
    <Swiper
      vertical
      height={LINE_HEIGHT}
      autoplay
      autoplayTimeout={5}
      showsPagination={false}
      style={local.lines}
    >
      {/* The wording differs in one character: 献上 today, 线上 yesterday. */}
      <Line day="今日" salesText="带来献上销售" {...today} />
      {yesterday && <Line day="昨日" salesText="带来线上销售" {...yesterday} />}
    </Swiper>
  );
}

interface LineProps extends MallSales {
  day: string;
  salesText: string;
}

const Line = ({ day, salesText, uv, total_sales }: LineProps) => (
  <View style={local.line}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={local.text}>
      {day}
      {uv ?? '-'}会员访问商城，{salesText}
      {Formatter.toThousands(total_sales)}元
    </Text>
  </View>
);

const LINE_HEIGHT = 32;

const local = StyleSheet.create({
  lines: { marginHorizontal: Theme.PADDING_MD },
  line: { height: LINE_HEIGHT, justifyContent: 'center' },
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.WHITE },
});
