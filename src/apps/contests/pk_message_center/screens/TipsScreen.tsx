/*
 * Explains the terms used in the contest rankings. A ranking places the button and passes its
 * level, the button opens the scene with that level, and the screen turns it into the name put
 * before the first term. The scene is not exported, so the button is the way in for other modules.
 */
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

interface TipsProps {
  /** 0 explains the ranking of the legions, 1 of the shops, 2 of the guides. */
  level: number;
}

/**
 * Only the first entry depends on the level. The terms also serve as React keys, so they must
 * differ from each other. By the progress formula, 2 full days and 7 hours of a 7-day contest give
 * (2 * 14 + 7) / (7 * 14), about 36%.
 */
const tipsFor = (levelName: string): [term: string, explanation: string][] => [
  [`${levelName}排名`, `${levelName}目标完成度排名，目标完成度越高，排名越高`],
  ['实收额', 'pk赛期间的实收额（不计标准品类为服务类相关品类与服务类不计销售部分，不计退单）'],
  ['目标实收额', 'PK赛设定的门店实收额目标'],
  ['当前实际实收额', '截止到统计时间，实收额指标实际达成值'],
  [
    '当前时间进度',
    '每日以8点~22点共14个小时计算，活动已经进行的时长/活动总共时长，即 (已进行天数 * 14 + 当天进行小时数) / (总天数 * 14)',
  ],
  ['当前偏差实收额', '当前实际实收额与当前时间目标实收额之间的差距'],
  ['目标完成度实收额', '当前实际实收额 /实收额指标值'],
  ['当前时间进度目标', '指标值 * 当前时间进度，即到统计时间应当达成的数值'],
  ['全渠道会员升级数', 'PK赛期间在线上或门店注册、绑定的会员人数'],
];

function TipsScreen({ level }: TipsProps) {
  // The ranking of the guides is just called "排名".
  const levelName = ['军团', '门店'][level] ?? '';
  return (
    <ScrollView
      style={styles.navBodyStyle}
      contentContainerStyle={[local.content, styles.safeAreaBottom(Theme.PADDING_LG)]}
    >
      {tipsFor(levelName).map(([term, explanation]) => (
        <Text key={term} style={local.text}>
          <Text style={local.term}>{term}:&nbsp;</Text>
          {explanation}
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
export function TipsButton({ level }: TipsProps) {
  const router = useRouter();
  // The icon is only 22 wide, and `hitSlop` adds 12 on each side, so a touch within about 46
  // counts.
  return (
    <Touchable
      accessibilityLabel="指标说明"
      hitSlop={12}
      onPress={() => router.open(tipsScene, { level })}
    >
      <Glyph name="help-circle-outline" size={22} color={BLUE} />
    </Touchable>
  );
}

const local = StyleSheet.create({
  content: { padding: Theme.PADDING_LG, gap: Theme.V_SPACING_MD },
  text: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  term: { fontWeight: '600', color: Theme.TEXT_COLOR },
});
