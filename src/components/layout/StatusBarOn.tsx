import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { processColor, StatusBar } from 'react-native';
import { SceneContext } from '#shell/router/hooks.tsx';

interface Ground {
  color: string;
  layer: number;
  scene: object | null;
}

/** The colours under the status bar of one mini app, in the order in which they were first drawn. */
class Grounds {
  private drawn = new Map<object, Ground>();
  private listeners = new Set<() => void>();

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  put(owner: object, ground: Ground) {
    this.drawn.set(owner, ground);
    this.tell();
  }

  remove(owner: object) {
    this.drawn.delete(owner);
    this.tell();
  }

  /** Scenes open, and covered ones draw new bars, under a layer or scene that is already there. */
  front = (): string | undefined => {
    const all = [...this.drawn.values()];
    const layer = Math.max(...all.map((ground) => ground.layer));
    const inLayer = all.filter((ground) => ground.layer === layer);
    const scene = [...new Set(inLayer.map((ground) => ground.scene))].at(-1);
    return inLayer.filter((ground) => ground.scene === scene).at(-1)?.color;
  };

  private tell() {
    for (const listener of this.listeners) listener();
  }
}

const GroundsContext = createContext<Grounds | null>(null);
/** The layer that the component lies in: 0 for the scenes, more for what lies over them. */
export const LayerContext = createContext(0);

/** Gives a mini app the status bar that fits what lies in front. */
export function StatusBarHost({ children }: { children: ReactNode }) {
  const [grounds] = useState(() => new Grounds());
  const color = useSyncExternalStore(grounds.subscribe, grounds.front);
  return (
    <GroundsContext value={grounds}>
      {drawBar(color)}
      {children}
    </GroundsContext>
  );
}

/** Makes the phone's status bar legible on the colour that lies under it. */
export function StatusBarOn({ color }: { color: string }) {
  const grounds = useContext(GroundsContext);
  const layer = useContext(LayerContext);
  const scene = useContext(SceneContext);
  const [owner] = useState(() => ({}));
  useLayoutEffect(
    () => grounds?.put(owner, { color, layer, scene }),
    [grounds, owner, color, layer, scene],
  );
  useLayoutEffect(() => () => grounds?.remove(owner), [grounds, owner]);
  return grounds ? null : drawBar(color);
}

/** Without a colour the bar stays as the host app left it. */
const drawBar = (color?: string) => (
  <StatusBar
    barStyle={color ? (isDark(color) ? 'light-content' : 'dark-content') : undefined}
    backgroundColor={color}
  />
);

function isDark(color: string): boolean {
  const argb = Number(processColor(color) ?? 0xffffffff);
  const [red, green, blue] = [argb >> 16, argb >> 8, argb].map((part) => part & 0xff);
  return 0.3 * red! + 0.59 * green! + 0.11 * blue! < 150;
}
