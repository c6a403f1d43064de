import type { WheelOption } from './wheel_motion';

/** Tells which fields of an option hold its text, value and children. By default `text`, `value` and `children`. */
export interface FieldNames {
  text?: string;
  value?: string;
  /** The options of the next level. */
  children?: string;
}

interface OptionFields<Option, Value> {
  text: string;
  value: Value;
  children?: Option[];
  disabled?: boolean;
  color?: string;
}

/** Creates a function that copies an option, with its text, value and children under the default names. */
export function optionReader<Value, Option extends object>(names: FieldNames = {}) {
  const { text = 'text', value = 'value', children = 'children' } = names;
  return (option: Option) => {
    const fields = option as Record<string, unknown>;
    return {
      ...fields,
      text: fields[text],
      value: fields[value],
      children: fields[children],
    } as OptionFields<Option, Value>;
  };
}

export function toWheelOptions<Value>(options: object[], names?: FieldNames): WheelOption<Value>[] {
  const read = optionReader<Value, object>(names);
  return options.map((option) => {
    const { text, value } = read(option);
    return { text, value, source: option };
  });
}

/** Finds the chosen option of each level, from the top down to the first value that has no option. */
export function findPath<Option extends object>(
  options: Option[],
  values: unknown[] = [],
  names?: FieldNames,
): Option[] {
  const read = optionReader<unknown, Option>(names);
  const path: Option[] = [];
  let level: Option[] | undefined = options;
  for (const wanted of values) {
    const option: Option | undefined = level?.find((candidate) => read(candidate).value === wanted);
    if (!option) break;
    path.push(option);
    level = read(option).children;
  }
  return path;
}

/** The texts of the chosen options, for instance to join them with "/" in a field. */
export function formatPath(
  values: unknown[] | undefined,
  options: object[],
  names?: FieldNames,
): string[] {
  const read = optionReader(names);
  return findPath(options, values, names).map((option) => read(option).text);
}
