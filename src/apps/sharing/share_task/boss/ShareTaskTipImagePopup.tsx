import type { RefObject } from 'react';
import { useWindowDimensions } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Settings } from '#settings.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';

/** The height of the picture in relation to its width. */
const PICTURE_RATIO = 1069 / 373;

/** Explains the benefits of share tasks in one long picture. Only a press on the picture closes it. */
export function ShareTaskTipImagePopup({ ref }: { ref: RefObject<PopupRef | null> }) {
  const { contentHost } = useLaunch();
  const { width } = useWindowDimensions();
  return (
    <Popup ref={ref} closeOnPressOverlay={false}>
      <ScrollView>
        <Image
          fit="cover"
          src={pictureAddress(Settings.shareTaskTipPicture, contentHost)}
          accessibilityLabel="关闭说明"
          onPress={() => ref.current?.hide()}
          style={{ width, height: width * PICTURE_RATIO }}
        />
      </ScrollView>
    </Popup>
  );
}
