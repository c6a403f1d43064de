/**
 * Adds facts such as a name and an amount to a question, as a second line. Missing facts, and those formatted as "-",
 * are left out. If the question is empty, only the facts are returned.
 */
export const questionWithDetails = (
  question: string,
  ...facts: (string | null | undefined)[]
): string => {
  const details = facts.filter((fact) => fact && fact !== '-').join('，');
  return [question, details].filter(Boolean).join('\n');
};
