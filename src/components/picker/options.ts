import type { Untyped } from '#shell/common/untyped.ts';
import type { WheelOption } from './wheel_motion';

export type Option = Record<string, Untyped>;

/** Keys under which an option carries its text, its value and the options of the next level. */
export interface FieldNames {
  text?: string;
  value?: string;
  children?: string;
}

export const withDefaults = (names?: FieldNames) => ({
  text: 'text',
  value: 'value',
  children: 'children',
  ...names,
});

export function toWheel(options: Option[], names?: FieldNames): WheelOption[] {
  const { text, value } = withDefaults(names);
  return options.map((option) => ({ text: option[text], value: option[value], source: option }));
}

/** The options that the values name level by level, as far as they are there. */
export function findPath(options: Option[], values: unknown[] = [], names?: FieldNames): Option[] {
  const { value, children } = withDefaults(names);
  const path: Option[] = [];
  let level: Option[] | undefined = options;
  for (const wanted of values) {
    const option: Option | undefined = level?.find((candidate) => candidate[value] === wanted);
    if (!option) break;
    path.push(option);
    level = option[children];
  }
  return path;
}

/** Their texts, for instance to be joined with "/" in a field. */
export function formatPath(
  values: unknown[] | undefined,
  options: Option[],
  names?: FieldNames,
): string[] {
  return findPath(options, values, names).map((option) => option[withDefaults(names).text]);
}
