import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { FoldArrow } from './BillBlock';
import type { CycleBillDetail } from './records';

const repaid = { text: '还', color: Theme.SUCCESS_COLOR };
const kinds: Record<string, { text: string; color: string }> = {
  autonomy_repay: repaid,
  unipay_repay: repaid,
  shipment: { text: '入', color: Theme.DANGER_COLOR },
  carry_over: { text: '结', color: Theme.WARNING_COLOR },
};

interface BillDetailLineProps {
  item: CycleBillDetail;
  /** A company's line unfolds into the shares of its legal persons. */
  scene: 'company' | 'owner';
  showPopup: (item: CycleBillDetail) => void;
  /** Opens the goods of a company's loan. */
  onOpen?: (item: CycleBillDetail) => void;
}

export function BillDetailLine({ item, scene, showPopup, onOpen }: BillDetailLineProps) {
  const [spread, setSpread] = useState(false);
  const { title, description, type, time } = item;
  const kind = kinds[type];
  return (
    <View style={local.box}>
      <View style={local.line}>
        {scene === 'owner' && !!kind && (
          <Text style={[local.badge, { backgroundColor: kind.color }]}>{kind.text}</Text>
        )}
        <View style={styles.fill}>
          {scene === 'company' ? (
            <Touchable
              accessibilityState={{ expanded: spread }}
              hitSlop={10}
              onPress={() => setSpread(!spread)}
              style={local.toggle}
            >
              <FoldArrow spread={spread} />
              <Text style={local.title}>{title}</Text>
            </Touchable>
          ) : (
            <Text style={local.title}>{title}</Text>
          )}
          <View style={scene === 'company' && local.underTitle}>
            {!!description && <Link text={description} onPress={() => showPopup(item)} />}
            {!!onOpen && type === 'shipment' && (
              <Link text="出货统计" onPress={() => onOpen(item)} />
            )}
          </View>
        </View>
        <Booked amount={item.amount} time={time} type={type} />
      </View>
      {spread &&
        item.person_cycle_bill_details.map(({ type, person_name, amount }, index) => (
          <View key={index} style={[local.line, local.share]}>
            <Text style={[local.caption, styles.fill]}>
              {type === 'shipment'
                ? `${person_name || '-'}出货分摊`
                : `为${person_name || '-'}还款`}
            </Text>
            <Booked amount={amount} time={time} type={type} />
          </View>
        ))}
    </View>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable
    accessibilityRole="link"
    hitSlop={{ top: 4, bottom: 8 }}
    onPress={onPress}
    style={local.link}
  >
    <Text style={local.linkText}>{text}</Text>
  </Touchable>
);

const Booked = ({ amount, time, type }: Pick<CycleBillDetail, 'amount' | 'time' | 'type'>) => (
  <View style={local.booked}>
    <Text style={[local.amount, amount <= 0 && local.repaid]}>
      {formatPlainMoney(amount, '￥')}
    </Text>
    <Text style={local.caption}>
      {Formatter.formatDateTime(time, 'MM-DD HH:mm:ss')}
      {type === 'autonomy_repay' ? '还款' : '入账'}
    </Text>
  </View>
);

const local = StyleSheet.create({
  box: {
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  line: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_MD,
  },
  badge: {
    width: 28,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 28,
    textAlign: 'center',
    color: Theme.WHITE,
  },
  toggle: styles.layoutRowStartCenter,
  title: { flexShrink: 1, fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  underTitle: { paddingLeft: 24 },
  link: { alignSelf: 'flex-start', maxWidth: '100%', paddingVertical: 2 },
  linkText: {
    fontSize: 12,
    lineHeight: 18,
    textDecorationLine: 'underline',
    color: Theme.PRIMARY_COLOR,
  },
  share: { ...styles.bt, paddingLeft: 20 },
  booked: { alignItems: 'flex-end' },
  amount: { ...styles.number, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  repaid: { color: Theme.SUCCESS_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
