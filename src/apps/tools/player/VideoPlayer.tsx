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

/** How long the controls stay after a touch. */
const CONTROLS_TIMEOUT_MS = 15_000;

interface VideoPlayerProps {
  address: string;
  /** Stops the video while the mini app closes. */
  isClosed: boolean;
  /** Called when the video has ended or can't be played, or when the user goes back. */
  onClose: () => void;
}

/** Plays a video that fills the parent, with controls over the picture. */
export function VideoPlayer({ address, isClosed, onClose }: VideoPlayerProps) {
  const video = useRef<VideoRef>(null);
  const [isPaused, setPaused] = useState(false);
  const [volume, setVolume] = useState(1);
  const [duration, setDuration] = useState(0);
  const [time, setTime] = useState(0);
  /** The slider's value while the finger moves it. The video jumps to this place when the finger is lifted. */
  const [draggedValue, setDraggedValue] = useState<number | null>(null);
  /** Time of the last touch. Null while the controls are hidden. */
  const [touchedAt, setTouchedAt] = useState<number | null>(Date.now);
  const showsControls = touchedAt !== null;
  useEffect(() => {
    if (touchedAt === null) return;
    const timer = setTimeout(() => setTouchedAt(null), CONTROLS_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [touchedAt]);

  const seek = (sliderValue: number) => {
    setDraggedValue(null);
    if (!duration) return;
    if (sliderValue === 1) return onClose();
    setTime(sliderValue * duration);
    video.current?.seek(sliderValue * duration);
  };
  const shownTime = draggedValue === null ? time : draggedValue * duration;
  return (
    <View
      style={styles.fill}
      // Each touch restarts the time after which the controls hide. `false` leaves the touch itself to the controls.
      onStartShouldSetResponderCapture={() => {
        if (showsControls) setTouchedAt(Date.now());
        return false;
      }}
    >
      <Video
        ref={video}
        source={{ uri: address }}
        paused={isPaused || isClosed}
        volume={volume}
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
        onLoad={(loaded) => setDuration(loaded.duration)}
        onProgress={({ currentTime }) => setTime(currentTime)}
        onEnd={onClose}
        onError={onClose}
      />
      {!duration && (
        <ActivityIndicator size="large" color={Theme.WHITE} style={StyleSheet.absoluteFill} />
      )}
      <Touchable
        accessibilityLabel={showsControls ? '隐藏控制栏' : '显示控制栏'}
        style={StyleSheet.absoluteFill}
        pressedStyle={null}
        onPress={() => setTouchedAt(showsControls ? null : Date.now())}
      />
      {showsControls && (
        <>
          <View style={[local.bar, local.top, styles.safeAreaInsetTop]}>
            <IconButton icon="chevron-left" label="返回" onPress={onClose} />
            <View style={styles.fill} />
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
              value={duration ? shownTime / duration : 0}
              onMove={setDraggedValue}
              onRelease={seek}
              style={styles.fill}
            />
            <Text style={local.time}>
              {durationText(shownTime)} / {durationText(duration)}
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
