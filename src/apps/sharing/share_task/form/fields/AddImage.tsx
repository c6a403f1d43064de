/*
 * Fills one picture slot of the form. A source comes from the sheet or from a parent through the
 * ref, and both run the same action: upload, measure, then hand the picture with its size to
 * `setValueFn`. The component keeps no copy of the picture, so the box changes once the parent
 * passes the new `value`.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { cameraWithRetry } from '#components/picture/camera_with_retry.ts';
import { ImageShow } from '#components/picture/ImageShow.tsx';
import type { ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import type { Picture } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import type { FieldProps } from './field';
import { MediaBox } from './MediaBox';
import { PictureSourceSheet } from './PictureSourceSheet';
import { measurePicture, type PictureSource, uploadPicture } from './upload';

export interface AddImageRef {
  /** Lets the user choose a picture, and replaces the present one with it. */
  add(source: PictureSource): void;
}

interface AddImageProps extends Omit<FieldProps<Picture>, 'label' | 'value'> {
  ref?: Ref<AddImageRef>;
  /** A picture, or its address alone. */
  value?: Picture | string | null;
  width?: number;
  height?: number;
}

/** Uploads one picture and measures it. */
export function AddImage({ ref, value, setValueFn, disabled, width, height }: AddImageProps) {
  const { contentHost } = useLaunch();
  const sourceSheet = useRef<ActionSheetRef>(null);
  const [isOpen, setOpen] = useState(false);
  // A removed picture comes back as `{}`, which has no `url`, so it counts as empty just like null
  // or undefined.
  const url = typeof value === 'string' ? value : value?.url;
  const [add] = useAsyncAction(async (source: PictureSource) => {
    const picture = await uploadPicture(cameraWithRetry, contentHost, source);
    // Without an uploaded picture the present value stays as it is.
    if (!picture) return;
    // The loading toast blocks the form, so that it isn't sent without the picture.
    const measuring = withLoadingToast(() => measurePicture(picture.url), '上传中...');
    // Whatever made the measuring fail is replaced by one readable message. The throw also skips
    // `setValueFn`, so a picture that can't be measured never reaches the form.
    const size = await measuring.catch(() => {
      throw { message: '图片无法读取，请重新选择' };
    });
    // The measured size is spread last and wins over fields of the same name in the upload's
    // result.
    setValueFn?.({ ...picture, ...size });
  });
  useImperativeHandle(ref, () => ({ add }), [add]);
  return (
    <>
      <MediaBox
        picture={url}
        contentName="图片"
        icon="camera-iris"
        width={width}
        height={height}
        disabled={disabled}
        onAdd={() => sourceSheet.current?.show()}
        onOpen={() => setOpen(true)}
        onRemove={() => setValueFn?.({})}
      />
      <PictureSourceSheet ref={sourceSheet} onChoose={add} />
      {isOpen && !!url && <ImageShow images={[{ url }]} visibleImgView={() => setOpen(false)} />}
    </>
  );
}
