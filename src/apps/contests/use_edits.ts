import { useState } from 'react';

/** The edits of a loaded record. They start again each time the record is loaded. */
export function useEdits<Loaded, Edits>(
  loaded: Loaded,
  begin: (loaded: Loaded) => Edits,
): [edits: Edits, change: (next: (edits: Edits) => Edits) => void] {
  const start = () => ({ loaded, edits: begin(loaded) });
  const [kept, keep] = useState(start);
  const present = kept.loaded === loaded ? kept : start();
  if (present !== kept) keep(present);
  return [present.edits, (next) => keep((old) => ({ ...old, edits: next(old.edits) }))];
}
