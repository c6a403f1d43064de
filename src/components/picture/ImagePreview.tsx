import { useState } from 'react';
import { noop } from '#shell/common/noop.ts';
import { Content } from '#shell/services/content.ts';
import { PictureViewer } from './PictureViewer';

export interface ImagePreviewProps {
  /** A change to true opens the preview, a change to false closes it. If it is true from the start, nothing opens. */
  show?: boolean;
  /** Content ids or full addresses. */
  images?: string[];
  /** Index of the picture shown first. */
  startPosition?: number;
  /** Called when the user closes the preview. The owner has to set `show` to false, to be able to open it again. */
  onClose?: () => void;
}

/** Pictures over the whole screen. A tap closes them. */
export function ImagePreview({
  show = false,
  images = [],
  startPosition = 0,
  onClose = noop,
}: ImagePreviewProps) {
  const [visible, setVisible] = useState(false);
  const [lastShow, setLastShow] = useState(show);
  if (show !== lastShow) {
    setLastShow(show);
    setVisible(show);
  }
  return (
    <PictureViewer
      visible={visible}
      images={images.map((image) => Content.getContentUrl(image))}
      start={startPosition}
      onClose={() => {
        setVisible(false);
        onClose();
      }}
    />
  );
}
