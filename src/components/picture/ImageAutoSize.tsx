import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { noop } from '#shell/common/noop.ts';

export interface ImageAutoSizeProps {
  source: { uri: string };
  /** Replace the real size of the picture when its proportions are worked out. */
  width?: number;
  height?: number;
}

/** A picture as wide as its parent that keeps its proportions. */
export function ImageAutoSize({ source: { uri }, width, height }: ImageAutoSizeProps) {
  const [size, setSize] = useState({ uri: '', width: 0, height: 0 });
  useEffect(() => {
    let isWanted = true;
    Image.getSize(
      uri,
      (ownWidth, ownHeight) => {
        if (isWanted) setSize({ uri, width: ownWidth, height: ownHeight });
      },
      noop,
    );
    return () => {
      isWanted = false;
    };
  }, [uri]);
  if (size.uri !== uri || !size.width) return null;
  const aspectRatio = (width || size.width) / (height || size.height);
  return <Image source={{ uri }} style={[local.picture, { aspectRatio }]} />;
}

const local = StyleSheet.create({ picture: { width: '100%', marginTop: 12 } });
