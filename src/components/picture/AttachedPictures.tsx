import { StyleSheet } from 'react-native';
import { useLaunch } from '#shell/launch.ts';
import { RNImage } from './RNImage';

/**
 * The pictures of a record. A press opens them over the whole screen; without any it draws nothing. In a row of cells
 * they need the line under the title: `<Cell title="照片" label={() => <AttachedPictures images={images} />} />`.
 */
export function AttachedPictures({ images }: { images: string[] | undefined }) {
  const { contentHost } = useLaunch();
  return (
    <RNImage
      // `RNImage` reads its pictures once.
      key={String(images)}
      readonly
      images={images}
      contentHost={contentHost}
      style={local.pictures}
    />
  );
}

const local = StyleSheet.create({ pictures: { paddingLeft: 0, marginBottom: 0 } });
