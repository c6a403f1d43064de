/** A question with what it is about in a second line: who or which one, and how much. */
export const questionAbout = (question: string, ...facts: (string | null | undefined)[]): string =>
  [question, facts.filter(Boolean).join('，')].filter(Boolean).join('\n');
