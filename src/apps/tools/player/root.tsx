import { useEffect, useState } from 'react';
import type { LaunchProps } from '#shell/launch.ts';
import { readParams, useClosing, Viewer } from '../viewer';
import { VideoPlayer } from './VideoPlayer';

/** Plays a video, and closes at its end. */
export default function PlayerApp(props: LaunchProps) {
  const [{ video_url: address }] = useState(() => readParams(props));
  const [isClosed, close] = useClosing();
  const isMissing = !address;
  useEffect(() => {
    if (!isMissing) return;
    // Waits until the page is drawn, because the host app can't close it earlier.
    const timer = setTimeout(close);
    return () => clearTimeout(timer);
  }, [isMissing, close]);
  return (
    <Viewer isClosed={isClosed}>
      {!!address && <VideoPlayer address={address} isClosed={isClosed} onEnd={close} />}
    </Viewer>
  );
}
