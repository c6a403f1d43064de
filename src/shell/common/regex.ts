/** Removes all characters that don't belong to a number. A number that is still being typed, such as "12.", is kept. */
function decimalText(text: string, decimals = Number.POSITIVE_INFINITY): string {
  const [whole = '', ...fractions] = toHalfWidth(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  const integer = whole.replace(/^0+(?=\d)/, '');
  return fractions.length ? `${integer || '0'}.${fractions.join('').slice(0, decimals)}` : integer;
}

/** Distance from the code of a normal character to that of its full-width form: from "1" to "１". */
const FULL_WIDTH_OFFSET = 0xfee0;

/** Converts the full-width characters and the point of Chinese keyboards: "１２。５" to "12.5". */
const toHalfWidth = (text: string) =>
  text
    .replace(/[！-～]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - FULL_WIDTH_OFFSET))
    .replaceAll('。', '.');

/** Removes the spaces and invisible characters of copied codes, and from mobile numbers also "+86" and dashes. */
const codeText = (text: string) =>
  toHalfWidth(text)
    .replace(/[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g, '')
    .replace(CONTACT_NUMBER, '$1$2$3');

/** Matches a mobile number from the contacts, once its spaces are removed: "+86139-4442-8958". */
const CONTACT_NUMBER = /^(?:\+86-?)?(1[3-9]\d)-?(\d{4})-?(\d{4})$/;

/** Cleans up texts that are typed or pasted into fields. */
export const Regex = {
  /** An amount in yuan with up to two decimals. */
  formatAmount: (text: string) => decimalText(text, 2),
  formatNonnegativeFloat: (text: string) => decimalText(text),
  formatCode: codeText,
  /** Keywords that may be a phone number or a name. Only phone numbers are changed. */
  formatKeywords: (text: string) => (/^\d{7,}$/.test(codeText(text)) ? codeText(text) : text),
};
