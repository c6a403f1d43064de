import { useState } from 'react';
import { noop } from '#shell/common/noop.ts';
import { Content } from '#shell/services/content.ts';
import { PictureViewer } from './PictureViewer';

export interface ImagePreviewProps {
  /** The preview follows its changes: a new one opens only once this turns true. */
  show?: boolean;
  /** Content ids or full addresses. */
  images?: string[];
  /** Index of the picture shown first. */
  startPosition?: number;
  /** The user closed it; the owner sets `show` back. */
  onClose?: () => void;
}

/** Pictures over the whole screen, closed by a tap. */
export function ImagePreview({
  show = false,
  images = [],
  startPosition = 0,
  onClose = noop,
}: ImagePreviewProps) {
  const [visible, setVisible] = useState(false);
  const [followed, follow] = useState(show);
  if (show !== followed) {
    follow(show);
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
