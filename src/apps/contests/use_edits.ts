import { useState } from 'react';

/** What the user makes of a loaded record. Once the record is loaded again, the edits begin anew. */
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
