/*
 * Fills one video slot, either bare or as a labelled form field with a tip below. Pressing the
 * empty slot fetches a video through `cameraWithRetry` and passes the result on unchanged, while a
 * filled slot plays the video from its `source_url`. The value lives in the parent, and removing
 * the video sets it to `{}`.
 */
import { StyleSheet, View } from 'react-native';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { cameraWithRetry } from '#components/picture/camera_with_retry.ts';
import { showUploadError } from '#components/picture/upload_error.ts';
import { Text } from '#components/text/Text.tsx';
import type { ShareVideo } from '#features/share_tasks/records.ts';
import { durationText } from '#shell/common/duration_text.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { playVideo } from '#shell/services/play_video.ts';
import type { FieldProps } from './field';
import { InputContainer } from './InputContainer';
import { MediaBox } from './MediaBox';

/** Uploads one video. */
export function AddVideo({ value, setValueFn, disabled }: Omit<FieldProps<ShareVideo>, 'label'>) {
  const [add] = useAsyncAction(async () => {
    try {
      // The parent is called after the promise resolves, so a failed upload leaves the present
      // video in place and goes to the catch below.
      setValueFn?.(await cameraWithRetry.getVideo());
    } catch (error) {
      showUploadError(error);
    }
  });
  // Whether the slot is filled depends on `source_url`, not on the snapshot, so a video whose
  // snapshot is missing can still be played or removed.
  return (
    <MediaBox
      picture={value?.snapshot_url}
      isFilled={!!value?.source_url}
      contentName="视频"
      icon="play-circle-outline"
      disabled={disabled}
      onAdd={add}
      onOpen={() => playVideo(value?.source_url)}
      onRemove={() => setValueFn?.({})}
    >
      <View style={local.bar}>
        <Glyph name="play-circle-outline" size={16} color={Theme.WHITE} />
        <Text style={local.duration}>{durationText(value?.duration)}</Text>
      </View>
    </MediaBox>
  );
}

/** `AddVideo` as a field of the form. */
export const Video = ({ label, ...video }: FieldProps<ShareVideo>) => (
  <>
    <InputContainer label={label} style={local.noBorder} />
    <View style={local.content}>
      <AddVideo {...video} />
      <Text style={local.tip}>
        因微信朋友圈不支持发长视频，所以您分享的视频时长不能超过30s，视频大小不超过20M。视频无法获取访问情况，故此类型分享无法获取分享效果数据。
      </Text>
    </View>
  </>
);

/**
 * The half-transparent bar lies over the lower 24 points of the picture, so that the white
 * duration stays readable on a bright snapshot. `noBorder` drops the row's line, so that the label
 * and the content below it look like one field.
 */
const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowSpaceBetweenCenter,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 24,
    paddingHorizontal: Theme.PADDING_SM,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  duration: { fontSize: Theme.FONT_SIZE_SM, color: Theme.WHITE },
  noBorder: { borderBottomWidth: 0 },
  content: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  tip: {
    marginTop: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
