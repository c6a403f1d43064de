/*
 * Draws one training video as a card with its name, a snapshot to tap, its length and its
 * description. The card keeps no state and reports a tap through `onPlay`, leaving the choice of a
 * screen to the caller.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { TrainVideo } from '../store/records';

interface TrainVideoCardProps {
  video: TrainVideo;
  onPlay: () => void;
}

/**
 * The duration is compared with null, so a length of 0 still shows as "0". The description is
 * turned into a boolean first, because React Native doesn't accept a bare empty string outside a
 * `Text`.
 */
export const TrainVideoCard = ({ video, onPlay }: TrainVideoCardProps) => (
  <View style={local.card}>
    <View style={local.head}>
      <View style={local.mark} />
      <Text numberOfLines={1} style={local.name}>
        {video.name}
      </Text>
    </View>
    <Touchable accessibilityLabel={`播放${video.name}`} onPress={onPlay}>
      <Image source={{ uri: video.snapshot_url }} resizeMode="cover" style={local.picture} />
      <View style={local.shade}>
        <Glyph name="play-circle-outline" size={56} color={Theme.WHITE} />
      </View>
      {video.duration != null && (
        <Text style={local.duration}>{formatDuration(video.duration)}</Text>
      )}
    </Touchable>
    {!!video.description && (
      <Text numberOfLines={3} style={local.description}>
        {video.description}
      </Text>
    )}
  </View>
);

/** Formats 3725 seconds as "1小时2分5秒". */
export function formatDuration(seconds: number): string {
  // Each unit takes what the larger one leaves: 3725 / 3600 gives 1 hour, the remaining 125 / 60
  // gives 2 minutes, and 3725 % 60 gives 5 seconds.
  const parts: [number, string][] = [
    [Math.floor(seconds / 3600), '小时'],
    [Math.floor((seconds % 3600) / 60), '分'],
    [seconds % 60, '秒'],
  ];
  // Units of zero are dropped, so 3605 reads "1小时5秒". If all are zero the joined text is empty and
  // "0" takes its place.
  return parts.map(([count, unit]) => (count > 0 ? count + unit : '')).join('') || '0';
}

/**
 * The shade fills the touch area over the picture. The duration is rendered after it, so it lies
 * on top and isn't dimmed.
 */
const local = StyleSheet.create({
  card: {
    marginTop: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, height: 44 },
  mark: { width: 4, height: 16, borderRadius: 2, backgroundColor: Theme.PRIMARY_COLOR },
  name: { flex: 1, fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
  picture: { width: '100%', height: 200, backgroundColor: Theme.GRAY_4 },
  shade: {
    ...styles.layoutCenterCenter,
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  duration: {
    position: 'absolute',
    right: Theme.PADDING_SM,
    bottom: Theme.PADDING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.WHITE,
  },
  description: {
    marginTop: Theme.PADDING_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
});
