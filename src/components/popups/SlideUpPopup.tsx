import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { Popup, type PopupProps } from './Popup';

interface SlideUpPopupProps extends Pick<PopupProps, 'ref' | 'title' | 'closeIcon' | 'children'> {
  /** Draws a header in place of the title. */
  renderHead?: () => ReactNode;
  /** Style of the panel. */
  popupStyle?: StyleProp<ViewStyle>;
}

/** Greatest distance from the top of the window to the lower edge of the panel. */
const MAX_BOTTOM = 560;

/** A panel that slides up. A press beside it doesn't close it. */
export function SlideUpPopup({ renderHead, popupStyle, ...popup }: SlideUpPopupProps) {
  const { height } = useWindowDimensions();
  const marginBottom = Math.max(0, height - MAX_BOTTOM);
  return (
    <Popup
      {...popup}
      renderHeader={renderHead?.()}
      closeOnPressOverlay={false}
      closeOnBackKey
      style={[local.panel, { marginBottom }, popupStyle]}
    />
  );
}

const local = StyleSheet.create({
  panel: { alignSelf: 'center', width: 290, height: 'auto', borderRadius: 10 },
});
