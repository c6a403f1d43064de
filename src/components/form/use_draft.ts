import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useRef, useState } from 'react';
import { noop } from '#shell/common/noop.ts';
import { ownerOf, useLaunch } from '#shell/launch.ts';

const A_DAY = 24 * 3600 * 1000;

/**
 * The state of a form that opens the camera: phones with little memory end the program meanwhile, and what was typed
 * stands there again when the form is opened next. A form that was saved or left begins empty. `subject` is what the
 * form is about, such as a memo's id. No amounts, cards or passwords.
 *
 *     const [note, change] = useDraft('note', memo.id, { text: '', images: [] });
 *     return <TextInput value={note.text} onChangeText={(text) => change({ text })} />;
 */
export function useDraft<Form extends object>(
  name: string,
  subject: unknown,
  empty: Form,
): [form: Form, change: (part: Partial<Form>) => void] {
  const owner = ownerOf(useLaunch());
  const [key] = useState(() => `draft/${name}/${owner}/${JSON.stringify(subject)}`);
  const [form, setForm] = useState(empty);
  // What is typed before the next draw counts too, and a photo may arrive after the form was left.
  const latest = useRef<{ form: Form; isTyped: boolean; isLeft: boolean }>(null);
  latest.current ??= { form: empty, isTyped: false, isLeft: false };
  const now = latest.current;

  useEffect(() => {
    now.isLeft = false;
    void readDraft<Form>(key).then((draft) => {
      if (!draft || now.isTyped || now.isLeft) return;
      now.form = draft;
      setForm(draft);
    });
    return () => {
      now.isLeft = true;
      void AsyncStorage.removeItem(key).catch(noop);
    };
  }, [key, now]);

  const change = (part: Partial<Form>) => {
    if (now.isLeft) return;
    now.isTyped = true;
    now.form = { ...now.form, ...part };
    setForm(now.form);
    const draft = { form: now.form, at: Date.now() };
    void AsyncStorage.setItem(key, JSON.stringify(draft)).catch(noop);
  };
  return [form, change];
}

async function readDraft<Form>(key: string): Promise<Form | undefined> {
  const text = await AsyncStorage.getItem(key).catch(noop);
  const draft: { form: Form; at: number } | undefined = text ? JSON.parse(text) : undefined;
  return draft && Date.now() - draft.at < A_DAY ? draft.form : undefined;
}
