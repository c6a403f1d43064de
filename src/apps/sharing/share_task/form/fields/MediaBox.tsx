/*
 * Switches between two states of a media field: an add button while it is empty, and a preview
 * with a remove button once it is filled. The parent holds the picture and handles each press, so
 * a change shows only after new props arrive. Both states take the same width and height, which
 * keeps the form from shifting.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface MediaBoxProps {
  picture?: string;
  /** Whether there is a picture or video already. A video may have no preview picture. */
  isFilled?: boolean;
  /** "图片" or "视频", for the texts of the buttons. */
  contentName: string;
  icon: GlyphName;
  width?: number;
  height?: number;
  /**
   * Blocks adding and hides the remove button. What is already there can still be opened.
   */
  disabled?: boolean;
  onAdd: () => void;
  onOpen: () => void;
  onRemove: () => void;
  /** Drawn over the picture. */
  children?: ReactNode;
}

/** Shows one picture or video with a button to remove it, or a button to add it. */
export function MediaBox({
  picture,
  isFilled = !!picture,
  contentName,
  icon,
  width = 165,
  height = 100,
  disabled,
  onAdd,
  onOpen,
  onRemove,
  children,
}: MediaBoxProps) {
  const size = { width, height };
  // Tests `isFilled` and not `picture`, so a video without a preview gets the frame and its remove
  // button instead of the add button.
  if (!isFilled) {
    return (
      <Touchable disabled={disabled} onPress={onAdd} style={[local.empty, size]}>
        <Glyph name={icon} size={36} color={Theme.GRAY_5} />
        <Text style={local.text}>添加{contentName}</Text>
      </Touchable>
    );
  }
  // The remove button is a sibling of the frame, not its child. It sticks out 9 pixels at the top
  // right, and the frame's `overflow: 'hidden'` would cut it off.
  return (
    <View style={size}>
      <Touchable accessibilityLabel={`查看${contentName}`} onPress={onOpen} style={local.frame}>
        <Image source={picture ? { uri: picture } : undefined} style={size} resizeMode="cover" />
        {children}
      </Touchable>
      {!disabled && (
        <Touchable
          accessibilityLabel={`删除${contentName}`}
          hitSlop={10}
          onPress={onRemove}
          style={local.remove}
        >
          <Glyph name="close-circle" size={22} color={Theme.GRAY_8} />
        </Touchable>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  empty: {
    ...styles.layoutColumnCenterCenter,
    gap: Theme.PADDING_XS,
    borderWidth: 1,
    borderRadius: Theme.RADIUS_SM,
    borderColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  frame: { borderRadius: Theme.RADIUS_SM, overflow: 'hidden', backgroundColor: Theme.GRAY_2 },
  remove: {
    position: 'absolute',
    top: -9,
    right: -9,
    borderRadius: 11,
    backgroundColor: Theme.WHITE,
  },
});
