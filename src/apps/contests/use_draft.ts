import { useState } from 'react';
import { sameContent } from '#shell/common/same_content.ts';

/**
 * What the user makes of a loaded record, and the record on which that rests. Another record begins a new draft, but
 * only once what was typed is saved or given up, which `release` tells: until then it stays.
 */
export function useDraft<Source, Draft>(loaded: Source, begin: (source: Source) => Draft) {
  const start = () => ({ source: loaded, draft: begin(loaded), isTouched: false });
  const [kept, keep] = useState(start);
  let present = kept;
  if (!kept.isTouched && !sameContent(kept.source, loaded)) {
    present = start();
    keep(present);
  }
  const change = (next: (draft: Draft) => Draft) =>
    keep((old) => ({ ...old, draft: next(old.draft), isTouched: true }));
  const release = () => keep((old) => ({ ...old, isTouched: false }));
  return { draft: present.draft, source: present.source, change, release };
}
