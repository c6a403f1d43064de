import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Indicator } from './Indicator';
import { LoadFailed } from './LoadFailed';

/** True draws the default view, false draws nothing. */
type Replaceable = boolean | ReactElement;

export interface DataViewProps {
  /** A slice of the mini app's store, or the snapshot of a list store. */
  store?: object | null;
  /** Names of fields that the store calls differently: `{ data: 'record' }`. */
  storeFields?: Record<string, string>;
  emptyText?: string;
  /** Replaces the store's error. */
  errorText?: string;
  /** Whether there is nothing to show. Not used for collections. */
  isEmptyFn?: (store: unknown) => boolean;
  /** Called by the buttons of the error and the empty view. */
  onRefresh?: () => void;
  renderEmpty?: Replaceable;
  renderLoading?: Replaceable;
  renderError?: Replaceable;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export type CollectionDataViewProps = DataViewProps;

interface StoreFields {
  data?: unknown;
  result?: unknown;
  records?: unknown[];
  items?: unknown[];
  total?: number;
  loading?: boolean;
  loaded?: boolean;
  refreshing?: boolean;
  error?: string | null;
}

/** The store's fields under their usual names. */
export function readStore({ store, storeFields = {} }: DataViewProps): StoreFields {
  const fields: Record<string, unknown> = { ...store };
  const renamed = Object.entries(storeFields).map(([field, name]) => [field, fields[name]]);
  return { ...fields, ...Object.fromEntries(renamed) };
}

/** The rows of a list slice or of a list store's snapshot. */
export function readRows(props: DataViewProps): unknown[] {
  const { records, items } = readStore(props);
  return records ?? items ?? [];
}

/** Shows one record of the store, or its loading state. */
export function DataView({ children, ...props }: DataViewProps) {
  const { store, storeFields, isEmptyFn } = props;
  const { data, result } = readStore(props);
  const value = storeFields?.data ? data : (data ?? result);
  const isEmpty = isEmptyFn ? !!store && isEmptyFn(store) : !value;
  return (
    <LoadingState {...props} isEmpty={isEmpty}>
      <View style={[local.background, props.style]}>
        <Failure {...props} />
        {children}
      </View>
    </LoadingState>
  );
}

/** Shows the rows of a collection, or its loading state. */
export function CollectionDataView({ children, ...props }: CollectionDataViewProps) {
  const { length } = readRows(props);
  return (
    <LoadingState {...props} isEmpty={!length} hasRows={!!length}>
      <View style={[local.background, props.style]}>
        {children}
        <Failure {...props} />
      </View>
    </LoadingState>
  );
}

/** A line beside the old content, after a failed request. */
function Failure({ onRefresh, ...source }: DataViewProps) {
  const { error, loading, refreshing } = readStore(source);
  return error && !loading && !refreshing ? <LoadFailed onRetry={onRefresh} /> : null;
}

interface StoreStateProps extends DataViewProps {
  isEmpty: boolean;
  /** Whether there are rows. They stay visible even if the store isn't `loaded` after a failure. */
  hasRows?: boolean;
}

/** Shows its children once the store is loaded, and the loading state before. */
export function LoadingState({
  isEmpty,
  hasRows = false,
  emptyText = '暂无数据',
  errorText,
  onRefresh,
  renderEmpty = true,
  renderLoading = true,
  renderError = true,
  style,
  children,
  ...source
}: StoreStateProps) {
  const { loading, loaded, refreshing, error } = readStore(source);
  const isThere = loaded || hasRows;
  const busy = !!(loading || refreshing);
  const retry = { loading: busy, onRetry: onRefresh, style: local.fill };
  if (loaded && isEmpty) {
    return (
      <>
        {choose(renderEmpty, <Indicator.Empty message={emptyText} {...retry} />)}
        <Failure {...source} onRefresh={onRefresh} />
      </>
    );
  }
  if (error && !isThere) {
    return choose(
      renderError,
      <Indicator.Error message={errorText || error} retryText="重新加载" {...retry} />,
    );
  }
  if (loading || (refreshing && !isThere)) {
    return choose(renderLoading, <Indicator.Loading style={local.fill} />);
  }
  return isThere ? children : <View style={[local.fill, local.background, style]} />;
}

const choose = (wanted: Replaceable, usual: ReactElement) => (wanted === true ? usual : wanted);

const local = StyleSheet.create({
  fill: { flex: 1, alignSelf: 'stretch' },
  background: { backgroundColor: Theme.BACKGROUND_COLOR },
});
