/*
 * Reads the item's `detail` through `circleReport` and draws it in three parts: a chart of the
 * visits per day, a line with yesterday's comments, and tiles that pair a figure with its change
 * from the month before. In a tile the sign of the change picks the arrow, the color and the
 * spoken label, while the number itself is shown without a sign. The component dispatches nothing;
 * finishing or skipping the item is left to `ItemCard`.
 */
import dayjs from 'dayjs';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { LineChart } from '#components/charts/LineChart.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { type CircleFigure, circleReport } from '#features/routine_tasks/task_record.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import { readValue } from '#store/answer.ts';
import { ItemCard, type TaskItemProps } from './ItemCard';

const help = [
  '用您的手机登录微商城，在商城首页最下方的“亲子”入口进入，点击“妈妈圈”，即可进入企业圈子。选择并进入您管理的门店圈子后，可以在您的圈子中：',
  '1、发布门店最新活动、低价商品、热门话题...',
  '2、查看粉丝会员的留言、评论、点赞...',
].join('\n');

const showHelp = () => Notification.alert({ title: '如何管理', message: help, okText: '确认' });

/**
 * Title and field of each tile, in display order. `as const` keeps the field names as literal
 * types, without which `detail[field]` would not type-check.
 */
const tiles = [
  ['新增粉丝', 'new_user'],
  ['本月发布', 'publish'],
  ['日均访问数', 'DAU'],
  ['企业活跃度排行', 'rank'],
  ['日均评论数', 'DAC'],
  ['日均点赞数', 'DAL'],
] as const;

/** Width of a day in the chart. A month is wider than a phone, so the chart scrolls. */
const DAY_WIDTH = 15;

/** The figures of the shop's online community of members. */
export function CircleReport(props: TaskItemProps<'circle_report'>) {
  // The hook renders the card again when the window changes, for example on rotation, so the
  // chart's minimum width follows.
  const { width: screenWidth } = useWindowDimensions();
  const detail = readValue(circleReport, props.item.detail);
  // `message` holds a number of comments, not a text, hence the new name.
  const { DUV: days, message: commentCount } = detail;
  // The chart takes the larger of two widths. With 30 days it needs 30 * 15 = 450, which on a
  // screen 390 wide beats 390 - 24 = 366, so it scrolls. With 10 days it would need just 150 and
  // is stretched to 366. Daily values lose their decimals: 12.7 is plotted as 12.
  return (
    <ItemCard {...props}>
      <View style={local.line}>
        <View style={local.legend} />
        <Text style={local.text}>日访问量</Text>
      </View>
      <LineChart
        points={days.map(({ the_date, dau }) => ({
          label: dayjs(the_date).format('M.D'),
          value: Math.trunc(dau),
        }))}
        width={Math.max(days.length * DAY_WIDTH, screenWidth - 24)}
        color="#E7BA5A"
        style={local.chart}
      />
      <View style={[local.line, local.message]}>
        <Glyph name="alert-circle" size={18} color={Theme.DANGER_COLOR} />
        <Text style={local.text}>
          您昨日收到了<Text style={local.comments}> {commentCount} </Text>条评论
        </Text>
      </View>
      <View style={local.tiles}>
        {tiles.map(([title, field]) => (
          <Tile key={field} title={title} figure={detail[field]} isRank={field === 'rank'} />
        ))}
      </View>
      <Text style={local.note}>以上提升／下降均为环比上月数据</Text>
      <Touchable hitSlop={10} onPress={showHelp} style={[local.line, local.help]}>
        <Glyph name="help-circle" size={18} color={Theme.DEPUTY_COLOR} />
        <Text style={local.helpText}>如何管理</Text>
      </Touchable>
    </ItemCard>
  );
}

interface TileProps {
  title: string;
  figure: CircleFigure;
  /** Shows the change as a number of ranks instead of a percentage. */
  isRank: boolean;
}

function Tile({ title, figure: { count, variance }, isRank }: TileProps) {
  // A rank changes by whole places, so -3 is shown as 3. The other changes are fractions: -0.29 is
  // shown as 29%. `Math.abs` drops the sign because the arrow already tells the direction.
  const change = isRank ? Math.abs(variance) : `${wholePercent(Math.abs(variance))}%`;
  // Only values below zero count as down; 0 takes the other branch.
  const isDown = variance < 0;
  const color = isDown ? '#cc9941' : '#c51d63';
  // A screen reader can't convey the arrow or its color, so the `View` around the glyph is made
  // accessible and names the direction.
  return (
    <View style={local.tile}>
      <Text style={local.text}>{title}</Text>
      <View style={local.line}>
        <Text style={local.count}>{count}</Text>
        <View accessible accessibilityLabel={isDown ? '下降' : '提升'}>
          <Glyph name={isDown ? 'arrow-down' : 'arrow-up'} size={16} color={color} />
        </View>
        <Text style={{ fontSize: 13, color }}>{change}</Text>
      </View>
    </View>
  );
}

/** Cuts off the decimals. `toPrecision` first repairs products such as 0.29 * 100 = 28.999999999999996. */
const wholePercent = (rate: number) => Math.trunc(Number((rate * 100).toPrecision(12)));

/**
 * Must stand before `local`, which spreads it as soon as the module is loaded.
 */
const hairline = { borderColor: Theme.BORDER_COLOR, borderTopWidth: StyleSheet.hairlineWidth };
/**
 * `chart` cancels the `PADDING_MD` that `ItemCard` puts around its body, so that the chart reaches
 * the card's edges; the two values have to change together. `tiles` sets a `rowGap` only: two
 * tiles of 50% fill a row, and a gap between them would push the second onto the next line.
 */
const local = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  legend: { width: 14, height: 10, borderRadius: 2, backgroundColor: '#ffc107' },
  text: { fontSize: 13, color: '#4D4D4D' },
  chart: { marginHorizontal: -Theme.PADDING_MD },
  message: { ...hairline, borderBottomWidth: StyleSheet.hairlineWidth, paddingVertical: 8 },
  comments: { fontWeight: '700', color: Theme.DANGER_COLOR },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Theme.PADDING_MD },
  tile: { width: '50%', gap: 4 },
  count: { fontSize: 22, fontWeight: '700', color: '#158efe' },
  note: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  help: { alignSelf: 'flex-start' },
  helpText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
});
