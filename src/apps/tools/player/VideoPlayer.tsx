import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Video, type VideoRef } from 'react-native-video';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { durationText } from '#shell/common/duration_text.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Slider } from './Slider';

/** Time until the controls are hidden after a touch, in milliseconds. */
const CONTROLS_TIME = 15_000;

interface VideoPlayerProps {
  address: string;
  isHeld: boolean;
  /** Called when the video has ended or can't be played, or when the user goes back. */
  onEnd: () => void;
}

/** A video with controls that fills its parent. */
export function VideoPlayer({ address, isHeld, onEnd }: VideoPlayerProps) {
  const video = useRef<VideoRef>(null);
  const [isPaused, setPaused] = useState(false);
  const [volume, setVolume] = useState(1);
  const [length, setLength] = useState(0);
  const [time, setTime] = useState(0);
  // Position of the finger on the slider. The video jumps there when the finger is lifted.
  const [held, setHeld] = useState<number | null>(null);
  const [touchedAt, setTouchedAt] = useState<number | null>(0);
  useEffect(() => {
    if (touchedAt === null) return;
    const timer = setTimeout(() => setTouchedAt(null), CONTROLS_TIME);
    return () => clearTimeout(timer);
  }, [touchedAt]);

  const seek = (share: number) => {
    setHeld(null);
    if (!length) return;
    if (share === 1) return onEnd();
    setTime(share * length);
    video.current?.seek(share * length);
  };
  const shown = held === null ? time : held * length;
  return (
    <View
      style={styles.fill}
      onStartShouldSetResponderCapture={() => {
        setTouchedAt((last) => last && Date.now());
        return false;
      }}
    >
      <Video
        ref={video}
        source={{ uri: address }}
        paused={isPaused || isHeld}
        volume={volume}
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
        onLoad={({ duration }) => setLength(duration)}
        onProgress={({ currentTime }) => setTime(currentTime)}
        onEnd={onEnd}
        onError={onEnd}
      />
      {!length && (
        <ActivityIndicator size="large" color={Theme.WHITE} style={StyleSheet.absoluteFill} />
      )}
      <Touchable
        accessibilityLabel={touchedAt === null ? '显示控制栏' : '隐藏控制栏'}
        style={StyleSheet.absoluteFill}
        pressedStyle={null}
        onPress={() => setTouchedAt((last) => (last === null ? Date.now() : null))}
      />
      {touchedAt !== null && (
        <>
          <View style={[local.bar, local.top, styles.safeAreaInsetTop]}>
            <IconButton icon="chevron-left" label="返回" onPress={onEnd} />
            <View pointerEvents="none" style={styles.fill} />
            <Glyph name="volume-high" color={Theme.WHITE} />
            <Slider label="音量" value={volume} onMove={setVolume} style={local.volume} />
          </View>
          <View style={[local.bar, local.bottom, styles.safeAreaInsetBottom]}>
            <IconButton
              icon={isPaused ? 'play' : 'pause'}
              label={isPaused ? '播放' : '暂停'}
              onPress={() => setPaused(!isPaused)}
            />
            <Slider
              label="进度"
              value={length ? shown / length : 0}
              onMove={setHeld}
              onRelease={seek}
              style={styles.fill}
            />
            <Text style={local.time}>
              {durationText(shown)} / {durationText(length)}
            </Text>
          </View>
        </>
      )}
    </View>
  );
}

interface IconButtonProps {
  icon: GlyphName;
  label: string;
  onPress: () => void;
}

const IconButton = ({ icon, label, onPress }: IconButtonProps) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={local.button}>
    <Glyph name={icon} size={28} color={Theme.WHITE} />
  </Touchable>
);

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowStartCenter,
    position: 'absolute',
    left: 0,
    right: 0,
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.MASK_COLOR,
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
  button: { ...styles.layoutCenterCenter, width: 44, height: 44 },
  volume: { width: 96 },
  time: { ...styles.number, fontSize: Theme.FONT_SIZE_SM, color: Theme.WHITE },
});
