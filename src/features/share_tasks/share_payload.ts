import { withoutTags } from '#components/rich_text/share_text.ts';
import { noop } from '#shell/common/noop.ts';
import { Utils } from '#shell/common/utils.ts';
import { ERROR_WITHOUT_MESSAGE } from '#shell/failure_text.ts';
import { Clipboard } from '#shell/services/device.ts';
import type { SharePayload } from '#shell/services/wechat_share.ts';
import { getBase64 } from '../pictures/get_base64';
import { getMiniProgramLink } from './mini_program';
import type { StaffRequest, StaffShareTask } from './records';

/** WeChat takes pictures of up to 3 MB, which are 4 MB in base64. */
const LARGEST_PICTURE = 4 * 1024 * 1024;

/** Copies a share text without the spaces around it. */
export const copyShareText = (text: string) => Clipboard.copy(Utils.bzd(text));

/**
 * Builds what WeChat shares of a task. WeChat takes one picture at a time. Except for a video, the text of the task
 * goes to the clipboard, for the user to paste.
 */
export async function getShareParams(
  task: StaffShareTask,
  staff: StaffRequest['staff'],
  picture = task.share_params.images?.[0]?.image_url,
): Promise<SharePayload> {
  const { activity, video, micro } = task.share_params;
  const text = withoutTags(task.share_text);
  const copyText = () => void copyShareText(text).catch(noop);

  if (task.share_params_type === 'activity' && activity) {
    copyText();
    const { url_link } = await getMiniProgramLink(staff.retailer.code, task);
    const { title, image } = activity.share_params ?? {};
    const thumb_image = image ? await getBase64(image) : undefined;
    return { type: 'Link', url: url_link, title, thumb_image };
  }
  if (task.share_params_type === 'video' && video?.source_url) {
    return { type: 'Video', title: '', url: video.source_url };
  }
  if (task.share_params_type === 'image' && picture) {
    copyText();
    const thumb_image = await getBase64(picture);
    if (thumb_image.length > LARGEST_PICTURE) throw { message: '图片过大' };
    return { type: 'Image', thumb_image, title: text };
  }
  if (task.share_params_type === 'micro' && micro) {
    copyText();
    const thumb_image = await getBase64(micro.image_url);
    return { type: 'Link', url: task.micro_share_url, thumb_image, title: micro.title };
  }
  throw ERROR_WITHOUT_MESSAGE;
}
