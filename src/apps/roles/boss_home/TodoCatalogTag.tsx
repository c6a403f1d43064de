/*
 * Draws a short label as a small rounded tag with fixed spacing and font size; a caller that
 * passes just one of the two colours keeps the default for the other.
 */
import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface TodoCatalogTagProps {
  label: string;
  color?: string;
  backgroundColor?: string;
}

export const TodoCatalogTag = ({
  label,
  color = Theme.CORVAN_DEPUTY_COLOR,
  backgroundColor = 'rgb(237, 242, 255)',
}: TodoCatalogTagProps) => <Text style={[local.tag, { color, backgroundColor }]}>{label}</Text>;

const local = StyleSheet.create({
  tag: {
    paddingHorizontal: 6,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_MD,
  },
});
