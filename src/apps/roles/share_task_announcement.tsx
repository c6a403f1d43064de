import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** Announces the redesigned share tasks, in white text for a dark mask. */
export const ShareTaskAnnouncement = ({ onClose }: { onClose: () => void }) => (
  <>
    <Text numberOfLines={1} adjustsFontSizeToFit style={local.title}>
      玩转私域精准营销，数字追踪效果翻倍
    </Text>
    <Text style={[local.title, local.text]}>“分享任务”功能全新改版</Text>
    <Button ghost round text="知道了" color={Theme.WHITE} style={local.button} onPress={onClose} />
  </>
);

/** A copy of the workbench entry of the share tasks, to show users where to find it. */
export const ShareTaskEntryReplica = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[local.entry, style]}>
    <Glyph name="share-variant" size={22} color={Theme.WHITE} />
    <Text style={local.entryText}>分享任务</Text>
  </View>
);

const local = StyleSheet.create({
  title: {
    paddingHorizontal: Theme.PADDING_MD,
    fontSize: 19,
    lineHeight: 30,
    fontWeight: '600',
    textAlign: 'center',
    color: Theme.WHITE,
  },
  text: { fontWeight: '400' },
  button: { width: 124, height: 35, marginVertical: 24 },
  entry: {
    ...styles.layoutRowCenterCenter,
    gap: 6,
    borderRadius: 4,
    backgroundColor: '#1FA3FF',
  },
  entryText: { fontSize: 12, color: Theme.WHITE },
});
