import { useMemo, useState } from 'react';
import { useSteady } from '#shell/common/use_steady.ts';
import { useAwake, useLeaveQuestion } from '#shell/router/hooks.tsx';
import { useHere } from '#shell/router/use_here.ts';
import { Camera, type FailedUpload } from '#shell/services/camera.ts';
import { reasonOf } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';

const TAKEN = '填写的内容和刚才的照片或视频';
const askToLeave = () =>
  Notification.confirm({
    message: `${TAKEN}还没有保存，确定离开？`,
    okText: '离开',
    cancelText: '继续填写',
  });

/**
 * The camera for the field of a form: what was taken joins no form that is being sent, but waits for its end. Nobody
 * takes it anew because its upload has failed, nor because he pressed the back key while it took long.
 */
export function useCamera(): typeof Camera {
  const [isTaking, setTaking] = useState(false);
  useLeaveQuestion(isTaking ? askToLeave : null, TAKEN);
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
      setTaking(true);
      try {
        const taken = await uploaded(taking);
        await awake();
        return taken;
      } finally {
        setTaking(false);
      }
    };
    return {
      getPicture: (...values) => whenAwake(Camera.getPicture(...values)),
      getVideo: (...values) => whenAwake(Camera.getVideo(...values)),
    };
  }, [awake]);
}
