import type { ReactNode, Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface ChoiceSheetProps {
  ref: Ref<PopupRef>;
  title?: string;
  /** Height of the content in points. The sheet is lower if there is less to show, or on a small window. */
  height: number;
  /** Keeps the height even if there is less to show. A list that scrolls by itself needs this. */
  hasFixedHeight?: boolean;
  children: ReactNode;
}

/** The sheet in which a field offers its choices. */
export function ChoiceSheet({ ref, title, height, hasFixedHeight, children }: ChoiceSheetProps) {
  const window = useWindowDimensions();
  const fittingHeight = Math.min(height, window.height * 0.85);
  return (
    <Popup
      ref={ref}
      round
      title={title}
      closeIcon={<Glyph name="close-circle" color={Theme.GRAY_5} />}
      style={local.sheet}
    >
      <View
        style={[
          hasFixedHeight ? { height: fittingHeight } : { maxHeight: fittingHeight },
          styles.safeAreaInsetBottom,
        ]}
      >
        {children}
      </View>
    </Popup>
  );
}

interface ChoiceLineProps {
  title?: string;
  text?: string;
  isLast?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  onPress: () => void;
}

/** A choice in the sheet, with an explanation or a longer text below its title. */
export const ChoiceLine = ({ title, text, isLast, titleStyle, onPress }: ChoiceLineProps) => (
  <Touchable onPress={onPress} style={[local.line, !isLast && local.border]}>
    <Text style={[local.lineTitle, titleStyle]}>{title}</Text>
    {!!text && <Text style={local.text}>{text}</Text>}
  </Touchable>
);

const local = StyleSheet.create({
  sheet: { height: 'auto' },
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
