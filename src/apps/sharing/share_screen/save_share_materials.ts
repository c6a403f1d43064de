import { DeviceEventEmitter } from 'react-native';
import { getBase64 } from '#features/pictures/get_base64.ts';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { copyShareText, postInfo as reportShare } from '#features/share_tasks/share_payload.ts';
import type { StaffRecord } from '#shell/launch.ts';
import { FileStorage, inSavingOrder } from '#shell/services/device.ts';
import { withLoadingToast } from '#shell/services/toast.ts';

/**
 * Saves a task's video or the given pictures to the phone's album, and copies the task's text. After a success the
 * share is reported, so that it counts.
 */
export async function saveShareMaterials(
  task: StaffShareTask,
  staff: StaffRecord,
  pictures: string[],
): Promise<void> {
  await withLoadingToast(() => saveAll(task, pictures), '下载中').catch(() => {
    throw { message: '下载失败' };
  });
  reportShare(task.id, staff.retailer.code);
  // Code outside this project may listen to this event. Our own screen just awaits this function.
  DeviceEventEmitter.emit('saveMaterialsSuccess');
}

async function saveAll(task: StaffShareTask, pictures: string[]) {
  await copyShareText(task.share_text);
  if (task.share_params_type === 'video') {
    const url = task.share_params.video?.source_url;
    if (!url) throw new Error('The task has no video');
    await FileStorage.save('video', { url });
    return;
  }
  // The query of an address asks for a smaller picture. Without it the picture comes in full size.
  const addresses = pictures.map((picture) => picture.replace(/\?.*/, ''));
  const images = await Promise.all(addresses.map(getBase64));
  for (const image of inSavingOrder(images)) await FileStorage.save('image', { image });
}
