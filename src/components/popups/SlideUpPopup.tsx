import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { Popup, type PopupProps } from './Popup';

interface SlideUpPopupProps extends Pick<PopupProps, 'ref' | 'title' | 'closeIcon' | 'children'> {
  /** Draws a head in place of the title. */
  renderHead?: () => ReactNode;
  /** Of the panel. */
  popupStyle?: StyleProp<ViewStyle>;
}

/** How far the panel's lower edge may come down the screen. */
const LOWEST = 560;

/** A panel that slides up into the screen. A press beside it does nothing. */
export function SlideUpPopup({ renderHead, popupStyle, ...popup }: SlideUpPopupProps) {
  const { height } = useWindowDimensions();
  const marginBottom = Math.max(0, height - LOWEST);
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
