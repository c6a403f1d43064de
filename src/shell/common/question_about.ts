/** A question with what it is about in a second line: who or which one, and how much. What isn't known stays out. */
export const questionAbout = (question: string, ...facts: (string | null | undefined)[]): string =>
  [question, facts.filter((fact) => fact && fact !== '-').join('，')].filter(Boolean).join('\n');
