import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** The coloured band with the totals at the top of a screen. */
export const TotalBand = ({
  sums,
  children,
}: {
  /** Amounts in fen by their titles. A missing amount is shown as "-". */
  sums: Record<string, number | undefined>;
  /** Stands after the amounts: a `Total` that isn't an amount, or a button. */
  children?: ReactNode;
}) => (
  <View style={local.band}>
    {Object.entries(sums).map(([title, amount]) => (
      <Total key={title} title={title}>
        {formatPlainMoney(amount)}
      </Total>
    ))}
    {children}
  </View>
);

export const Total = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.fill}>
    <Text style={local.caption}>{title}</Text>
    <Text adjustsFontSizeToFit numberOfLines={1} style={local.amount}>
      {children}
    </Text>
  </View>
);

const local = EStyleSheet.create({
  band: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  caption: { fontSize: 13, lineHeight: 20, color: Theme.WHITE },
  amount: { ...styles.number, fontSize: '22rpx', lineHeight: 34, color: Theme.WHITE },
});
