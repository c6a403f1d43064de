/*
 * Lays out labelled amounts in columns of equal width and shrinks an amount that would not fit on
 * its line.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface AmountColumn {
  /**
   * Also serves as the React key, so labels within one row must differ.
   */
  label: string;
  /** In fen. */
  amount?: number;
  /**
   * Colors the amount only, not the label. The normal text color is used if it's left out.
   */
  color?: string;
}

/** Amounts side by side, each below its label. */
export const AmountColumns = ({ columns }: { columns: AmountColumn[] }) => (
  <View style={local.row}>
    {columns.map(({ label, amount, color = Theme.TEXT_COLOR }) => (
      <View key={label} style={local.column}>
        <Text style={local.label}>{label}</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[local.amount, { color }]}>
          {formatPlainMoney(amount, '￥')}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * `flex: 1` shares the width equally. `minWidth: 0` lets a column become narrower than its
 * content, so a long amount is scaled down instead of pushing its neighbors aside.
 */
const local = StyleSheet.create({
  row: { flexDirection: 'row', gap: Theme.PADDING_XS },
  column: { flex: 1, minWidth: 0 },
  label: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  amount: { ...styles.number, fontSize: 13, lineHeight: 20 },
});
