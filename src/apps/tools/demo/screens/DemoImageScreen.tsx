/*
 * Shows images from the network and from a data URI, the fit modes, a press handler and a load
 * handler. The network pictures all use the logo of the organisation from the launch data, so the
 * fit modes can be compared on the same picture.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Flex } from '#components/layout/Flex.tsx';
import { Image, type ImageProps } from '#components/picture/Image.tsx';
import { Theme } from '#shell/common/index.ts';
import { useLaunch } from '#shell/launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { DemoBlock, DemoDesc, DemoScreen } from './DemoScreen';

/** A QR code with the text "小店". */
const qrCode =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAMgAAADIAQAAAACFI5MzAAAAqUlEQVR42u2YQQ7EIAwD/f9Pe7VADEu39w4qh6pkerEMTlT5buklzyDqy8tTIpMI23ZY0hR+JXvdHUB0FGnWnUASGeMLs0klRem8ZgiKJLp75U/Gs0iL73rZnIOScjDuGU5y9nqvNZlMaSrbhCY/d6pOJJlULZ7JYHJN9b0zwcjaaffwQ5JRSKJbOoJ004ZUPBn5t+Q6lThT95whwGROqkrugcn7T+jB5AORD2w9jBySpgAAAABJRU5ErkJggg==';

/**
 * Each mode is the `fit`, the caption and the React key of its image. `as const` keeps them as
 * literals, which the `fit` prop needs.
 */
const fits = ['contain', 'cover', 'center', 'stretch', 'repeat'] as const;

export function DemoImageScreen({ title }: { title: string }) {
  const { logo } = useLaunch().staff.org;
  // The image of the last block is mounted while this is true. Hiding unmounts it, so showing it
  // again mounts a new one, whose `onLoad` can report once more.
  const [isShown, setShown] = useState(false);
  // The frames of the fit block are 120 by 80, so a logo of other proportions shows how each mode
  // fills or leaves the space.
  return (
    <DemoScreen title={title} backgroundColor={Theme.WHITE}>
      <DemoBlock title="基础用法" padding>
        <Flex.Row wrap gap={Theme.H_SPACING_LG}>
          <CaptionedImage caption="网络图片" src={logo} width={80} height={80} />
          <CaptionedImage caption="本地图片" src={{ uri: qrCode }} width={80} height={80} />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="填充模式" padding>
        <Flex.Row wrap gap={Theme.H_SPACING_LG}>
          {fits.map((fit) => (
            <CaptionedImage key={fit} caption={fit} src={logo} fit={fit} width={120} height={80} />
          ))}
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="点击事件" padding>
        <Image
          src={logo}
          width={80}
          height={80}
          style={local.frame}
          onPress={() => Toast.info('点击图片')}
        />
      </DemoBlock>
      <DemoBlock title="加载事件" padding>
        <Flex.Row align="start center">
          <Button
            text={isShown ? '隐藏图片' : '加载图片'}
            onPress={() => setShown((shown) => !shown)}
          />
          {isShown && (
            <Image
              src={logo}
              width={80}
              height={80}
              style={[local.frame, local.beside]}
              onLoad={() => Toast.success('加载完成')}
            />
          )}
        </Flex.Row>
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * `style` follows the spread, so a style passed by the caller has no effect; size, source and fit
 * do pass through. It is defined after the screen that uses it, which works because the name is
 * read at render time.
 */
const CaptionedImage = ({ caption, ...image }: ImageProps & { caption: string }) => (
  <View style={local.captioned}>
    <Image {...image} style={local.frame} />
    <DemoDesc>{caption}</DemoDesc>
  </View>
);

/**
 * The background of `frame` makes the image's area visible where the picture doesn't cover it.
 */
const local = StyleSheet.create({
  captioned: { alignItems: 'center', gap: Theme.V_SPACING_XS },
  frame: { backgroundColor: Theme.BACKGROUND_COLOR },
  beside: { marginLeft: 20 },
});
