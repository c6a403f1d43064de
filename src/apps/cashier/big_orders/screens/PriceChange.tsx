/*
 * Holds the typed total while the popup is open and lends it to the parent through a ref. Nothing
 * is checked or stored here: `BigOrderHome` reads `total` on confirmation and compares it with the
 * price.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AmountField } from '#components/form/AmountField.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';

export interface PriceChangeRef {
  /** The typed total in fen. Null while the field is empty. */
  total: number | null;
}

/** A field for the total that staff have agreed with the buyer. */
export function PriceChange({ ref, price }: { ref: Ref<PriceChangeRef>; price: number }) {
  // Starts as null instead of the price, so that the parent can tell an untouched field from a
  // typed amount.
  const [total, setTotal] = useState<number | null>(null);
  // The handle is made anew for each total. With an empty dependency list the parent would read
  // null for good.
  useImperativeHandle(ref, () => ({ total }), [total]);
  return (
    <View style={local.body}>
      <Text style={local.text}>订单金额: {formatMoney(price)}</Text>
      <AmountField
        label="调整后实付:"
        placeholder="请输入金额"
        value={total}
        onChange={setTotal}
        border={false}
        style={local.field}
      />
      <Text style={local.note}>注: 调整后实付为顾客最终付款金额</Text>
    </View>
  );
}

const local = StyleSheet.create({
  body: { flex: 1, gap: Theme.PADDING_SM },
  text: { fontSize: 16, color: Theme.TEXT_COLOR },
  field: { paddingHorizontal: 0 },
  note: { fontSize: 12, lineHeight: 18, color: Theme.DANGER_COLOR },
});
