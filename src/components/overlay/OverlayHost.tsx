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

type Layer = [id: string, node: ReactNode, isShown: boolean];

/** The layers over one mini app, the newest on top. */
class Layers {
  private nodes: Layer[] = [];
  private listeners = new Set<() => void>();

  read = () => this.nodes;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  put(id: string, node: ReactNode, isShown = true) {
    const next: Layer = [id, node, isShown];
    const exists = this.nodes.some(([other]) => other === id);
    this.change(
      exists ? this.nodes.map((layer) => (layer[0] === id ? next : layer)) : [...this.nodes, next],
    );
  }

  remove(id: string) {
    this.change(this.nodes.filter(([other]) => other !== id));
  }

  private change(nodes: Layer[]) {
    this.nodes = nodes;
    for (const listener of this.listeners) listener();
  }
}

const LayersContext = createContext<Layers | null>(null);
/** The layers of all open mini apps. The last mini app is in front. */
const open: Layers[] = [];

/**
 * Draws a mini app, and its overlays and toasts above it. They share one window, so that a toast shows above a
 * sheet, and one sheet can follow another at once. Native modal windows allow neither.
 */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [layers] = useState(() => new Layers());
  const nodes = useSyncExternalStore(layers.subscribe, layers.read);
  const top = nodes.findLastIndex(([, , isShown]) => isShown);
  useEffect(() => {
    open.push(layers);
    return () => void open.splice(open.indexOf(layers), 1);
  }, [layers]);
  return (
    <LayersContext value={layers}>
      <StatusBarProvider>
        <View style={styles.fill}>
          {/*
           * Screen readers read only the front layer. `collapsable` is off because phones flatten plain views, and
           * would detach and attach the content when `aria-hidden` changes.
           */}
          <View style={styles.fill} collapsable={false} aria-hidden={top >= 0}>
            {children}
          </View>
          {nodes.map(([id, node, isShown], level) => (
            <View
              key={id}
              style={[StyleSheet.absoluteFill, !isShown && local.covered]}
              pointerEvents="box-none"
              collapsable={false}
              aria-hidden={level < top}
            >
              <LayerContext value={level + 1}>{node}</LayerContext>
            </View>
          ))}
          <ToastOutlet />
        </View>
      </StatusBarProvider>
    </LayersContext>
  );
}

/**
 * Draws its children above the whole mini app. They are hidden while another scene covers the scene of the
 * component.
 */
export function Portal({ children }: { children: ReactNode }) {
  const layers = useContext(LayersContext);
  const bridge = useSceneBridge();
  const id = useId();
  const isShown = useContext(SceneVisibleContext);
  useLayoutEffect(() => layers?.put(id, bridge(children), isShown));
  useLayoutEffect(() => () => layers?.remove(id), [layers, id]);
  return layers ? null : children;
}

let count = 0;

/** Draws an element above the mini app in front, for callers outside of React. Returns false if no mini app is open. */
export function showOverlay(draw: (close: () => void) => ReactNode): boolean {
  const layers = open.at(-1);
  if (!layers) return false;
  const id = `front-${++count}`;
  layers.put(
    id,
    draw(() => layers.remove(id)),
  );
  return true;
}

const local = StyleSheet.create({ covered: { display: 'none' } });
