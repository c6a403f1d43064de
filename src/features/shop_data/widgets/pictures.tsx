/*
 * Builds the small pictures of the shop pages from glyphs and plain views instead of image files.
 * Three factories, `picture`, `medal` and `appIcon`, each take the fixed part of an icon and
 * return a component, and the exported tables hold the results under the keys that callers look
 * up. The weather table differs: it holds a glyph name and a colour as data, and leaves the
 * drawing to its user.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface PictureProps {
  style?: StyleProp<ViewStyle>;
}

/** Makes a component that draws an icon. `size` is its size unless the style sets another one. */
const picture = (name: GlyphName, size: number) =>
  function Picture({ style }: PictureProps) {
    // The caller's style is merged over the default size here only to learn the final size, so
    // that the glyph fits the shorter side: a style with width 30 on a 20 picture gives a 30 by 20
    // box with a glyph of 20. `Number` needs plain numbers here, since a percentage would become
    // NaN.
    const { width, height } = StyleSheet.flatten([{ width: size, height: size }, style]);
    return (
      <View style={[local.picture, { width: size, height: size }, style]}>
        <Glyph name={name} size={Math.min(Number(width), Number(height))} color={Theme.WHITE} />
      </View>
    );
  };

/**
 * Makes a medal from two shapes of one colour, where the ribbon looks paler only through its
 * opacity. The outer view is a single accessible element, so a screen reader speaks the place as a
 * phrase instead of reading a bare digit.
 */
const medal = (place: number, color: string) =>
  function Medal({ style }: PictureProps) {
    return (
      <View style={[local.medal, style]} accessible accessibilityLabel={`第${place}名`}>
        <View style={[local.ribbon, { backgroundColor: color }]} />
        <View style={[local.disc, { backgroundColor: color }]}>
          <Text style={local.place}>{place}</Text>
        </View>
      </View>
    );
  };

/**
 * `SelectButton` takes its `icon` prop from these keys, so renaming one changes the values which
 * that prop accepts.
 */
export const ImageIcon = {
  GoldMedal: medal(1, '#F5B301'),
  SilverMedal: medal(2, '#9AA7B5'),
  BronzeMedal: medal(3, '#C98450'),
  Store: picture('store', 20),
  ChangeStore: picture('store-cog', 24),
  District: picture('map-marker-radius', 20),
  ChangeDistrict: picture('map-marker-path', 24),
  Scan: picture('line-scan', 24),
};

/**
 * Both are optional, and `NewRibbon` ignores them: its box has a fixed size and colour.
 */
interface AppIconProps {
  size?: number;
  color?: string;
}

/**
 * The props are spread last so that a caller can replace the size of 22 and the white. A prop
 * passed explicitly as undefined also replaces its default.
 */
const appIcon = (name: GlyphName) => (props: AppIconProps) => (
  <Glyph name={name} size={22} color={Theme.WHITE} {...props} />
);

/** The "NEW" mark of an application. */
function NewRibbon() {
  return (
    <View style={local.new}>
      <Text style={local.newText}>NEW</Text>
    </View>
  );
}

/** The icons of applications, by the names that the entries of a workbench use. */
export const AppIconImages: Record<string, (props: AppIconProps) => React.ReactNode> = {
  bag: appIcon('shopping'),
  category: appIcon('shape'),
  chart: appIcon('chart-box'),
  crown: appIcon('crown'),
  messages: appIcon('message-text'),
  note: appIcon('note-text'),
  store: appIcon('store'),
  'user-cart': appIcon('account-cash'),
  warehouse: appIcon('warehouse'),
  'line-chart': appIcon('chart-line'),
  'bar-chart': appIcon('chart-bar'),
  spell: appIcon('puzzle'),
  users: appIcon('account-group'),
  'trending-down': appIcon('trending-down'),
  'milk-powder': appIcon('baby-bottle'),
  diaper: appIcon('human-baby-changing-table'),
  schedule: appIcon('calendar-clock'),
  pregnant: appIcon('human-pregnant'),
  'birthday-cake': appIcon('cake-variant'),
  chats: appIcon('forum'),
  share: appIcon('share-variant'),
  new: NewRibbon,
};

/**
 * Shared by several weather groups, so changing one colour here changes each group that names it.
 */
const sun = '#F5A623';
const cloud = '#8FA3B5';
const rain = '#4A90D9';
const storm = '#2C5C93';
const snow = '#6FB7E0';
const dust = '#B08D57';

/** An icon for each group of weather names. */
const weatherGroups: [names: string, icon: GlyphName, color: string][] = [
  ['晴 热', 'weather-sunny', sun],
  ['多云 阴', 'weather-cloudy', cloud],
  ['晴间多云', 'weather-partly-cloudy', sun],
  ['大部多云', 'clouds', cloud],
  ['阵雨', 'weather-partly-rainy', rain],
  ['雷阵雨 雷阵雨伴有冰雹', 'weather-lightning-rainy', storm],
  ['小雨', 'weather-rainy', rain],
  ['中雨', 'weather-pouring', rain],
  ['大雨 暴雨 大暴雨 特大暴雨 冻雨', 'weather-pouring', storm],
  ['雨夹雪', 'weather-snowy-rainy', snow],
  ['阵雪 小雪 暴雪', 'weather-partly-snowy', snow],
  ['中雪', 'weather-snowy', snow],
  ['大雪', 'weather-snowy-heavy', snow],
  ['浮尘 扬沙 沙尘暴 强沙尘暴', 'weather-dust', dust],
  ['雾 霾', 'weather-fog', cloud],
  ['风 大风 飓风 热带风暴 龙卷风', 'weather-windy', cloud],
  ['冷', 'thermometer-low', rain],
  ['未知', 'weather-cloudy-alert', cloud],
];

/**
 * Turns every name in a group into a key of its own: '多云 阴' yields two entries with the same glyph
 * and colour. Names must be separated by exactly one space, as a double space would add an empty
 * key. If a name stood in two groups, the later group would win. Lookups match the whole name, and
 * the value type includes undefined because a name outside the groups has no entry, so callers
 * need a fallback.
 */
export const WeatherIcons: Record<string, { name: GlyphName; color: string } | undefined> =
  Object.fromEntries(
    weatherGroups.flatMap(([names, name, color]) =>
      names.split(' ').map((weather) => [weather, { name, color }]),
    ),
  );

/**
 * In the medal, the disc of 16 sits at the bottom of a box of 21 and so starts at 5, while the
 * ribbon reaches from 0 to 8. The disc is drawn after the ribbon and covers the 3 pixels they
 * share, so changing one of these heights moves the overlap.
 */
const local = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center' },
  medal: { width: 18, height: 21, alignItems: 'center', justifyContent: 'flex-end' },
  ribbon: { position: 'absolute', top: 0, width: 8, height: 8, opacity: 0.6 },
  disc: {
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  place: { fontSize: 10, lineHeight: 14, fontWeight: '700', color: Theme.WHITE },
  new: {
    width: 42,
    height: 19,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: 4,
    borderBottomLeftRadius: 10,
    backgroundColor: '#FF4D4F',
  },
  newText: { fontSize: 11, lineHeight: 15, fontWeight: '700', color: Theme.WHITE },
});
