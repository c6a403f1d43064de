const isPlain = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (!!value && Object.getPrototypeOf(value) === Object.prototype);

/** Compares records and lists by their contents. With `alike`, other pairs of values can count as equal. */
export function isEqual(
  a: unknown,
  b: unknown,
  alike: (a: unknown, b: unknown) => boolean = () => false,
): boolean {
  if (Object.is(a, b) || alike(a, b)) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => Object.hasOwn(b, key) && isEqual(a[key], b[key], alike))
  );
}

/** Compares contents, but takes all functions as equal: callbacks are created again at each render. */
export const isEqualIgnoringFunctions = (a: unknown, b: unknown) =>
  isEqual(a, b, (one, other) => typeof one === 'function' && typeof other === 'function');
