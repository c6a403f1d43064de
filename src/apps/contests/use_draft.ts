import { sameContent } from '#shell/common/same_content.ts';
import { useKept } from '#shell/router/hooks.tsx';

/**
 * What the user makes of a loaded record, and the record on which that rests. Another record begins a new draft, but
 * only once what was typed is saved or given up, which `release` tells: until then it stays, also while the draft of
 * another `subject` shows.
 */
export function useDraft<Source, Draft>(
  loaded: Source,
  begin: (source: Source) => Draft,
  subject: string | number = '',
) {
  const start = () => ({ source: loaded, draft: begin(loaded), isTouched: false });
  const [kept, keep] = useKept(`draft ${subject}`, start);
  let present = kept;
  if (!kept.isTouched && !sameContent(kept.source, loaded)) {
    present = start();
    keep(() => present);
  }
  const change = (next: (draft: Draft) => Draft) =>
    keep((old) => ({ ...old, draft: next(old.draft), isTouched: true }));
  const release = () => keep((old) => ({ ...old, isTouched: false }));
  return { draft: present.draft, source: present.source, change, release };
}
