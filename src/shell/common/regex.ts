/** Removes characters that don't belong to a number. An unfinished number such as "12." is kept. */
function decimalText(text: string, decimals = Number.POSITIVE_INFINITY): string {
  const [whole = '', ...rest] = narrow(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  const integer = whole.replace(/^0+(?=\d)/, '');
  return rest.length ? `${integer || '0'}.${rest.join('').slice(0, decimals)}` : integer;
}

/** Converts digits of a Chinese keyboard, such as "１２。５". Without its point, 12.5 would become 125. */
const narrow = (text: string) =>
  text
    .replace(/[！-～]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replaceAll('。', '.');

/** Removes spaces and invisible characters, which phone numbers and codes often have when they are copied. */
const codeText = (text: string) =>
  narrow(text)
    .replace(/[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g, '')
    .replace(CONTACT, '$1$2$3');

/** Matches a mobile number in the form of a contact: "+86 139-4442-8958". */
const CONTACT = /^(?:\+86-?)?(1[3-9]\d)-?(\d{4})-?(\d{4})$/;

/** Cleans up text that is typed or pasted into fields. */
export const Regex = {
  /** An amount in yuan with up to two decimals. */
  formatAmount: (text: string) => decimalText(text, 2),
  formatNonnegativeFloat: (text: string) => decimalText(text),
  formatCode: codeText,
  /** Keywords that may be a phone number or a name. Only phone numbers are changed. */
  formatKeywords: (text: string) => (/^\d{7,}$/.test(codeText(text)) ? codeText(text) : text),
};
