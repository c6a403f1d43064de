/*
 * Draws an icon and one line of text that can be pressed but not typed into; what a press does is
 * up to `onPress`. Keywords that aren't empty replace the placeholder, change the text colour and
 * are read out after `搜索：`.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';

interface SearchButtonProps {
  /** The current keywords. */
  keywords?: string;
  placeholder?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A button that looks like a search field. */
export const SearchButton = ({
  keywords,
  placeholder = '搜索',
  onPress,
  style,
}: SearchButtonProps) => (
  <Touchable
    accessibilityRole="search"
    accessibilityLabel={keywords ? `搜索：${keywords}` : placeholder}
    hitSlop={{ top: 4, bottom: 4 }}
    onPress={onPress}
    style={[local.field, style]}
  >
    <Glyph name="magnify" size={18} color={Theme.SEARCH_ICON_COLOR} />
    <Text numberOfLines={1} style={[local.text, !!keywords && local.keywords]}>
      {keywords || placeholder}
    </Text>
  </Touchable>
);

/**
 * The radius is half the height, which makes the ends round; change both through the same
 * constant. `keywords` has to follow `text` in the style list, because the later colour wins.
 */
const local = StyleSheet.create({
  field: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_XS,
    height: Theme.SEARCH_INPUT_HEIGHT,
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: Theme.SEARCH_INPUT_HEIGHT / 2,
    backgroundColor: Theme.SEARCH_CONTENT_BACKGROUND_COLOR,
  },
  text: { flexShrink: 1, fontSize: Theme.SEARCH_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  keywords: { color: Theme.TEXT_COLOR },
});
