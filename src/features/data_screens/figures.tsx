import type { ComponentProps, ReactNode } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { useLoaded } from '#store/hooks.ts';
import type { ListSlice } from '#store/slices.ts';
import { DataCard } from '../shop_data/DataHelperModal';
import { NoData } from '../shop_data/widgets/NoData';

interface Loading {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  request: object | null;
  error: any;
}

export type Figures<State = object> = State & Loading & { reload: () => void };

type Asking<State> = Parameters<typeof useLoaded<State & Loading>>;
type Action = Exclude<Asking<object>[1], null | false | undefined>;

export type Pages<State = ListSlice> = Figures<State> & {
  /** Asks for the first page again, whatever failed. */
  refresh: () => void;
  loadMore: () => void;
};

/** `useLoaded` for a list that comes page by page. What failed last is what is asked again. */
export function usePages<State extends ListSlice>(
  slice: Asking<State>[0],
  request: Action | null,
  next: (page: number) => Action,
): Pages<State> {
  const dispatch = useDispatch();
  const list = useLoaded<State>(slice, request);
  const { records, total, page, failed, loading, refreshing, loadingMore } = list;
  const loadMore = () => {
    const isBusy = loading || refreshing || loadingMore;
    if (!isBusy && records.length < total) dispatch(next(page + 1));
  };
  return {
    ...list,
    loadMore,
    refresh: list.reload,
    reload: failed === 'loadMore' ? loadMore : list.reload,
  };
}

interface FiguresCardProps extends Omit<ComponentProps<typeof DataCard>, 'store' | 'onReload'> {
  /** Without them the card stands among others in a `FiguresView`. */
  figures?: Figures;
}

/** A card that follows its figures: it fails and is tried again alone. */
export const FiguresCard = ({ figures, style, ...card }: FiguresCardProps) => (
  <DataCard store={figures} onReload={figures?.reload} style={[local.card, style]} {...card} />
);

interface MoreButtonProps {
  pages: Pages;
  text?: string;
  loadingText?: string;
}

/** Stands under rows as long as there are more. */
export function MoreButton({ pages, text = '加载更多', loadingText = '加载中' }: MoreButtonProps) {
  const { records, total, loaded, loadingMore, error, loadMore } = pages;
  if (!loaded || error || records.length >= total) return null;
  return <Button link block text={loadingMore ? loadingText : text} onPress={loadMore} />;
}

/** What pulling them down does. As an element: the runtime's list looks into it. */
export const drawRefresh = (
  all: (Pick<Figures, 'refreshing' | 'reload'> & Partial<Pick<Pages, 'refresh'>>)[],
) => (
  <RefreshControl
    refreshing={all.some(({ refreshing }) => refreshing)}
    onRefresh={() => {
      for (const { reload, refresh = reload } of all) refresh();
    }}
  />
);

interface FiguresViewProps {
  figures: Figures;
  isEmpty?: boolean;
  children: ReactNode;
}

/** Figures that fill their place, or how their loading stands. */
export function FiguresView({ figures, isEmpty, children }: FiguresViewProps) {
  const { loading, loaded, error, reload } = figures;
  if (loading) return <LoadingView />;
  if (error && !loaded) {
    return <ErrorIndicator message={error} onRetry={reload} style={local.state} />;
  }
  return (
    <>
      {loaded && !isEmpty ? children : <NoData style={local.state} />}
      {error && <LoadFailed onRetry={reload} />}
    </>
  );
}

const local = StyleSheet.create({
  card: { marginHorizontal: 5 },
  state: { flexGrow: 1, minHeight: 240 },
});
