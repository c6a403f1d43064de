import { useCallback, useEffect, useRef } from 'react';
import type { TypedDrafts } from '#components/form/use_typed.ts';
import { useKept } from '#shell/router/hooks.tsx';
import { useLoad } from '#store/hooks.ts';
import type { MonthTargetRow } from './month_target';

/** Unsaved targets by shop code; those that were typed are texts. */
export type Changes = Record<string, number | string>;

export interface TargetDraft {
  changes: Changes;
  /** The targets that stood there when they were first changed: a colleague may set others meanwhile. */
  replaced: Record<string, number>;
}
const noDraft = (): TargetDraft => ({ changes: {}, replaced: {} });

export const targetOf = (changes: Changes, { shop, value }: MonthTargetRow) =>
  changes[shop.code] ?? value;
export const isUnsaved = (changes: Changes, row: MonthTargetRow) =>
  String(targetOf(changes, row)) !== String(row.value);

/** What stands there already is no change: a colleague may set something else again. */
function unsavedIn(draft: TargetDraft, rows: MonthTargetRow[]): TargetDraft {
  const standing = rows
    .filter(({ shop, value }) => String(draft.changes[shop.code]) === String(value))
    .map(({ shop }) => shop.code);
  const rest = <Value>(targets: Record<string, Value>) =>
    Object.fromEntries(Object.entries(targets).filter(([code]) => !standing.includes(code)));
  return standing.length ? { changes: rest(draft.changes), replaced: rest(draft.replaced) } : draft;
}

/** The targets of one `subject` that were set here and aren't saved. `rows` are those that stand. */
export function useTargetDraft(
  subject: string,
  { typed, hold }: TypedDrafts<TargetDraft>,
  { loaded, records: rows }: { loaded: boolean; records: MonthTargetRow[] },
) {
  const [draft, change] = useKept(subject, () => typed[subject] ?? noDraft());
  useLoad(() => hold(subject, Object.keys(draft.changes).length ? draft : undefined), [draft]);
  useEffect(() => {
    if (loaded) change((old) => unsavedIn(old, rows));
  }, [loaded, rows, change]);
  const present = useRef(rows);
  present.current = rows;
  const add = useCallback(
    (changes: Changes) =>
      change((old) => {
        const changed = present.current.filter(({ shop }) => shop.code in changes);
        const replaced = Object.fromEntries(changed.map(({ shop, value }) => [shop.code, value]));
        const draft = {
          changes: { ...old.changes, ...changes },
          replaced: { ...replaced, ...old.replaced },
        };
        return unsavedIn(draft, present.current);
      }),
    [change],
  );
  return {
    ...draft,
    add,
    clear: () => change(noDraft),
    /** Who has read what others have set may replace it. */
    replaceOthers: () => change(({ changes }) => ({ changes, replaced: {} })),
  };
}
