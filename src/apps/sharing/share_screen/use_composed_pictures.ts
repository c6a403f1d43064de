import { useRef, useState } from 'react';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad } from '#store/hooks.ts';
import { getDealImages } from './deal_images';

async function composePictures(task: StaffShareTask, orgCode: string): Promise<string[]> {
  if (task.share_params_type !== 'image') return [];
  const deal = () => getDealImages(orgCode, task.share_params.images, task.id);
  const hasFailed = (images: Awaited<ReturnType<typeof deal>>) => images.some(({ error }) => error);
  let images = await deal();
  if (hasFailed(images)) images = await deal();
  if (hasFailed(images)) throw { message: '图片加载失败' };
  return images.map(({ url }) => url);
}

/**
 * The task's pictures with the sharer's code, without which visits aren't counted. `compose` waits for them, and tries
 * again after a failure.
 */
export function useComposedPictures(task: StaffShareTask, orgCode: string) {
  const [pictures, setPictures] = useState<string[]>([]);
  const composing = useRef<Promise<string[]> | null>(null);
  const compose = () => {
    composing.current ??= composePictures(task, orgCode).then(
      (composed) => {
        setPictures(composed);
        return composed;
      },
      (error) => {
        composing.current = null;
        throw error;
      },
    );
    return composing.current;
  };
  useLoad(() => {
    compose().catch(({ message }) => Toast.fail(message, 1));
  });
  return { pictures, compose };
}
