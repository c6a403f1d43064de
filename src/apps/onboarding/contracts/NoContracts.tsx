/*
 * Fills the place of an empty list with a large icon and a short text, for the current contracts
 * and the void ones alike.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

export const NoContracts = () => (
  <View style={local.place}>
    <Glyph name="text-box-remove-outline" size={142} color={Theme.GRAY_4} />
    <Text style={local.text}>暂无记录</Text>
  </View>
);

/**
 * `flex: 1` claims the free height, and the keys after the spread win over its own.
 */
const local = StyleSheet.create({
  place: { ...styles.layoutCenterCenter, flex: 1, gap: Theme.PADDING_MD },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
});
