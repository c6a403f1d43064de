import { useEffect, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';

interface PullProps extends RefreshControlProps {
  /** Whether the list is empty. The spinner then shows during every refresh. */
  isEmpty?: boolean;
}

/**
 * Pull to refresh. The spinner shows only after a pull: on an iPhone it pushes the rows down, and a finger about to
 * press one would hit another.
 */
export function PullToRefresh({ refreshing, onRefresh, isEmpty, ...props }: PullProps) {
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
