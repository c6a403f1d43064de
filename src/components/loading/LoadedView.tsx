import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { Failure } from '#shell/failure_text.ts';
import { PullToRefresh } from '../list/PullToRefresh';
import { ErrorIndicator } from './ErrorIndicator';
import { LoadEmptyView } from './LoadEmptyView';
import { LoadFailed } from './LoadFailed';
import { LoadingView } from './LoadingView';

/** The result of `useLoaded`, or the same fields of a slice. */
interface LoadedState<Value> {
  loading: boolean;
  loaded: boolean;
  refreshing?: boolean;
  error: Failure;
  reload: () => void;
  result?: Value;
  /** For lists: the kind of request that failed with `error`. */
  failed?: string | null;
  loadMore?: () => void;
}

interface LoadedViewProps<Value> {
  store: LoadedState<Value>;
  /** The loaded content, or a function that draws the loaded `result`. */
  children: ReactNode | ((result: Value) => ReactNode);
  /** Whether there is nothing to show. */
  isEmpty?: boolean;
  /** Shown in place of the content if `isEmpty`. */
  empty?: string | ReactElement;
  /** Style of the views that replace the content. */
  style?: StyleProp<ViewStyle>;
}

/**
 * Shows loaded content, or its loading state: `<LoadedView store={memo}>{(memo) => …}</LoadedView>`. When a later
 * request fails, the content stays and a line under it says so.
 */
export function LoadedView<Value>({
  store: { loading, loaded, refreshing, error, result, reload, failed, loadMore = reload },
  children,
  isEmpty,
  empty = '暂无数据',
  style,
}: LoadedViewProps<Value>) {
  const fillStyle = [local.area, style ?? local.defaultHeight];
  // While something empty is loaded again, no text says that it is empty.
  if (!loaded || (isEmpty && refreshing && typeof empty === 'string')) {
    return error && !loading ? (
      <ErrorIndicator message={error} onRetry={reload} style={fillStyle} />
    ) : (
      <LoadingView style={style} />
    );
  }
  const drawContent = () => (typeof children === 'function' ? children(result as Value) : children);
  const drawEmpty = () =>
    typeof empty === 'string' ? <LoadEmptyView message={empty} style={fillStyle} /> : empty;
  return (
    <>
      {isEmpty ? drawEmpty() : drawContent()}
      {!!error && <LoadFailed onRetry={failed === 'loadMore' ? loadMore : reload} />}
    </>
  );
}

interface RefreshableStore {
  refreshing: boolean;
  reload: () => void;
  refresh?: () => void;
}

/**
 * Pull to refresh for a `ScrollView`: `<ScrollView refreshControl={pullToRefresh(memo)}>`. React Native reads the
 * props of the `refreshControl` element, so this can't be a component.
 */
export const pullToRefresh = (...stores: RefreshableStore[]) => (
  <PullToRefresh
    refreshing={stores.some(({ refreshing }) => refreshing)}
    onRefresh={() => {
      for (const { reload, refresh = reload } of stores) refresh();
    }}
  />
);

const local = StyleSheet.create({
  area: { flexGrow: 1, backgroundColor: Theme.TRANSPARENT },
  // With a fixed `height` the content below would be drawn over a long message.
  defaultHeight: { minHeight: 240 },
});
