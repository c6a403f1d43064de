import { useEffect, useState } from 'react';
import type { LaunchProps } from '#shell/launch.ts';
import { readParams, useClosing, Viewer } from '../viewer';
import { VideoPlayer } from './VideoPlayer';

/** Plays a video, and closes at its end. */
export default function PlayerApp(props: LaunchProps) {
  const [{ video_url: address }] = useState(() => readParams(props));
  const [isClosed, close] = useClosing();
  useEffect(() => {
    if (address) return;
    // Waits until the page is drawn, because the host app can't close it earlier.
    const timer = setTimeout(close);
    return () => clearTimeout(timer);
  }, [address, close]);
  return (
    <Viewer isClosed={isClosed}>
      {!!address && <VideoPlayer address={address} isClosed={isClosed} onClose={close} />}
    </Viewer>
  );
}
