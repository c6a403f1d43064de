import type { ComponentProps } from 'react';
import { Image as WebImage, ImageBackground as WebImageBackground } from 'react-native-web';

/** Finds the pictures of simulated servers. The simulated host sets this function. */
export const Pictures = { find: (address: string) => address };

const withAddress = (source: any): any => {
  if (typeof source === 'string') return Pictures.find(source);
  if (Array.isArray(source)) return withAddress(source.at(-1));
  return source?.uri ? { ...source, uri: Pictures.find(source.uri) } : source;
};

function PhoneImage({ source, ...props }: ComponentProps<typeof WebImage>) {
  return <WebImage {...props} source={withAddress(source)} />;
}

export const Image = Object.assign(PhoneImage, {
  getSize: (uri: string, ...answers: [any, any?]) =>
    WebImage.getSize(Pictures.find(uri), ...answers),
  prefetch: (uri: string) => WebImage.prefetch(Pictures.find(uri)),
  queryCache: WebImage.queryCache,
  resolveAssetSource: WebImage.resolveAssetSource,
});

export function ImageBackground({ source, ...props }: ComponentProps<typeof WebImageBackground>) {
  return <WebImageBackground {...props} source={withAddress(source)} />;
}
