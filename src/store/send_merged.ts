import { asRequestError } from '#shell/services/http.ts';

interface MergedSave<Whole, Answer> {
  /** Asks for the record as it stands on the server now. */
  read: () => Promise<Whole>;
  /** Puts in what this user has changed, and leaves the rest. */
  change: (now: Whole) => Whole;
  send: (changed: Whole) => Promise<Answer>;
}

/**
 * Saves a record that is sent whole although it holds other people's rows, such as the targets of all shops: a colleague's
 * change made since the form was opened stays.
 */
export async function sendMerged<Whole, Answer>({
  read,
  change,
  send,
}: MergedSave<Whole, Answer>): Promise<Answer> {
  const now = await read().catch((cause) => {
    // Nothing was sent yet, so the outcome is certain.
    throw { ...asRequestError(cause), isUnknown: false };
  });
  return send(change(now));
}

/** A list after this user has switched some of its values on or off: `withSwitched(holidays, new Map([[6, true]]))`. */
export function withSwitched<Value>(list: Value[], switched: Map<Value, boolean>): Value[] {
  const kept = list.filter((value) => switched.get(value) !== false);
  const added = [...switched].flatMap(([value, isOn]) =>
    isOn && !kept.includes(value) ? [value] : [],
  );
  return [...kept, ...added];
}
