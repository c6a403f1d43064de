import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { SceneVisibleContext, useSceneBridge } from '#shell/router/hooks.tsx';
import { LayerContext, StatusBarProvider } from '../layout/StatusBarColor';
import { ToastOutlet } from './ToastOutlet';

interface Layer {
  id: string;
  node: ReactNode;
  isShown: boolean;
}

/** The layers over one mini app, the newest on top. */
class LayerStack {
  private layers: Layer[] = [];
  private listeners = new Set<() => void>();

  read = () => this.layers;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  put(id: string, node: ReactNode, isShown = true) {
    const next: Layer = { id, node, isShown };
    const exists = this.layers.some((layer) => layer.id === id);
    this.change(
      exists
        ? this.layers.map((layer) => (layer.id === id ? next : layer))
        : [...this.layers, next],
    );
  }

  remove(id: string) {
    this.change(this.layers.filter((layer) => layer.id !== id));
  }

  private change(layers: Layer[]) {
    this.layers = layers;
    for (const listener of this.listeners) listener();
  }
}

const LayerStackContext = createContext<LayerStack | null>(null);
/** The layer stacks of all open mini apps. The last one belongs to the mini app in front. */
const openStacks: LayerStack[] = [];

/**
 * Draws a mini app with its overlays and toasts in one window. A toast can therefore appear above a sheet, and one
 * sheet can follow another at once. Native modal windows allow neither.
 */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [stack] = useState(() => new LayerStack());
  const layers = useSyncExternalStore(stack.subscribe, stack.read);
  const frontLevel = layers.findLastIndex(({ isShown }) => isShown);
  useEffect(() => {
    openStacks.push(stack);
    return () => void openStacks.splice(openStacks.indexOf(stack), 1);
  }, [stack]);
  return (
    <LayerStackContext value={stack}>
      <StatusBarProvider>
        <View style={styles.fill}>
          {/*
           * Screen readers read only the front layer. `collapsable` is off because phones flatten plain views, and
           * would detach and attach the content when `aria-hidden` changes.
           */}
          <View style={styles.fill} collapsable={false} aria-hidden={frontLevel >= 0}>
            {children}
          </View>
          {layers.map(({ id, node, isShown }, level) => (
            <View
              key={id}
              style={[StyleSheet.absoluteFill, !isShown && local.covered]}
              pointerEvents="box-none"
              collapsable={false}
              aria-hidden={level < frontLevel}
            >
              <LayerContext value={level + 1}>{node}</LayerContext>
            </View>
          ))}
          <ToastOutlet />
        </View>
      </StatusBarProvider>
    </LayerStackContext>
  );
}

/**
 * Draws its children above the whole mini app. The children are hidden while another scene covers the scene that
 * uses `Portal`.
 */
export function Portal({ children }: { children: ReactNode }) {
  const stack = useContext(LayerStackContext);
  const withSceneContexts = useSceneBridge();
  const id = useId();
  const isShown = useContext(SceneVisibleContext);
  // Runs after every render, because the children may have changed.
  useLayoutEffect(() => stack?.put(id, withSceneContexts(children), isShown));
  useLayoutEffect(() => () => stack?.remove(id), [stack, id]);
  // Outside of a mini app, as in some tests, the children are drawn in place.
  return stack ? null : children;
}

let lastOverlayNumber = 0;

/**
 * Draws an element above the mini app in front, for callers outside of React. `draw` gets a function that removes the
 * element. Returns false if no mini app is open.
 */
export function showOverlay(draw: (close: () => void) => ReactNode): boolean {
  const stack = openStacks.at(-1);
  if (!stack) return false;
  const id = `overlay-${++lastOverlayNumber}`;
  stack.put(
    id,
    draw(() => stack.remove(id)),
  );
  return true;
}

const local = StyleSheet.create({ covered: { display: 'none' } });
