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
import { customDialogs } from '#shell/services/drawn_dialogs.ts';
import type { MiniAppStore } from '#store/create_store.ts';
import { FOCUS_SCENE } from './routes';
import { SceneRouter } from './SceneRouter';

customDialogs.prompt = Prompt.show;

interface MiniAppFrameProps {
  store: MiniAppStore;
  /** The signed-in user and the parameters of the launch. */
  launch: Launch;
  scenes: Scene[];
}

/** The frame of every mini app: its store, its scenes, and the layer for overlays. */
export function MiniAppFrame({ store, launch, scenes }: MiniAppFrameProps) {
  const [stack] = useState(() => new SceneStack(scenes));
  useLayoutEffect(() => store.router.attach(stack), [store, stack]);
  useEffect(() => stack.show(), [stack]);
  return (
    // Draws its content once the page is measured. The insets of the window would count the status bar even if the
    // page starts below it.
    <SafeAreaProvider style={styles.fullScreen}>
      <Provider store={store}>
        <LaunchContext value={launch}>
          <KeyboardRoom>
            <OverlayHost>
              <SceneRouter
                stack={stack}
                onFocus={(scene) => store.dispatch({ type: FOCUS_SCENE, scene })}
              />
            </OverlayHost>
          </KeyboardRoom>
        </LaunchContext>
      </Provider>
    </SafeAreaProvider>
  );
}

/**
 * Makes room for the keyboard on Android. Since version 15 Android no longer shrinks the page itself. If the host
 * app still does so, this has no effect. On iOS scrolling views and overlays make their own room.
 */
function KeyboardRoom({ children }: { children: ReactNode }) {
  const { y } = useSafeAreaFrame();
  return (
    <KeyboardAvoidingView
      enabled={Platform.OS === 'android'}
      behavior="padding"
      keyboardVerticalOffset={y}
      onStartShouldSetResponderCapture={() => {
        detectReturn();
        return false;
      }}
      style={styles.fullScreen}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
