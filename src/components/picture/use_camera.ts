import { useMemo } from 'react';
import { useSteady } from '#shell/common/use_steady.ts';
import { useAwake } from '#shell/router/hooks.tsx';
import { useHere } from '#shell/router/use_here.ts';
import { Camera, type FailedUpload } from '#shell/services/camera.ts';
import { reasonOf } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';

/**
 * The camera for the field of a form: what was taken joins no form that is being sent, but waits for its end. Nobody
 * takes it anew because its upload has failed.
 */
export function useCamera(): typeof Camera {
  const awake = useAwake();
  const here = useSteady(useHere());
  return useMemo(() => {
    const uploaded = async <Taken>(taking: Promise<Taken>): Promise<Taken> => {
      try {
        return await taking;
      } catch (error) {
        const { again } = Object(error) as FailedUpload<Taken>;
        if (!again) throw error;
        await here(Promise.resolve());
        const message = `${reasonOf(error) || '上传失败'}\n刚才拍摄或选择的内容还没有上传，是否重试？`;
        if (!(await Notification.confirm({ message, okText: '重试' }))) throw error;
        return uploaded(again());
      }
    };
    const whenAwake = async <Taken>(taking: Promise<Taken>) => {
      const taken = await uploaded(taking);
      await awake();
      return taken;
    };
    return {
      getPicture: (...values) => whenAwake(Camera.getPicture(...values)),
      getVideo: (...values) => whenAwake(Camera.getVideo(...values)),
    };
  }, [awake]);
}
