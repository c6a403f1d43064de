/*
 * Draws a label in a text colour and a background colour, both shades of red by default, and
 * either can be replaced alone.
 */
import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface ArticleTagProps {
  label: string;
  color?: string;
  backgroundColor?: string;
}

/** A short mark, such as "免费". */
export function ArticleTag({
  label,
  color = '#FF5D5D',
  backgroundColor = 'rgba(255,93,93,0.1)',
}: ArticleTagProps) {
  return <Text style={[local.tag, { color, backgroundColor }]}>{label}</Text>;
}

/**
 * On iOS a text clips its background to the rounded corners only with `overflow: 'hidden'`.
 */
const local = StyleSheet.create({
  tag: {
    paddingHorizontal: Theme.PADDING_XS,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    lineHeight: Theme.LINE_HEIGHT_XS,
  },
});
