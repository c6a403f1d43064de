import { useRef, useState } from 'react';
import type { WheelsRef } from './Wheels';
import type { WheelOption } from './wheel_motion';

export interface Choice<Value = unknown> {
  columns: WheelOption<Value>[][];
  /** The chosen value of each column. */
  values: Value[];
}

/**
 * Returns the options of all wheels for the given values, and those values limited to the options. `turned` is the
 * column that was turned last.
 */
export type ChoiceOf<Value = unknown> = (values: Value[], turned?: number) => Choice<Value>;

/** Holds the values of wheels that may depend on one another. */
export function useWheels<Value>(choiceOf: ChoiceOf<Value>, initial: Value[] = []) {
  const ref = useRef<WheelsRef<Value>>(null);
  const [chosen, setChosen] = useState(initial);
  // Two wheels may stop before the first change is drawn.
  const latest = useRef(chosen);
  const choose = (values: Value[]) => {
    latest.current = values;
    setChosen(values);
  };
  return {
    /** Props for `Wheels`. */
    wheels: { ref, ...choiceOf(chosen) },
    choose,
    turn(column: number, value: Value): Choice<Value> {
      const values = choiceOf(latest.current).values.map((other, i) =>
        i === column ? value : other,
      );
      const next = choiceOf(values, column);
      choose(next.values);
      return next;
    },
    /** Confirms the choice. Returns null if a turning wheel will change other columns: the user has to see those first. */
    confirm(): Choice<Value> | null {
      const nextValues = ref.current!.nextValues();
      const next = choiceOf(nextValues);
      choose(next.values);
      const isSame =
        next.values.length === nextValues.length &&
        next.values.every((value, column) => value === nextValues[column]);
      return isSame ? next : null;
    },
  };
}
