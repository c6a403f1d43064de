import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Glyph } from '../../../../components/Glyph';
import { NavBarButton } from '../../../../components/NavBarButton';
import { StatusBarOn } from '../../../../components/StatusBarOn';
import { Text } from '../../../../components/Text';
import { styles } from '../../../../shell/common/styles';
import { Theme } from '../../../../shell/common/theme';
import { useRouter } from '../../../../shell/router/hooks';
import { scene } from '../../../../shell/router/router';
import { useLeave } from '../../use_leave';

const sections = [
  {
    title: '收款报表',
    contents: [
      '累计聚合收款是所选门店在该时段内支付成功的金额，不含已退款的交易。',
      '交易笔数包含该时段内的全部交易，点击可查看明细。',
      '点击右侧的“···”，可将该时段的账单发送到微信。',
    ],
  },
  {
    title: '收款失败',
    contents: [
      '点击“收款失败”的笔数，可查看这些交易。',
      '顾客已付款而交易显示失败时，请点击“核实交易状态”，以支付平台的结果为准。',
    ],
  },
  {
    title: '小票匹配',
    contents: [
      '红色的小票号表示付款金额与小票金额不一致，请打开核对。',
      '显示“小票未找到”的交易，请打开后选择对应的小票，或输入小票号查找。',
    ],
  },
];

function TradeHelpScreen() {
  const leave = useLeave();
  return (
    <View style={local.page}>
      <StatusBarOn color={Theme.PRIMARY_COLOR} />
      <View style={styles.titleBarStyle}>
        <Text accessibilityRole="header" style={styles.titleBarLabelStyle}>
          帮助说明
        </Text>
        <View />
        <Pressable
          accessibilityRole="button"
          onPress={() => leave()}
          style={({ pressed }) => [styles.titleBarButtonStyle, pressed && styles.pressed]}
        >
          <Text style={styles.titleBarButtonTextStyle}>关闭</Text>
        </Pressable>
      </View>
      <ScrollView contentContainerStyle={local.content}>
        {sections.map(({ title, contents }) => (
          <View key={title}>
            <Text style={local.title}>{title}</Text>
            {contents.map((content, index) => (
              <View key={content} style={local.line}>
                <Text style={local.number}>{index + 1}.</Text>
                <Text style={local.text}>{content}</Text>
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

export const helperScene = scene({
  key: 'helper',
  screen: TradeHelpScreen,
  hideNavBar: true,
  fromBelow: true,
  swipeBack: false,
});

/** Stands in the bar of every screen of the report. */
export function HelpButton() {
  const router = useRouter();
  return (
    <NavBarButton accessibilityLabel="帮助" onPress={() => router.open(helperScene)}>
      <Glyph name="question-circle" size={22} />
    </NavBarButton>
  );
}

const text = { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR };

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { padding: Theme.PADDING_LG, gap: Theme.PADDING_LG, paddingBottom: 40 },
  title: {
    marginBottom: Theme.PADDING_SM,
    paddingBottom: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
  },
  line: { flexDirection: 'row', paddingVertical: 2 },
  number: { ...text, width: 20 },
  text: { ...text, flex: 1 },
});
