import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface ShareTaskMaskProps {
  /** Brings the last entry of the workbench into view, which the picture lies upon. The same at each draw. */
  onShow: () => void;
  onClose: () => void;
}

/** Introduces the new share tasks. */
export function ShareTaskMask({ onShow, onClose }: ShareTaskMaskProps) {
  useEffect(() => {
    // The cards take a moment to be laid out.
    const timer = setTimeout(onShow, 100);
    return () => clearTimeout(timer);
  }, [onShow]);
  return (
    <View accessibilityViewIsModal style={local.mask}>
      <Text style={local.title}>玩转私域精准营销，数字追踪效果翻倍</Text>
      <Text style={[local.title, local.text]}>“分享任务”功能全新改版</Text>
      <Button
        ghost
        round
        text="知道了"
        color={Theme.WHITE}
        style={local.button}
        onPress={onClose}
      />
      <View style={local.arrow}>
        <Glyph name="arrow-down" size={40} color={Theme.WHITE} />
      </View>
      <View style={local.entry}>
        <Glyph name="share-variant" size={22} color={Theme.WHITE} />
        <Text style={local.entryText}>分享任务</Text>
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  entry: {
    ...styles.layoutRowCenterCenter,
    gap: 6,
    alignSelf: 'flex-end',
    width: '30%',
    height: 49,
    marginRight: 13,
    borderRadius: 4,
    backgroundColor: '#1FA3FF',
  },
  entryText: { fontSize: 12, color: Theme.WHITE },
  arrow: { alignSelf: 'flex-end', marginRight: 52, marginVertical: 12 },
  title: {
    fontSize: 19,
    lineHeight: 30,
    fontWeight: '600',
    textAlign: 'center',
    color: Theme.WHITE,
  },
  text: { fontWeight: '400' },
  button: { width: 124, height: 35, marginTop: 24 },
});
