/*
 * Lets the clerk add a picture of a receipt, and shows it once there is one. The picker opens the
 * sheet through a ref, the sheet uploads from the chosen source, and the content id goes up
 * through `onChange`. The picker stores nothing: the parent must pass the id back as `image` for
 * the picture to replace the button.
 */
import { type Ref, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { cameraWithRetry } from '#components/picture/camera_with_retry.ts';
import { Image } from '#components/picture/Image.tsx';
import { showUploadError } from '#components/picture/upload_error.ts';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';

/**
 * The ref is what opens the sheet; the parent calls `show()` on it.
 */
interface ReceiptSourceSheetProps {
  ref?: Ref<ActionSheetRef>;
  /** Called with the content id of the uploaded picture. */
  onUpload: (image: string) => void;
}

/** Asks where the picture of a receipt comes from, and uploads it. */
export function ReceiptSourceSheet({ ref, onUpload }: ReceiptSourceSheetProps) {
  const { contentHost } = useLaunch();
  // Reports a failure here, so callers need no error handling: `onUpload` is not called when the
  // upload fails, and the image that the parent holds stays as it was.
  const [upload] = useAsyncAction(async (source: 'camera' | 'album') => {
    try {
      // The picture service takes the source as a number: 1 for the camera, 0 for the album.
      const sourceType = source === 'camera' ? 1 : 0;
      const { content_id } = await cameraWithRetry.getPicture(contentHost, { sourceType });
      onUpload(content_id);
    } catch (error) {
      showUploadError(error);
    }
  });
  return (
    <ActionSheet
      ref={ref}
      closeOnPressAction
      cancelText="取消"
      actions={[
        { name: '拍照', callback: () => upload('camera') },
        { name: '从手机相册选择', callback: () => upload('album') },
      ]}
    />
  );
}

/** Shows a receipt by its content id or address. */
export const ReceiptPicture = ({ image }: { image: string }) => (
  <Image src={image} fit="cover" style={local.picture} />
);

interface ReceiptPicturePickerProps {
  image?: string;
  onChange: (image: string) => void;
}

/** Shows the picture of the receipt, or a button that adds it. */
export function ReceiptPicturePicker({ image, onChange }: ReceiptPicturePickerProps) {
  // The hook must stay above the early return, since React needs the same hooks in each render,
  // with or without an image. An empty `image` counts as none and shows the button.
  const sources = useRef<ActionSheetRef>(null);
  if (image) return <ReceiptPicture image={image} />;
  return (
    <>
      <Touchable
        accessibilityLabel="上传小票"
        onPress={() => sources.current?.show()}
        style={local.add}
      >
        <Glyph name="plus" size={28} color={Theme.GRAY_6} />
      </Touchable>
      <ReceiptSourceSheet ref={sources} onUpload={onChange} />
    </>
  );
}

const local = StyleSheet.create({
  picture: {
    width: 160,
    height: 100,
    borderRadius: Theme.RADIUS_SM,
    overflow: 'hidden',
  },
  add: {
    ...styles.layoutCenterCenter,
    width: 68,
    height: 68,
    borderWidth: 1,
    borderColor: Theme.GRAY_4,
    borderRadius: Theme.RADIUS_SM,
  },
});
