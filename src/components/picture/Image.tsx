/*
 * Draws a picture in a box that may be pressed, with an icon in its place until it is loaded or
 * when it fails. `Image` handles size, presses and reloading, and leaves the loading to
 * `FadingPicture`. A text source goes from fetching to loading to loaded, while other sources
 * start at loading; either step may end in failed. No state leads back, so a new source or a
 * reload mounts a new `FadingPicture` through its key.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import {
  Animated,
  type ImageResizeMode,
  type ImageSourcePropType,
  Image as NativeImage,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Helper } from '#shell/common/helper.ts';
import { noop } from '#shell/common/noop.ts';
import { Theme } from '#shell/common/theme.ts';
import { Content } from '#shell/services/content.ts';
import { Touchable } from '../buttons/Touchable';
import { SvgIcon } from '../icon/SvgIcon';

export interface ImageRef {
  /** Loads the picture again. */
  reload(): void;
}

export interface ImageProps {
  ref?: Ref<ImageRef>;
  /** A content id, a full address, or a picture of the app. */
  src?: string | ImageSourcePropType | null;
  fit?: ImageResizeMode;
  /** Size in design units. Only used if both are given; otherwise `style` sets the size. */
  width?: number;
  height?: number;
  /** Cuts the picture to a circle. */
  round?: boolean;
  /**
   * Called when the picture itself has loaded, not when its fetch ends, and again after a
   * successful reload.
   */
  onLoad?: () => void;
  /**
   * Called when the picture itself can't be loaded. A failed fetch shows the same icon but doesn't
   * call this.
   */
  onError?: () => void;
  /**
   * Without it the box is disabled and hidden from screen readers as an element, so an element
   * around it gets the press.
   */
  onPress?: () => void;
  /** Name of a pressable picture for screen readers. */
  accessibilityLabel?: string;
  /**
   * Applied last, so it overrides `width`, `height` and `round`.
   */
  style?: StyleProp<ViewStyle>;
}

/** A picture that fades in when it is loaded. */
export function Image({
  ref,
  src,
  fit = 'contain',
  width,
  height,
  round,
  onLoad = noop,
  onError = noop,
  onPress,
  accessibilityLabel = '图片',
  style,
}: ImageProps) {
  // Part of the key of `FadingPicture`. Raising it discards the old state and starts again, even
  // after a failure. Object sources enter the key as JSON, so an equal object created on each
  // render doesn't restart the loading.
  const [attempt, setAttempt] = useState(0);
  useImperativeHandle(ref, () => ({ reload: () => setAttempt((last) => last + 1) }), []);
  // False if either number is missing or 0. Style lists ignore false, and the picture then fills
  // the box that `style` gives.
  const size = !!width && !!height && { width: Helper.toPx(width), height: Helper.toPx(height) };
  return (
    <Touchable
      disabled={!onPress}
      accessible={!!onPress}
      accessibilityRole={onPress && 'button'}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[size, round && local.round, style]}
      pressedStyle={local.pressed}
    >
      {src ? (
        <FadingPicture
          key={`${attempt} ${typeof src === 'object' ? JSON.stringify(src) : src}`}
          src={src}
          fit={fit}
          size={size || StyleSheet.absoluteFill}
          onLoad={onLoad}
          onError={onError}
        />
      ) : (
        <Placeholder icon="Photo" />
      )}
    </Touchable>
  );
}

interface FadingPictureProps {
  src: string | ImageSourcePropType;
  fit: ImageResizeMode;
  size: object;
  onLoad: () => void;
  onError: () => void;
}

function FadingPicture({ src, fit, size, onLoad, onError }: FadingPictureProps) {
  // A source object with a `uri` doesn't count as remote here: it goes to the native image as it
  // is, without a fetch.
  const isRemote = typeof src === 'string';
  // A remote picture is first fetched into the phone's cache, then loaded from there.
  const [state, setState] = useState<'fetching' | 'loading' | 'loaded' | 'failed'>(
    isRemote ? 'fetching' : 'loading',
  );
  // Created once per mount, so each new source or attempt starts transparent.
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isRemote) return;
    // When the key has changed, an old fetch can only set the state of an unmounted component, so
    // it can't replace the newer picture.
    Content.prefetch(src).then(
      () => setState('loading'),
      () => setState('failed'),
    );
  }, [isRemote, src]);

  // This removes the native image too, so only a new mount can try again.
  if (state === 'failed') return <Placeholder icon="PhotoFail" />;
  return (
    <>
      {state !== 'loaded' && <Placeholder icon="Photo" />}
      {state !== 'fetching' && (
        <Animated.View style={[size, { opacity }]}>
          <NativeImage
            source={isRemote ? { uri: Content.getContentUrl(src) } : src}
            resizeMode={fit}
            style={local.fill}
            onLoad={() => {
              // While loading, the native image is already mounted but transparent, with the icon
              // still visible. Here the icon goes at once and the picture fades in over 300 ms.
              setState('loaded');
              const fade = { toValue: 1, duration: 300, useNativeDriver: true };
              Animated.timing(opacity, fade).start();
              onLoad();
            }}
            onError={() => {
              setState('failed');
              onError();
            }}
          />
        </Animated.View>
      )}
    </>
  );
}

/**
 * Fills its parent without taking part in the layout, so it doesn't move the picture that is
 * loading beside it.
 */
const Placeholder = ({ icon }: { icon: 'Photo' | 'PhotoFail' }) => (
  <View style={[StyleSheet.absoluteFill, local.placeholder]}>
    <SvgIcon name={icon} size={32} color={Theme.GRAY_4} />
  </View>
);

/**
 * The large radius gives a circle only if the box is square; `overflow` makes it cut the picture
 * as well.
 */
const local = StyleSheet.create({
  round: { borderRadius: 1000, overflow: 'hidden' },
  pressed: { opacity: 0.9 },
  fill: { width: '100%', height: '100%' },
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Theme.GRAY_1,
  },
});
