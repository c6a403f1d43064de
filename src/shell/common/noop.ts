/**
 * Takes any number of arguments, ignores them and returns nothing.
 */
export const noop = (..._: unknown[]): void => {};
