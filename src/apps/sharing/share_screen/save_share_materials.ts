import { DeviceEventEmitter } from 'react-native';
import { getBase64 } from '#features/pictures/get_base64.ts';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { copyShareText } from '#features/share_tasks/share_payload.ts';
import { FileStorage, inSavingOrder } from '#shell/services/device.ts';
import { withLoadingToast } from '#shell/services/toast.ts';

/** Saves a task's video or the given pictures to the phone's album, and copies the task's text. */
export async function saveShareMaterials(task: StaffShareTask, pictures: string[]): Promise<void> {
  await withLoadingToast(() => saveAll(task, pictures), '下载中').catch(() => {
    throw { message: '下载失败' };
  });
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
