/*
 * Draws the item's figures as groups of bordered tiles inside the common item card. `readValue`
 * turns the item's `targets` into groups. A group becomes a heading with a wrapping row of tiles,
 * and `formatFigure` picks the unit and the decimals from the tile's own format.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { realtimeStatistics } from '#features/routine_tasks/task_record.ts';
import { Theme } from '#shell/common/theme.ts';
import { readValue } from '#store/answer.ts';
import { formatFigure } from './figures';
import { ItemCard, SubstituteNote, type TaskItemProps } from './ItemCard';

/** Decimals of a percentage. */
const RATE_DIGITS = 1;

/** The shop's figures of today. */
export function RealtimeStatistics(props: TaskItemProps<'realtime_statistics'>) {
  const { item } = props;
  // `RATE_DIGITS` matters only for tiles with the format `rate`; amounts and counts keep the
  // digits set in `formatFigure`. Positions serve as keys, so groups or tiles with equal names
  // can't clash.
  return (
    <ItemCard {...props}>
      <SubstituteNote item={item} />
      {readValue(realtimeStatistics, item.targets).map(({ name, items }, index) => (
        <View key={index}>
          <Text style={local.heading}>{name}</Text>
          <View style={local.tiles}>
            {items.map((tile, place) => (
              <View key={place} style={local.tile}>
                <Text numberOfLines={1} adjustsFontSizeToFit style={local.value}>
                  {formatFigure(tile.value, tile.format, RATE_DIGITS)}
                </Text>
                <Text numberOfLines={2} style={local.name}>
                  {tile.name}
                </Text>
              </View>
            ))}
          </View>
        </View>
      ))}
    </ItemCard>
  );
}

/**
 * Three tiles take 99.99% of the width, so a fourth wraps. The negative margins lay a tile's
 * border over its neighbour's, which avoids double lines, and the padding of `tiles` makes room
 * for that shift at the top and left edges.
 */
const local = StyleSheet.create({
  heading: { marginBottom: 6, fontSize: 15, fontWeight: '700', color: '#4D4D4D' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 1, paddingLeft: 1 },
  tile: {
    width: '33.33%',
    minHeight: 64,
    marginTop: -StyleSheet.hairlineWidth,
    marginLeft: -StyleSheet.hairlineWidth,
    padding: 8,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER_COLOR,
  },
  value: { fontSize: 15, fontWeight: '500', color: Theme.TEXT_COLOR },
  name: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
});
