/*
 * Supplies a coloured strip with an icon and a hint, and a small link with an icon behind its
 * label. The two don't depend on each other: the task list puts the link into the strip and also
 * into a group heading. Neither holds state, and what a press does is up to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import type { TrackableProps } from '#components/buttons/tracked_press.ts';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface TipBarProps {
  text: string;
  /** Stands to the right of the text. */
  children: ReactNode;
}

/** A hint above a list, with a link or button. */
export const TipBar = ({ text, children }: TipBarProps) => (
  <View style={local.bar}>
    <View style={local.tip}>
      <Glyph name="bullhorn-outline" size={16} color={Theme.WARNING_COLOR} />
      <Text style={local.text}>{text}</Text>
    </View>
    {children}
  </View>
);

/**
 * The tracking props may be left out, as the filter link above the visits does with `event`.
 */
interface TipLinkProps extends TrackableProps {
  label: string;
  icon: GlyphName;
}

/**
 * The label is only 18 high, so `hitSlop` extends the touch area by 12 on each side.
 */
export const TipLink = ({ label, icon, ...press }: TipLinkProps) => (
  <TrackableTouchableOpacity {...press} hitSlop={12} style={local.link}>
    <Text style={local.linkText}>{label}</Text>
    <Glyph name={icon} size={16} color={Theme.CORVAN_DEPUTY_COLOR} />
  </TrackableTouchableOpacity>
);

/**
 * The hint can shrink and wrap within its own box, and the row can wrap as a whole, so a long text
 * doesn't push the link off the screen.
 */
const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    columnGap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '#FFF7E8',
  },
  tip: { ...styles.layoutRowStartCenter, gap: 4, flexShrink: 1 },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.PARAGRAPH_TEXT_COLOR },
  link: styles.layoutRowStartCenter,
  linkText: { fontSize: 12, lineHeight: 18, color: Theme.CORVAN_DEPUTY_COLOR },
});
