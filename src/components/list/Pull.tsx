import { useEffect, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';

interface PullProps extends RefreshControlProps {
  /** Nothing lies there that it could move. */
  isEmpty?: boolean;
}

/**
 * What pulling a list down does. Only who has pulled it sees it at work: an iPhone moves all rows for it, and a finger that is
 * about to press one would meet its neighbour.
 */
export function Pull({ refreshing, onRefresh, isEmpty, ...props }: PullProps) {
  const [isPulled, setPulled] = useState(false);
  useEffect(() => {
    if (isPulled && !refreshing) setPulled(false);
  }, [refreshing, isPulled]);
  return (
    <RefreshControl
      {...props}
      refreshing={refreshing && (isPulled || !!isEmpty)}
      onRefresh={() => {
        onRefresh?.();
        setPulled(true);
      }}
    />
  );
}
