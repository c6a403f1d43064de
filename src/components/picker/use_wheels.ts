import { useRef, useState } from 'react';
import { isEqual } from '#shell/common/is_equal.ts';
import type { WheelsRef } from './Wheels';
import type { WheelOption } from './wheel_motion';

export interface WheelsState<Value = unknown> {
  /** The options of each column. */
  columns: WheelOption<Value>[][];
  /** The chosen value of each column. */
  values: Value[];
}

/**
 * Returns what the wheels show after `values` were chosen: the options of each column, and its value. A value that is
 * not among the options is replaced by one that is. `turnedColumn` is the column that the user has just turned: the
 * columns that depend on it may return to their first options.
 */
export type WheelsFor<Value = unknown> = (
  values: Value[],
  turnedColumn?: number,
) => WheelsState<Value>;

/** Holds the values of wheels that may depend on one another. */
export function useWheels<Value>(wheelsFor: WheelsFor<Value>, initial: Value[] = []) {
  const ref = useRef<WheelsRef<Value>>(null);
  const [drawnValues, setDrawnValues] = useState(initial);
  // Two wheels may stop before React has drawn the change of the first.
  const latestValues = useRef(drawnValues);
  const setValues = (values: Value[]) => {
    latestValues.current = values;
    setDrawnValues(values);
  };
  return {
    /** Props for `Wheels`. */
    wheels: { ref, ...wheelsFor(drawnValues) },
    setValues,
    turn(column: number, value: Value): WheelsState<Value> {
      const { values: shownValues } = wheelsFor(latestValues.current);
      const turnedTo = [...shownValues];
      turnedTo[column] = value;
      const next = wheelsFor(turnedTo, column);
      setValues(next.values);
      return next;
    },
    /**
     * Sets the values at which the wheels will stop. Returns null if other columns change with them, because the user
     * has to see that change first.
     */
    confirm(): WheelsState<Value> | null {
      const turnedTo = ref.current!.nextValues();
      const next = wheelsFor(turnedTo);
      setValues(next.values);
      return isEqual(next.values, turnedTo) ? next : null;
    },
  };
}
