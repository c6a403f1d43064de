/*
 * Holds the help texts for the payment screens and the title bar button that opens them. Other
 * screens place only `HelpButton`, which opens the scene itself.
 */
import { HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';

/**
 * The texts quote labels that other screens draw, such as “核实交易状态” and “小票未找到”, so a label and its
 * mention here must change together.
 */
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

const TradeHelpScreen = () => <HelpTopicPage title="帮助说明" sections={sections} numbered />;

/**
 * Sets no title of its own, as the page component receives one.
 */
export const helperScene = scene({
  key: 'helper',
  screen: TradeHelpScreen,
  ...fromBelow,
});

/** The help button in the title bar. */
export function HelpButton() {
  const router = useRouter();
  return (
    <NavBarButton accessibilityLabel="帮助" onPress={() => router.open(helperScene)}>
      <Glyph name="help-circle" size={22} />
    </NavBarButton>
  );
}
