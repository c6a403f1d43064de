/*
 * Shows how to set up a speaker, as a card to embed and as a scene that puts the card below the
 * drawn steps. The settings decide whether the card plays a video, is a still picture or is left
 * out.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Settings } from '#settings.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { playVideo } from '#shell/services/play_video.ts';
import { SpeakerSteps } from './SpeakerSteps';

/**
 * Fills the whole parent whatever the picture's own proportions are, so the parent needs a size.
 * Here that is the card's height of 130.
 */
const drawPicture = (id: string) => (
  <Image
    source={{ uri: pictureAddress(id) }}
    resizeMode="stretch"
    style={StyleSheet.absoluteFill}
  />
);

/** A video that shows how to set up a speaker. Without a video there is a picture, if the settings name one. */
export function SpeakerSetupVideo() {
  const { speakerVideo, speakerVideoPicture, speakerPicture } = Settings;
  // An empty setting counts as missing. The still picture can't be pressed, and it is ignored as
  // soon as there is a video.
  if (!speakerVideo) {
    return speakerPicture ? <View style={local.card}>{drawPicture(speakerPicture)}</View> : null;
  }
  // The `!!` keeps an empty setting from being drawn as a bare string, which React Native allows
  // only inside a text.
  return (
    <Touchable
      accessibilityLabel="播放示例视频"
      onPress={() => playVideo(speakerVideo)}
      style={local.card}
    >
      {!!speakerVideoPicture && drawPicture(speakerVideoPicture)}
      <View style={local.shade}>
        <Glyph name="play-circle-outline" size={40} color={Theme.WHITE} />
      </View>
    </Touchable>
  );
}

const SamplePage = () => (
  <View style={local.page}>
    <SpeakerSteps />
    <SpeakerSetupVideo />
  </View>
);

export const sampleScene = scene({ key: 'sample', title: '查看示例', screen: SamplePage });

const local = StyleSheet.create({
  page: { flex: 1, gap: Theme.PADDING_MD, padding: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
  card: { height: 130, overflow: 'hidden', borderRadius: Theme.RADIUS_SM },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
