import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { pictureAddress } from '#shell/services/content.ts';
import { CustomerService } from '#shell/services/customer_service.ts';
import { PictureViewer } from './PictureViewer';

export interface ImageGalleryRef {
  /** Opens the gallery at one of the `images`, given by its content id or address. An id may be a number. */
  show(picture: string | number): void;
  hide(): void;
}

export interface ImageGalleryProps {
  ref?: Ref<ImageGalleryRef>;
  /** Content ids or full addresses. */
  images: string[];
  /** Server of the content ids. */
  contentHost?: string;
}

/** Pictures over the whole screen, opened with `show()`. */
export function ImageGallery({ ref, images, contentHost }: ImageGalleryProps) {
  const [visible, setVisible] = useState(false);
  const [shown, setShown] = useState({ images: [] as string[], start: 0 });
  useImperativeHandle(ref, () => ({
    show(picture) {
      const pictures = images.filter(Boolean);
      const start = pictures.findIndex((image) => String(image) === String(picture));
      setShown({ images: pictures, start: Math.max(0, start) });
      setVisible(true);
    },
    hide: () => setVisible(false),
  }));
  useEffect(() => {
    if (!visible) return;
    // The chat button of the host would cover the pictures.
    CustomerService.closeXN();
    return () => void CustomerService.openXN();
  }, [visible]);
  return (
    <PictureViewer
      visible={visible}
      images={shown.images.map((image) => pictureAddress(image, contentHost))}
      start={shown.start}
      loadingText="数据加载中..."
      onClose={() => setVisible(false)}
    />
  );
}
