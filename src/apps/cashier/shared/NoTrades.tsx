/*
 * Shows an icon above a short text in place of a list that has no entries.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { TradeIcons } from './TradeIcons';

export const NoTrades = ({ text = '无交易数据' }: { text?: string }) => (
  <View style={local.page}>
    <TradeIcons.Empty size={110} color="#999" />
    <Text style={local.text}>{text}</Text>
  </View>
);

/**
 * `minHeight` keeps room for the icon where the parent leaves `flex: 1` no height to fill.
 */
const local = StyleSheet.create({
  page: { ...styles.layoutCenterCenter, flex: 1, minHeight: 300 },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
});
