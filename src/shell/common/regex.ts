/** Keeps what makes a number that is still being typed, so "12." stays. */
function decimalText(text: string, decimals = Number.POSITIVE_INFINITY): string {
  const [whole = '', ...rest] = narrow(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  const integer = whole.replace(/^0+(?=\d)/, '');
  return rest.length ? `${integer || '0'}.${rest.join('').slice(0, decimals)}` : integer;
}

/** As a Chinese keyboard may write digits: "１２。５". Without its point 12.5 would become 125. */
const narrow = (text: string) =>
  text
    .replace(/[！-～]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replaceAll('。', '.');

/** A phone or a code: copied from a chat or a contact it has blanks, or marks that nobody sees. */
const codeText = (text: string) =>
  narrow(text)
    .replace(/[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g, '')
    .replace(CONTACT, '$1$2$3');

/** A mobile as contacts write it: "+86 139-4442-8958". */
const CONTACT = /^(?:\+86-?)?(1[3-9]\d)-?(\d{4})-?(\d{4})$/;

/** Filters for what is typed into fields. */
export const Regex = {
  /** An amount in yuan, to the fen. */
  formatAmount: (text: string) => decimalText(text, 2),
  formatNonnegativeFloat: (text: string) => decimalText(text),
  formatCode: codeText,
  /** What may be a phone as well as a name: "奶粉 3 段" stays as it is. */
  formatKeywords: (text: string) => (/^\d{7,}$/.test(codeText(text)) ? codeText(text) : text),
};
