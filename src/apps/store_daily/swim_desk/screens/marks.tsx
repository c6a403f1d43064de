/*
 * Holds the visual vocabulary that the cards and grids share: icons for states, a legend, a
 * numbered pool picture and the colours of cards. States are plain strings looked up in one table,
 * and the legend draws its icons through the same StateMark as the cards, so a changed icon
 * changes in both.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import type { Id } from '#store/answer.ts';

const green = '#538F2A';
const orange = '#E07B00';

/** The icons for the states of reservations and of a pool's sessions. */
const SwimStateIcons: Record<string, { name: GlyphName; color: string; label: string }> = {
  reserved: { name: 'calendar-clock', color: orange, label: '已预约' },
  finished: { name: 'check-circle', color: green, label: '已到店' },
  canceled: { name: 'close-circle', color: Theme.GRAY_5, label: '已取消' },
  // Only sessions have these states. "footprint" is a session to which the customer came.
  closed: { name: 'lock-outline', color: Theme.GRAY_5, label: '已预留' },
  idle: { name: 'plus-circle-outline', color: Theme.DEPUTY_COLOR, label: '无预约' },
  footprint: { name: 'check-circle', color: green, label: '已到店' },
};

/**
 * A state without an entry in the table, such as "reserving", or a missing one draws nothing. The
 * label gives screen readers the meaning that the icon shows by shape and colour.
 */
export function StateMark({ state = '', size = 20 }: { state?: string; size?: number }) {
  const icon = SwimStateIcons[state];
  return icon ? (
    <View accessible accessibilityLabel={icon.label}>
      <Glyph name={icon.name} size={size} color={icon.color} />
    </View>
  ) : null;
}

/**
 * The keys must also exist in the icon table; otherwise the legend would show a meaning without an
 * icon. Their order is the order on the screen.
 */
const meanings = { reserved: '已预约', closed: '已预留', idle: '无预约', footprint: '已到店' };
/**
 * The brief legend leaves out "footprint" and words "idle" differently, so it can't simply be cut
 * from the full one.
 */
const briefMeanings = { reserved: '已预约', closed: '已预留', idle: '待预约' };

/** Explains the icons of a pool's sessions. */
export const Legend = ({ isBrief }: { isBrief: boolean }) => (
  <View style={local.legend}>
    {Object.entries(isBrief ? briefMeanings : meanings).map(([state, meaning]) => (
      <View key={state} style={local.entry}>
        <StateMark state={state} />
        <Text style={local.note}>{meaning}</Text>
      </View>
    ))}
  </View>
);

/** A picture of a pool, with its number in the shop. */
export function PoolPicture({ seq }: { seq?: Id }) {
  // The host for pictures comes from the launch data, and pictureAddress combines it with the
  // configured picture.
  const { contentHost } = useLaunch();
  // The number comes after the image so that it is drawn on top. Without a configured picture, the
  // blue background remains behind the number.
  return (
    <View style={local.pool}>
      {!!Settings.poolPicture && (
        <Image
          source={{ uri: pictureAddress(Settings.poolPicture, contentHost) }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Text style={local.number}>{seq}</Text>
    </View>
  );
}

/**
 * Colours repeat after the fourth card: index 5 gives 5 % 4 = 1, the orange one. The index must be
 * a whole number from 0 up, as a negative one would find no colour.
 */
const colors = ['#1A9CFF', '#FFAB3D', '#538F2A', '#FF5C8C'];
/** The colour of a card, by its place in the list. */
export const getLabelColor = (index: number) => colors[index % colors.length]!;

const local = StyleSheet.create({
  legend: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: Theme.V_SPACING_SM },
  entry: { ...styles.layoutRow, alignItems: 'center', gap: 4, width: '45%' },
  note: { fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  pool: {
    ...styles.layoutCenterCenter,
    width: 64,
    height: 64,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#2F9BD6',
  },
  number: { fontSize: 20, fontWeight: '700', color: Theme.WHITE },
});
