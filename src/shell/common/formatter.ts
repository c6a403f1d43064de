import dayjs from 'dayjs';
import chinese from 'dayjs/locale/zh-cn';
import { Utils } from './utils';

/** A number as the back-ends send it: as a number or a text. */
type Figure = number | string | null | undefined;
type Time = string | number | Date | null;

const MISSING = '-';
const TEN_THOUSAND = 10_000;

/** Formats a number with the given function, or returns "-" if the number is missing. */
function formatOrDash(value: Figure, format: (value: number) => string): string {
  const isMissing = value == null || value === '';
  const number = Number(value);
  return !isMissing && Number.isFinite(number) ? format(number) : MISSING;
}

/** Rounds before it formats, because JavaScript's own `toFixed` writes 1.005 as "1.00". */
const withDecimals = (value: number, digits: number) =>
  Utils.toFixed(value, digits).toFixed(digits);

/** Formats a number with a unit: 3 as "3件". An empty text for `digits` counts as 0. */
function formatNumberWithUnit(value: Figure, digits: number | '' = 0, unit = ''): string {
  return formatOrDash(value, (number) => withDecimals(number, Number(digits)) + unit);
}

/** Adds commas between the thousands. */
const addCommas = (text: string) => text.replace(/\B(?<!\.\d*)(?=(\d{3})+(?!\d))/g, ',');

/** Formats a number with all its decimals, but without rounding errors such as 0.30000000000000004. */
const formatPlain = (value: Figure) =>
  formatOrDash(value, (number) => String(Number(number.toPrecision(15))));

/** Formats a number with commas and all its decimals: "1,234.5". */
const toThousands = (value: Figure) => addCommas(formatPlain(value));

/** Formats values for users. A missing number becomes "-". */
export const Formatter = {
  formatNumberWithUnit,
  toThousands,

  /** Formats a number with all its decimals: "1234.5". */
  formatPlain,

  formatNumber(value: Figure, digits = 0): string {
    return formatNumberWithUnit(value, digits);
  },

  /**
   * Formats an amount in yuan: "1,234.50". Has the same arguments as `newFormatCurrency`, but ignores the third one.
   */
  formatCurrency(value: Figure, digits = 2, _tenThousandDigits = digits, unit = ''): string {
    return formatOrDash(value, (number) => addCommas(withDecimals(number, digits)) + unit);
  },

  /**
   * Formats an amount above 10,000 yuan in units of ten thousand: 12345 as "1.2". Callers write "万元" or "元" after it.
   */
  newFormatCurrency(value: Figure, digits = 1, tenThousandDigits = digits, unit = ''): string {
    return Number(value) > TEN_THOUSAND
      ? formatNumberWithUnit(Number(value) / TEN_THOUSAND, tenThousandDigits, unit)
      : Formatter.formatCurrency(value, digits, digits, unit);
  },

  /** Formats a rate: 0.25 as "25.00%". An empty or false suffix leaves out the sign. */
  formatPercent(rate: Figure, digits = 2, suffix: string | boolean = '%'): string {
    const sign = suffix === true ? '%' : suffix || '';
    return formatOrDash(rate, (number) => withDecimals(number * 100, digits) + sign);
  },

  formatNumberNew: toThousands,

  /** Formats a time. A missing or invalid one gives an empty text. */
  formatDateTime(value?: Time, format = 'YYYY-MM-DD HH:mm:ss'): string {
    const time = dayjs(value || null);
    return time.isValid() ? time.locale(chinese).format(format) : '';
  },

  /** Formats a day: "2024-05-01". */
  formatDay: (time?: Time) => Formatter.formatDateTime(time, 'YYYY-MM-DD'),

  /** Formats a time to the minute: "2024-05-01 09:30". */
  formatMinute: (time?: Time) => Formatter.formatDateTime(time, 'YYYY-MM-DD HH:mm'),

  /** Name of a payment channel. */
  formatPayType(code?: string | null): string {
    return { WX: '微信支付', ALI: '支付宝' }[code ?? ''] ?? MISSING;
  },

  /** Formats a phone number: "138 0013 8000". It is not masked, because staff read it back to the customer. */
  formatPhone(phone?: string | number | null): string {
    return String(phone ?? '').replace(/^(\d{3})(\d{4})(\d{4})$/, '$1 $2 $3');
  },

  /** Formats a bank account number: "6222 0212 3456 7890 123". It is not masked, because payments are made to it. */
  formatBankNumber(card?: string | number | null): string {
    return String(card ?? '')
      .replace(/\s/g, '')
      .replace(/(.{4})(?=.)/g, '$1 ');
  },
};
