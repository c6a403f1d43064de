import { PictureViewer } from './PictureViewer';

export interface ImageShowProps {
  images: { url: string }[];
  /** Index of the picture shown first. */
  imgIndex?: number;
  /** Called with false when the viewer should be removed. */
  visibleImgView: (visible: false) => void;
}

/** Pictures over the whole screen, for as long as the component is mounted. */
export function ImageShow({ images, imgIndex, visibleImgView }: ImageShowProps) {
  return (
    <PictureViewer
      visible
      images={images.map(({ url }) => url)}
      start={imgIndex}
      onClose={() => visibleImgView(false)}
    />
  );
}
