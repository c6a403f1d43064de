import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

/** Tells on a picture that the sharer's QR code is added when the picture is saved. */
export const CodeCaption = () => (
  <View pointerEvents="none" style={local.foot}>
    <Text style={local.text}>本图保存后将自动生成您的分享二维码</Text>
  </View>
);

const local = StyleSheet.create({
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: 3,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  text: { fontSize: 10, lineHeight: 14, textAlign: 'center', color: Theme.WHITE },
});
