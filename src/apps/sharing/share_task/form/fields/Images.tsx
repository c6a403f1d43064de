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
import type { Id } from '#store/answer.ts';
import type { backgroundPosterScene } from '../BackgroundPosterScreen';
import type { FieldProps, OfTaskProps } from './field';
import { InputContainer } from './InputContainer';
import { MallItemPicker, type MallItemPickerRef } from './MallItemPicker';
import { MaterialRow } from './MaterialRow';
import { productPicture } from './mall_page';
import { PictureSourceSheet } from './PictureSourceSheet';
import { ShareTaskOptionPopup } from './ShareTaskOptionPopup';
import { type PictureSource, uploadPicture } from './upload';

const MOST_IMAGES = 9;

/** What the scene `backgroundPoster` is opened with. */
export interface PosterSceneProps {
  /** The task. A new one has no id. */
  id?: Id;
  /** The poster to edit, or a new one with only its type. */
  item: ShareImageMaterial;
  onSave: (poster: ShareImageMaterial) => void;
}

/** The pictures of a task, in the order in which they are shared. */
export function Images({
  label,
  value,
  setValueFn,
  disabled,
  id,
}: FieldProps<ShareImageMaterial[]> & OfTaskProps) {
  const { contentHost } = useLaunch();
  const router = useRouter();
  const types = useRef<PopupRef>(null);
  const sources = useRef<ActionSheetRef>(null);
  const products = useRef<MallItemPickerRef>(null);
  const [shown, setShown] = useState<number | null>(null);

  // An upload or a poster may be finished after other changes: it is added to the latest list.
  const latest = useRef<ShareImageMaterial[]>([]);
  latest.current = value ?? [];
  const change = (images: ShareImageMaterial[]) => {
    latest.current = images;
    setValueFn?.(images);
  };
  const add = (...images: ShareImageMaterial[]) => change([...latest.current, ...images]);
  const replace = (index: number, image: ShareImageMaterial) =>
    change(latest.current.map((other, at) => (at === index ? image : other)));
  const swap = (index: number) => {
    const images = [...latest.current];
    const [one, other] = images.splice(index, 2);
    if (one && other) change([...images.slice(0, index), other, one, ...images.slice(index)]);
  };
  const remove = async (index: number) => {
    if (await Notification.confirm({ message: '您确定要删除吗? ', okText: '确定' })) {
      change(latest.current.filter((_, at) => at !== index));
    }
  };
  const [addPicture] = useAsyncAction(async (source: PictureSource) => {
    const picture = await uploadPicture(cameraWithRetry, contentHost, source);
    if (picture) add({ type: 'image', image_url: picture.url });
  });

  const start = (type: ImageType) => {
    if (latest.current.length >= MOST_IMAGES) {
      Toast.info(`最多选取${MOST_IMAGES}张图片`, 2);
    } else if (type === 'image') {
      sources.current?.show();
    } else if (type === 'product') {
      products.current?.show(type);
    } else {
      openPoster({ id, item: { type }, onSave: add });
    }
  };
  const openPoster = (props: PosterSceneProps) =>
    router.open<typeof backgroundPosterScene>('backgroundPoster', props);

  const images = latest.current;
  const pictures = images.flatMap(({ image_url }) => (image_url ? [{ url: image_url }] : []));
  return (
    <View style={local.field}>
      <InputContainer label={label}>
        <Button
          link
          text="添加素材"
          disabled={disabled}
          textStyle={local.add}
          style={local.addButton}
          onPress={() => types.current?.show()}
        />
      </InputContainer>
      {images.map((image, index) => (
        <MaterialRow
          key={`${index} ${image.image_url}`}
          image={image}
          disabled={disabled}
          onOpen={() => setShown(pictures.findIndex(({ url }) => url === image.image_url))}
          onRemove={() => remove(index)}
          onEdit={
            image.type === 'fill_image' || image.type === 'applet'
              ? () => openPoster({ id, item: image, onSave: (poster) => replace(index, poster) })
              : undefined
          }
          onUp={index > 0 ? () => swap(index - 1) : undefined}
          onDown={index < images.length - 1 ? () => swap(index) : undefined}
        />
      ))}
      <ShareTaskOptionPopup
        ref={types}
        data={SHARE_TASK_IMAGE_TYPES}
        popTitle="选择素材类型"
        titleStyle={local.type}
        selectFn={({ value: type }) => start(type)}
      />
      <PictureSourceSheet ref={sources} onChoose={addPicture} />
      <MallItemPicker
        ref={products}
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
      {shown !== null && (
        <ImageShow images={pictures} imgIndex={shown} visibleImgView={() => setShown(null)} />
      )}
    </View>
  );
}

const local = StyleSheet.create({
  field: { backgroundColor: Theme.WHITE },
  addButton: { paddingHorizontal: 0 },
  add: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CORVAN_DEPUTY_COLOR },
  type: { fontWeight: '500' },
});
