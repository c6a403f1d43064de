export type KeyType = 'number' | 'action';

/** The typed amount in yuan after a press of a key. */
export const processKey = (text: string, keyType: KeyType, key: string): string =>
  keyType === 'number' ? processNumberKey(text, key) : processActionKey(text, key);

function processNumberKey(text: string, key: string): string {
  const hasPoint = text.includes('.');
  if (key === '.') return hasPoint ? text : `${text || '0'}.`;
  if (key === '0' && !text) return text;
  if (text.at(-3) === '.') return text;
  if (text === '0' && key !== '0') return key;
  if (!hasPoint && text.length === 5) return text;
  return text + key;
}

function processActionKey(text: string, key: string): string {
  if (key === 'back') return text.slice(0, -1);
  return key === 'clear' ? '' : text;
}
