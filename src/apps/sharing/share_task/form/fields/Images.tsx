/*
 * Keeps an ordered list of materials, in which plain pictures, products and posters can be mixed.
 * A type is chosen first, and then a source sheet, a product picker or the poster screen delivers
 * the new entries. All edits go through `change`, which updates the `latest` ref and the form
 * together, so that slow uploads and open dialogs build on the current list. The rows offer
 * moving, editing, removing and a full-size view.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { cameraWithRetry } from '#components/picture/camera_with_retry.ts';
import { ImageShow } from '#components/picture/ImageShow.tsx';
import type { ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { type ImageType, SHARE_TASK_IMAGE_TYPES } from '#features/share_tasks/constants.ts';
import type { ShareImageMaterial } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { backgroundPosterScene, type PosterSceneProps } from '../BackgroundPosterScreen';
import type { FieldProps, TrackedFieldProps } from './field';
import { InputContainer } from './InputContainer';
import { MallItemPicker, type MallItemPickerRef } from './MallItemPicker';
import { MaterialRow } from './MaterialRow';
import { productPicture } from './mall_links';
import { PictureSourceSheet } from './PictureSourceSheet';
import { ShareTaskOptionPopup } from './ShareTaskOptionPopup';
import { type PictureSource, uploadPicture } from './upload';

const MAX_IMAGES = 9;

/** Whether the material is a poster. Only posters can be edited. */
const isPoster = ({ type }: ShareImageMaterial) => type === 'fill_image' || type === 'applet';

/** The pictures of a task, in the order in which they are shared. */
export function Images({
  label,
  value,
  setValueFn,
  disabled,
  id,
}: FieldProps<ShareImageMaterial[]> & TrackedFieldProps) {
  const { contentHost } = useLaunch();
  const router = useRouter();
  const typePopup = useRef<PopupRef>(null);
  const sourceSheet = useRef<ActionSheetRef>(null);
  const productPicker = useRef<MallItemPickerRef>(null);
  /** The index, among `viewerPictures`, of the picture that is open in full size. */
  const [openIndex, setOpenIndex] = useState<number | null>(null);
  const closePicture = () => setOpenIndex(null);

  // The user may change the list during an upload. The new picture is added to the latest list.
  const latest = useRef<ShareImageMaterial[]>([]);
  // Each render takes over the form's value, so the form has the last word on the list.
  latest.current = value ?? [];
  const change = (images: ShareImageMaterial[]) => {
    // Written before the next render, so that a second change right after this one doesn't start
    // from the old list and drop the first.
    latest.current = images;
    setValueFn?.(images);
  };
  const add = (...images: ShareImageMaterial[]) => change([...latest.current, ...images]);
  // Keeps the entry's position, so an edited poster stays where it was. An index beyond the list
  // replaces nothing.
  const replace = (index: number, image: ShareImageMaterial) =>
    change(latest.current.map((other, at) => (at === index ? image : other)));
  // Serves both directions: row 2 moves up with index 1 and down with index 2. For [a, b, c] and
  // index 1 the slice is [b, c], and the result is [a, c, b].
  const swapWithNext = (index: number) => {
    const images = [...latest.current];
    const [image, next] = images.slice(index, index + 2);
    // At the last index there is no next entry, and the order stays as it is.
    if (image && next) images.splice(index, 2, next, image);
    change(images);
  };
  const remove = async (index: number) => {
    if (await Notification.confirm({ message: '您确定要删除吗? ', okText: '确定' })) {
      // The list is read after the user has answered, so entries added while the question was open
      // are kept.
      change(latest.current.filter((_, at) => at !== index));
    }
  };
  const [addPicture] = useAsyncAction(async (source: PictureSource) => {
    const picture = await uploadPicture(cameraWithRetry, contentHost, source);
    // Without an uploaded picture the list stays unchanged. Unlike `AddImage`, this stores the
    // address without measuring the picture.
    if (picture) add({ type: 'image', image_url: picture.url });
  });

  const addOfType = (type: ImageType) => {
    // Checked before a source opens, so that at 9 entries the user gets the message without having
    // picked or uploaded something first.
    if (latest.current.length >= MAX_IMAGES) {
      Toast.info(`最多选取${MAX_IMAGES}张图片`, 2);
    } else if (type === 'image') {
      sourceSheet.current?.show();
    } else if (type === 'product') {
      productPicker.current?.show(type);
    } else {
      // The remaining types open the poster screen with an item that has just a type. Saving
      // appends the poster, while editing a row passes `replace` and keeps its position. A new
      // type in `SHARE_TASK_IMAGE_TYPES` lands here too unless it gets its own branch.
      openPoster({ id, item: { type }, onSave: add });
    }
  };
  const openPoster = (props: PosterSceneProps) => router.open(backgroundPosterScene, props);

  const images = latest.current;
  // Entries without an address are left out, so positions here can differ from those of the rows.
  // With addresses a, none and b, row 2 is picture 1 in the viewer. That is why `onOpen` searches
  // by address; for a picture listed twice it finds the first.
  const viewerPictures = images.flatMap(({ image_url }) => (image_url ? [{ url: image_url }] : []));
  // The row keys contain the index, because the same picture may occur twice and the address alone
  // wouldn't be unique.
  return (
    <View style={local.field}>
      <InputContainer label={label}>
        <Button
          link
          text="添加素材"
          disabled={disabled}
          textStyle={local.add}
          style={local.addButton}
          onPress={() => typePopup.current?.show()}
        />
      </InputContainer>
      {images.map((image, index) => (
        <MaterialRow
          key={`${index} ${image.image_url}`}
          image={image}
          disabled={disabled}
          onOpen={() =>
            setOpenIndex(viewerPictures.findIndex(({ url }) => url === image.image_url))
          }
          onRemove={() => remove(index)}
          onEdit={
            isPoster(image)
              ? () => openPoster({ id, item: image, onSave: (poster) => replace(index, poster) })
              : undefined
          }
          onUp={index > 0 ? () => swapWithNext(index - 1) : undefined}
          onDown={index < images.length - 1 ? () => swapWithNext(index) : undefined}
        />
      ))}
      <ShareTaskOptionPopup
        ref={typePopup}
        data={SHARE_TASK_IMAGE_TYPES}
        popTitle="选择素材类型"
        titleStyle={local.typeTitle}
        selectFn={({ value: type }) => addOfType(type)}
      />
      <PictureSourceSheet ref={sourceSheet} onChoose={addPicture} />
      <MallItemPicker
        ref={productPicker}
        multiple
        selectedData={images}
        selectFn={(_, items) =>
          add(
            ...items.map((item) => ({
              type: 'product' as const,
              title: item.name,
              product_code: item.code,
              image_url: productPicture(item),
            })),
          )
        }
      />
      {openIndex !== null && (
        <ImageShow images={viewerPictures} imgIndex={openIndex} visibleImgView={closePicture} />
      )}
    </View>
  );
}

/**
 * The button drops its own padding, so that its text ends at the row's padding like the values of
 * other fields.
 */
const local = StyleSheet.create({
  field: { backgroundColor: Theme.WHITE },
  addButton: { paddingHorizontal: 0 },
  add: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CORVAN_DEPUTY_COLOR },
  typeTitle: { fontWeight: '500' },
});
