import { StyleSheet, useWindowDimensions } from 'react-native';
import { Popup, type PopupProps } from './Popup';

type SlideUpPopupProps = Pick<PopupProps, 'ref' | 'title' | 'closeIcon' | 'children'>;

/** How far the panel's lower edge may come down the screen. */
const LOWEST = 560;

/** A panel that slides up into the screen. A press beside it does nothing. */
export function SlideUpPopup(popup: SlideUpPopupProps) {
  const { height } = useWindowDimensions();
  const marginBottom = Math.max(0, height - LOWEST);
  return (
    <Popup
      {...popup}
      closeOnPressOverlay={false}
      closeOnBackKey
      style={[local.panel, { marginBottom }]}
    />
  );
}

const local = StyleSheet.create({
  panel: { alignSelf: 'center', width: 290, height: 'auto', borderRadius: 10 },
});
