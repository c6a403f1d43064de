/*
 * Shows how to find the order number in two steps with sample pictures, then leads on to the
 * refund scene. The picture ids come from one comma-separated setting and become a single list,
 * from which each row draws a fixed slice. A tap keeps the position in the whole list, because the
 * enlarged view receives the whole list too.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { refundScene } from '#apps/cashier/shared/refund/RefundScreen.tsx';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ImageShow } from '#components/picture/ImageShow.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { contentAddress } from '#shell/services/content.ts';

/** Explains where customers find the order number that a refund needs. */
function RefundExplainScreen() {
  const router = useRouter();
  // Null means that no picture is enlarged. Position 0 is the first picture, so the check below
  // must compare with null and not test for a truthy value.
  const [enlargedIndex, setEnlargedIndex] = useState<number | null>(null);
  const closePicture = () => setEnlargedIndex(null);
  // Five pictures for WeChat, three for Alipay, and two that show the order number.
  const pictures = Settings.refundPictures
    .split(',')
    .filter(Boolean)
    .map((id) => ({ url: contentAddress(Settings.contentHost, id) }));
  /** Draws the pictures from index `from` up to, but without, `to`. */
  const drawPictures = (from: number, to: number) => (
    <View style={local.row}>
      {pictures.slice(from, to).map(({ url }, index) => (
        <Touchable
          key={index}
          accessibilityRole="imagebutton"
          accessibilityLabel={`示例图${from + index + 1}`}
          onPress={() => setEnlargedIndex(from + index)}
          style={local.frame}
        >
          <Image source={{ uri: url }} resizeMode="contain" style={local.picture} />
        </Touchable>
      ))}
    </View>
  );
  // The order of the ids in the setting decides which text a picture stands under: positions 0 to
  // 4, 5 to 7, then 8 and 9. A shorter list doesn't fail: with seven ids the second row has two
  // pictures and the third has none. In the third row the first label counts 8 + 0 + 1 = 9.
  return (
    <View style={local.page}>
      <ScrollView contentContainerStyle={local.content}>
        <Text style={local.text}>1、请让顾客出示微信/支付宝的付款详情页</Text>
        <Text style={local.path}>
          微信支付查看付款详情页路径：微信‘我的’ -&gt; ‘支付’ -&gt; ‘钱包’ -&gt;
          页面右上角‘账单’-&gt;点击对应的支付记录
        </Text>
        {drawPictures(0, 5)}
        <Text style={local.path}>
          {'支付宝支付查看付款详情页路径：支付宝‘我的’ ->  ‘账单’ ->  点击对应的支付记录'}
        </Text>
        {drawPictures(5, 8)}
        <Text style={local.text}>
          2、点击<Text style={local.name}>开始退款</Text>
          ，输入顾客付款详情页上面的商家订单号(付款详情页有商家订单号条形码时可以直接扫码，商家订单号位置见下图所示)
        </Text>
        {drawPictures(8, 10)}
      </ScrollView>
      <ActionBar border>
        <Button
          round
          color={Theme.DEPUTY_COLOR}
          text="开始退款"
          onPress={() => router.open(refundScene, { title: '开始退款' })}
        />
      </ActionBar>
      {enlargedIndex !== null && (
        <ImageShow images={pictures} imgIndex={enlargedIndex} visibleImgView={closePicture} />
      )}
    </View>
  );
}

/**
 * The screen itself isn't exported, so other code reaches it through this scene.
 */
export const refundExplainScene = scene({
  key: 'refundExplain',
  title: '退款说明',
  screen: RefundExplainScreen,
});

/**
 * Spread into both `text` and `path` below, so a change here alters the steps and the grey paths
 * alike.
 */
const text = { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 22 };

/**
 * The frames share a row equally, and each picture fills its frame's width. The ratio of 0.5 makes
 * it twice as high as wide, such as 60 by 120, so the height is known before the image has loaded.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_LG },
  text: { ...text, color: Theme.TEXT_COLOR },
  path: { ...text, color: Theme.CAPTION_TEXT_COLOR },
  name: { color: Theme.PRIMARY_COLOR, textDecorationLine: 'underline' },
  row: { flexDirection: 'row', gap: Theme.PADDING_SM },
  frame: { flex: 1 },
  picture: { width: '100%', aspectRatio: 0.5, backgroundColor: Theme.GRAY_1 },
});
