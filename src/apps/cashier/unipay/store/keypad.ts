export type KeyType = 'number' | 'action';

const MAX_YUAN_DIGITS = 5;

/** Returns the amount in yuan, as typed, after a press of a key. */
export const processKey = (amount: string, keyType: KeyType, key: string): string =>
  keyType === 'number' ? processNumberKey(amount, key) : processActionKey(amount, key);

function processNumberKey(amount: string, key: string): string {
  const hasPoint = amount.includes('.');
  if (key === '.') return hasPoint ? amount : `${amount || '0'}.`;
  if (key === '0' && !amount) return amount;
  // The back key has turned "0." into "0". Another 0 is appended to it, any other digit replaces it.
  if (amount === '0' && key !== '0') return key;
  const isFull = hasPoint ? amount.at(-3) === '.' : amount.length === MAX_YUAN_DIGITS;
  return isFull ? amount : amount + key;
}

function processActionKey(amount: string, key: string): string {
  if (key === 'back') return amount.slice(0, -1);
  return key === 'clear' ? '' : amount;
}
