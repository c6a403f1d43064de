import { useState } from 'react';

/** Keeps the user's changes of a loaded record. They are dropped when the record is loaded again. */
export function useEdits<Loaded, Edits>(
  loaded: Loaded,
  startEdits: (loaded: Loaded) => Edits,
): [edits: Edits, change: (update: (edits: Edits) => Edits) => void] {
  const start = () => ({ loaded, edits: startEdits(loaded) });
  const [state, setState] = useState(start);
  const isOutdated = state.loaded !== loaded;
  const current = isOutdated ? start() : state;
  if (isOutdated) setState(current);
  const change = (update: (edits: Edits) => Edits) =>
    setState((latest) => ({ ...latest, edits: update(latest.edits) }));
  return [current.edits, change];
}
