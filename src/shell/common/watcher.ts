import { isEqual } from './is_equal';

export interface PropsWatcher<Props> {
  /** Calls back if the value has changed since the last check. */
  check(props: Props): void;
}

/** Watches one value of a component's props. With `props` it makes the first check at once. */
function watch<Props, Value>(
  select: (props: Props) => Value,
  onChange: (value: Value, before: Value | undefined, props: Props) => void,
  props?: Props,
): PropsWatcher<Props> {
  let seen: { value: Value } | undefined;
  const watcher = {
    check(next: Props) {
      const value = select(next);
      const before = seen;
      // Selectors often create a new record or list each time.
      if (before && isEqual(before.value, value)) return;
      seen = { value };
      onChange(value, before?.value, next);
    },
  };
  if (props !== undefined) watcher.check(props);
  return watcher;
}

/** Watches several values, and calls back with all of them when one has changed. */
function watchGroup<Props>(
  selectors: ((props: Props) => unknown)[],
  onChange: (values: unknown[], before: unknown[], props: Props) => void,
  props?: Props,
): PropsWatcher<Props> {
  return watch(
    (next: Props) => selectors.map((select) => select(next)),
    (values, before, next) => onChange(values, before ?? [], next),
    props,
  );
}

export const Watcher = { watch, watchGroup };
