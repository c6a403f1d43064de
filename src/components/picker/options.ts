import type { WheelOption } from './wheel_motion';

/** Keys under which an option carries its text, its value and the options of the next level. */
export interface FieldNames {
  text?: string;
  value?: string;
  children?: string;
}

interface OptionFields<Option, Value> {
  text: string;
  value: Value;
  children?: Option[];
  disabled?: boolean;
  color?: string;
}

/** Reads what an option says, whatever names its fields have. */
export function optionReader<Value, Option extends object>(names: FieldNames = {}) {
  const { text = 'text', value = 'value', children = 'children' } = names;
  return (option: Option) => {
    const given = option as Record<string, unknown>;
    const named = { text: given[text], value: given[value], children: given[children] };
    return { ...given, ...named } as OptionFields<Option, Value>;
  };
}

export function toWheel<Value>(options: object[], names?: FieldNames): WheelOption<Value>[] {
  const read = optionReader<Value, object>(names);
  return options.map((option) => {
    const { text, value } = read(option);
    return { text, value, source: option };
  });
}

/** The options that the values name level by level, as far as they are there. */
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

/** Their texts, for instance to be joined with "/" in a field. */
export function formatPath(
  values: unknown[] | undefined,
  options: object[],
  names?: FieldNames,
): string[] {
  const read = optionReader(names);
  return findPath(options, values, names).map((option) => read(option).text);
}
