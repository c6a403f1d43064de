/*
 * Layers a dark film and a play icon over a video's still picture. It reacts to no press itself,
 * so the surrounding component decides what a press does.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** A video's first picture, with a play sign. */
export function VideoCover({ pictureUrl }: { pictureUrl: string }) {
  return (
    <View style={local.box}>
      <Image source={{ uri: pictureUrl }} style={local.picture} />
      <View style={[StyleSheet.absoluteFill, styles.layoutCenterCenter, local.dark]}>
        <Glyph name="play-circle-outline" size={52} color={Theme.WHITE} />
      </View>
    </View>
  );
}

/**
 * The fixed ratio gives the box its height before the picture has loaded: 320 wide makes 180 high.
 */
const local = StyleSheet.create({
  box: { marginTop: 12 },
  picture: { width: '100%', aspectRatio: 16 / 9, backgroundColor: Theme.GRAY_2 },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
