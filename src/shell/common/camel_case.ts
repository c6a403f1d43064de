/** "process number key" -> "processNumberKey": for mini apps that put names together. None does at present. */
export function camelCase(words: string): string {
  const [first = '', ...others] = words.trim().split(/\s+/);
  const capitalised = others.map((word) => word.charAt(0).toUpperCase() + word.slice(1));
  return first.toLowerCase() + capitalised.join('');
}
