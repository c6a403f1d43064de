import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import type { Size } from './zoom';

interface FullPagePictureProps {
  address: string;
  loadingText?: string;
  /** Called with the size of the picture when it is loaded. */
  onSize?: (size: Size) => void;
}

/** A picture scaled to its page, with a spinner while it loads and a text when it can't be loaded. */
export function FullPagePicture({ address, loadingText, onSize }: FullPagePictureProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <View style={local.page}>
      {state === 'failed' ? (
        <>
          <Glyph name="image-off-outline" size={64} color={Theme.GRAY_5} />
          <Text style={local.text}>图片加载失败</Text>
        </>
      ) : (
        <Image
          style={StyleSheet.absoluteFill}
          source={{ uri: address }}
          resizeMode="contain"
          onLoad={({ nativeEvent: { source } }) => {
            if (source?.width && source.height) onSize?.(source);
            setState('loaded');
          }}
          onError={() => setState('failed')}
        />
      )}
      {state === 'loading' && (
        <>
          <ActivityIndicator size="large" color={Theme.WHITE} />
          {!!loadingText && <Text style={local.text}>{loadingText}</Text>}
        </>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: 10, color: Theme.WHITE },
});
