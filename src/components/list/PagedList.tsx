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
  /** Number of rows that were added at the top. */
  additions?: number;
  /** The kind of request that failed with `error`. */
  failed?: 'load' | 'refresh' | 'loadMore' | null;
  // The stores of `useLoaded` have their own requests:
  reload?: () => void;
  refresh?: () => void;
  refreshInPlace?: () => void;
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
 * The base of all paged lists. Screens use `SimplePagedList` or `List`. When a request fails, the rows stay, and the
 * footer offers to repeat the request.
 */
export function PagedList<Row>({
  store,
  renderItem,
  load = store.reload,
  refresh = store.refresh,
  loadMore = store.loadMore,
  keyExtractor = byId,
  onEndReachedThreshold,
  // Four cards fill a screen. If rows are less high, React Native soon draws more of them.
  initialNumToRender = 4,
  ListFooterComponent = <LoadMore isLoadAll={isComplete(store)} />,
  ...list
}: PagedListProps<Row>) {
  const { records, refreshing, loadingMore, error } = store;
  const count = records?.length ?? 0;
  const keys = useMemo(() => uniqueKeys(records ?? [], keyExtractor), [records, keyExtractor]);
  // Refreshes old rows when the user comes back after a while. The stores of `useLoaded` do so themselves.
  useRefreshOnReturn(() => {
    if (!store.reload) refresh?.();
  });
  const [isEndDrawn, setEndDrawn] = useState(false);
  const markPulled = useRefreshFailureToast(store);
  const threshold = onEndReachedThreshold ?? 1;
  const updateMeasures = useNextPage({ store, isEndDrawn, threshold, loadMore });
  const drawFooter = () => {
    // The footer is hidden during a refresh, so that the height of the content changes even if the new rows are as high
    // as the old ones. The list then checks whether the next page is due.
    if (!isEndDrawn || !count || refreshing) return null;
    if (error && !loadingMore) {
      return <LoadFailed onRetry={retryOf(store, { load: load ?? refresh, refresh, loadMore })} />;
    }
    return ListFooterComponent ?? <View style={local.emptyFooter} />;
  };
  return (
    <FlatList
      {...list}
      initialNumToRender={initialNumToRender}
      // Lets the last row scroll above the phone's home indicator.
      contentContainerStyle={[
        styles.safeAreaInsetBottom,
        !count && local.empty,
        list.contentContainerStyle,
      ]}
      data={records}
      keyExtractor={(_, index) => keys[index]!}
      renderItem={({ item, index }) => (
        <>
          <ListRow item={item} index={index} renderItem={renderItem} />
          {index === count - 1 && <EndMark onDraw={setEndDrawn} />}
        </>
      )}
      refreshControl={
        refresh && (
          <PullToRefresh
            refreshing={!!refreshing}
            isEmpty={!count}
            onRefresh={() => {
              markPulled();
              refresh();
            }}
          />
        )
      }
      onScroll={(event) => {
        updateMeasures({ offset: event.nativeEvent.contentOffset.y });
        list.onScroll?.(event);
      }}
      onLayout={({ nativeEvent }) => updateMeasures({ height: nativeEvent.layout.height })}
      onContentSizeChange={(_, height) => updateMeasures({ rowsHeight: count && height })}
      ListFooterComponent={drawFooter()}
    />
  );
}

const isComplete = ({ records, total }: ListState<unknown>) => (records?.length ?? 0) >= total;

type Requests = Pick<PagedListProps<unknown>, 'load' | 'refresh' | 'loadMore'>;

/** Returns the request that repeats the one that has failed. */
function retryOf(store: ListState<unknown>, requests: Requests) {
  const request = requests[store.failed ?? 'refresh'];
  const loadsFirstPage = request === store.reload || request === store.refresh;
  // `refreshInPlace` loads all pages that were read, so that the user at the footer keeps their place.
  return loadsFirstPage && store.refreshInPlace ? store.refreshInPlace : request;
}

/**
 * Shows the error of a refresh in a toast if the user has pulled the list: the footer with the error is then out of
 * sight. The returned function has to be called at each pull.
 */
function useRefreshFailureToast({ records, refreshing, error }: ListState<unknown>): () => void {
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
  isEndDrawn: boolean;
  /** How far from the end the next page is loaded, in heights of the list. */
  threshold: number;
  loadMore?: () => void;
}

/**
 * Loads the next page near the end of the list. The returned function has to be called with each new measure.
 * React Native's `onEndReached` isn't used, because its threshold also sets how many rows are drawn in advance.
 */
function useNextPage({ store, isEndDrawn, threshold, loadMore }: NextPageOptions) {
  const measures = useRef({ height: 0, rowsHeight: 0, offset: 0 });
  /** The state of the store at the last request. */
  const lastStore = useRef<ListState<unknown>>(undefined);
  return (changes: Partial<typeof measures.current>) => {
    const { height, rowsHeight, offset } = Object.assign(measures.current, changes);
    const isNearEnd = rowsHeight > 0 && rowsHeight - height - offset <= height * threshold;
    const isBusy = store.loading || store.refreshing || store.loadingMore;
    if (!isNearEnd || !isEndDrawn || isComplete(store) || isBusy || store.error) return;
    // Until the next render, `store` doesn't tell that the next page is loading.
    if (lastStore.current === store) return;
    lastStore.current = store;
    loadMore?.();
  };
}

interface ListRowProps<Row> {
  item: Row;
  index: number;
  renderItem: RenderRow<Row>;
}

/** One row. React Native draws all rows again when rows are added; `memo` prevents that. */
const ListRow = memo(<Row,>({ renderItem, ...row }: ListRowProps<Row>) => renderItem(row)) as <Row>(
  props: ListRowProps<Row>,
) => ReactElement;

/** Reports whether the last row is drawn. Before that the list is too short to tell whether the next page is due. */
function EndMark({ onDraw }: { onDraw: (isDrawn: boolean) => void }) {
  // Layout effects run before the new rows are measured.
  useLayoutEffect(() => {
    onDraw(true);
    return () => onDraw(false);
  }, [onDraw]);
  return null;
}

const byId = (row: unknown, index: number) => String((row as { id?: unknown })?.id ?? index);

/**
 * Returns a different key for each row. A row that moves between two requests comes with both pages, and React may
 * never remove a row whose key is repeated.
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
  emptyFooter: { height: 1 },
});
