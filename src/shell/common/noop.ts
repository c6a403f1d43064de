export const noop = (..._: any[]): void => {};
