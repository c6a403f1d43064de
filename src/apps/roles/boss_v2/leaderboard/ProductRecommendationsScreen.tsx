import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Dudod } from '#shell/services/device.ts';
import { Toast } from '#shell/services/toast.ts';

const FEATURE = '销售指标设置';
const MAX_LENGTH = 200;

/** Despite its name, a form for suggestions about the sales targets. */
export function ProductRecommendationsScreen() {
  const router = useRouter();
  const [description, setDescription] = useState('');
  const [isSubmitted, setSubmitted] = useState(false);
  const submit = () => {
    if (!description) return Toast.info('请输入建议内容', 1);
    setSubmitted(true);
    // Suggestions are collected with the usage analytics, which give no answer to wait for.
    Dudod.uploadDudodInfo('submit_feedback', { buz: FEATURE, content: description });
  };
  if (isSubmitted) {
    return (
      <View style={[styles.fullScreen, local.done]}>
        <Glyph name="check-circle" size={64} color={Theme.SUCCESS_COLOR} />
        <Text style={local.doneTitle}>反馈已提交</Text>
        <Text style={local.caption}>感谢您提供的宝贵建议</Text>
        <Button text="关闭" style={local.close} onPress={router.back} />
      </View>
    );
  }
  return (
    <ScrollView style={styles.fullScreen}>
      <View style={local.block}>
        <View style={local.row}>
          <Text style={local.label}>相关功能</Text>
          <Text style={local.feature}>{FEATURE}</Text>
        </View>
        <Text style={local.label}>建议内容</Text>
        <TextInput
          accessibilityLabel="建议内容"
          multiline
          maxLength={MAX_LENGTH}
          placeholder="请填写您的建议，以便我们提供更好的帮助"
          placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
          value={description}
          onChangeText={setDescription}
          style={local.input}
        />
        <Text style={[local.caption, local.count]}>
          {description.length}/{MAX_LENGTH}
        </Text>
      </View>
      <Button text="提交" color={Theme.CORVAN_DEPUTY_COLOR} style={local.submit} onPress={submit} />
    </ScrollView>
  );
}

export const suggestionScene = scene({
  key: 'productRecommendations',
  title: '产品建议',
  screen: ProductRecommendationsScreen,
  navBarStyle: { backgroundColor: Theme.WHITE },
  titleStyle: { color: Theme.TEXT_COLOR },
  left: <BackButton color={Theme.TEXT_COLOR} />,
});

const local = StyleSheet.create({
  block: {
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  row: { ...styles.layoutRowSpaceBetweenCenter, marginBottom: Theme.PADDING_LG },
  label: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  feature: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  input: {
    height: 140,
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderRadius: 6,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    textAlignVertical: 'top',
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
  count: { marginTop: Theme.PADDING_SM, textAlign: 'right' },
  caption: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  submit: { margin: Theme.PADDING_LG },
  done: { alignItems: 'center', paddingTop: 80, gap: Theme.PADDING_MD },
  doneTitle: { fontSize: Theme.HEADING_FONT_SIZE, fontWeight: '600', color: Theme.TEXT_COLOR },
  close: { width: 160, marginTop: Theme.PADDING_LG },
});
