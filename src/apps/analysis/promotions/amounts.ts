import { Formatter } from '#shell/common/formatter.ts';
import { fenToYuanText, yuanToFen } from '#shell/common/money.ts';

type Amount = number | null | undefined;

/** 12345 yuan as "12345元". Rounded to whole fen. */
export const inYuan = (yuan: Amount) => `${fenToYuanText(yuanToFen(yuan))}元`;

/** 12345 yuan as "1.23万元", 9999 as "9999元". */
export const inShortYuan = (yuan: Amount) =>
  yuan && yuan >= 10_000 ? Formatter.formatNumberWithUnit(yuan / 10_000, 2, '万元') : inYuan(yuan);
