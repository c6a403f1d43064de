/*
 * Shows fixed help texts as cards with bulleted lines, opened from the button in the bar of the
 * home screen.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';

/**
 * The head is optional, and a card without one starts with its bullets. The text of a line is also
 * its React key, so no line may occur twice in a card. The cards are keyed by index, which works
 * because this list never changes.
 */
const cards = [
  {
    lines: [
      '代开PLUS会员解决老人不会操作',
      '网络信号差时消费者无法直接开通PLUS会员',
      '线下特殊场景由门店导购代开PLUS会员',
    ],
  },
  {
    head: '代开PLUS会员当场可以使用，默认的PLUS推荐人为代开的导购',
    lines: [
      '该消费者已是商城全渠道数字会员，该情况点击“代开PLUS会员”',
      '该消费者是门店会员，但未升级为商城全渠道数字会员，该情况点击‘升级并代开PLUS会员‘按钮，将消费者升级为本门店的商城数字会员并且升级为PLUS',
    ],
  },
];

/** Explains when staff open PLUS for a customer. */
export const PlusHelpScreen = () => (
  <ScrollView
    style={styles.navBodyStyle}
    contentContainerStyle={[local.page, styles.safeAreaBottom(12)]}
  >
    {cards.map(({ head, lines }, index) => (
      <View key={index} style={local.card}>
        {!!head && <Text style={local.text}>{head}</Text>}
        {lines.map((line) => (
          <View key={line} style={local.line}>
            <View style={local.bullet} />
            <Text style={[local.text, styles.fill]}>{line}</Text>
          </View>
        ))}
      </View>
    ))}
  </ScrollView>
);

export const plusHelpScene = scene({ key: 'helper', title: '帮助', screen: PlusHelpScreen });

/**
 * The bullet is centred on the first line of text: (22 - 5) / 2 = 8.5 for `marginTop`. A change of
 * `lineHeight` or of the bullet's height needs a new value.
 */
const local = StyleSheet.create({
  page: { gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  card: { gap: 8, padding: 16, borderRadius: 8, backgroundColor: Theme.WHITE },
  line: { flexDirection: 'row', gap: 8 },
  bullet: {
    width: 5,
    height: 5,
    marginTop: 8.5,
    borderRadius: 2.5,
    backgroundColor: Theme.DEPUTY_COLOR,
  },
  text: { fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
});
