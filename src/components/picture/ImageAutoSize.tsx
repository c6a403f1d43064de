import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { noop } from '#shell/common/noop.ts';

export interface ImageAutoSizeProps {
  source: { uri: string };
  /** Used in place of the picture's own width to calculate the proportions. */
  width?: number;
  /** Used in place of the picture's own height to calculate the proportions. */
  height?: number;
}

/** A picture as wide as its parent, with a height that suits its proportions. Draws nothing until it is loaded. */
export function ImageAutoSize({ source: { uri }, width, height }: ImageAutoSizeProps) {
  const [size, setSize] = useState({ uri: '', width: 0, height: 0 });
  useEffect(() => {
    let isCurrent = true;
    Image.getSize(
      uri,
      (ownWidth, ownHeight) => {
        if (isCurrent) setSize({ uri, width: ownWidth, height: ownHeight });
      },
      noop,
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  if (size.uri !== uri || !size.width) return null;
  const aspectRatio = (width || size.width) / (height || size.height);
  return <Image source={{ uri }} style={[local.picture, { aspectRatio }]} />;
}

const local = StyleSheet.create({ picture: { width: '100%', marginTop: 12 } });
