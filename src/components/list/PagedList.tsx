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
import { useLateReturn } from '#shell/router/use_today.ts';
import { Toast } from '#shell/services/toast.ts';
import type { ListSlice } from '#store/slices.ts';
import { describeFailure } from '../loading/Indicator';
import { LoadFailed } from '../loading/LoadFailed';
import { LoadMore } from './LoadMore';
import { Pull } from './Pull';
import { FlatList } from './ScrollView';

/** What a list reads of its store. */
export type PagedRows<Row> = Pick<
  ListSlice<Row>,
  'records' | 'total' | 'loading' | 'loaded' | 'refreshing' | 'error'
> & {
  loadingMore?: boolean;
  additions?: number;
  /** The kind of request that `error` is about. */
  failed?: 'load' | 'refresh' | 'loadMore' | null;
  // What `useLoaded` gives asks for itself.
  reload?: () => void;
  refresh?: () => void;
  renew?: () => void;
  loadMore?: () => void;
};

export type DrawRow<Row> = (row: { item: Row; index: number }) => ReactElement | null;

export interface PagedListProps<Row>
  extends Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'refreshing' | 'onRefresh'> {
  ref?: Ref<FlatList<Row>>;
  store: PagedRows<Row>;
  /** Rows are drawn again when their data or this function change: hand over the same one each time. */
  renderItem: DrawRow<Row>;
  load?: () => void;
  refresh?: () => void;
  /** Asked when the end is near, there are more rows and no other request runs. */
  loadMore?: () => void;
}

/**
 * The ground of the lists; screens take `SimplePagedList` or `List`. Rows that are there stay when a
 * request fails: the foot says so, and tries again what failed.
 */
export function PagedList<Row>({
  store,
  renderItem,
  load = store.reload,
  refresh = store.refresh,
  loadMore = store.loadMore,
  keyExtractor = byId,
  onEndReachedThreshold = 1,
  ListFooterComponent = <LoadMore isLoadAll={isComplete(store)} />,
  ...list
}: PagedListProps<Row>) {
  const { records, loading, refreshing, loadingMore, error, failed } = store;
  const count = records?.length ?? 0;
  const keys = useMemo(() => uniqueKeys(records ?? [], keyExtractor), [records, keyExtractor]);
  // Others have gone on meanwhile. What `useLoaded` gives asks again itself.
  useLateReturn(() => store.reload || refresh?.());
  const [hasEnd, setEnd] = useState(false);
  const isPulled = useRef(false);
  const endPull = useEffectEvent(() => {
    // Who pulled the list down doesn't see its foot.
    if (isPulled.current && error && count) Toast.fail(describeFailure(error));
    isPulled.current = false;
  });
  useEffect(() => {
    if (!refreshing) endPull();
  }, [refreshing]);
  // The runtime draws rows ahead only as far as its own threshold for the end: that stays as it is.
  const place = useRef({ room: 0, rows: 0, offset: 0 });
  const askedWith = useRef<PagedRows<Row>>(undefined);
  const askNearEnd = () => {
    const { room, rows, offset } = place.current;
    const isNear = rows > 0 && rows - room - offset <= room * (onEndReachedThreshold ?? 1);
    const isBusy = loading || refreshing || loadingMore;
    if (!isNear || !hasEnd || isComplete(store) || isBusy || error) return;
    // What was asked shows at the next draw only.
    if (askedWith.current === store) return;
    askedWith.current = store;
    loadMore?.();
  };
  const wanted = { load: load ?? refresh, refresh, loadMore }[failed ?? 'refresh'];
  const isOwn = wanted === store.reload || wanted === store.refresh;
  // Who reads the foot stays where he is.
  const retry = (isOwn && store.renew) || wanted;
  const drawFoot = () => {
    if (!hasEnd || !count || refreshing) return null;
    if (error && !loadingMore) return <LoadFailed onRetry={retry} />;
    return ListFooterComponent ?? <View style={local.foot} />;
  };
  return (
    <FlatList
      {...list}
      // The last row scrolls clear of the phone's lower edge.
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
          <Pull
            refreshing={!!refreshing}
            isEmpty={!count}
            onRefresh={() => {
              isPulled.current = true;
              refresh();
            }}
          />
        )
      }
      onScroll={(event) => {
        place.current.offset = event.nativeEvent.contentOffset.y;
        askNearEnd();
        list.onScroll?.(event);
      }}
      onLayout={({ nativeEvent }) => {
        place.current.room = nativeEvent.layout.height;
        askNearEnd();
      }}
      onContentSizeChange={(_, height) => {
        place.current.rows = count && height;
        askNearEnd();
      }}
      ListFooterComponent={drawFoot()}
    />
  );
}

const isComplete = ({ records, total }: PagedRows<unknown>) => (records?.length ?? 0) >= total;

interface ListRowProps<Row> {
  item: Row;
  index: number;
  renderItem: DrawRow<Row>;
}

/** The runtime's list draws all its rows anew whenever it adds some; these stay as they are. */
const ListRow = memo(<Row,>({ renderItem, ...row }: ListRowProps<Row>) => renderItem(row)) as <Row>(
  props: ListRowProps<Row>,
) => ReactElement;

/**
 * Tells whether the last row is drawn: until then, the height that was measured is that of the rows before.
 * A refresh takes the foot away, since rows that are as high as the old ones report no height.
 */
function End({ onDraw }: { onDraw: (isDrawn: boolean) => void }) {
  // Before the new rows are measured.
  useLayoutEffect(() => {
    onDraw(true);
    return () => onDraw(false);
  }, [onDraw]);
  return null;
}

const byId = (row: unknown, index: number) => String((row as { id?: unknown })?.id ?? index);

/** A row that moved while two pages came stands in both; under one key it would outlive its list. */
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
