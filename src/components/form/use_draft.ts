import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useRef, useState } from 'react';
import { noop } from '#shell/common/noop.ts';
import { useLaunch, userKey } from '#shell/launch.ts';

const A_DAY = 24 * 3600 * 1000;

/**
 * Keeps the state of a form that opens the camera, and stores it on the phone as a draft. Phones with little memory may
 * end the program while the camera is open: the form then starts with the draft. Saving or leaving the form deletes the
 * draft. `subject` is what the form is about, such as a memo's id. Don't use drafts for amounts, cards or passwords.
 *
 * The form is undefined until the draft has been read:
 *
 *     const [note, change] = useDraft('note', memo.id, { text: '', images: [] });
 *     return note && <TextInput value={note.text} onChangeText={(text) => change({ text })} />;
 */
export function useDraft<Form extends object>(
  name: string,
  subject: unknown,
  empty: Form,
): [form: Form | undefined, change: (part: Partial<Form>) => void] {
  const owner = userKey(useLaunch());
  // Both stay as they were when the form opened: a new key or form would replace what the user has typed.
  const [key] = useState(() => `draft/${name}/${owner}/${JSON.stringify(subject)}`);
  const [emptyForm] = useState(empty);
  const [form, setForm] = useState<Form>();
  // The newest form, because two changes may come before the next render. It is undefined until the draft has been
  // read, and after the user has left the form.
  const latest = useRef<Form>(undefined);

  useEffect(() => {
    void readDraft<Form>(key).then((draft = emptyForm) => {
      latest.current = draft;
      setForm(draft);
    });
    return () => {
      latest.current = undefined;
      void AsyncStorage.removeItem(key).catch(noop);
    };
  }, [key, emptyForm]);

  const change = (part: Partial<Form>) => {
    // A photo may still arrive after the form was left.
    if (!latest.current) return;
    latest.current = { ...latest.current, ...part };
    setForm(latest.current);
    const draft = { form: latest.current, at: Date.now() };
    void AsyncStorage.setItem(key, JSON.stringify(draft)).catch(noop);
  };
  return [form, change];
}

async function readDraft<Form>(key: string): Promise<Form | undefined> {
  const text = await AsyncStorage.getItem(key).catch(noop);
  const draft: { form: Form; at: number } | undefined = text ? JSON.parse(text) : undefined;
  return draft && Date.now() - draft.at < A_DAY ? draft.form : undefined;
}
