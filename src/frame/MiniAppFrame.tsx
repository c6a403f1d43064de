import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { KeyboardAvoidingView, Platform } from 'react-native';
import { SafeAreaProvider, useSafeAreaFrame } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { OverlayHost } from '#components/overlay/OverlayHost.tsx';
import { Prompt } from '#components/popups/Prompt.tsx';
import { styles } from '#shell/common/styles.ts';
import { type Launch, LaunchContext } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { detectReturn, SceneStack } from '#shell/router/scene_stack.ts';
import { customDialogs } from '#shell/services/custom_dialogs.ts';
import type { MiniAppStore } from '#store/create_store.ts';
import { FOCUS_SCENE } from './routes';
import { SceneRouter } from './SceneRouter';

// `shell/` can't import components, so it gets its dialog here.
customDialogs.prompt = Prompt.show;

interface MiniAppFrameProps {
  store: MiniAppStore;
  /** The signed-in user and the parameters of the launch. */
  launch: Launch;
  scenes: Scene[];
}

/** Draws the scenes of a mini app, with its store and the layer for overlays. */
export function MiniAppFrame({ store, launch, scenes }: MiniAppFrameProps) {
  const [stack] = useState(() => new SceneStack(scenes));
  useLayoutEffect(() => store.router.attach(stack), [store, stack]);
  useEffect(() => stack.putInFront(), [stack]);
  return (
    // `initialMetrics` are left out on purpose: they count the status bar even if the page starts below it.
    <SafeAreaProvider style={styles.fullScreen}>
      <Provider store={store}>
        <LaunchContext value={launch}>
          <RootView>
            <OverlayHost>
              <SceneRouter
                stack={stack}
                onFocus={(scene) => store.dispatch({ type: FOCUS_SCENE, scene })}
              />
            </OverlayHost>
          </RootView>
        </LaunchContext>
      </Provider>
    </SafeAreaProvider>
  );
}

/**
 * The view around all scenes, which notices each touch.
 *
 * On Android it also shrinks the page by the height of the keyboard, because Android no longer does so since version
 * 15. If the host app still shrinks the page, this has no effect. On iOS each scrolling view and overlay avoids the
 * keyboard itself.
 */
function RootView({ children }: { children: ReactNode }) {
  const { y } = useSafeAreaFrame();
  return (
    <KeyboardAvoidingView
      enabled={Platform.OS === 'android'}
      behavior="padding"
      keyboardVerticalOffset={y}
      onStartShouldSetResponderCapture={() => {
        // On iOS a touch is the only sign that the user is back from a page of the host.
        detectReturn();
        return false;
      }}
      style={styles.fullScreen}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
