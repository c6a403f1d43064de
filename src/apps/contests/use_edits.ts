import { useState } from 'react';

/** Keeps the user's changes of a loaded record. They are dropped when the record is loaded again. */
export function useEdits<Loaded, Edits>(
  loaded: Loaded,
  startEdits: (loaded: Loaded) => Edits,
): [edits: Edits, change: (update: (edits: Edits) => Edits) => void] {
  const start = () => ({ loaded, edits: startEdits(loaded) });
  const [state, setState] = useState(start);
  // React then renders again at once, before anything is drawn.
  if (state.loaded !== loaded) setState(start());
  const change = (update: (edits: Edits) => Edits) =>
    setState((latest) => ({ ...latest, edits: update(latest.edits) }));
  return [state.edits, change];
}
