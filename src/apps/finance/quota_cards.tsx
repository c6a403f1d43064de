/*
 * Draws a card per credit account, with its amounts and a list of shops that folds out.
 * `QuotaCards` holds the only state, the id of the open card, and passes each card a flag and a
 * toggle, so the cards themselves keep nothing. What can be done with an account is left to the
 * caller, whose `drawButtons` fills the space beside the available amount.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import type { QuotaManagementAccount } from './quotas';

interface QuotaCardButtonProps {
  text: string;
  isPlain?: boolean;
  onPress: () => void;
}

export const QuotaCardButton = ({ text, isPlain, onPress }: QuotaCardButtonProps) => (
  <Button
    round
    plain={isPlain}
    size="mini"
    color={Theme.PRIMARY_COLOR}
    text={text}
    style={local.action}
    onPress={onPress}
  />
);

interface QuotaCardsProps {
  accounts: QuotaManagementAccount[];
  /**
   * Runs for each account on every render, so it should do no more than build elements.
   */
  drawButtons: (account: QuotaManagementAccount) => ReactNode;
}

/** Shows a card for each credit account. Only one card at a time lists its shops. */
export function QuotaCards({ accounts, drawButtons }: QuotaCardsProps) {
  // Undefined while all cards are closed, as at the start. Because this is one id and not a flag
  // per card, opening a second card closes the first.
  const [expandedId, setExpandedId] = useState<Id>();
  return accounts.map((account, index) => {
    // An account without an id gets its position instead, such as "row 2" for the third. An id
    // left undefined would equal the initial `expandedId`, and the card would start open.
    const id = account.business_credit_account_id ?? `row ${index}`;
    return (
      <QuotaCard
        key={id}
        account={account}
        isExpanded={expandedId === id}
        onToggle={() => setExpandedId(expandedId === id ? undefined : id)}
        buttons={drawButtons(account)}
      />
    );
  });
}

interface QuotaCardProps {
  account: QuotaManagementAccount;
  /** Whether the card lists the shops. */
  isExpanded: boolean;
  onToggle: () => void;
  buttons: ReactNode;
}

function QuotaCard({ account, isExpanded, onToggle, buttons }: QuotaCardProps) {
  // The arrow depends on `shop_count`, the rows on `shops`: two separate fields of the answer. The
  // `!!` turns a count of 0 into false, which draws nothing, whereas React Native fails on a bare
  // number outside a `Text`. The row of the agreement sits below the shops, so it shows only while
  // they do.
  const { cust_name, shop_count, shops, credit_contract } = account;
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Glyph name="account" size={20} color={Theme.PRIMARY_COLOR} />
        <Text style={local.name}>{cust_name}</Text>
        <Text style={local.shops}>经营{shop_count}家门店</Text>
      </View>
      <View style={local.line}>
        <Amount title="可用额度(元)" amount={account.available_amount} isLarge />
        <View style={local.actions}>{buttons}</View>
      </View>
      <View style={local.line}>
        <Amount title="总额度(元)" amount={account.total_amount} />
        <Amount title="已使用(元)" amount={account.used_amount} />
      </View>
      {!!shop_count && (
        <Touchable
          accessibilityLabel={`${cust_name}的门店`}
          accessibilityState={{ expanded: isExpanded }}
          onPress={onToggle}
          style={local.toggle}
        >
          <Glyph name={isExpanded ? 'chevron-up' : 'chevron-down'} color={Theme.GRAY_5} />
        </Touchable>
      )}
      {isExpanded && shops.length > 0 && (
        <>
          {shops.map(({ shop_name, state }, index) => (
            <View key={index} style={local.row}>
              <Text style={[local.text, styles.fill]}>{shop_name}</Text>
              <Text style={[local.text, !!state && local.applied]}>
                {state ? '已申请' : '未申请'}
              </Text>
            </View>
          ))}
          {!!credit_contract && (
            <Touchable onPress={() => Page.jump(credit_contract)} style={local.row}>
              <Text style={[local.text, styles.fill]}>借款协议</Text>
              <Text style={local.link}>查看</Text>
            </Touchable>
          )}
        </>
      )}
    </View>
  );
}

const Amount = ({
  title,
  amount,
  isLarge,
}: {
  title: string;
  /**
   * In fen: 12345 reads "123.45". A long amount shrinks to stay on its single line.
   */
  amount: number;
  isLarge?: boolean;
}) => (
  <View style={styles.fill}>
    <Text style={local.caption}>{title}</Text>
    <Text adjustsFontSizeToFit numberOfLines={1} style={[local.amount, isLarge && local.large]}>
      {formatPlainMoney(amount)}
    </Text>
  </View>
);

/**
 * Where styles are combined, the later one wins: `large` raises the font size of `amount` from 15
 * to 22, and `applied` recolours `text`. The negative margin of `toggle` lets it reach into the
 * bottom padding of the card.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowStartCenter, gap: 6 },
  name: { flexShrink: 1, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  shops: { fontSize: 12, color: Theme.WARNING_COLOR },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  action: { paddingHorizontal: Theme.PADDING_MD },
  actions: { flexDirection: 'row', gap: Theme.PADDING_SM },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  amount: { ...styles.number, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  large: { fontSize: 22, lineHeight: 30 },
  toggle: { ...styles.layoutCenterCenter, height: 32, marginBottom: -Theme.PADDING_SM },
  row: { ...styles.layoutRowSpaceBetweenCenter, ...styles.bt, minHeight: 44 },
  text: { fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
  applied: { color: Theme.WARNING_COLOR },
  link: { fontSize: 14, color: Theme.PRIMARY_COLOR },
});
