/*
 * Draws a pressable card from a title, some lines of text and an icon. The outer look comes from
 * `homeCardStyles`, the rest from the styles below. The card keeps no state, and the caller
 * decides what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { homeCardStyles } from './home_card_styles';

interface EntryCardProps {
  title: string;
  /**
   * A `false` or empty line is skipped, so a caller can write `condition && 'text'`. Each text is
   * also its React key, so the lines of one card must differ.
   */
  lines: (string | false)[];
  icon: GlyphName;
  /** Draws a large icon, for a card as high as two others. */
  isTall?: boolean;
  isNew?: boolean;
  onPress: () => void;
}

/** A card on a home screen that opens another tool. */
export function EntryCard({
  title,
  lines,
  icon,
  isTall = false,
  isNew = false,
  onPress,
}: EntryCardProps) {
  // The automatic margin above the icon takes up the spare height and keeps it at the bottom. With
  // `isTall` the margin below is automatic too, which centres the larger icon.
  return (
    <Touchable onPress={onPress} style={[homeCardStyles.card, local.card]}>
      <View style={local.head}>
        <Text style={homeCardStyles.title}>{title}</Text>
        {isNew && <Text style={local.new}>NEW</Text>}
      </View>
      {lines.map(
        (line) =>
          !!line && (
            <Text key={line} style={local.line}>
              {line}
            </Text>
          ),
      )}
      <View style={[local.icon, isTall && local.bigIcon]}>
        <Glyph name={icon} size={isTall ? 72 : 28} color={Theme.CORVAN_DEPUTY_COLOR} />
      </View>
    </Touchable>
  );
}

/**
 * `card` follows `homeCardStyles.card` in the style array, so its values win where both set one.
 */
const local = StyleSheet.create({
  // The height of a card with two lines of text.
  card: { flexGrow: 1, minHeight: 116 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 4 },
  new: {
    paddingHorizontal: 4,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 14,
    fontWeight: '600',
    color: Theme.WHITE,
    backgroundColor: Theme.IMPORTANT_COLOR,
  },
  line: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  icon: { alignSelf: 'flex-end', marginTop: 'auto' },
  bigIcon: { alignSelf: 'center', marginVertical: 'auto' },
});
