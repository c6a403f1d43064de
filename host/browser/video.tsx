import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { ReactVideoProps, VideoRef } from 'react-native-video';
import sample from './training.webm';

type VideoProps = ReactVideoProps & { ref?: Ref<Pick<VideoRef, 'seek'>> };

/** Replaces all videos of the sample servers by the same file. */
const addressOf = (address = '') =>
  /^https:\/\/\w+\.sample\.test\/.*video/.test(address) ? sample : address;

/** Plays a video in the browser. */
export function Video({ ref, source, paused, volume = 1, ...handlers }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    seek(time) {
      element.current!.currentTime = time;
    },
  }));
  const address = addressOf((source as { uri?: string })?.uri);
  // Loads the video after React has attached the handlers of its events.
  useEffect(() => {
    element.current!.src = address;
  }, [address]);
  useEffect(() => {
    element.current!.volume = volume;
  }, [volume]);
  useEffect(() => {
    const video = element.current!;
    if (paused) return video.pause();
    video.play().catch(({ name }) => {
      // Before the first click, browsers play only videos without sound.
      if (name !== 'NotAllowedError') return;
      video.muted = true;
      video.play().catch(() => {});
    });
  }, [paused]);
  const report = (event: 'onLoad' | 'onProgress') => () => {
    const { currentTime, duration } = element.current!;
    handlers[event]?.({ currentTime, duration } as never);
  };
  return (
    // biome-ignore lint/a11y/useMediaCaption: the videos have no captions
    <video
      ref={element}
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%' }}
      onDurationChange={report('onLoad')}
      onTimeUpdate={report('onProgress')}
      onEnded={() => handlers.onEnd?.()}
      onError={() => handlers.onError?.({ error: {} })}
    />
  );
}
