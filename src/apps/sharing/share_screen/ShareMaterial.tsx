/*
 * Turns a task's `share_params` into what the sharer sees, with `share_params_type` choosing
 * between a grid of pictures, a video field, and one or two link layouts. The picture grid works
 * with two lists side by side: the task's own materials fill the tiles, while the composed
 * `pictures` go to the full-size gallery. The two are matched by index, so `pictures` must keep
 * the order of the materials. Missing data leads to an empty grid or card, not to an exception.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddVideo } from '#apps/sharing/share_task/form/fields/AddVideo.tsx';
import { Image } from '#components/picture/Image.tsx';
import { ImageGallery, type ImageGalleryRef } from '#components/picture/ImageGallery.tsx';
import { Text } from '#components/text/Text.tsx';
import { CodeCaption } from '#features/share_tasks/CodeCaption.tsx';
import type { ShareImageMaterial, StaffShareTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { pictureAddress } from '#shell/services/content.ts';

interface ShareMaterialProps {
  task: StaffShareTask;
  /** The pictures with the sharer's code. Empty until the back-end has composed them. */
  pictures: string[];
}

/** Shows the pictures, the video or the link that a task shares. */
export function ShareMaterial({ task, pictures }: ShareMaterialProps) {
  const { images, video, micro, activity } = task.share_params;
  // The type alone decides which member of `share_params` is read. Another member that happens to
  // be filled is ignored.
  switch (task.share_params_type) {
    case 'image':
      return <Pictures materials={images ?? []} pictures={pictures} />;
    case 'video':
      // The disabled field only plays the video.
      return <AddVideo disabled value={video} />;
    case 'micro':
      return (
        <View style={local.link}>
          <Text style={local.linkName}>{micro?.title}</Text>
          <LinkCard title={micro?.title} picture={micro?.image_url} size={44} />
        </View>
      );
    case 'activity': {
      // The title and image of an activity lie one level deeper, in its own `share_params`. The
      // empty object keeps the destructuring from throwing when either level is missing.
      const { title, image } = activity?.share_params ?? {};
      return (
        <View style={local.link}>
          <LinkCard title={title} picture={image} size={40} />
        </View>
      );
    }
  }
}

interface PicturesProps {
  materials: ShareImageMaterial[];
  pictures: string[];
}

/**
 * While `pictures` is still empty, each index yields undefined and the gallery falls back to the
 * plain address. Once it is filled, tile 2 opens `pictures[1]`. The tiles use their index as key,
 * which also keeps two materials with the same address apart.
 */
function Pictures({ materials, pictures }: PicturesProps) {
  // A tile calls `show` through this ref with an address taken from the same array that the
  // gallery receives as `images`, so the two can't disagree.
  const gallery = useRef<ImageGalleryRef>(null);
  // The tiles show the plain pictures, and the gallery shows them with the sharer's code.
  const galleryPictures = materials.map(
    ({ image_url = '' }, index) => pictures[index] ?? image_url,
  );
  return (
    <View style={local.pictures}>
      {materials.map(({ type, image_url }, index) => (
        <View key={index} style={local.picture}>
          <Image
            fit="cover"
            src={image_url}
            accessibilityLabel={`图片${index + 1}`}
            onPress={() => gallery.current?.show(galleryPictures[index]!)}
            style={styles.fullScreen}
          />
          {(type === 'fill_image' || type === 'applet') && <CodeCaption />}
        </View>
      ))}
      <ImageGallery ref={gallery} images={galleryPictures} />
    </View>
  );
}

interface LinkCardProps {
  title?: string;
  picture?: string;
  /**
   * Serves as width and height of the square and also as the `w` parameter of the picture's
   * address: a size of 44 asks for `w` 44.
   */
  size: number;
}

/**
 * Without a picture, `src` stays empty and no address is built, but the square keeps its space, so
 * the title doesn't move.
 */
const LinkCard = ({ title, picture, size }: LinkCardProps) => (
  <View style={local.linkCard}>
    <Image
      fit="cover"
      src={picture && urlAppend(pictureAddress(picture), { w: size })}
      style={{ width: size, height: size }}
    />
    <Text numberOfLines={2} style={local.linkTitle}>
      {title}
    </Text>
  </View>
);

const local = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '4.5%', rowGap: 12 },
  picture: { width: '30%', aspectRatio: 1, borderRadius: 6, overflow: 'hidden' },
  link: { gap: 8, padding: 10, borderRadius: 6, backgroundColor: Theme.GRAY_1 },
  linkName: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  linkCard: { ...styles.layoutRowStartCenter, gap: 8 },
  linkTitle: { flex: 1, fontSize: 13, lineHeight: 18, color: Theme.PARAGRAPH_TEXT_COLOR },
});
