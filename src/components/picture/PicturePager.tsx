/*
 * Lays the pictures side by side in a strip, each page as large as the window, and moves the strip
 * by `animated.shift` to turn pages. `usePictureGestures` supplies the current index, the animated
 * values and the touch handlers. The zoom is applied to the current page alone, so its neighbours
 * stay fitted. Each picture reports its size back through `sizes`, under its index.
 */
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import { FullPagePicture } from './FullPagePicture';
import { usePictureGestures } from './picture_gestures';

interface PicturePagerProps {
  /** Addresses of the pictures. */
  images: string[];
  /** Index of the picture shown first. */
  start: number;
  /**
   * Called for a tap, and for the `activate` action of a screen reader.
   */
  onTap: () => void;
  loadingText?: string;
}

/** Pictures over the whole window. A swipe turns to the next picture, a pinch or a double tap zooms. */
export function PicturePager({ images, start, onTap, loadingText }: PicturePagerProps) {
  const { width, height } = useWindowDimensions();
  const pageSize = { width, height };
  // The start is kept within the list: with three pictures, 5 becomes 2 and -1 becomes 0. An empty
  // list gives 0.
  const { currentIndex, animated, sizes, turnPage, handlers } = usePictureGestures({
    images,
    start: Math.max(0, Math.min(start, images.length - 1)),
    pageSize,
    onTap,
  });
  // The order matters: with the translation before the scale, `x` and `y` are in window points,
  // and a shift of 100 moves the picture by 100 at any zoom.
  const zoom = [{ translateX: animated.x }, { translateY: animated.y }, { scale: animated.scale }];
  // Limits the mounted pictures to three, however long the list is. At either end one index lies
  // outside the list, and the check for `undefined` below skips it.
  const drawnIndexes = [currentIndex - 1, currentIndex, currentIndex + 1];
  return (
    <View
      {...handlers}
      style={[local.window, pageSize]}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel="图片"
      accessibilityValue={{ text: `第${currentIndex + 1}张，共${images.length}张` }}
      accessibilityActions={[
        { name: 'activate', label: '关闭' },
        { name: 'increment', label: '下一张' },
        { name: 'decrement', label: '上一张' },
      ]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        // A screen reader takes over the swipes, so these actions replace the gestures for turning
        // and closing.
        if (actionName === 'activate') onTap();
        else turnPage(actionName === 'increment' ? 1 : -1);
      }}
    >
      <Animated.View style={[pageSize, { transform: [{ translateX: animated.shift }] }]}>
        {drawnIndexes.map(
          (index) =>
            images[index] !== undefined && (
              <Animated.View
                key={index}
                style={[
                  local.page,
                  pageSize,
                  { left: index * width },
                  index === currentIndex && { transform: zoom },
                ]}
              >
                <FullPagePicture
                  address={images[index]}
                  loadingText={loadingText}
                  onSize={(size) => {
                    sizes.current[index] = size;
                  }}
                />
              </Animated.View>
            ),
        )}
      </Animated.View>
      {images.length > 1 && (
        <Text style={local.count}>
          {currentIndex + 1} / {images.length}
        </Text>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  window: { backgroundColor: Theme.BLACK, overflow: 'hidden' },
  page: { position: 'absolute', top: 0 },
  count: {
    position: 'absolute',
    top: 56,
    alignSelf: 'center',
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_XS,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: Theme.MASK_COLOR,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.WHITE,
  },
});
