import type { StaffShareTask } from '#features/share_tasks/records.ts';

/** What a task shares. The kind decides the buttons and the instructions. */
export type MaterialKind = 'single_image' | 'many_image' | 'video' | 'micro' | 'activity';

/** Returns null if a task of pictures has no picture. */
export function materialKind({
  share_params_type,
  share_params,
}: StaffShareTask): MaterialKind | null {
  if (share_params_type !== 'image') return share_params_type;
  const count = share_params.images?.length ?? 0;
  if (!count) return null;
  return count > 1 ? 'many_image' : 'single_image';
}

const toFriends =
  '点击{发微信好友}，分享文案将自动复制到您的手机，系统会带上分享内容自动调起微信，选择要发布的微信群或者好友，在留言框中“长按”选择粘贴，自动输入复制的分享文案，点击“发送”，分享给好友。';
const toMoments =
  '点击{发朋友圈}，系统会带上分享文案与分享内容自动调起微信朋友圈，点击“发表”，发表朋友圈。';
const fromAlbum =
  '点击{保存图片}，图片将保存至您的相册，分享文案将自动复制到您的手机，打开微信，分享朋友圈、发送微信群或单独发给好友。';
const rewardTip = '”{123}“达标秘籍：分享{1}次朋友圈、转发{2}个群、单发{3}个微信好友';

/** Writes the instructions for sharing a task. Words in braces are highlighted. */
export function howToShare(kind: MaterialKind, task: StaffShareTask): string[] {
  const neededVisitors = task.reward_config?.condition || 0;
  // Pictures promise a reward unless `enable_reward` is false, activities only if it is true.
  const pictureReward = (promise: string) =>
    task.enable_reward === false ? [] : [promise, rewardTip];
  const steps: Record<MaterialKind, string[]> = {
    single_image: [
      toFriends,
      toMoments,
      fromAlbum,
      ...pictureReward(
        `达到目标后，可至商城小程序领取达标奖励金。获奖条件：分享朋友圈、发送微信群或单独发给好友，累计访问会员人数达到{${neededVisitors}}人即可获得奖励。`,
      ),
    ],
    many_image: [
      fromAlbum,
      ...pictureReward(
        `达到目标后，可至商城小程序领取打卡奖励金。获奖条件：转发到微信朋友圈、微信群或单独发给好友，累计人数超过{${neededVisitors}}人即可获得奖励。`,
      ),
    ],
    video: [
      '点击{下载视频}，分享视频将保存至您的相册，分享文字将自动复制到您的手机，打开微信，分享朋友圈、发送微信群或单独发给好友。',
    ],
    micro: [toFriends, toMoments],
    activity: task.enable_reward
      ? [
          toFriends,
          `达到目标后，可至商城小程序领取达标奖励金。获奖条件：转发到微信朋友圈、微信群或单独发给好友，累计访问会员人数达到{${neededVisitors}}人即可获得奖励。`,
          rewardTip,
        ]
      : [toFriends],
  };
  return steps[kind].map((step, index) => `${index + 1}. ${step}`);
}
