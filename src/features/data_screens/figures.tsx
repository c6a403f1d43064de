import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import type { Failure } from '#shell/failure_text.ts';
import type { ListSlice } from '#store/loaded_slices.ts';
import { DataCard } from '../shop_data/DataHelperModal';

/** Loaded data with their loading state, as `useLoaded` returns them. */
export type Figures<Data = object> = Data & {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  error: Failure;
  reload: () => void;
  /** For lists: the kind of the failed request, such as "loadMore". */
  failed?: string | null;
  loadMore?: () => void;
};

interface FiguresCardProps extends Omit<ComponentProps<typeof DataCard>, 'store' | 'onReload'> {
  /** Left out for a card in a `LoadedView`, which shows the loading and the failure itself. */
  figures?: Figures;
}

/** A card of figures. It shows their loading, and after a failure a button to load them again. */
export const FiguresCard = ({ figures, style, ...card }: FiguresCardProps) => (
  <DataCard
    store={figures}
    // If the next page failed, only that page is loaded again.
    onReload={figures?.failed === 'loadMore' ? figures.loadMore : figures?.reload}
    style={[local.card, style]}
    {...card}
  />
);

interface MoreButtonProps {
  pages: ListSlice & { loadMore: () => void };
  text?: string;
  loadingText?: string;
}

/** Loads the next page of a table. Hidden when all rows are loaded. */
export function MoreButton({ pages, text = '加载更多', loadingText = '加载中' }: MoreButtonProps) {
  const { records, total, loaded, loadingMore, error, loadMore } = pages;
  if (!loaded || error || records.length >= total) return null;
  return <Button link block text={loadingMore ? loadingText : text} onPress={loadMore} />;
}

const local = StyleSheet.create({ card: { marginHorizontal: 5 } });
