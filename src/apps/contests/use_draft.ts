import type { TypedDrafts } from '#components/form/use_typed.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { useIsResting, useKept } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useLoad } from '#store/hooks.ts';
import { isSame, outdated } from '#store/old_merged.ts';

export interface KeptDraft<Source, Draft> {
  source: Source;
  draft: Draft;
  isTouched: boolean;
  /** As it stood at each press that sent it. */
  sent: Draft[];
}

/**
 * What the user makes of a loaded record, and the record on which that rests. Another record begins a new draft, but
 * only once what was typed is saved or given up, which `release` tells: until then it stays, also while the draft of
 * another `subject` shows, and on the phone, which may end the program.
 */
export function useDraft<Source, Draft>(
  loaded: Source,
  begin: (source: Source) => Draft,
  { typed, hold }: TypedDrafts<KeptDraft<Source, Draft>>,
  subject = '',
) {
  const start = () => ({ source: loaded, draft: begin(loaded), isTouched: false, sent: [] });
  const [kept, keep] = useKept<KeptDraft<Source, Draft>>(
    `draft ${subject}`,
    () => typed[subject] ?? start(),
  );
  let present = kept;
  if (!sameContent(kept.source, loaded)) {
    const now = begin(loaded);
    if (!kept.isTouched || isSame(kept.draft, now)) present = start();
    // What was sent without an answer has arrived: what was typed since rests on it.
    else if (kept.sent.some((one) => isSame(one, now))) present = { ...kept, source: loaded };
    if (present !== kept) keep(() => present);
  }
  const isSending = useIsResting();
  useLoad(() => {
    if (isSending) keep((old) => ({ ...old, sent: [...old.sent, old.draft] }));
  }, [isSending]);
  const { source, draft, isTouched } = present;
  useLoad(() => {
    const isChanged = isTouched && !isSame(draft, begin(source));
    hold(subject, isChanged ? present : undefined);
  }, [present]);
  useLoad(() => {
    if (isTouched && !isSame(begin(source), begin(loaded))) {
      void Notification.alert(outdated('这项内容已被他人修改，').message);
    }
  });
  const change = (next: (draft: Draft) => Draft) =>
    keep((old) => ({ ...old, draft: next(old.draft), isTouched: true }));
  const release = () => keep((old) => ({ ...old, isTouched: false }));
  return { draft, source, isTouched, change, release };
}
