import { useState } from 'react';
import { fenToYuanText, yuanToFen } from '#shell/common/money.ts';
import { Field, type FieldProps } from './Field';

export interface AmountFieldProps
  extends Omit<FieldProps, 'value' | 'onChange' | 'type' | 'formatter' | 'formatTrigger'> {
  /** The amount in whole fen. Null while the field is empty. */
  value: number | null | undefined;
  onChange: (fen: number | null) => void;
}

/** Matches yuan with up to two decimals, also while they are only half typed: "", "12", "12." or "12.5". */
const AMOUNT = /^(?:\d{1,9}(?:\.\d{0,2})?)?$/;
const CURRENCY_SIGN = /^\s*[¥￥]?\s*|\s*元?\s*$/g;
const DIGITS_WITH_COMMAS = /^\d{1,3}(?:,\d{3})+(?=\.|$)/;

/** Turns "￥ 3,000.00" into "3000.00", "3000 元" into "3000", ".5" into "0.5", and "012" into "12". */
const toPlainAmount = (text: string) =>
  text
    .replace(CURRENCY_SIGN, '')
    .replace(DIGITS_WITH_COMMAS, (digits) => digits.replaceAll(',', ''))
    .replace(/^\./, '0.')
    .replace(/^0+(?=\d)/, '');

const fenOf = (text: string) => (text ? yuanToFen(text) : null);
const textOf = (fen: number | null) => (fen === null ? '' : fenToYuanText(fen));

/** A form row for an amount. The user types yuan, the form gets whole fen. Anything but an amount is refused. */
export function AmountField({ value = null, onChange, ...field }: AmountFieldProps) {
  const [typed, setTyped] = useState('');
  // The typed text stays as long as it means the same amount: "12." and "12.0" are both 1200 fen.
  const text = fenOf(typed) === value ? typed : textOf(value);
  const change = (newText: string) => {
    const amount = toPlainAmount(newText);
    if (!AMOUNT.test(amount)) return;
    setTyped(amount);
    onChange(fenOf(amount));
  };
  return <Field {...field} type="number" value={text} onChange={change} />;
}

// A `CellGroup` recognises its cells by `isCell`.
AmountField.isCell = true;
