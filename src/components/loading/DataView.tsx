import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Indicator } from './Indicator';
import { LoadFailed } from './LoadFailed';

/** True draws the default view, false draws nothing. */
type Replaceable = boolean | ReactElement;

export interface DataViewProps {
  /** A slice of the mini app's store, or the state of an `ArrayStore`. */
  store?: object | null;
  /** Fields that the store calls by another name: with `{ data: 'record' }`, `record` is read as `data`. */
  storeFields?: Record<string, string>;
  emptyText?: string;
  /** Replaces the store's error. */
  errorText?: string;
  /** Tells whether a store with a single record has nothing to show. */
  isEmptyFn?: (store: unknown) => boolean;
  /** Called to load the data again. */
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

/** Reads the fields of a store, and renames those in `storeFields`. */
export function readStore({ store, storeFields = {} }: DataViewProps): StoreFields {
  const fields: Record<string, unknown> = { ...store };
  const renamed = Object.entries(storeFields).map(([field, name]) => [field, fields[name]]);
  return { ...fields, ...Object.fromEntries(renamed) };
}

/** Reads the rows of a list. List slices call them `records`, an `ArrayStore` calls them `items`. */
export function readRows(props: DataViewProps): unknown[] {
  const { records, items } = readStore(props);
  return records ?? items ?? [];
}

/** Shows one record of the store, or its loading state. */
export function DataView({ children, ...props }: DataViewProps) {
  const { store, storeFields, isEmptyFn } = props;
  const { data, result } = readStore(props);
  // The record stands in the field that `storeFields` names, or else in `data` or `result`.
  const record = storeFields?.data ? data : (data ?? result);
  const isEmpty = isEmptyFn ? !!store && isEmptyFn(store) : !record;
  return (
    <LoadingState {...props} isEmpty={isEmpty}>
      <View style={[local.background, props.style]}>
        <FailureLine {...props} />
        {children}
      </View>
    </LoadingState>
  );
}

/** Shows the rows of a collection, or its loading state. */
export function CollectionDataView({ children, ...props }: CollectionDataViewProps) {
  const { length } = readRows(props);
  return (
    <LoadingState {...props} isEmpty={!length} keepsRows={!!length}>
      <View style={[local.background, props.style]}>
        {children}
        <FailureLine {...props} />
      </View>
    </LoadingState>
  );
}

/** Tells that the newest request has failed, beside the content that was loaded earlier. */
function FailureLine({ onRefresh, ...source }: DataViewProps) {
  const { error, loading, refreshing } = readStore(source);
  return error && !loading && !refreshing ? <LoadFailed onRetry={onRefresh} /> : null;
}

interface LoadingStateProps extends DataViewProps {
  isEmpty: boolean;
  /** Whether there are rows to keep on the screen, even if the store isn't `loaded` after a failure. */
  keepsRows?: boolean;
}

/** Shows its children once the store is loaded. Until then it shows the loading state or the error. */
export function LoadingState({
  isEmpty,
  keepsRows = false,
  emptyText = '暂无数据',
  errorText,
  onRefresh,
  renderEmpty = true,
  renderLoading = true,
  renderError = true,
  style,
  children,
  ...source
}: LoadingStateProps) {
  const { loading, loaded, refreshing, error } = readStore(source);
  const hasContent = loaded || keepsRows;
  const retryProps = {
    loading: !!(loading || refreshing),
    onRetry: onRefresh,
    style: local.fill,
  };
  if (loaded && isEmpty) {
    return (
      <>
        {choose(renderEmpty, <Indicator.Empty message={emptyText} {...retryProps} />)}
        <FailureLine {...source} onRefresh={onRefresh} />
      </>
    );
  }
  if (error && !hasContent) {
    return choose(
      renderError,
      <Indicator.Error message={errorText || error} retryText="重新加载" {...retryProps} />,
    );
  }
  // Unlike a refresh, `loading` hides the old content, because it may belong to another search.
  if (loading || (refreshing && !hasContent)) {
    return choose(renderLoading, <Indicator.Loading style={local.fill} />);
  }
  return hasContent ? children : <View style={[local.fill, local.background, style]} />;
}

const choose = (view: Replaceable, defaultView: ReactElement) =>
  view === true ? defaultView : view;

const local = StyleSheet.create({
  fill: { flex: 1, alignSelf: 'stretch' },
  background: { backgroundColor: Theme.BACKGROUND_COLOR },
});
