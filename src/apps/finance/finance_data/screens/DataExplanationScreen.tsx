/*
 * Shows fixed text about how the figures are made, with no data to load. Its only logic is
 * leaving: the bar button and the back key share one function, so a usage event precedes either
 * way out.
 */
import { StyleSheet } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useBackKey, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useReport } from '../usage';

/** Explains how the figures of the overview are calculated. */
export function DataExplanationScreen() {
  const router = useRouter();
  const report = useReport();
  const leave = () => {
    // The event tells how long the screen was open.
    report('view_fds_explain_page');
    router.back();
  };
  // The back key would otherwise close the screen without the event, and those visits would be
  // missing from the usage figures.
  useBackKey(leave);
  useSceneBar({ left: <BackButton onPress={leave} /> });
  return (
    <ScrollView style={styles.fullScreen} contentContainerStyle={local.panel}>
      <Text style={local.text}>
        1.
        数据以每个自然月为一期进行统计，会对金额数字四舍五入到一位小数，所以可能和真实数据有一定精度差别。
      </Text>
      <Text style={local.text}>
        2.
        每季度末银行会根据实际用款情况对已有额度的法人评估提额。当期内有新法人获得额度或者老法人获得提额时，金额会显示为"期内提升额度"。
      </Text>
      <Text style={local.text}>
        3.
        对于用款部分，因为一笔订货单可能会由多个法人额度进行支付，所以各个法人的用款笔数之和有可能大于订货单数。
      </Text>
      <Text style={local.text}>
        4. 智慧金融业务采用销后结的出账模式，账单金额为您已售出的垫资商品所对应的借款金额。
      </Text>
      <Text style={local.text}>
        5.
        系统会从每日聚合支付的收单款中扣除账单应付金额。请确保聚合支付流水足以支付账单金额，当出现不足时，平台会对不足部分的金额加收每日
        <Text style={local.rate}>0.5‰</Text>
        的滞纳金。持续回款不足不但会影响您的后续用款，严重时还会导致银行借款逾期从而影响到您的征信。
      </Text>
    </ScrollView>
  );
}

/**
 * The overview screen passes this object straight to `router.open`; the scenes in `root.tsx` name
 * only `home`.
 */
export const dataExplanationScene = scene({
  key: 'help',
  title: '数据说明',
  screen: DataExplanationScreen,
});

/**
 * `panel` styles the scrolled content, not the scroll view, so the white card moves with its text.
 * Its `gap` separates the paragraphs, which therefore need no margins.
 */
const local = StyleSheet.create({
  panel: {
    gap: Theme.PADDING_LG,
    margin: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  text: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  rate: { color: '#FF5D5D' },
});
