import type { ComponentProps } from 'react';
import { Image as WebImage } from 'react-native-web';

/** Finds the pictures of simulated servers. The simulated host sets this function. */
export const Pictures = { find: (address: string) => address };

const findSource = (source: any): any => {
  if (typeof source === 'string') return Pictures.find(source);
  // Of several sizes, the last one is drawn.
  if (Array.isArray(source)) return findSource(source.at(-1));
  return source?.uri ? { ...source, uri: Pictures.find(source.uri) } : source;
};

function PhoneImage({ source, ...props }: ComponentProps<typeof WebImage>) {
  return <WebImage {...props} source={findSource(source)} />;
}

export const Image = Object.assign(PhoneImage, {
  getSize: (uri: string, ...callbacks: [any, any?]) =>
    WebImage.getSize(Pictures.find(uri), ...callbacks),
  prefetch: (uri: string) => WebImage.prefetch(Pictures.find(uri)),
});
