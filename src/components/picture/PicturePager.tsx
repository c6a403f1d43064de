import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type NativeTouchEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import { Picture } from './Picture';
import { closeUp, dragged, type Grip, type Size, whole, within, type Zoom } from './zoom';

interface PicturePagerProps {
  /** Addresses of the pictures. */
  images: string[];
  /** Index of the picture shown first. */
  start: number;
  onTap: () => void;
  loadingText?: string;
}

/** From where the movements of the fingers are measured. */
interface Hold {
  fingers: number;
  grip: Grip;
  zoom: Zoom;
  pull: number;
}

const DOUBLE_TAP_TIME = 250;
const TAP_TIME = 500;
const TAP_SLOP = 8;
const FLICK_TIME = 300;
const FLICK_LENGTH = 30;

/** Pictures over the whole window: swiping turns them, pinching and a double tap enlarge them. */
export function PicturePager({ images, start, onTap, loadingText }: PicturePagerProps) {
  const { width, height } = useWindowDimensions();
  const page = { width, height };
  const [current, setCurrent] = useState(() => Math.max(0, Math.min(start, images.length - 1)));
  const [animated] = useState(() => ({
    shift: new Animated.Value(0),
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const sizes = useRef<{ [index: number]: Size }>({});
  // Where everything stands, or is on its way to; `pull` is how far the page is off its place.
  const now = useRef({ index: current, zoom: whole, pull: 0 });
  const touch = useRef({ hold: null as Hold | null, began: 0, moved: false, fingers: 0 });
  const lastTap = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(lastTap.current), []);
  const refit = useEffectEvent((pageWidth: number) => place(whole, 0, pageWidth));
  useLayoutEffect(() => refit(width), [width]);

  const picture = () => sizes.current[now.current.index] ?? page;

  function place(zoom: Zoom, pull: number, pageWidth = width) {
    const { index } = now.current;
    now.current = { index, zoom, pull };
    for (const [name, value] of positions(index, zoom, pull, pageWidth))
      animated[name].setValue(value);
  }

  function positions(index: number, zoom: Zoom, pull: number, pageWidth = width) {
    const all = { ...zoom, shift: pull - index * pageWidth };
    return Object.entries(all) as [keyof typeof animated, number][];
  }

  function moveTo(zoom: Zoom, turn = 0) {
    const index = now.current.index + turn;
    now.current = { index, zoom, pull: 0 };
    const movements = positions(index, zoom, 0).map(([name, toValue]) =>
      Animated.timing(animated[name], {
        toValue,
        duration: 220,
        easing: Theme.EASING_OUT,
        useNativeDriver: true,
      }),
    );
    Animated.parallel(movements).start(({ finished }) => finished && setCurrent(index));
  }

  function hold(touches: NativeTouchEvent[]) {
    const { zoom, pull } = now.current;
    touch.current.hold = { fingers: touches.length, grip: gripOf(touches, page), zoom, pull };
    touch.current.fingers = Math.max(touch.current.fingers, touches.length);
  }

  function begin({ nativeEvent }: GestureResponderEvent) {
    // A movement that is still running ends here.
    place(now.current.zoom, 0);
    setCurrent(now.current.index);
    touch.current = { hold: null, began: Date.now(), moved: false, fingers: 0 };
    hold(nativeEvent.touches);
  }

  function move({ nativeEvent: { touches } }: GestureResponderEvent) {
    const from = touch.current.hold;
    if (!from || touches.length !== from.fingers) return hold(touches);
    const grip = gripOf(touches, page);
    const single = touches.length === 1;
    touch.current.moved ||= Math.hypot(grip.x - from.grip.x, grip.y - from.grip.y) > TAP_SLOP;
    if (single && !touch.current.moved) return;
    const wanted = dragged(from.zoom, from.grip, grip, 2 * closeUp(picture(), page));
    const zoom = within(wanted, picture(), page);
    // What the picture can't follow any more turns the page.
    const pull = from.pull + (single ? wanted.x - zoom.x : 0);
    const isEnd = images[now.current.index - Math.sign(pull)] === undefined;
    place(zoom, isEnd ? pull / 3 : pull);
  }

  function end({ nativeEvent }: GestureResponderEvent) {
    const { began, moved, fingers } = touch.current;
    const time = Date.now() - began;
    if (!moved && fingers === 1) {
      if (time < TAP_TIME) tap(gripOf(nativeEvent.changedTouches, page));
      return;
    }
    const { zoom, pull } = now.current;
    const isFlick = time < FLICK_TIME && Math.abs(pull) > FLICK_LENGTH;
    turnPage(isFlick || Math.abs(pull) > page.width / 3 ? -Math.sign(pull) : 0, zoom);
  }

  function turnPage(turn: number, zoom: Zoom) {
    const exists = turn !== 0 && images[now.current.index + turn] !== undefined;
    if (exists) moveTo(whole, turn);
    else moveTo(zoom);
  }

  function tap(at: Grip) {
    const isSecond = lastTap.current !== undefined;
    clearTimeout(lastTap.current);
    lastTap.current = undefined;
    if (!isSecond) {
      lastTap.current = setTimeout(() => {
        lastTap.current = undefined;
        onTap();
      }, DOUBLE_TAP_TIME);
    } else if (now.current.zoom.scale > 1) {
      moveTo(whole);
    } else {
      const scale = closeUp(picture(), page);
      const around = { scale, x: at.x * (1 - scale), y: at.y * (1 - scale) };
      moveTo(within(around, picture(), page));
    }
  }

  const transform = [
    { translateX: animated.x },
    { translateY: animated.y },
    { scale: animated.scale },
  ];
  return (
    <View
      style={[local.window, page]}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel="图片"
      accessibilityValue={{ text: `第${current + 1}张，共${images.length}张` }}
      accessibilityActions={[
        { name: 'activate', label: '关闭' },
        { name: 'increment', label: '下一张' },
        { name: 'decrement', label: '上一张' },
      ]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        if (actionName === 'activate') onTap();
        else turnPage(actionName === 'increment' ? 1 : -1, whole);
      }}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={move}
      onResponderRelease={end}
      onResponderTerminate={() => moveTo(now.current.zoom)}
    >
      <Animated.View style={[page, { transform: [{ translateX: animated.shift }] }]}>
        {[current - 1, current, current + 1].map(
          (index) =>
            images[index] !== undefined && (
              <Animated.View
                key={index}
                style={[
                  local.page,
                  page,
                  { left: index * page.width },
                  index === current && { transform },
                ]}
              >
                <Picture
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
          {current + 1} / {images.length}
        </Text>
      )}
    </View>
  );
}

function gripOf(touches: NativeTouchEvent[], page: Size): Grip {
  const [first, second = first] = touches;
  if (!first || !second) return { x: 0, y: 0, spread: 0 };
  return {
    x: (first.pageX + second.pageX - page.width) / 2,
    y: (first.pageY + second.pageY - page.height) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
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
