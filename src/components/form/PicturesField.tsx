import { StyleSheet } from 'react-native';
import { useLaunch } from '#shell/launch.ts';
import { RNImage, type RNImageProps } from '../picture/RNImage';
import { Field, type FieldProps } from './Field';

export interface PicturesFieldProps
  extends Pick<FieldProps, 'label' | 'labelWidth' | 'border'>,
    Pick<RNImageProps, 'images' | 'maxCount'> {
  /** Called with all content ids after every change. */
  onChange: (images: string[]) => void;
}

function PicturesRow({ images, maxCount, onChange, ...field }: PicturesFieldProps) {
  const { contentHost } = useLaunch();
  return (
    <Field
      {...field}
      input={
        <RNImage
          images={images}
          contentHost={contentHost}
          maxCount={maxCount}
          onChange={onChange}
          style={local.pictures}
        />
      }
    />
  );
}

/**
 * A form row that takes photos with the camera and uploads them:
 * `<PicturesField label="照片" maxCount={4} onChange={setImages} />`. To show the photos of a record, use
 * `AttachedPictures`.
 */
export const PicturesField = Object.assign(PicturesRow, { isCell: true });

const local = StyleSheet.create({ pictures: { flex: 1, paddingLeft: 0, marginBottom: 0 } });
