import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { Failure } from '#shell/failure_text.ts';
import { Pull } from '../list/Pull';
import { ErrorIndicator } from './ErrorIndicator';
import { LoadEmptyView } from './LoadEmptyView';
import { LoadFailed } from './LoadFailed';
import { LoadingView } from './LoadingView';

/** What `useLoaded` gives, or as much of a slice. */
interface LoadedState<Value> {
  loading: boolean;
  loaded: boolean;
  error: Failure;
  reload: () => void;
  result?: Value;
  /** Of lists: the kind of request that `error` is about. */
  failed?: string | null;
  loadMore?: () => void;
}

interface LoadedViewProps<Value> {
  store: LoadedState<Value>;
  /** Drawn once it is there. A function gets the record, and reads nothing before. */
  children: ReactNode | ((result: Value) => ReactNode);
  /** There is nothing to draw. */
  isEmpty?: boolean;
  /** Stands in its place: a text, or a view of its own. */
  empty?: string | ReactElement;
  /** Of what stands there while the content doesn't. */
  style?: StyleProp<ViewStyle>;
}

/**
 * Something that was loaded, or how its loading stands: `<LoadedView store={memo}>{(memo) => …}</LoadedView>`. What is
 * there stays when a later request fails, and the foot says so.
 */
export function LoadedView<Value>({
  store: { loading, loaded, error, result, reload, failed, loadMore = reload },
  children,
  isEmpty,
  empty = '暂无数据',
  style,
}: LoadedViewProps<Value>) {
  const place = [local.place, style ?? local.usual];
  if (!loaded) {
    return error && !loading ? (
      <ErrorIndicator message={error} onRetry={reload} style={place} />
    ) : (
      <LoadingView style={style} />
    );
  }
  const draw = () => (typeof children === 'function' ? children(result as Value) : children);
  const drawEmpty = () =>
    typeof empty === 'string' ? <LoadEmptyView message={empty} style={place} /> : empty;
  return (
    <>
      {isEmpty ? drawEmpty() : draw()}
      {!!error && <LoadFailed onRetry={failed === 'loadMore' ? loadMore : reload} />}
    </>
  );
}

interface Refreshed {
  refreshing: boolean;
  reload: () => void;
  refresh?: () => void;
}

/**
 * What pulling a `ScrollView` down does: `<ScrollView refreshControl={drawRefresh(memo)}>`. As an element: the
 * runtime's list looks into it.
 */
export const drawRefresh = (...stores: Refreshed[]) => (
  <Pull
    refreshing={stores.some(({ refreshing }) => refreshing)}
    onRefresh={() => {
      for (const { reload, refresh = reload } of stores) refresh();
    }}
  />
);

const local = StyleSheet.create({
  place: { flexGrow: 1, backgroundColor: Theme.TRANSPARENT },
  // A phone measures what has a smaller `height` by that alone, and draws the next rows over it.
  usual: { minHeight: 240 },
});
