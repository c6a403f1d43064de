/*
 * Draws a pressable line with a title and, where given, an author below it.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface ArticleLineProps {
  title: string;
  /**
   * Missing and empty are treated alike: no second text is drawn, so the title stands centred
   * alone.
   */
  author?: string;
  onPress: () => void;
}

/** A line to press: the title of another document, or a heading of the current one. */
export function ArticleLine({ title, author, onPress }: ArticleLineProps) {
  return (
    <Touchable onPress={onPress} style={local.line}>
      <Text style={local.title}>{title}</Text>
      {!!author && <Text style={local.author}>{author}</Text>}
    </Touchable>
  );
}

/**
 * The 48 is a minimum and not a fixed height, so a title that wraps onto more lines makes its line
 * taller instead of being cut.
 */
const local = StyleSheet.create({
  line: {
    minHeight: 48,
    justifyContent: 'center',
    marginHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  title: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 20, color: Theme.TEXT_COLOR },
  author: { marginTop: 4, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
