import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { KeyboardAvoidingView, Platform } from 'react-native';
import { SafeAreaProvider, useSafeAreaFrame } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { OverlayHost } from '#components/overlay/OverlayHost.tsx';
import { Prompt } from '#components/popups/Prompt.tsx';
import { styles } from '#shell/common/styles.ts';
import { type Launch, LaunchContext } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { noteReturn, SceneStack } from '#shell/router/scene_stack.ts';
import { drawnDialogs } from '#shell/services/drawn_dialogs.ts';
import type { MiniAppStore } from '#store/create_store.ts';
import { FOCUS_SCENE } from './routes';
import { SceneRouter } from './SceneRouter';

drawnDialogs.prompt = Prompt.show;

interface MiniAppFrameProps {
  store: MiniAppStore;
  /** Who opened it, and with what. */
  launch: Launch;
  scenes: Scene[];
}

/** The frame of every mini app: its store, its scenes and the layer for overlays. */
export function MiniAppFrame({ store, launch, scenes }: MiniAppFrameProps) {
  const [stack] = useState(() => new SceneStack(scenes));
  useLayoutEffect(() => store.router.attach(stack), [store, stack]);
  useEffect(() => stack.show(), [stack]);
  return (
    // It draws its content once it has measured the page: the window's own insets, known earlier, count
    // the status bar also where the page begins below it.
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
 * Since version 15 Android no longer makes a page smaller for the keyboard. Where the host app still has it do
 * so, nothing is left to be done here. On iOS what scrolls, and each overlay, makes its own room.
 */
function KeyboardRoom({ children }: { children: ReactNode }) {
  const { y } = useSafeAreaFrame();
  return (
    <KeyboardAvoidingView
      enabled={Platform.OS === 'android'}
      behavior="padding"
      keyboardVerticalOffset={y}
      onStartShouldSetResponderCapture={() => {
        noteReturn();
        return false;
      }}
      style={styles.fullScreen}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
