/*
 * Shows the pictures from the launch parameters in a swiper, or an empty view if there are none.
 * `picturesOf` decodes the parameters once, and `useClosing` supplies both the closed state for
 * `Viewer` and the function that a tap calls.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { FullPagePicture } from '#components/picture/FullPagePicture.tsx';
import { Swiper } from '#components/picture/Swiper.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { LaunchProps } from '#shell/launch.ts';
import { readJson, readParams, useClosing, Viewer } from '../viewer';

interface ShownPicture {
  url: string;
}

function picturesOf(props: LaunchProps): { pictures: ShownPicture[]; firstIndex: number } {
  // Parameters arrive as text or not at all, so both values are converted below.
  const { images, index } = readParams(props);
  // `images` is itself a JSON text.
  const list = readJson(images);
  // Anything but an array gives an empty list, and entries that are null or have no `url` are
  // dropped. A missing or non-numeric `index` becomes NaN and then 0, while "1" selects the second
  // picture.
  return {
    pictures: Array.isArray(list) ? list.filter((picture) => picture?.url) : [],
    firstIndex: Number(index) || 0,
  };
}

/** Shows one picture per page. A tap closes the mini app. */
export default function ImageShowApp(props: LaunchProps) {
  // The initializer runs on the first render only, so later renders don't parse the JSON again.
  const [{ pictures, firstIndex }] = useState(() => picturesOf(props));
  const [isClosed, close] = useClosing();
  const { height } = useWindowDimensions();
  return (
    <Viewer isClosed={isClosed}>
      {pictures.length > 0 ? (
        <Swiper
          height={height}
          loop={false}
          first={firstIndex}
          dotColor={Theme.WHITE}
          showsPagination="always"
        >
          {pictures.map(({ url }, index) => (
            <Touchable
              key={index}
              accessibilityLabel={`关闭第${index + 1}张图片`}
              style={styles.fill}
              pressedStyle={null}
              onPress={close}
            >
              <FullPagePicture address={url} />
            </Touchable>
          ))}
        </Swiper>
      ) : (
        <Touchable style={styles.fill} pressedStyle={null} onPress={close}>
          <LoadEmptyView />
        </Touchable>
      )}
    </Viewer>
  );
}
