/*
 * Draws the head of a trade's details: an icon and a title for the state, with the amount below.
 * The state picks the icon and its colour from a table, while the caller supplies the title.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { formatCashierAmount } from './amounts';

/**
 * A state that isn't listed here gets neither icon nor title, even if the caller passes a title.
 */
const stateIcons: Record<string, [icon: GlyphName, color: string]> = {
  TRADE_SUCCESS: ['check-circle', Theme.SUCCESS_COLOR],
  TRADE_CLOSED: ['alert-circle', Theme.DANGER_COLOR],
  TRADE_FAILED: ['alert-circle', Theme.DANGER_COLOR],
  WAIT_BUYER_PAY: ['clock', Theme.WARNING_COLOR],
};

interface TradeHeadProps {
  state: string;
  /** Text for the state. Undefined for an unknown state. */
  title?: string;
  /** The amount in fen. */
  amount?: number;
}

/** The state and the amount of a trade. */
export function TradeHead({ state, title, amount }: TradeHeadProps) {
  // The empty array leaves `icon` and `color` undefined for an unlisted state, where destructuring
  // undefined would throw. Only the amount is then drawn.
  const [icon, color] = stateIcons[state] ?? [];
  return (
    <View style={local.head}>
      {icon && !!title && (
        <>
          <Glyph name={icon} color={color} size={80} />
          <Text style={local.title}>{title}</Text>
        </>
      )}
      <Text style={local.amount}>{formatCashierAmount(amount)}</Text>
    </View>
  );
}

const local = StyleSheet.create({
  head: { alignItems: 'center', gap: Theme.PADDING_SM },
  title: { fontSize: 20, lineHeight: 28, color: Theme.TEXT_COLOR },
  amount: { ...styles.number, fontSize: 32, color: Theme.TEXT_COLOR },
});
