import { useEffect, useState } from 'react';
import { RefreshControl } from 'react-native';

/** For a `ScrollView` over what also refreshes by itself: only who pulls it down sees that it does. */
export function usePull(isRefreshing: boolean, refresh: () => void) {
  const [isPulled, setPulled] = useState(false);
  useEffect(() => {
    if (!isRefreshing) setPulled(false);
  }, [isRefreshing]);
  const pull = () => {
    refresh();
    setPulled(true);
  };
  return <RefreshControl refreshing={isPulled && isRefreshing} onRefresh={pull} />;
}
