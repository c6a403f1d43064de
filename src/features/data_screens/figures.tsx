import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import type { Failure } from '#shell/failure_text.ts';
import type { ListSlice } from '#store/slices.ts';
import { DataCard } from '../shop_data/DataHelperModal';

/** What `useLoaded` gives. */
export type Figures<State = object> = State & {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  error: Failure;
  reload: () => void;
  /** Of lists: the kind of request that `error` is about. */
  failed?: string | null;
  loadMore?: () => void;
};

interface FiguresCardProps extends Omit<ComponentProps<typeof DataCard>, 'store' | 'onReload'> {
  /** Without them the card stands among others in a `LoadedView`. */
  figures?: Figures;
}

/** A card that follows its figures: it fails and is tried again alone. */
export const FiguresCard = ({ figures, style, ...card }: FiguresCardProps) => (
  <DataCard
    store={figures}
    // A next page that failed is the one tried again: the rows above it stay.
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

/** Stands under rows as long as there are more. */
export function MoreButton({ pages, text = '加载更多', loadingText = '加载中' }: MoreButtonProps) {
  const { records, total, loaded, loadingMore, error, loadMore } = pages;
  if (!loaded || error || records.length >= total) return null;
  return <Button link block text={loadingMore ? loadingText : text} onPress={loadMore} />;
}

const local = StyleSheet.create({ card: { marginHorizontal: 5 } });
