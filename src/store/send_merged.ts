import { asRequestError } from '#shell/services/http.ts';

interface MergedSave<Whole, Answer> {
  /** Loads the current record from the server. */
  read: () => Promise<Whole>;
  /** Applies only the changes of this user to the record. */
  change: (current: Whole) => Whole;
  send: (changed: Whole) => Promise<Answer>;
}

/**
 * Saves a record that can only be sent as a whole, such as the targets of all shops. The record is loaded again first,
 * so that the changes of colleagues since the form was opened stay.
 */
export async function sendMerged<Whole, Answer>({
  read,
  change,
  send,
}: MergedSave<Whole, Answer>): Promise<Answer> {
  const current = await read().catch((cause) => {
    // Nothing was sent yet, so this isn't a lost answer.
    throw { ...asRequestError(cause), isOutcomeUnknown: false };
  });
  return send(change(current));
}

/**
 * Adds values to a list, and removes others: `withSwitched(holidays, new Map([[6, true], [0, false]]))` adds 6, removes
 * 0.
 */
export function withSwitched<Value>(list: Value[], switched: Map<Value, boolean>): Value[] {
  const kept = list.filter((value) => switched.get(value) !== false);
  const added = [...switched].flatMap(([value, isOn]) =>
    isOn && !kept.includes(value) ? [value] : [],
  );
  return [...kept, ...added];
}
