import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { BLUE, blueBar } from '../blue_bar';

interface TipsScreenProps {
  /** The ranking: 0 of the legions, 1 of the shops. */
  type: number;
  /** The metric. */
  metric: string;
}

const tipsOf = (who: string, key: string): [name: string, text: string][] => [
  [`${who}排名`, `${who}目标完成度排名，目标完成度越高，排名越高`],
  [key, `pk赛期间的${key}（不计标准品类为服务类相关品类与服务类不计销售部分，不计退单）`],
  [`目标${key}`, `PK赛设定的门店${key}目标`],
  [`当前实际${key}`, `截止到统计时间，${key}指标实际达成值`],
  [
    '当前时间进度',
    '每日以8点~22点共14个小时计算，活动已经进行的时长/活动总共时长，即 (已进行天数 * 14 + 当天进行小时数) / (总天数 * 14)',
  ],
  [`当前偏差${key}`, `当前实际${key}与当前时间目标${key}之间的差距`],
  [`目标完成度${key}`, `当前实际${key} /${key}指标值`],
  ['当前时间进度目标', '指标值 * 当前时间进度，即到统计时间应当达成的数值'],
  ['全渠道会员升级数', 'PK赛期间在线上或门店注册、绑定的会员人数'],
];

function TipsScreen({ type, metric }: TipsScreenProps) {
  return (
    <ScrollView
      style={styles.navBodyStyle}
      contentContainerStyle={[local.content, styles.safeAreaBottom(Theme.PADDING_LG)]}
    >
      {tipsOf(['军团', '门店'][type] ?? '', metric).map(([name, text]) => (
        <Text key={name} style={local.text}>
          <Text style={local.name}>{name}:&nbsp;</Text>
          {text}
        </Text>
      ))}
    </ScrollView>
  );
}

const tipsScene = scene({
  key: 'Tips',
  title: '指标说明解释',
  screen: TipsScreen,
  ...blueBar,
});

/** Opens the explanation of a ranking's metrics. */
export function TipsButton({ type }: Pick<TipsScreenProps, 'type'>) {
  const router = useRouter();
  return (
    <Touchable
      accessibilityLabel="指标说明"
      hitSlop={12}
      onPress={() => router.open(tipsScene, { type, metric: '实收额' })}
    >
      <Glyph name="help-circle-outline" size={22} color={BLUE} />
    </Touchable>
  );
}

const local = StyleSheet.create({
  content: { padding: Theme.PADDING_LG, gap: Theme.V_SPACING_MD },
  text: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  name: { fontWeight: '600', color: Theme.TEXT_COLOR },
});
