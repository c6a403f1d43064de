import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Bulletin } from '../product_records';

/** The colours of the three built-in pictures, by `content_id`. */
const pictureColors: Record<number, [background: string, shapes: string]> = {
  1: [Theme.PRIMARY_COLOR, Theme.DEPUTY_COLOR],
  2: ['#FDEBD3', '#F8C98B'],
  3: ['#7A1F3D', '#A33B5C'],
};

interface BulletinBannerProps {
  bulletin: Pick<Bulletin, 'title' | 'banner'>;
  height: number;
}

/** The title of an announcement, drawn on a picture. */
export function BulletinBanner({ bulletin: { title, banner }, height }: BulletinBannerProps) {
  const [background, shapes] = pictureColors[banner?.content_id ?? 0] ?? [];
  // Without its picture, the banner's own colour could be hard to read.
  const titleColor = (background && banner?.color) || Theme.TEXT_COLOR;
  return (
    <View style={[local.banner, { height }]}>
      {background && (
        <Svg
          width="100%"
          height="100%"
          viewBox="0 0 375 150"
          preserveAspectRatio="none"
          style={StyleSheet.absoluteFill}
          aria-hidden
        >
          <Rect width={375} height={150} fill={background} />
          <Circle cx={330} cy={20} r={70} fill={shapes} opacity={0.5} />
          <Circle cx={30} cy={140} r={50} fill={shapes} opacity={0.5} />
          <Path d="M0 118 Q95 90 190 118 T375 112 V150 H0Z" fill={shapes} opacity={0.7} />
        </Svg>
      )}
      <Text numberOfLines={2} style={[local.title, { color: titleColor }]}>
        {title}
      </Text>
    </View>
  );
}

const local = StyleSheet.create({
  banner: {
    ...styles.layoutCenterCenter,
    width: '100%',
    backgroundColor: Theme.GRAY_2,
  },
  title: {
    // On a phone, a padding of the banner itself would make the picture narrower.
    paddingHorizontal: Theme.PADDING_LG,
    fontSize: 25,
    lineHeight: 34,
    fontWeight: '500',
    textAlign: 'center',
  },
});
