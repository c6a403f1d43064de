import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import type { Failure } from '#shell/failure_text.ts';
import type { ListSlice } from '#store/loaded_slices.ts';
import { DataCard } from '../shop_data/DataHelperModal';

/** The result of `useLoaded`. */
export type Figures<State = object> = State & {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  error: Failure;
  reload: () => void;
  /** For lists: the kind of request that has failed. */
  failed?: string | null;
  loadMore?: () => void;
};

interface FiguresCardProps extends Omit<ComponentProps<typeof DataCard>, 'store' | 'onReload'> {
  /** Left out for a card within a `LoadedView`. */
  figures?: Figures;
}

/** A card that shows the loading and the failure of its own figures. */
export const FiguresCard = ({ figures, style, ...card }: FiguresCardProps) => (
  <DataCard
    store={figures}
    // After a failed next page, only that page is loaded again.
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

/** Shown below the rows while there are more. */
export function MoreButton({ pages, text = '加载更多', loadingText = '加载中' }: MoreButtonProps) {
  const { records, total, loaded, loadingMore, error, loadMore } = pages;
  if (!loaded || error || records.length >= total) return null;
  return <Button link block text={loadingMore ? loadingText : text} onPress={loadMore} />;
}

const local = StyleSheet.create({ card: { marginHorizontal: 5 } });
