import { useRef, useState } from 'react';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad } from '#store/hooks.ts';
import { type ComposedPicture, composePictures } from './compose_pictures';

const hasFailed = (pictures: ComposedPicture[]) => pictures.some(({ error }) => error);

/** Composes a task's pictures, and tries once more if one of them fails. */
async function composeWithRetry(task: StaffShareTask, orgCode: string): Promise<string[]> {
  if (task.share_params_type !== 'image') return [];
  const compose = () => composePictures(orgCode, task.share_params.images, task.id);
  let pictures = await compose();
  if (hasFailed(pictures)) pictures = await compose();
  if (hasFailed(pictures)) throw { message: '图片加载失败' };
  return pictures.map(({ url }) => url);
}

/**
 * Adds the sharer's code to the task's pictures when the screen opens. `pictures` is empty until they are ready.
 * `compose` waits for them, and starts again after a failure.
 */
export function useComposedPictures(task: StaffShareTask, orgCode: string) {
  const [pictures, setPictures] = useState<string[]>([]);
  const composing = useRef<Promise<string[]> | null>(null);
  const compose = () => {
    composing.current ??= composeWithRetry(task, orgCode).then(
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
