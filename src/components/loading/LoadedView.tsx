import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { ErrorIndicator } from './ErrorIndicator';
import { LoadEmptyView } from './LoadEmptyView';
import { LoadFailed } from './LoadFailed';
import { LoadingView } from './LoadingView';

/** What `useLoaded` gives, or as much of a slice. */
interface LoadedState<Value> {
  loading: boolean;
  loaded: boolean;
  error: any;
  reload: () => void;
  result?: Value;
}

interface LoadedViewProps<Value> {
  store: LoadedState<Value>;
  /** Drawn once it is there; as a function it gets the record. */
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
  store: { loading, loaded, error, result, reload },
  children,
  isEmpty,
  empty = '暂无数据',
  style,
}: LoadedViewProps<Value>) {
  if (!loaded) {
    return error && !loading ? (
      <ErrorIndicator message={error} onRetry={reload} style={[styles.fill, style]} />
    ) : (
      <LoadingView style={style} />
    );
  }
  const draw = () => (typeof children === 'function' ? children(result as Value) : children);
  const drawEmpty = () =>
    typeof empty === 'string' ? <LoadEmptyView message={empty} style={style} /> : empty;
  return (
    <>
      {isEmpty ? drawEmpty() : draw()}
      {!!error && <LoadFailed onRetry={reload} />}
    </>
  );
}
