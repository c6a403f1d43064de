import { Pressable, StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface ArticleLineProps {
  title: string;
  author?: string;
  onPress: () => void;
}

/** One entry of a list of titles: a heading or a document. */
export function ArticleLine({ title, author, onPress }: ArticleLineProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [local.line, pressed && styles.pressed]}
    >
      <Text style={local.title}>{title}</Text>
      {!!author && <Text style={local.author}>{author}</Text>}
    </Pressable>
  );
}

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
