/** Removes a value from a list if the list has it. Otherwise adds the value to the end. */
export const toggleValue = <Value>(values: Value[], value: Value) =>
  values.includes(value) ? values.filter((other) => other !== value) : [...values, value];
