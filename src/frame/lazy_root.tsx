import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { LaunchProps } from '#shell/launch.ts';
import { FatalBoundary } from './fatal_errors';

export type RootModule = { default: ComponentType<LaunchProps> };

/** Creates a root component whose code is loaded when it is first opened, so that the start-up stays fast. */
export function lazyRoot(load: () => Promise<RootModule>): ComponentType<LaunchProps> {
  const Root = lazy(load);
  return function LazyRoot(props) {
    return (
      <FatalBoundary>
        <Suspense fallback={<View style={local.page} />}>
          <Root {...props} />
        </Suspense>
      </FatalBoundary>
    );
  };
}

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.BACKGROUND_COLOR } });
