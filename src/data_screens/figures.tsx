import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { DataCard } from '../shop_data/DataHelperModal';
import { useLoaded } from '../store/hooks';

type LoadedArgs<State> = Parameters<typeof useLoaded<State & Flags>>;
interface Flags {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  request: object | null;
  error: any;
}

/** A slice with the answer to this very request, as `useLoaded` gives it, and a way to ask again. */
export function useFigures<State extends Flags>(...[slice, request]: LoadedArgs<State>) {
  const dispatch = useDispatch();
  const state: State = useLoaded<State>(slice, request);
  const reload = () => void (request && dispatch(request));
  return { ...state, reload };
}

export type Figures = Flags & { reload: () => void };

interface FiguresCardProps extends Omit<ComponentProps<typeof DataCard>, 'store' | 'onReload'> {
  figures: Figures;
}

/** A card that follows its figures: it fails and is tried again alone. */
export const FiguresCard = ({ figures, style, ...card }: FiguresCardProps) => (
  <DataCard store={figures} onReload={figures.reload} style={[local.card, style]} {...card} />
);

const local = StyleSheet.create({ card: { marginHorizontal: 5 } });
