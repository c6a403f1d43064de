/**
 * Adds facts such as a name and an amount to a question, as a second line. Missing facts, and those formatted as "-",
 * are left out.
 */
export const questionWithDetails = (
  question: string,
  ...facts: (string | null | undefined)[]
): string => {
  const details = facts.filter((fact) => fact && fact !== '-').join('，');
  return details ? `${question}\n${details}` : question;
};
