import { StyleSheet } from 'react-native';
import { useLaunch } from '#shell/launch.ts';
import { RNImage } from './RNImage';

/**
 * Shows the pictures of a record, and opens them over the whole screen when pressed. Without pictures it draws
 * nothing. In a cell: `<Cell title="照片" label={() => <AttachedPictures images={images} />} />`.
 */
export function AttachedPictures({ images }: { images: string[] | undefined }) {
  const { contentHost } = useLaunch();
  return (
    <RNImage
      // `RNImage` reads `images` only when it is mounted.
      key={String(images)}
      readonly
      images={images}
      contentHost={contentHost}
      style={local.pictures}
    />
  );
}

const local = StyleSheet.create({ pictures: { paddingLeft: 0, marginBottom: 0 } });
