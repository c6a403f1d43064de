/*
 * Shows one check-in task and lets the guide copy its text, view its media and save them to share.
 * The screen loads the task by the id from the route and draws the details once the record is
 * there. Saving runs through the store: the button and the link in the instructions dispatch the
 * same action, and the `productSharingResourcesCopy` slice reports progress and outcome back.
 * While that slice is processing, the ways back are blocked. Afterwards it decides whether the
 * notice of success appears.
 */
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BackButton } from '#components/bars/BackButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Image } from '#components/picture/Image.tsx';
import { ImageGallery, type ImageGalleryRef } from '#components/picture/ImageGallery.tsx';
import { ProgressHUD } from '#components/popups/ProgressHUD.tsx';
import { Text } from '#components/text/Text.tsx';
import { durationText } from '#shell/common/duration_text.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useBackKey, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Clipboard } from '#shell/services/device.ts';
import { playVideo } from '#shell/services/play_video.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { CodeCaption } from '../share_tasks/CodeCaption';
import { Instructions } from './Instructions';
import {
  mediaName,
  type ProductSharingTaskImage,
  type ProductSharingTaskRecord,
  productSharingTask,
  saveLabel,
  shareText,
  taskOf,
} from './product_sharing_tasks';
import { SavedNotice } from './SavedNotice';
import { productSharingResourcesCopy, SaveResourcesAction } from './save_resources';

interface ProductSharingTaskDetailScreenProps {
  params: { id: Id };
}

/** Shows the text and the pictures or the video of a task, and explains how to share them. */
export function ProductSharingTaskDetailScreen({ params }: ProductSharingTaskDetailScreenProps) {
  const router = useRouter();
  const task = useLoaded(productSharingTask, { id: params.id });
  // The flag belongs to the slice and not to this task, so a running save holds the screen open
  // whichever record it is for.
  const { processing: isSaving } = useSlice({ productSharingResourcesCopy });

  // The screen stays open while files are saved, to show the result.
  const back = () => {
    if (!isSaving) router.back();
  };
  // The button in the bar and the device's back key share one handler, so both respect a running
  // save.
  useSceneBar({ left: <BackButton onPress={back} /> });
  useBackKey(back);

  return (
    <View style={styles.navBodyStyle}>
      <LoadedView store={task} isEmpty={!task.record}>
        {task.record && <TaskDetail record={task.record} />}
      </LoadedView>
    </View>
  );
}

/**
 * Mounted once the record exists, so nothing below has to handle a missing task.
 */
function TaskDetail({ record }: { record: ProductSharingTaskRecord }) {
  const dispatch = useDispatch();
  const saving = useSlice({ productSharingResourcesCopy });
  const { processing, currentIndex, total } = saving;
  // The slice can still hold the outcome for another task. The comparison of ids keeps that from
  // showing a notice here, and the check for an error keeps a failed save from being announced as
  // done.
  const isSaved = !processing && !saving.error && isSameId(saving.record?.id, record.id);
  const save = () => dispatch(SaveResourcesAction.saveProductSharingTaskResources({ record }));
  // There is no local flag for the notice. It disappears when the slice changes so that `isSaved`
  // becomes false, so closing has to go through the store.
  const closeNotice = () => dispatch(SaveResourcesAction.saveProductSharingTaskResourcesComplete());
  // `currentIndex` counts from 0, so the first of three files reads "下载中 1/3". As long as `total`
  // is 0, the message has no figures.
  return (
    <>
      <ScrollView contentContainerStyle={[local.cards, styles.safeAreaBottom(MARGIN)]}>
        <TaskCard record={record} onSave={save} />
        <Instructions record={record} onSave={save} />
      </ScrollView>
      <ProgressHUD
        isVisible={processing}
        message={total ? `下载中 ${currentIndex + 1}/${total}` : '下载中'}
      />
      <SavedNotice visible={isSaved} media={mediaName(record)} onClose={closeNotice} />
    </>
  );
}

interface TaskCardProps {
  record: ProductSharingTaskRecord;
  onSave: () => void;
}

