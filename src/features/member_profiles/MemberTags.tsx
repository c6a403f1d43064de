/*
 * Draws labels as small coloured pills that wrap onto further lines. Entries with a missing or
 * empty label are skipped, and the caller's `style` comes last, so it overrides the row's own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface MemberTagsProps {
  tags: { label?: string }[];
  style?: StyleProp<ViewStyle>;
}

/** Shows a member's tags side by side. */
export const MemberTags = ({ tags, style }: MemberTagsProps) => (
  <View style={[local.tags, style]}>
    {tags.map(
      ({ label }, index) =>
        !!label && (
          <Text key={index} style={local.tag}>
            {label}
          </Text>
        ),
    )}
  </View>
);

/**
 * `overflow: 'hidden'` makes iOS clip the background of a `Text` to its rounded corners.
 */
const local = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tag: {
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 16,
    color: Theme.WHITE,
    backgroundColor: Theme.DEPUTY_COLOR,
  },
});
