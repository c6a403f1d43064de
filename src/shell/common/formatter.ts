import dayjs from 'dayjs';
import chinese from 'dayjs/locale/zh-cn';
import { Utils } from './utils';

/** Back-ends send figures as numbers and as texts. */
type Figure = number | string | null | undefined;
type Time = string | number | Date | null;

const MISSING = '-';
const TEN_THOUSAND = 10_000;

/** Writes a figure, or the sign for a missing one. */
function write(value: Figure, text: (value: number) => string): string {
  const number = value === null || value === '' ? Number.NaN : Number(value);
  return Number.isFinite(number) ? text(number) : MISSING;
}

const fixed = (value: number, digits: number) => Utils.toFixed(value, digits).toFixed(digits);

function formatNumberWithUnit(value: Figure, digits: number | '' = 0, unit = ''): string {
  return write(value, (number) => fixed(number, Number(digits)) + unit);
}

/** Sets commas between the thousands. */
const group = (text: string) => text.replace(/\B(?<!\.\d*)(?=(\d{3})+(?!\d))/g, ',');

/** With the decimals that it has, less what computers add to them. */
const plain = (value: Figure) => write(value, (number) => String(Number(number.toPrecision(15))));

const toThousands = (value: Figure) => group(plain(value));

/** Texts for display. A missing figure reads "-". */
export const Formatter = {
  formatNumberWithUnit,
  toThousands,

  /** As the back-end gives it: "1234.5". */
  formatPlain: plain,

  formatNumber(value: Figure, digits = 0): string {
    return formatNumberWithUnit(value, digits);
  },

  /**
   * An amount in yuan, as "1,234.50". Of the two digit counts the first is for amounts in yuan, the
   * second for amounts in ten thousands, which only `newFormatCurrency` writes.
   */
  formatCurrency(value: Figure, digits = 2, _tenThousandDigits = digits, unit = ''): string {
    return write(value, (number) => group(fixed(number, digits)) + unit);
  },

  /** As `formatCurrency`, but amounts above 10,000 in ten thousands; the caller adds "万元" to these. */
  newFormatCurrency(value: Figure, digits = 1, tenThousandDigits = digits, unit = ''): string {
    return Number(value) > TEN_THOUSAND
      ? formatNumberWithUnit(Number(value) / TEN_THOUSAND, tenThousandDigits, unit)
      : Formatter.formatCurrency(value, digits, digits, unit);
  },

  /** 0.25 as "25.00%"; an empty or false suffix leaves the sign off. */
  formatPercent(rate: Figure, digits = 2, suffix: string | boolean = '%'): string {
    const sign = suffix === true ? '%' : suffix || '';
    return write(rate, (number) => fixed(number * 100, digits) + sign);
  },

  formatNumberNew(count: Figure, ..._: ''[]): string {
    return toThousands(count);
  },

  /** Empty without a date. */
  formatDateTime(value?: Time, format = 'YYYY-MM-DD HH:mm:ss'): string {
    const time = dayjs(value || null);
    return time.isValid() ? time.locale(chinese).format(format) : '';
  },

  /** "2024-05-01" */
  formatDay: (time?: Time) => Formatter.formatDateTime(time, 'YYYY-MM-DD'),

  /** "2024-05-01 09:30" */
  formatMinute: (time?: Time) => Formatter.formatDateTime(time, 'YYYY-MM-DD HH:mm'),

  /** Payments come by WeChat or else by Alipay. */
  formatPayType(code?: string | null): string {
    return { WX: '微信支付', ALI: '支付宝' }[code ?? ''] ?? '-';
  },

  /** In full, for staff read it back to the customer: "138 0013 8000". */
  formatPhone(phone?: string | number | null, _?: true): string {
    return String(phone ?? '').replace(/^(\d{3})(\d{4})(\d{4})$/, '$1 $2 $3');
  },

  /** In full, for the customer pays to it: "6222 0212 3456 7890 123". */
  formatBankNumber(card?: string | number | null, _?: true): string {
    return String(card ?? '')
      .replace(/\s/g, '')
      .replace(/(.{4})(?=.)/g, '$1 ');
  },
};
