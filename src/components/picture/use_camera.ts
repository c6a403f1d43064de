import { useMemo } from 'react';
import { useAwake } from '#shell/router/hooks.tsx';
import { Camera } from '#shell/services/camera.ts';

/** The camera for the field of a form: what was taken joins no form that is being sent, but waits for its end. */
export function useCamera(): typeof Camera {
  const awake = useAwake();
  return useMemo(() => {
    const whenAwake = async <Taken>(taking: Promise<Taken>) => {
      const taken = await taking;
      await awake();
      return taken;
    };
    return {
      getPicture: (...values) => whenAwake(Camera.getPicture(...values)),
      getVideo: (...values) => whenAwake(Camera.getVideo(...values)),
    };
  }, [awake]);
}
