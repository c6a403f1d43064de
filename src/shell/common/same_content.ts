const isPlain = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (!!value && Object.getPrototypeOf(value) === Object.prototype);

/** Compares records and lists by what is in them; `alike` may let further values count as equal. */
export function sameContent(
  a: unknown,
  b: unknown,
  alike: (a: unknown, b: unknown) => boolean = () => false,
): boolean {
  if (Object.is(a, b) || alike(a, b)) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => Object.hasOwn(b, key) && sameContent(a[key], b[key], alike))
  );
}

/** The same for what a screen hands on: its callbacks are made anew at each draw. */
export const sameButCallbacks = (a: unknown, b: unknown) =>
  sameContent(a, b, (one, other) => typeof one === 'function' && typeof other === 'function');
