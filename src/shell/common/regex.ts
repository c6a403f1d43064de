/** Keeps what makes a number that is still being typed, so "12." stays. */
function decimalText(text: string, decimals = Number.POSITIVE_INFINITY): string {
  const [whole = '', ...rest] = text.replace(/[^\d.]/g, '').split('.');
  const integer = whole.replace(/^0+(?=\d)/, '');
  return rest.length ? `${integer || '0'}.${rest.join('').slice(0, decimals)}` : integer;
}

/** Filters for what is typed into number fields. */
export const Regex = {
  /** An amount in yuan, to the fen. */
  formatAmount: (text: string) => decimalText(text, 2),
  formatNonnegativeFloat: (text: string) => decimalText(text),
};
