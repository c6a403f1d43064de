/*
 * Lists the monthly statements of an account under a heading for each year and opens the detail
 * scene for the month that is pressed. `useAccountOwner` tells whose account it is, and
 * `useLoaded` gives the list its store for that owner. `GroupedList` receives `yearOf` for the
 * headings and `ServiceFeeBillRow` for the items.
 */
import { StyleSheet, View } from 'react-native';
import { GroupedList } from '#apps/finance/GroupedList.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { periodOf } from '../period';
import { feeBills, type ServiceFeeBill } from '../store/service_fees';
import { useAccountOwner } from '../use_account_owner';
import { serviceFeeDetailScene } from './ServiceFeeDetailScreen';

/**
 * "2024-05" gives "2024年". An item without a month gets an empty heading, in line with the row,
 * which draws nothing for it.
 */
const yearOf = ({ bill_month }: ServiceFeeBill) =>
  bill_month ? `${bill_month.slice(0, 4)}年` : '';

/** The statements of the account, month by month. */
export const ServiceFeeBillsScreen = () => (
  <GroupedList
    store={useLoaded(feeBills, useAccountOwner())}
    headingOf={yearOf}
    itemView={ServiceFeeBillRow}
  />
);

/**
 * The title shows the month without a leading zero: "2024-05" is cut to "05", and `Number` makes
 * it 5.
 */
function ServiceFeeBillRow({ item }: { item: ServiceFeeBill }) {
  const router = useRouter();
  const { bill_month, total_deposit, total_paid, total_balance, fake: isPlaceholder } = item;
  // A placeholder has no statement to open, and cutting a missing month further down would throw.
  // The return stands after `useRouter` because hooks have to run in the same order on each
  // render.
  if (isPlaceholder || !bill_month) return null;
  // Month and day are enough here, as the year stands in the heading.
  const lastDay = Formatter.formatDateTime(periodOf(bill_month).end_date, 'MM/DD');
  return (
    <Touchable onPress={() => router.open(serviceFeeDetailScene, { bill_month })} style={local.row}>
      <View style={local.month}>
        <Text style={local.title}>{Number(bill_month.slice(5, 7))}月账单</Text>
        <Text style={local.caption}>截止到{lastDay}</Text>
      </View>
      <View style={local.amounts}>
        <Text style={local.text}>入:{formatPlainMoney(total_deposit)}</Text>
        <Text style={local.text}>出:{formatPlainMoney(total_paid)}</Text>
        <Text style={local.text}>余:{formatPlainMoney(total_balance)}</Text>
      </View>
      <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
    </Touchable>
  );
}

/**
 * Opened without parameters: the screen finds the account through `useAccountOwner`.
 */
export const serviceFeeBillsScene = scene({
  key: 'bill',
  title: '平台账户对账单',
  screen: ServiceFeeBillsScreen,
});

/**
 * The month takes the free width, and the three amounts are aligned to the right so that their
 * ends line up.
 */
const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  month: { flex: 1 },
  title: { fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  amounts: { alignItems: 'flex-end' },
  text: { ...styles.number, fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
});
