/**
 * A value whose type nobody can tell where it passes: a field that hosts and back-ends send undescribed, or what the
 * toolkit hands on between those who have named its type. Everything else has a type, or is `unknown`.
 */
// biome-ignore lint/suspicious/noExplicitAny: the one place that needs it
export type Untyped = any;
