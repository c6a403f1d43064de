/*
 * Draws the share buttons that suit a kind of material and runs the action behind each: sending to
 * WeChat, saving the materials or copying the text. `kind` selects names from `buttonsOf`, and a
 * name leads to its look in `buttons` and its handler in `actions`. Sending and saving first wait
 * for `compose` and dispatch `reportShare` at the end, so a step that throws leaves the share
 * unreported. Copying needs no pictures and dispatches no report.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { reportShare } from '#apps/sharing/tasks/staff_tasks.ts';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { copyShareText, getShareParams } from '#features/share_tasks/share_payload.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Toast, withLoadingToast } from '#shell/services/toast.ts';
import { type ShareScene, WeChatShare } from '#shell/services/wechat_share.ts';
import type { MaterialKind } from './how_to';
import { ShareToWeChatDialog, type ShareToWeChatDialogRef } from './ShareToWeChatDialog';
import { saveShareMaterials } from './save_share_materials';

/**
 * `as const` keeps the keys and values literal, and `satisfies` still checks each icon against
 * `GlyphName`. An `event` is the tracking name of a press, apart from `reportShare`.
 */
const buttons = {
  friend: { label: '发微信好友', icon: 'wechat', event: 'share_task_share_wechat_friend' },
  moments: { label: '发朋友圈', icon: 'camera-iris', event: 'share_task_share_wechat_moments' },
  picture: { label: '保存图片', icon: 'tray-arrow-down', event: 'share_task_share_picture_copy' },
  video: { label: '下载视频', icon: 'tray-arrow-down', event: 'share_task_share_video_copy' },
  text: { label: '复制文案', icon: 'clipboard-text-outline', event: 'share_task_share_text_copy' },
} as const satisfies Record<string, { label: string; icon: GlyphName; event: string }>;

/**
 * The order here is the order on the screen. `Record` makes a kind without a list a type error.
 * `many_image` has no direct sending, for which `send` would use just the first picture.
 */
const buttonsOf: Record<MaterialKind, (keyof typeof buttons)[]> = {
  single_image: ['friend', 'moments', 'picture', 'text'],
  many_image: ['picture', 'text'],
  video: ['video', 'text'],
  micro: ['friend', 'moments'],
  activity: ['friend', 'moments'],
};

interface ShareButtonsProps {
  task: StaffShareTask;
  kind: MaterialKind;
  /** Returns the pictures with the sharer's code, without which visits aren't counted. */
  compose: () => Promise<string[]>;
}

export function ShareButtons({ task, kind, compose }: ShareButtonsProps) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  // `channel` is the WeChat scene after sending, "session" or "timeline", and empty after saving.
  const report = (channel: string) => dispatch(reportShare.send({ staff, id: task.id, channel }));
  const dialog = useRef<ShareToWeChatDialogRef>(null);

  const ifStillHere = useStillHere(task.id);
  const [send] = useAsyncAction(async (to: ShareScene) => {
    // Only the preparation runs under the loading toast and `ifStillHere`. WeChat opens once both
    // have settled.
    const payload = await ifStillHere(
      withLoadingToast(async () => {
        // Just the first picture is sent. If `compose` returns none, `picture` is undefined.
        const [picture] = await compose();
        return getShareParams(task, staff, picture);
      }),
    );
    await WeChatShare.share(to, payload);
    // Comes after the awaited `share`, so a share that throws isn't reported.
    report(to);
  }, '分享失败，请重试');

  const [save] = useAsyncAction(async () => {
    // The argument is awaited first, so the loading toast covers the composing but not the saving.
    await saveShareMaterials(task, await withLoadingToast(compose));
    report('');
    // Opens only after the materials are saved, since an error above ends the action before this
    // line.
    dialog.current?.setVisible(true);
  });

  const [copy] = useAsyncAction(async () => {
    await copyShareText(task.share_text);
    Toast.success('文案已复制', 1);
  }, '复制失败');

  // Needs a handler for each name in `buttons`, or `actions[name]` below fails the type check.
  // Pictures and videos share `save`, which passes on the whole task.
  const actions = {
    friend: () => send('session'),
    moments: () => send('timeline'),
    picture: save,
    video: save,
    text: copy,
  };
  return (
    <View style={local.buttons}>
      {buttonsOf[kind].map((name) => {
        const { label, icon, event } = buttons[name];
        return (
          <TrackableTouchableOpacity
            key={name}
            event={event}
            properties={{ task_id: task.id }}
            onPress={actions[name]}
            style={local.button}
          >
            <View style={local.icon}>
              <Glyph name={icon} size={24} color={Theme.WHITE} />
            </View>
            <Text style={local.label}>{label}</Text>
          </TrackableTouchableOpacity>
        );
      })}
      <ShareToWeChatDialog ref={dialog} type={task.share_params_type} />
    </View>
  );
}

/**
 * The radius is half of the 44 points of width and height, which makes the icon's background a
 * circle.
 */
const local = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-around', marginTop: 16 },
  button: { alignItems: 'center', gap: 6, minWidth: 72 },
  icon: {
    ...styles.layoutCenterCenter,
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  label: { fontSize: 12, lineHeight: 17, color: Theme.TEXT_COLOR },
});