function TaskCard({ record, onSave }: TaskCardProps) {
  const gallery = useRef<ImageGalleryRef>(null);
  const { width } = useWindowDimensions();
  const { plan, reward_amount, speech, images } = taskOf(record);
  // The toast waits for the clipboard, so a failed copy doesn't report success. The second
  // argument is the message for that failure.
  const [copy] = useAsyncAction(async () => {
    await Clipboard.copy(shareText(record));
    Toast.success('已复制', 1);
  }, '复制失败');
  // The gallery is opened by url and not by position, because it leaves out videos and entries
  // without a url. With a video first and two pictures after it, the first picture is at 1 in the
  // grid but at 0 in the gallery.
  const open = ({ img_type, url }: ProductSharingTaskImage) => {
    if (img_type === 'video') playVideo(url);
    else gallery.current?.show(url);
  };
  // Three squares fill a row. At a width of 375 the card leaves 375 - 2 * (8 + 12) = 335, and two
  // gaps leave 319 for the squares, so each gets 106. Rounding up to 107 would need 3 * 107 + 16 =
  // 337, and the third square would wrap to the next row.
  const size = Math.floor((width - 2 * (MARGIN + PADDING) - 2 * GAP) / 3);
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text numberOfLines={2} style={local.name}>
          {plan.name || '打卡活动'}
        </Text>
        {reward_amount != null && (
          <Text style={local.reward}>
            打卡奖励金: <Text style={local.red}>{formatExactYuan(reward_amount)}</Text>元
          </Text>
        )}
      </View>
      {!!speech && <Text style={local.speech}>{speech}</Text>}
      {!!record.entry_url && <Text style={local.link}>{record.entry_url}</Text>}
      <View style={local.pictures}>
        {images.map((image, index) => (
          <View key={index} style={[local.picture, { width: size, height: size }]}>
            <Image
              fit="cover"
              src={image.url && urlAppend(image.url, { w: 180 })}
              accessibilityLabel={image.img_type === 'video' ? '播放视频' : `图片${index + 1}`}
              onPress={() => open(image)}
              style={styles.fullScreen}
            />
            <Caption {...image} />
          </View>
        ))}
      </View>
      <View style={local.buttons}>
        <Button plain size="small" text="只复制分享文本" onPress={copy} />
        <Button plain size="small" text={saveLabel(record)} onPress={onSave} />
      </View>
      <ImageGallery
        ref={gallery}
        images={images
          .filter(({ img_type, url }) => url && img_type !== 'video')
          .map(({ url }) => url)}
      />
    </View>
  );
}

/**
 * Draws what lies over a picture: a play sign and the duration on a video, a code caption on
 * product and custom images, and nothing on other types.
 */
function Caption({ img_type, img_location }: ProductSharingTaskImage) {
  if (img_type === 'video') {
    // The layer covers the whole picture, so it must let touches through. Otherwise a tap would
    // not reach the image below, whose `onPress` starts the video.
    return (
      <View
        pointerEvents="none"
        style={[StyleSheet.absoluteFill, styles.layoutCenterCenter, local.dark]}
      >
        <Glyph name="play-circle-outline" size={40} color={Theme.WHITE} />
        <Text style={local.duration}>{durationText(img_location?.duration)}</Text>
      </View>
    );
  }
  return img_type === 'product' || img_type === 'custom' ? <CodeCaption /> : null;
}

export const productSharingTaskDetailScene = scene({
  key: 'productSharingTaskDetail',
  title: '打卡活动详情',
  screen: ProductSharingTaskDetailScreen,
  // A swipe would leave the screen while files are saved.
  swipeBack: false,
});

/**
 * These three feed both the styles and the calculation of the picture size in `TaskCard`. A
 * margin, padding or gap written directly into the styles would make the squares too wide or too
 * narrow for their row.
 */
const MARGIN = 8;
const PADDING = 12;
const GAP = 8;

const local = StyleSheet.create({
  cards: { gap: MARGIN, padding: MARGIN },
  card: { padding: PADDING, borderRadius: 8, backgroundColor: Theme.WHITE },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  name: { flex: 1, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  reward: { fontSize: 13, color: Theme.TEXT_COLOR },
  red: { color: Theme.DANGER_COLOR },
  speech: { fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  link: { fontSize: 13, lineHeight: 20, color: Theme.DEPUTY_COLOR },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: 10 },
  picture: { borderRadius: 6, overflow: 'hidden' },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  duration: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    paddingHorizontal: 4,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 14,
    color: Theme.WHITE,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 8,
    marginTop: 12,
  },
});
