import { useState } from 'react';
import { formatFenPlain, yuanToFen } from '#shell/common/money.ts';
import { Field, type FieldProps } from './Field';

export interface AmountFieldProps
  extends Omit<FieldProps, 'value' | 'onChange' | 'type' | 'formatter' | 'formatTrigger'> {
  /** In whole fen; null while nothing is typed. */
  value: number | null | undefined;
  onChange: (fen: number | null) => void;
}

/** Digits to the fen, also while they are being typed. */
const AMOUNT = /^(?:\d{1,9}(?:\.\d{0,2})?)?$/;
/** As it is copied from a bank app or a chat: 3,000.00, ￥ 3,000 or 3000 元. */
const GROUPED = /^\d{1,3}(?:,\d{3})+(?=\.|$)/;
const UNIT = /^\s*[¥￥]?\s*|\s*元?\s*$/g;
const fenOf = (text: string) => (text ? yuanToFen(text) : null);

/** A row for an amount: yuan are typed, whole fen come out. What is no amount doesn't get in. */
export function AmountField({ value = null, onChange, ...field }: AmountFieldProps) {
  const [typed, setTyped] = useState('');
  // "12." and "12.0" are twelve yuan as well: what was typed stays as long as it is the value.
  const text = fenOf(typed) === value ? typed : value === null ? '' : formatFenPlain(value);
  const change = (next: string) => {
    const wanted = next
      .replace(UNIT, '')
      .replace(GROUPED, (grouped) => grouped.replaceAll(',', ''))
      .replace(/^\./, '0.')
      .replace(/^0+(?=\d)/, '');
    // Refused, the field still draws again, and takes back what the phone shows.
    setTyped(AMOUNT.test(wanted) ? wanted : text);
    if (AMOUNT.test(wanted)) onChange(fenOf(wanted));
  };
  return <Field {...field} type="number" value={text} onChange={change} />;
}

AmountField.isCell = true;
