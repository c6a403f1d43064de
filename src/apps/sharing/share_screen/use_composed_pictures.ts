import { useRef, useState } from 'react';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad } from '#store/hooks.ts';
import { composePictures } from './compose_pictures';

/** Composes the pictures, and once more if one of them has failed. */
async function composeOrRetry(task: StaffShareTask, orgCode: string): Promise<string[]> {
  if (task.share_params_type !== 'image') return [];
  const compose = () => composePictures(orgCode, task.share_params.images, task.id);
  const hasFailed = (images: Awaited<ReturnType<typeof compose>>) =>
    images.some(({ error }) => error);
  let images = await compose();
  if (hasFailed(images)) images = await compose();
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
    composing.current ??= composeOrRetry(task, orgCode).then(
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
