/*
 * Draws a line of a statement as a row with an icon, a title and an amount, and adds the memo, the
 * booking time and the order number when it is expanded. Each row keeps its own expanded flag, so
 * several can be open at once. `changesBalance` decides whether the amount gets a plus sign and a
 * colour. The order number is a link that leaves for another mini app, chosen by the role of the
 * account's owner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { Page } from '#shell/services/page.ts';
import { iconOf } from '../operate_types';
import type { ServiceFeeDetailLine } from '../store/service_fees';
import { useAccountOwner } from '../use_account_owner';

/** The mini apps that show the order of a line, by the role of the account's owner. */
const orderApps = { retailer: 'DistributionManagementApp', partner: 'DistributionApp' };

/** Whether a line changes the balance. Money that is locked (`locked`) or unlocked (`surplus`) stays in the account. */
const changesBalance = ({ tab }: ServiceFeeDetailLine) => tab !== 'surplus' && tab !== 'locked';

/** One line of a statement. A press expands its details. */
export function ServiceFeeDetailRow({ item }: { item: ServiceFeeDetailLine }) {
  // Both values go into the link to the order: the role picks the app, and the code is sent as
  // `orgCode`.
  const { code, role } = useAccountOwner();
  const { staff, partner } = useLaunch();
  // The name has to belong to the same party as `code`. A partner is named by `partner`, a
  // retailer by the organisation of the staff member. It is used for the title of the order page.
  const { name } = role === 'partner' ? partner : staff.org;
  const [isExpanded, setExpanded] = useState(false);
  const { amount, memo, created_at, properties } = item;
  // `properties` may be missing. The empty object then leaves the three values undefined, so the
  // row still draws, with a blank title and no order link.
  const { title, purchase_order_no, purchase_order_id: id } = properties ?? {};
  // Reached from the order number, which is drawn when the line has one. For a retailer the
  // address starts with `/rn.html?app=DistributionManagementApp`, and `urlAppend` adds the scene,
  // the organisation, the order's id and the title.
  const openOrder = () =>
    Page.jump(
      urlAppend(`/rn.html?app=${orderApps[role]}`, {
        initialScene: 'distributionDetail',
        orgCode: code,
        id,
        title: `${name}铺货详情`,
      }),
    );
  // Applied to lines that change the balance; the others keep the text colour from the styles. An
  // amount of 500 is drawn in the success colour with a plus, and -500 in the danger colour with
  // no sign added here.
  const color = amount > 0 ? Theme.SUCCESS_COLOR : Theme.DANGER_COLOR;
  return (
    <View style={local.box}>
      <Touchable
        accessibilityState={{ expanded: isExpanded }}
        onPress={() => setExpanded(!isExpanded)}
        style={local.line}
      >
        <Glyph name={iconOf(item)} size={22} color={Theme.GRAY_6} />
        <Text numberOfLines={2} style={local.title}>
          {title}
        </Text>
        <Text style={[local.amount, changesBalance(item) && { color }]}>
          {changesBalance(item) && amount > 0 ? '+' : ''}
          {formatPlainMoney(amount)}
        </Text>
        <Glyph name={isExpanded ? 'chevron-up' : 'chevron-down'} size={20} color={Theme.GRAY_5} />
      </Touchable>
      {isExpanded && (
        <View style={local.more}>
          <View style={local.facts}>
            <Text style={[local.text, styles.fill]}>{memo}</Text>
            <View style={local.booked}>
              <Text style={local.text}>入账时间</Text>
              <Text style={local.text}>{Formatter.formatDateTime(created_at)}</Text>
            </View>
          </View>
          {!!purchase_order_no && (
            <Text style={local.text}>
              铺货单号{' '}
              <Text accessibilityRole="link" onPress={openOrder} style={local.link}>
                {purchase_order_no}
              </Text>
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The left padding of `more` starts the details to the right of the icon, which is 22 wide.
 */
const local = StyleSheet.create({
  box: {
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, minHeight: 52 },
  title: { flex: 1, fontSize: 14, fontWeight: '600', color: Theme.TEXT_COLOR },
  amount: { ...styles.number, fontSize: 15, color: Theme.TEXT_COLOR },
  more: { gap: 4, paddingLeft: 30, paddingBottom: Theme.PADDING_MD },
  facts: { flexDirection: 'row', gap: Theme.PADDING_SM },
  booked: { alignItems: 'flex-end' },
  text: { fontSize: 12, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  link: { textDecorationLine: 'underline', color: Theme.PRIMARY_COLOR },
});
