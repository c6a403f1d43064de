/*
 * Shows a fixed help text about ordering and deferral. The text is kept as data in `sections`, and
 * the screen turns each entry into a card with a heading and its paragraphs, so a change of
 * wording needs no change of layout.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '#components/bars/NavBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';

/**
 * The first string of an entry is its heading and the others are its paragraphs. They also serve
 * as React keys, so headings must differ from each other, and so must the paragraphs within a
 * section. The figures of the example belong together: 500 of new and 300 of old goods make an
 * order of 800, and deferring 300 leaves 500 for the distributor.
 */
const sections: [heading: string, ...paragraphs: string[]][] = [
  [
    '什么是采货台',
    '采货台是门店向经销商采货的交易平台。',
    '采货台支持现金和门店流转金两种支付方式。门店流转金是澄川银行提供的贷款，一般由经销商承担利息。',
  ],
  [
    '什么是月结展期',
    '以前采购的商品没有卖完时，门店可以和经销商约定继续销售或换货，由经销商退还这部分货款，或由经销商贴息延长还款时间。',
    '使用月结展期时，门店先选好要采购的新货，把所有要继续销售的商品一起下单，并填写需要置换的金额。',
    '支付后，经销商收到扣除展期金额后的货款。展期金额由代收公司暂存，并在一个工作日内转入门店的还款账户，用来归还以前的借款，这部分利息仍由经销商承担。支付完成后，可以在订单中查看这笔资金的状态。',
    '注意：只有和一家经销商合作、并由该经销商代收的门店可以使用月结展期。',
  ],
  [
    '怎么做月结展期(示例)',
    '门店要采购 500 元新货，还有 300 元以前采购的商品没有卖完。',
    '1. 把 500 元新货和 300 元旧货一起加入购物车，选择“展期结算”；',
    '2. 在“贴息展期金额”中填写 300 元，提交订单；',
    '3. 经销商审核后，门店使用禾信金支付；',
    '4. 经销商收到 500 元货款（需扣除利息和各项费用），300 元在一个工作日内转入门店的还款账户；',
    '5. 在订单中可以查看展期金额的状态。',
  ],
];

/** Explains the platform and how earlier loans are deferred. */
function HelperScreen() {
  return (
    <View style={styles.fullScreen}>
      <NavBar type="primary" title="采货台说明" />
      <ScrollView contentContainerStyle={local.page}>
        {sections.map(([heading, ...paragraphs]) => (
          <View key={heading} style={local.section}>
            <Text accessibilityRole="header" style={local.heading}>
              {heading}
            </Text>
            {paragraphs.map((paragraph) => (
              <Text key={paragraph} style={local.paragraph}>
                {paragraph}
              </Text>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * `fromBelow` is spread last, so its properties win over any of the same name before it.
 */
export const helperScene = scene({ key: 'helper', screen: HelperScreen, ...fromBelow });

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  section: {
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  heading: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
  paragraph: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
});
