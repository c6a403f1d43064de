import { DeviceEventEmitter } from 'react-native';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { getBase64, postInfo } from '#features/share_tasks/share_payload.ts';
import { Utils } from '#shell/common/utils.ts';
import type { StaffRecord } from '#shell/launch.ts';
import { Clipboard, FileStorage, inAlbumOrder } from '#shell/services/device.ts';
import { withLoadingToast } from '#shell/services/toast.ts';

/**
 * Saves a task's video, or the given pictures with the sharer's code, to the phone's album, and copies the task's text.
 * It counts as a share once everything is saved.
 */
export async function saveShareMaterials(
  task: StaffShareTask,
  staff: StaffRecord,
  pictures: string[],
): Promise<void> {
  await withLoadingToast(() => saveAll(task, pictures), '下载中').catch(() => {
    throw { message: '下载失败' };
  });
  postInfo(task.id, staff.retailer.code);
  DeviceEventEmitter.emit('saveMaterialsSuccess');
}

async function saveAll(task: StaffShareTask, pictures: string[]) {
  await Clipboard.copy(Utils.bzd(task.share_text));
  if (task.share_params_type === 'video') {
    const url = task.share_params.video?.source_url;
    if (!url) throw new Error('The task has no video');
    await FileStorage.save('video', { url });
    return;
  }
  // Without its query an address gives the picture in full size.
  const addresses = pictures.map((picture) => picture.replace(/\?.*/, ''));
  const images = await Promise.all(addresses.map(getBase64));
  for (const image of inAlbumOrder(images)) await FileStorage.save('image', { image });
}
