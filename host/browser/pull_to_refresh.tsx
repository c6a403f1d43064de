import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { FlatList as WebFlatList } from 'react-native-web';
import { type Drag, followMouse } from './mouse.ts';

/** Pixels by which a list has to be pulled to refresh it. */
const REFRESH_DISTANCE = 60;
const SPINNER_HEIGHT = 48;

/** A position of the mouse or a finger. */
type Point = Pick<Touch, 'clientY'>;

interface Pull extends Drag {
  begin(point: Point): void;
  move(point: Point): void;
}

function createPull(
  list: HTMLElement,
  show: (distance: number) => void,
  refresh: () => void,
): Pull {
  let start: number | undefined;
  let distance = 0;
  return {
    get hasMoved() {
      return distance > 4;
    },
    begin({ clientY }) {
      start = list.scrollTop <= 0 ? clientY : undefined;
    },
    move({ clientY }) {
      if (start === undefined) return;
      distance = Math.max(0, (clientY - start) / 2);
      show(Math.min(distance, REFRESH_DISTANCE * 1.5));
    },
    end() {
      if (distance >= REFRESH_DISTANCE) refresh();
      start = undefined;
      distance = 0;
      show(0);
    },
  };
}

function pullByFinger(list: HTMLElement, pull: Pull, signal: AbortSignal) {
  const begin = ({ touches }: TouchEvent) => pull.begin(touches[0]!);
  const move = (event: TouchEvent) => {
    pull.move(event.touches[0]!);
    // The browser would scroll the page too.
    if (pull.hasMoved) event.preventDefault();
  };
  list.addEventListener('touchstart', begin, { signal, passive: true });
  list.addEventListener('touchmove', move, { signal, passive: false });
  list.addEventListener('touchend', pull.end, { signal });
  list.addEventListener('touchcancel', pull.end, { signal });
}

function pullByMouse(list: HTMLElement, pull: Pull, signal: AbortSignal) {
  const begin = (press: PointerEvent) => {
    pull.begin(press);
    return pull;
  };
  followMouse(list, begin, signal);
}

/** Pulls with the wheel. A turn that begins further down only scrolls the list, even when it reaches the top. */
function pullByWheel(list: HTMLElement, pull: Pull, signal: AbortSignal) {
  let turned = 0;
  let endTimer: ReturnType<typeof setTimeout> | undefined;
  const turn = ({ deltaY }: WheelEvent) => {
    if (!endTimer) {
      turned = 0;
      pull.begin({ clientY: 0 });
    }
    turned -= deltaY;
    pull.move({ clientY: turned });
    clearTimeout(endTimer);
    endTimer = setTimeout(() => {
      endTimer = undefined;
      pull.end();
    }, 200);
  };
  list.addEventListener('wheel', turn, { signal, passive: true });
}

interface RefreshControlProps {
  refreshing: boolean;
  onRefresh?: () => void;
  enabled?: boolean;
}

/** Pull to refresh in a browser, by finger, mouse or wheel. */
export function RefreshControl({ refreshing, onRefresh, enabled = true }: RefreshControlProps) {
  const element = useRef<HTMLDivElement>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useRef<(() => void) | undefined>(undefined);
  refresh.current = refreshing ? undefined : onRefresh;

  useEffect(() => {
    const list = element.current?.parentElement;
    if (!list || !enabled) return;
    const stop = new AbortController();
    const pull = createPull(list, setPulled, () => refresh.current?.());
    for (const follow of [pullByFinger, pullByMouse, pullByWheel]) follow(list, pull, stop.signal);
    return () => stop.abort();
  }, [enabled]);

  // In a list that is scrolled down, a spinner at the top would only move the rows that the user reads.
  const isAtTop = !element.current?.parentElement?.scrollTop;
  const height = refreshing && isAtTop ? SPINNER_HEIGHT : pulled;
  return (
    <div ref={element} className="host-refresh" style={{ height }} aria-hidden={!height}>
      {height > 0 && (
        <span className={refreshing ? 'host-spinner' : ''}>{refreshing ? '' : '↓'}</span>
      )}
    </div>
  );
}

/** A list with a working refresh control. The one of React Native Web does nothing. */
export function FlatList(props: ComponentProps<typeof WebFlatList>) {
  const { onRefresh, refreshing } = props;
  const refreshControl =
    props.refreshControl ||
    (onRefresh ? <RefreshControl refreshing={!!refreshing} onRefresh={onRefresh} /> : undefined);
  return <WebFlatList {...props} refreshControl={refreshControl} />;
}
