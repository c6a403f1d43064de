/*
 * Provides the frame and the lines of the sheets in which form fields offer their choices.
 * `ChoiceSheet` puts a head with a title and a close button above its children and limits their
 * height; `ChoiceLine` draws one choice. Neither knows what is chosen: the owner holds the ref,
 * shows the sheet and closes it from a line's `onPress`.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { Glyph } from '../../components/Glyph';
import { LegacyPopup, type LegacyPopupRef } from '../../components/LegacyPopup';
import { Text } from '../../components/Text';
import { styles } from '../../shell/common/styles';
import { Theme } from '../../shell/common/theme';

interface ChoiceSheetProps {
  /**
   * The owner's ref goes straight to the popup, and the close button hides the sheet through it
   * too.
   */
  ref: React.RefObject<LegacyPopupRef | null>;
  title?: string;
  /** Of the sheet; content that is lower makes it so, unless it fills the room. */
  height: number;
  /**
   * Gives the content the full limit as a fixed height, even if it needs less; otherwise the limit
   * is just a maximum.
   */
  fills?: boolean;
  children: ReactNode;
}

/** The sheet from which the fields let choose. */
export function ChoiceSheet({ ref, title, height, fills, children }: ChoiceSheetProps) {
  const window = useWindowDimensions();
  // At most 85% of the window: with a height of 600, a window of 800 allows 680 and the sheet
  // keeps 600, but a window of 600 cuts it to 510.
  const limit = Math.min(height, window.height * 0.85);
  return (
    <LegacyPopup
      ref={ref}
      atBottom
      popupStyle={local.box}
      renderHead={() => (
        <View style={local.head}>
          <Text accessibilityRole="header" style={local.title}>
            {title}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            hitSlop={12}
            onPress={() => ref.current?.hide()}
            style={({ pressed }) => [local.close, pressed && styles.pressed]}
          >
            <Glyph name="close-circle" size={20} color={Theme.GRAY_5} />
          </Pressable>
        </View>
      )}
    >
      <View style={[fills ? { height: limit } : { maxHeight: limit }, styles.safeAreaInsetBottom]}>
        {children}
      </View>
    </LegacyPopup>
  );
}

interface ChoiceLineProps {
  title?: string;
  text?: string;
  /**
   * Leaves out the border, which only separates a line from the next one.
   */
  isLast?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * The line does not close the sheet, so this function has to.
   */
  onPress: () => void;
}

/** One of its choices. */
export const ChoiceLine = ({ title, text, isLast, titleStyle, onPress }: ChoiceLineProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [local.line, !isLast && local.border, pressed && styles.pressed]}
  >
    <Text style={[local.lineTitle, titleStyle]}>{title}</Text>
    {!!text && <Text style={local.text}>{text}</Text>}
  </Pressable>
);

/**
 * `close` is positioned absolutely, so the button takes no room in the head and the title stays in
 * the middle.
 */
const local = StyleSheet.create({
  box: { padding: 0, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  head: { ...styles.layoutCenterCenter, height: 52 },
  title: { fontSize: 16, fontWeight: '500', color: Theme.TEXT_COLOR },
  close: { position: 'absolute', right: Theme.PADDING_LG },
  line: { minHeight: 52, justifyContent: 'center', marginHorizontal: 16, paddingVertical: 12 },
  border: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  lineTitle: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  text: {
    marginTop: 4,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
