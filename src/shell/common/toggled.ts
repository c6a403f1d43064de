/** The values with one taken out, or, where it isn't among them, put in at the end. */
export const toggled = <Value>(values: Value[], value: Value) =>
  values.includes(value) ? values.filter((one) => one !== value) : [...values, value];
