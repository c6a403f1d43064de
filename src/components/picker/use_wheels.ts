import { useRef, useState } from 'react';
import type { Untyped } from '#shell/common/untyped.ts';
import type { WheelsRef } from './Wheels';
import type { WheelOption } from './wheel_motion';

export interface Choice {
  columns: WheelOption[][];
  /** The chosen value of each column. */
  values: Untyped[];
}

/**
 * What the wheels offer while the given values are chosen, and those values brought into it. `turned`
 * is the column that was turned last.
 */
export type ChoiceOf = (values: Untyped[], turned?: number) => Choice;

/** Holds what is chosen on wheels that may depend on one another. */
export function useWheels(choiceOf: ChoiceOf, initial: unknown[] = []) {
  const ref = useRef<WheelsRef>(null);
  const [chosen, setChosen] = useState(initial);
  // Two wheels may come to rest before the first turn is drawn.
  const latest = useRef(chosen);
  const choose = (values: Untyped[]) => {
    latest.current = values;
    setChosen(values);
  };
  return {
    /** Properties of the `Wheels`. */
    wheels: { ref, ...choiceOf(chosen) },
    choose,
    turn(column: number, value: unknown): Choice {
      const values = choiceOf(latest.current).values.map((other, i) =>
        i === column ? value : other,
      );
      const next = choiceOf(values, column);
      choose(next.values);
      return next;
    },
    /**
     * The choice to confirm. None while a wheel still turns that will change other columns: they are
     * to be seen first.
     */
    take(): Choice | null {
      const heading = ref.current!.heading();
      const next = choiceOf(heading);
      choose(next.values);
      const same =
        next.values.length === heading.length &&
        next.values.every((value, column) => value === heading[column]);
      return same ? next : null;
    },
  };
}
