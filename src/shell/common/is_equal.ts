const isListOrRecord = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (!!value && Object.getPrototypeOf(value) === Object.prototype);

/** Compares records and lists by their contents. `countsAsEqual` can accept further pairs of values. */
export function isEqual(
  a: unknown,
  b: unknown,
  countsAsEqual: (a: unknown, b: unknown) => boolean = () => false,
): boolean {
  if (Object.is(a, b) || countsAsEqual(a, b)) return true;
  if (!isListOrRecord(a) || !isListOrRecord(b)) return false;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => Object.hasOwn(b, key) && isEqual(a[key], b[key], countsAsEqual))
  );
}

/** Compares contents. All functions count as equal, because components create their callbacks again at each render. */
export const isEqualIgnoringFunctions = (a: unknown, b: unknown) =>
  isEqual(a, b, (one, other) => typeof one === 'function' && typeof other === 'function');
