import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../shell/common/theme';
import { Indicator } from './Indicator';

/** On for the kit's own view, off for nothing. */
type Replaceable = boolean | ReactElement;

export interface DataViewProps {
  /** A slice of the mini app's store, or the snapshot of a list store. */
  store?: object | null;
  /** Where the store keeps a field under another name: `{ data: 'record' }`. */
  storeFields?: Record<string, string>;
  emptyText?: string;
  /** In place of the store's error. */
  errorText?: string;
  /** Tells from the store whether there is nothing to show. Not for collections. */
  isEmptyFn?: (store: any) => boolean;
  /** Offered by the error and the empty view. */
  onRefresh?: () => void;
  renderEmpty?: Replaceable;
  renderLoading?: Replaceable;
  renderError?: Replaceable;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export type CollectionDataViewProps = DataViewProps;

/** The store under the names that the views know. */
export function readStore({ store, storeFields = {} }: DataViewProps): Record<string, any> {
  const given: Record<string, any> = { ...store };
  const renamed = Object.entries(storeFields).map(([field, name]) => [field, given[name]]);
  return { ...given, ...Object.fromEntries(renamed) };
}

/** The rows of a list slice, or of a list store's snapshot. */
export function readRows(props: DataViewProps): any[] {
  const { records, items } = readStore(props);
  return records ?? items ?? [];
}

/** Draws one record of the store, or how its loading stands. */
export function DataView({ children, ...props }: DataViewProps) {
  const { store, isEmptyFn } = props;
  const isEmpty = isEmptyFn ? !!store && isEmptyFn(store) : !readStore(props).data;
  return (
    <StoreState {...props} isEmpty={isEmpty}>
      <View style={[local.ground, props.style]}>{children}</View>
    </StoreState>
  );
}

/** The same for a collection. */
export function CollectionDataView({ children, ...props }: CollectionDataViewProps) {
  return (
    <StoreState {...props} isEmpty={readRows(props).length === 0}>
      <View style={[local.ground, props.style]}>{children}</View>
    </StoreState>
  );
}

/** Draws its children once the store is loaded, and before that how its loading stands. */
export function StoreState({
  isEmpty,
  emptyText = '暂无数据',
  errorText,
  onRefresh,
  renderEmpty = true,
  renderLoading = true,
  renderError = true,
  style,
  children,
  ...source
}: DataViewProps & { isEmpty: boolean }) {
  const { loading, loaded, refreshing, error } = readStore(source);
  const busy = !!(loading || refreshing);
  const retry = { loading: busy, onRetry: onRefresh, style: local.fill };
  if (loaded && isEmpty) {
    return choose(renderEmpty, <Indicator.Empty message={emptyText} {...retry} />);
  }
  if (error) {
    return choose(
      renderError,
      <Indicator.Error message={errorText || error} retryText="重新加载" {...retry} />,
    );
  }
  if (loading || (refreshing && !loaded)) {
    return choose(renderLoading, <Indicator.Loading style={local.fill} />);
  }
  return loaded ? children : <View style={[local.fill, local.ground, style]} />;
}

const choose = (wanted: Replaceable, usual: ReactElement) => (wanted === true ? usual : wanted);

const local = StyleSheet.create({
  fill: { flex: 1, alignSelf: 'stretch' },
  ground: { backgroundColor: Theme.BACKGROUND_COLOR },
});
