/** Adds facts such as a name and an amount to a question, as a second line. Missing facts are left out. */
export const questionWithDetails = (
  question: string,
  ...facts: (string | null | undefined)[]
): string =>
  [question, facts.filter((fact) => fact && fact !== '-').join('，')].filter(Boolean).join('\n');
