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

/** A colour under the status bar, with the layer and the scene that draw it. */
interface Background {
  color: string;
  layer: number;
  scene: object | null;
}

/** The colours under the status bar of one mini app, in the order in which they were first drawn. */
class Backgrounds {
  private drawn = new Map<object, Background>();
  private listeners = new Set<() => void>();

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  put(owner: object, background: Background) {
    this.drawn.set(owner, background);
    this.notifyListeners();
  }

  remove(owner: object) {
    this.drawn.delete(owner);
    this.notifyListeners();
  }

  /** In the highest layer, the newest scene covers the others. The last colour that it draws is the visible one. */
  getVisibleColor = (): string | undefined => {
    const all = [...this.drawn.values()];
    const highestLayer = Math.max(...all.map(({ layer }) => layer));
    const inLayer = all.filter(({ layer }) => layer === highestLayer);
    const scenes = new Set(inLayer.map(({ scene }) => scene));
    const newestScene = [...scenes].at(-1);
    return inLayer.findLast(({ scene }) => scene === newestScene)?.color;
  };

  private notifyListeners() {
    for (const listener of this.listeners) listener();
  }
}

const BackgroundsContext = createContext<Backgrounds | null>(null);
/** The layer of the component: 0 for scenes, more for the overlays above them, -1 for closed or covered overlays. */
export const LayerContext = createContext(0);

/** Sets the status bar of a mini app to fit the visible colour under it. */
export function StatusBarProvider({ children }: { children: ReactNode }) {
  const [backgrounds] = useState(() => new Backgrounds());
  const color = useSyncExternalStore(backgrounds.subscribe, backgrounds.getVisibleColor);
  return (
    <BackgroundsContext value={backgrounds}>
      {drawBar(color)}
      {children}
    </BackgroundsContext>
  );
}

/** Tells the status bar which colour is under it, so that its text stays legible. */
export function StatusBarColor({ color }: { color: string }) {
  const backgrounds = useContext(BackgroundsContext)!;
  const layer = useContext(LayerContext);
  const scene = useContext(SceneContext);
  const [owner] = useState(() => ({}));
  useLayoutEffect(
    () => backgrounds.put(owner, { color, layer, scene }),
    [backgrounds, owner, color, layer, scene],
  );
  // This effect is separate, so that a changed colour keeps its place in the order.
  useLayoutEffect(() => () => backgrounds.remove(owner), [backgrounds, owner]);
  return null;
}

/** Without a colour the status bar stays as the host app left it. */
function drawBar(color?: string) {
  if (!color) return <StatusBar />;
  const barStyle = isDark(color) ? 'light-content' : 'dark-content';
  return <StatusBar barStyle={barStyle} backgroundColor={color} />;
}

function isDark(color: string): boolean {
  const argb = Number(processColor(color) ?? 0xffffffff);
  const [red, green, blue] = [argb >> 16, argb >> 8, argb].map((part) => part & 0xff);
  const brightness = 0.3 * red! + 0.59 * green! + 0.11 * blue!;
  return brightness < 150;
}
