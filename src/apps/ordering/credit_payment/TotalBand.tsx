/*
 * Draws the total on a coloured band, with a tag for the interest terms if the business type has
 * any. The bottom padding of the band and the negative margin in `overTotalBand` use the same
 * constant, so the view that follows covers none of the text.
 */
import { StyleSheet, View } from 'react-native';
import { interestTerms } from '#apps/ordering/BusinessTag.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface TotalBandProps {
  /** In fen. */
  amount?: number;
  /**
   * Undefined as long as `SmartPaymentScreen` doesn't know the order.
   */
  buzType?: string;
}

/** The total of an order on a coloured band. The style `overTotalBand` lets the next view overlap the band. */
export function TotalBand({ amount, buzType }: TotalBandProps) {
  // Tested with `!!` below, because a bare string in a `View`, even an empty one, can be an error
  // in React Native.
  const interest = interestTerms(buzType);
  return (
    <View style={local.band}>
      <Text style={local.label}>订单总金额</Text>
      <View style={local.line}>
        <Text style={local.amount}>{formatPlainMoney(amount, '￥')}</Text>
        {!!interest && (
          <Tag color={Theme.WHITE} textColor={Theme.CORVAN_PRIMARY_COLOR} style={local.tag}>
            {interest}
          </Tag>
        )}
      </View>
      <View style={local.picture} pointerEvents="none">
        <Glyph name="account-cash" size={88} color={Theme.WHITE} />
      </View>
    </View>
  );
}

/**
 * Of the bottom padding, `PADDING_LG + 36`, the next view covers 36, and `PADDING_LG` stays
 * visible below the total.
 */
const OVERLAP = 36;

export const overTotalBand = { marginTop: -OVERLAP } as const;

/**
 * `picture` is drawn after the texts and may lie over them, so it is faint and lets touches
 * through.
 */
const local = StyleSheet.create({
  band: {
    padding: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_LG + OVERLAP,
    overflow: 'hidden',
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  label: { fontSize: 14, lineHeight: 20, color: Theme.WHITE },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, marginTop: Theme.PADDING_XS },
  tag: { alignSelf: 'center' },
  amount: { ...styles.number, fontSize: 28, lineHeight: 36, color: Theme.WHITE },
  picture: { position: 'absolute', right: Theme.PADDING_LG, bottom: 12, opacity: 0.16 },
});
