import { Theme } from '#shell/common/theme.ts';
import { StatusBarColor } from '../layout/StatusBarColor';
import { Overlay } from '../overlay/Overlay';
import { PicturePager } from './PicturePager';

interface PictureViewerProps {
  visible: boolean;
  /** Addresses of the pictures. */
  images: string[];
  /** Index of the picture shown first. */
  start?: number;
  loadingText?: string;
  /** Called for a tap and the back key. The owner hides the viewer. */
  onClose: () => void;
}

/** Zoomable pictures above the whole mini app. */
export function PictureViewer({ visible, start = 0, onClose, ...pager }: PictureViewerProps) {
  return (
    <Overlay visible={visible} side="center" duration={250} onBackKey={onClose}>
      <StatusBarColor color={Theme.BLACK} />
      <PicturePager {...pager} start={start} onTap={onClose} />
    </Overlay>
  );
}
