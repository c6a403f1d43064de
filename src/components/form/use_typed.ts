import { useContext, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { noop } from '#shell/common/noop.ts';
import { ownerOf, useLaunch } from '#shell/launch.ts';
import { presentOwner } from '#shell/present_launch.ts';
import { SceneContext, useAsForm, useIsResting } from '#shell/router/hooks.tsx';
import { Toast } from '#shell/services/toast.ts';
import { useLoad } from '#store/hooks.ts';
import { journal } from '#store/journal.ts';
import { isSame, recallSent } from '#store/old_merged.ts';

/** By then another one may be meant, and the dates in it have passed. */
const A_DAY = 24 * 3600 * 1000;

/**
 * What is typed into a form outlives the program, which phones end while the camera is open: it stands there again when
 * the same user opens the form for the same subject, who is told so. Who has left the form, or saved it, finds it empty.
 * `typed` is missing until the phone has been asked; `keep` without a value forgets it, and from then on nothing more is
 * kept.
 * Never hand over an identity card, a bank card, a password or an amount of money.
 *
 *     const { typed, keep } = useTyped('typed_note', shopId, { text: '' });
 *     const [save] = useSaving(createNote, { saved: () => keep() });
 *     return typed && <NoteFields opened={typed} onChange={keep} onSubmit={save} />;
 */
export function useTyped<Typed>(
  name: string,
  subject: unknown,
  empty: Typed,
  /** What of it wasn't shown yet: it stays also where the form is left. */
  restOf: (typed: Typed) => Typed = () => empty,
): { typed?: Typed; keep: (now?: Typed) => void } {
  const scene = useContext(SceneContext);
  const owner = ownerOf(useLaunch());
  const [kept] = useState(() => journal<{ typed: Typed; at: number }>(name, owner, A_DAY));
  // As the record that a form has opened with: what was typed is about no later one.
  const [about] = useState(subject);
  const [typed, setTyped] = useState<Typed>();
  // A picture may join a form that was sent or left: what was kept then would come back.
  const isOver = useRef(false);
  useAsForm();
  useLoad(() => {
    const open = async () => {
      const { typed: found = empty } = (await kept.find(about).catch(noop)) ?? {};
      setTyped(found);
      // In a new form somebody else may be meant by now.
      if (!isSame(found, empty) && !isOver.current) Toast.info('这是您上次填写的内容，请核对');
    };
    void open();
  });
  const keep = (now?: Typed) => {
    if (now && isOver.current) return;
    isOver.current = !now;
    // Who has taken all back isn't led to it.
    const isNothing = !now || isSame(now, empty);
    void (isNothing ? kept.forget(about) : kept.hold(about, { typed: now, at: Date.now() }));
  };
  const leave = useEffectEvent(() => {
    // Where the host has taken the mini app away, nobody has agreed that it is lost.
    if (typed && !scene?.unsaved.size) keep(restOf(typed));
    isOver.current = true;
  });
  useEffect(() => leave, []);
  return { typed, keep };
}

/** What is typed for several subjects of one screen, by their names. */
export interface TypedDrafts<Draft> {
  /** As they stood when the screen opened. */
  typed: Record<string, Draft | undefined>;
  /** Without a draft what was kept for the subject is forgotten. */
  hold: (subject: string, draft?: Draft) => void;
}

/**
 * `useTyped` for a screen with a draft for each of several subjects, as its shops or months. `about` is what they have in
 * common. Who leaves the screen leaves all that he has seen there.
 */
export function useTypedDrafts<Draft>(
  name: string,
  about: unknown,
): TypedDrafts<Draft> | undefined {
  type Drafts = Record<string, Draft | undefined>;
  const [seen] = useState<Drafts>({});
  const unseen = (typed: Drafts): Drafts =>
    Object.fromEntries(Object.entries(typed).filter(([subject]) => !(subject in seen)));
  const { typed, keep } = useTyped<Drafts>(name, about, {}, unseen);
  return (
    typed && {
      typed,
      hold(subject, draft) {
        seen[subject] = draft;
        keep({ ...typed, ...seen });
      },
    }
  );
}

/** For which of the subjects something was typed that the phone has interrupted. */
export async function interruptedOf<Subject>(name: string, subjects: Subject[]) {
  const kept = journal<{ at: number }>(name, presentOwner(), A_DAY);
  if (!(await kept.list().catch(noop))?.length) return undefined;
  const found = await Promise.all(subjects.map((subject) => kept.find(subject).catch(noop)));
  return subjects.find((_, index) => found[index]);
}

interface TypedForm<Form> {
  before?: Partial<Form>;
  form?: Partial<Form>;
  /** As it stood at each press that sent it. */
  sent?: Partial<Form>[];
}

const only = <Form extends object>(fields: readonly (keyof Form)[], record?: Partial<Form>) =>
  record && (Object.fromEntries(fields.map((name) => [name, record[name]])) as Partial<Form>);

/**
 * What stands in the record by now as it was typed. It may have been sent from here, without an answer, and is no change
 * of somebody else's.
 */
export const arrivedOf = <Form extends object>(typed: Partial<Form> = {}, now: Form) =>
  Object.fromEntries(
    Object.entries(typed).filter(([name, value]) => isSame(value, now[name as keyof Form])),
  ) as Partial<Form>;

/**
 * `useTyped` for a form of fields, of which only those in `fields` are kept. `before` is what they were when the typing
 * began, for `sendMerged`: what a colleague has changed since is not taken back unseen.
 *
 *     const { form, change, forget } = useTypedForm('typed_claim', order.id, noClaim, ['reason', 'images']);
 *     const [save] = useSaving(createClaim, { saved: forget });
 *     return <Field label="原因" value={form.reason} onChange={(reason) => change({ reason })} />;
 */
export function useTypedForm<Form extends object>(
  name: string,
  subject: unknown,
  opened: Form,
  fields: readonly (keyof Form)[],
) {
  const { typed, keep } = useTyped<TypedForm<Form>>(name, subject, {});
  const [first] = useState({ opened, fields });
  const [changes, setChanges] = useState<Partial<Form>>({});
  // The same record at each draw, by which `sendMerged` knows what it has sent.
  const before = useMemo<Form>(() => {
    const { opened, fields } = first;
    const sent = typed?.sent ?? [];
    const arrived = sent.map((one) => arrivedOf(one, opened));
    const before = Object.assign({}, opened, only(fields, typed?.before), ...arrived);
    return recallSent<Form>(before, sent);
  }, [first, typed]);
  const form: Form = { ...before, ...only(fields, typed?.form), ...changes };
  const isSending = useIsResting();
  const sent = useMemo(() => [...(typed?.sent ?? [])], [typed]);
  useLoad(() => {
    const [was, now] = [only(fields, before)!, only(fields, form)!];
    if (isSending) sent.push(now);
    const isTyped = typed?.form || Object.keys(changes).length > 0;
    const isNothing = !sent.length && isSame(was, now);
    if (isTyped) keep(isNothing ? {} : { before: was, form: now, sent });
  }, [changes, isSending]);
  return {
    form,
    before,
    change: (more: Partial<Form>) => setChanges((last) => ({ ...last, ...more })),
    forget: () => keep(),
  };
}
