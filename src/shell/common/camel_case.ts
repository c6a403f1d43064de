/** Joins words to one name: "process number key" becomes "processNumberKey". */
export function camelCase(words: string): string {
  const [first = '', ...others] = words.trim().split(/\s+/);
  const capitalised = others.map((word) => word.charAt(0).toUpperCase() + word.slice(1));
  return first.toLowerCase() + capitalised.join('');
}
