import { isEqual } from './is_equal';

export interface PropsWatcher<Props> {
  /** Calls `onChange` the first time, and later if the watched value has changed since the last check. */
  check(props: Props): void;
}

/** Watches one value of a component's props. With `props` the first check happens at once. */
function watch<Props, Value>(
  select: (props: Props) => Value,
  onChange: (value: Value, before: Value | undefined, props: Props) => void,
  props?: Props,
): PropsWatcher<Props> {
  let last: { value: Value } | undefined;
  const watcher = {
    check(next: Props) {
      const value = select(next);
      // Contents are compared, because many selectors create a new record or list each time.
      if (last && isEqual(last.value, value)) return;
      const before = last?.value;
      last = { value };
      onChange(value, before, next);
    },
  };
  if (props !== undefined) watcher.check(props);
  return watcher;
}

/** Watches several values. If one of them changes, `onChange` gets all of them. */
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
