/**
 * Adds a second line to a question that says what it is about, such as a name and an amount. Missing facts are left
 * out.
 */
export const questionWithDetails = (
  question: string,
  ...facts: (string | null | undefined)[]
): string =>
  [question, facts.filter((fact) => fact && fact !== '-').join('，')].filter(Boolean).join('\n');
