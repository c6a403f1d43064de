import type { ComponentProps } from 'react';
import { Video as WebVideo } from 'react-native-video';
import sample from './training.webm';

/** Plays in the browser's own player. Every video of a played server is the same one. */
export function Video({ source, ...props }: ComponentProps<typeof WebVideo>) {
  const { uri } = (source ?? {}) as { uri?: string };
  const isPlayed = /^https:\/\/\w+\.sample\.test\/.*video/.test(uri ?? '');
  return <WebVideo {...props} source={{ uri: isPlayed ? sample : uri }} />;
}
