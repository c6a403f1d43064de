import {
  memo,
  type ReactElement,
  type Ref,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { type FlatListProps, StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { useRefreshOnReturn } from '#shell/router/use_today.ts';
import { Toast } from '#shell/services/toast.ts';
import type { ListSlice } from '#store/loaded_slices.ts';
import { describeFailure } from '../loading/Indicator';
import { LoadFailed } from '../loading/LoadFailed';
import { LoadMore } from './LoadMore';
import { PullToRefresh } from './PullToRefresh';
import { FlatList } from './ScrollView';

/** The fields of a list store that a list reads. */
export type ListState<Row> = Pick<
  ListSlice<Row>,
  'records' | 'total' | 'loading' | 'loaded' | 'refreshing' | 'error'
> & {
  loadingMore?: boolean;
  additions?: number;
  /** The kind of request that failed with `error`. */
  failed?: 'load' | 'refresh' | 'loadMore' | null;
  // A store of `useLoaded` brings its own requests.
  reload?: () => void;
  refresh?: () => void;
  renew?: () => void;
  loadMore?: () => void;
};

export type RenderRow<Row> = (row: { item: Row; index: number }) => ReactElement | null;

export interface PagedListProps<Row>
  extends Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'refreshing' | 'onRefresh'> {
  ref?: Ref<FlatList<Row>>;
  store: ListState<Row>;
  /** Draws a row. Pass the same function each time: rows are drawn again when it changes. */
  renderItem: RenderRow<Row>;
  load?: () => void;
  refresh?: () => void;
  /** Called near the end, when there are more rows and no other request runs. */
  loadMore?: () => void;
}

/**
 * The base of all paged lists; screens use `SimplePagedList` or `List`. When a request fails, the rows stay, and
 * the footer offers to repeat the request.
 */
export function PagedList<Row>({
  store,
  renderItem,
  load = store.reload,
  refresh = store.refresh,
  loadMore = store.loadMore,
  keyExtractor = byId,
  onEndReachedThreshold = 1,
  // Four cards fill a screen. React Native adds rows as soon as it finds room for more.
  initialNumToRender = 4,
  ListFooterComponent = <LoadMore isLoadAll={isComplete(store)} />,
  ...list
}: PagedListProps<Row>) {
  const { records, refreshing, loadingMore, error, failed } = store;
  const count = records?.length ?? 0;
  const keys = useMemo(() => uniqueKeys(records ?? [], keyExtractor), [records, keyExtractor]);
  // Refreshes old rows when the user comes back after a while. `useLoaded` does so itself.
  useRefreshOnReturn(() => store.reload || refresh?.());
  const [hasEnd, setEnd] = useState(false);
  const notePull = usePullFailure(store);
  const measure = useNextPage({ store, hasEnd, threshold: onEndReachedThreshold ?? 1, loadMore });
  const wanted = { load: load ?? refresh, refresh, loadMore }[failed ?? 'refresh'];
  const isOwn = wanted === store.reload || wanted === store.refresh;
  // `renew` loads all rows so far again, so that a user at the footer stays there.
  const retry = (isOwn && store.renew) || wanted;
  const drawFoot = () => {
    if (!hasEnd || !count || refreshing) return null;
    if (error && !loadingMore) return <LoadFailed onRetry={retry} />;
    return ListFooterComponent ?? <View style={local.foot} />;
  };
  return (
    <FlatList
      {...list}
      initialNumToRender={initialNumToRender}
      // Lets the last row scroll clear of the phone's home indicator.
      contentContainerStyle={[
        styles.safeAreaInsetBottom,
        !count && local.empty,
        list.contentContainerStyle,
      ]}
      data={records}
      keyExtractor={(_, index) => keys[index]!}
      renderItem={({ item, index }) => (
        <>
          <ListRow {...{ item, index, renderItem }} />
          {index === count - 1 && <End onDraw={setEnd} />}
        </>
      )}
      refreshControl={
        refresh && (
          <PullToRefresh
            refreshing={!!refreshing}
            isEmpty={!count}
            onRefresh={() => {
              notePull();
              refresh();
            }}
          />
        )
      }
      onScroll={(event) => {
        measure({ offset: event.nativeEvent.contentOffset.y });
        list.onScroll?.(event);
      }}
      onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}
      onContentSizeChange={(_, height) => measure({ rowsHeight: count && height })}
      ListFooterComponent={drawFoot()}
    />
  );
}

const isComplete = ({ records, total }: ListState<unknown>) => (records?.length ?? 0) >= total;

/** Shows the error of a refresh that was started by pulling: the footer with the error is out of sight then. */
function usePullFailure({ records, refreshing, error }: ListState<unknown>): () => void {
  const isPulled = useRef(false);
  const endPull = useEffectEvent(() => {
    if (isPulled.current && error && records?.length) Toast.fail(describeFailure(error));
    isPulled.current = false;
  });
  useEffect(() => {
    if (!refreshing) endPull();
  }, [refreshing]);
  return () => {
    isPulled.current = true;
  };
}

interface NextPageOptions {
  store: ListState<unknown>;
  /** Whether the last row is drawn. */
  hasEnd: boolean;
  /** How far from the end the next page is loaded, in heights of the list. */
  threshold: number;
  loadMore?: () => void;
}

/**
 * Loads the next page near the end of the list. The returned function takes the latest measures. `onEndReached` isn't
 * used, because React Native also draws rows ahead by its threshold.
 */
function useNextPage({ store, hasEnd, threshold, loadMore }: NextPageOptions) {
  const measures = useRef({ height: 0, rowsHeight: 0, offset: 0 });
  const askedWith = useRef<ListState<unknown>>(undefined);
  return (changes: Partial<typeof measures.current>) => {
    const { height, rowsHeight, offset } = Object.assign(measures.current, changes);
    const isNearEnd = rowsHeight > 0 && rowsHeight - height - offset <= height * threshold;
    const isBusy = store.loading || store.refreshing || store.loadingMore;
    if (!isNearEnd || !hasEnd || isComplete(store) || isBusy || store.error) return;
    // The new loading state shows only at the next render.
    if (askedWith.current === store) return;
    askedWith.current = store;
    loadMore?.();
  };
}

interface ListRowProps<Row> {
  item: Row;
  index: number;
  renderItem: RenderRow<Row>;
}

/** React Native draws all rows again when rows are added. `memo` prevents that. */
const ListRow = memo(<Row,>({ renderItem, ...row }: ListRowProps<Row>) => renderItem(row)) as <Row>(
  props: ListRowProps<Row>,
) => ReactElement;

/**
 * Reports whether the last row is mounted. Before that, the measured height belongs to the old rows. During a
 * refresh the footer is removed, because new rows of the same height would report no change.
 */
function End({ onDraw }: { onDraw: (isDrawn: boolean) => void }) {
  // Layout effects run before the new rows are measured.
  useLayoutEffect(() => {
    onDraw(true);
    return () => onDraw(false);
  }, [onDraw]);
  return null;
}

const byId = (row: unknown, index: number) => String((row as { id?: unknown })?.id ?? index);

/**
 * Makes keys unique: a row that moved between two requests is on both pages, and equal keys would keep it on the
 * screen forever.
 */
function uniqueKeys<Row>(rows: Row[], keyOf: (row: Row, index: number) => string): string[] {
  const seen = new Set<string>();
  return rows.map((row, index) => {
    const key = keyOf(row, index);
    const unique = seen.has(key) ? `${key} ${index}` : key;
    seen.add(unique);
    return unique;
  });
}

const local = StyleSheet.create({
  empty: { flexGrow: 1 },
  foot: { height: 1 },
});
