/** Removes a value from a list, or adds it to the end. */
export const toggleValue = <Value>(values: Value[], value: Value) =>
  values.includes(value) ? values.filter((one) => one !== value) : [...values, value];
