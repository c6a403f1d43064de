import { useEffect, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';

interface PullToRefreshProps extends RefreshControlProps {
  /** Whether the list is empty. The spinner then shows during every refresh. */
  isEmpty?: boolean;
}

/**
 * Refreshes a list when the user pulls it down. Other refreshes show no spinner, because on iPhones it pushes the rows
 * down: the user could press the wrong row.
 */
export function PullToRefresh({ refreshing, onRefresh, isEmpty, ...props }: PullToRefreshProps) {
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
