import { useState } from 'react';
import { sameContent } from '#shell/common/same_content.ts';

/**
 * What the user makes of a loaded record. Another record begins a new draft; the same one, loaded again, leaves what
 * was typed.
 */
export function useDraft<Source, Draft>(source: Source, begin: (source: Source) => Draft) {
  const [kept, keep] = useState(() => ({ source, draft: begin(source) }));
  let present = kept;
  if (!sameContent(kept.source, source)) {
    present = { source, draft: begin(source) };
    keep(present);
  }
  const change = (next: (draft: Draft) => Draft) =>
    keep((old) => ({ ...old, draft: next(old.draft) }));
  return [present.draft, change] as const;
}
