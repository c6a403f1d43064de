import { useState } from 'react';
import { fenToYuanText, yuanToFen } from '#shell/common/money.ts';
import { Field, type FieldProps } from './Field';

export interface AmountFieldProps
  extends Omit<FieldProps, 'value' | 'onChange' | 'type' | 'formatter' | 'formatTrigger'> {
  /** The amount in whole fen. Null while the field is empty. */
  value: number | null | undefined;
  onChange: (fen: number | null) => void;
}

/** An amount with up to two decimals, complete or half typed. */
const AMOUNT = /^(?:\d{1,9}(?:\.\d{0,2})?)?$/;
/** A pasted amount may have separators and a currency sign: 3,000.00, ￥ 3,000 or 3000 元. */
const GROUPED = /^\d{1,3}(?:,\d{3})+(?=\.|$)/;
const UNIT = /^\s*[¥￥]?\s*|\s*元?\s*$/g;
const fenOf = (text: string) => (text ? yuanToFen(text) : null);

/** A form row for an amount. The user types yuan, the form gets whole fen. Other characters are refused. */
export function AmountField({ value = null, onChange, ...field }: AmountFieldProps) {
  const [typed, setTyped] = useState('');
  // "12." and "12.0" are also 1200 fen. The typed text is kept as long as it has the same value.
  const text = fenOf(typed) === value ? typed : value === null ? '' : fenToYuanText(value);
  const change = (next: string) => {
    const wanted = next
      .replace(UNIT, '')
      .replace(GROUPED, (grouped) => grouped.replaceAll(',', ''))
      .replace(/^\./, '0.')
      .replace(/^0+(?=\d)/, '');
    // Set also after a refused change, so that the input is drawn again with the old text.
    setTyped(AMOUNT.test(wanted) ? wanted : text);
    if (AMOUNT.test(wanted)) onChange(fenOf(wanted));
  };
  return <Field {...field} type="number" value={text} onChange={change} />;
}

AmountField.isCell = true;
