import { useRef, useState } from 'react';
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { pausePresses } from '#shell/common/press_throttle.ts';
import { Theme } from '#shell/common/theme.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { Touchable } from '../buttons/Touchable';
import { useAsyncAction } from '../buttons/use_async_action';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import { cameraWithRetry } from './camera_with_retry';
import { ImageGallery, type ImageGalleryRef } from './ImageGallery';
import { showUploadError } from './upload_error';

export interface RNImageProps {
  /** The pictures to start with, as content ids or full addresses. Later changes of this property have no effect. */
  images?: string[] | string;
  /** Server of the content ids, and of new uploads. */
  contentHost?: string;
  /** Only shows the pictures. Without pictures it draws nothing. */
  readonly?: boolean;
  maxCount?: number;
  /** Called with the whole list after every change. */
  onChange?: (pictures: string[]) => void;
  /** The style of each picture. */
  avatarStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
}

/**
 * A list of attached pictures. The user can add more with the camera. To show the photos of a record, use
 * `AttachedPictures`.
 */
export function RNImage({ images, onChange, avatarStyle, style, ...settings }: RNImageProps) {
  // Like `images`, the settings keep their first values.
  const [{ contentHost, readonly, maxCount }] = useState(settings);
  const [pictures, setPictures] = useState(() => (images ? [images].flat() : []));
  // The list may change while the camera is open.
  const latest = useRef(pictures);
  const gallery = useRef<ImageGalleryRef>(null);

  function change(next: string[]) {
    latest.current = next;
    setPictures(next);
    onChange?.(next);
  }

  const [add] = useAsyncAction(async () => {
    const picture = await cameraWithRetry.getPicture(contentHost).catch(showUploadError);
    if (picture) change([...latest.current, picture.content_id]);
  });

  function remove(picture: string) {
    const next = [...latest.current];
    next.splice(next.indexOf(picture), 1);
    change(next);
    // The next picture moves under the finger: a double press would remove it too.
    pausePresses();
  }

  if (readonly && pictures.length === 0) return null;
  const isFull = !!maxCount && pictures.length >= maxCount;
  return (
    <View style={[local.row, style]}>
      {pictures.map((picture, index) => (
        <View key={`${index} ${picture}`} style={local.place}>
          <Touchable
            accessibilityLabel={`查看第${index + 1}张图片`}
            style={local.tile}
            onPress={() => gallery.current?.show(picture)}
          >
            {picture ? (
              <Image
                source={{ uri: pictureAddress(picture, contentHost) }}
                style={[local.picture, avatarStyle]}
              />
            ) : (
              <View style={[local.picture, local.broken]}>
                <Text style={local.brokenText}>图片异常</Text>
              </View>
            )}
          </Touchable>
          {!readonly && (
            <Touchable
              accessibilityLabel={`删除第${index + 1}张图片`}
              hitSlop={8}
              style={local.remove}
              onPress={() => remove(picture)}
            >
              <Glyph name="close-circle" size={28} color={Theme.DANGER_COLOR} />
            </Touchable>
          )}
        </View>
      ))}
      {!readonly && !isFull && (
        <Touchable accessibilityLabel="添加图片" style={[local.picture, local.add]} onPress={add}>
          <Glyph name="plus" size={25} color={Theme.PARAGRAPH_TEXT_COLOR} />
        </Touchable>
      )}
      <ImageGallery ref={gallery} images={pictures} contentHost={contentHost} />
    </View>
  );
}

const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Lets the pictures wrap beside a label too.
    flexShrink: 1,
    alignItems: 'center',
    paddingLeft: 8,
    marginBottom: 8,
  },
  place: { paddingTop: 4, paddingRight: 6 },
  tile: { borderRadius: 5, overflow: 'hidden', backgroundColor: Theme.GRAY_2 },
  picture: { width: 68, height: 68 },
  broken: { alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.GRAY_6 },
  brokenText: { fontSize: Theme.FONT_SIZE_SM, color: Theme.WHITE },
  remove: {
    position: 'absolute',
    top: 2,
    right: 3,
    borderRadius: 14,
    backgroundColor: Theme.WHITE,
  },
  add: {
    marginTop: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Theme.GRAY_4,
  },
});
