/*
 * Provides two cards with fixed texts about the systems and the expert guidance, both drawn by one
 * private component that can be folded. The exported cards only supply title and text. Whether a
 * card is open is kept inside it, so opening one leaves the other as it is.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** Shows the first line of a text, and the whole text after a press. */
function IntroCard({ title, text }: { title: string; text: string }) {
  // Starts folded, and is forgotten when the card is unmounted.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={local.title}>{title}</Text>
        <Touchable hitSlop={12} onPress={() => setOpen(!isOpen)} style={local.toggle}>
          <Text style={local.toggleText}>{isOpen ? '收起' : '展开'}</Text>
          <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={BLUE} />
        </Touchable>
      </View>
      <Text numberOfLines={isOpen ? undefined : 1} style={local.text}>
        {text}
      </Text>
    </View>
  );
}

export const ThreeSystemsCard = () => (
  <IntroCard
    title="快速入手三套系统"
    text="岚拓将为您提供三套核心系统，线上线下打通的小程序商城、母婴11年经验积淀的会员精准营销体系、为母婴业态定制的营运提效管理系统。只需提交相关材料，复杂的系统对接全部交给岚拓的技术专家为您一条龙完成。"
  />
);

export const ExpertGuideCard = () => (
  <IntroCard
    title="专家手把手带您入门"
    text="工具虽好，但如何使用？根据企业经营情况，选择您所需要的产品包，两个工作日内，岚拓业务专家将致电您，带您开启栖枫之旅。之后更有按月的经营建议和方案直播，让您无需增加专门后台人员，也可轻松玩转系统，提升销售业绩。"
  />
);

/**
 * The components above may use this constant because they read it only when they render, after the
 * module has been evaluated. `local` reads it at once, so it must stay above the style sheet.
 */
const BLUE = '#517EFF';

const local = StyleSheet.create({
  card: { padding: Theme.PADDING_LG, borderRadius: 8, backgroundColor: Theme.WHITE },
  head: { ...styles.layoutRowSpaceBetweenCenter, marginBottom: Theme.V_SPACING_SM },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '500', color: Theme.TEXT_COLOR },
  toggle: styles.layoutRowStartCenter,
  toggleText: { fontSize: Theme.FONT_SIZE_SM, color: BLUE },
  text: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
