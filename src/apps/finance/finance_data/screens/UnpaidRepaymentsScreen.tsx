/*
 * Lists what each legal person still owes and leads from each card to that person's payment
 * instructions. One load supplies both the cards and the totals, which appear in a notice while
 * repayment is closed. Two downloads for the current month sit in a footer outside the loaded
 * part, so they don't depend on the summary having arrived.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { shareSpreadsheet } from '#components/buttons/share_spreadsheet.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { sharePaymentBill } from '#features/finance_data/payment_bill_export.ts';
import { CommerceBackendJavaPath } from '#shell/common/api_paths.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { useRepaymentWindow } from '../repayment_window';
import {
  type LegalPersonRepayment,
  type RepaymentSummary,
  unpaidRepayments,
} from '../store/pay_backs';
import { paymentInstructionsScene } from './PaymentInstructionsScreen';

/** The amounts that the legal persons have to repay. */
export function UnpaidRepaymentsScreen() {
  // The launch data is kept whole because both downloads need more of it than the retailer's code
  // used for the query.
  const launch = useLaunch();
  const [canPay] = useRepaymentWindow();
  // `createPayRecord` names this load among its reloads, so a transfer reported on the
  // instructions screen has these amounts fetched again.
  const summary = useLoaded(unpaidRepayments, { org_code: launch.staff.org.code });
  // The cards stay visible outside the repayment hours, with the notice added above them. A card
  // without an account id is keyed by its position, such as `row 2`, so that React still gets a
  // distinct key. The footer adds the bottom safe area inset to stay clear of the system's home
  // indicator.
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={summary}>
        {(result) => (
          <ScrollView
            style={styles.fill}
            contentContainerStyle={local.content}
            refreshControl={pullToRefresh(summary)}
          >
            {!canPay && <BillingNotice {...result} />}
            {result.details.map((person, index) => (
              <PersonCard
                key={person.financial_credit_account_id ?? `row ${index}`}
                person={person}
              />
            ))}
            {!result.details.length && <Text style={local.empty}>暂无未还金额</Text>}
          </ScrollView>
        )}
      </LoadedView>
      <View style={[local.foot, styles.safeAreaInsetBottom]}>
        <DownloadButton text="下载金融铺货账单明细" onPress={() => shareConsignmentBill(launch)} />
        <DownloadButton
          text="下载聚合支付账单明细"
          onPress={() => sharePaymentBill(launch, thisMonth())}
        />
      </View>
    </View>
  );
}

/**
 * A function and not a constant, so the range is worked out at each press and stays right when the
 * app is open across the end of a month. Both ends are whole days: in a leap year, February runs
 * from day 01 to day 29.
 */
const thisMonth = () => ({
  begin_date: dayjs().startOf('month').format('YYYY-MM-DD'),
  end_date: dayjs().endOf('month').format('YYYY-MM-DD'),
});

/**
 * Builds the address of the spreadsheet for the current month and passes it to the share helper
 * with a file name.
 */
function shareConsignmentBill({ mainHost, staff }: Launch) {
  // The code becomes a single path segment, so reserved characters must be encoded. A code "A/1"
  // turns into "A%2F1" and doesn't add a path level.
  const org = encodeURIComponent(staff.org.code);
  const path = CommerceBackendJavaPath(`/ze3/retailers/${org}/bills/summary/export.xls`);
  // This endpoint gets the month without a separator, unlike the full dates in `thisMonth`.
  const month = dayjs().format('YYYYMM');
  return shareSpreadsheet('金融铺货账单明细.xls', urlAppend(mainHost + path, { month }));
}

/**
 * Gets the whole summary spread as props and picks the two totals. The subtraction is done in fen
 * before formatting: 1,000,000 owed less 250,000 expected today leaves 750,000 fen, or 7,500 yuan.
 * A missing deduction can't spoil it, as the store's default is 0.
 */
const BillingNotice = ({ total_amount, should_deduct_amount }: RepaymentSummary) => (
  <View style={local.notice}>
    <Text style={local.text}>
      未还总金额{formatPlainMoney(total_amount)}元，其中今日聚合到账后将回款
      {formatPlainMoney(should_deduct_amount)}元，
      <Text style={local.owed}>
        剩余待还{formatPlainMoney(total_amount - should_deduct_amount)}
      </Text>
      元，对应的法人明细见下表；
    </Text>
    <Text style={local.text}>每天上午0点至9点为系统出账期，出账期请勿还款</Text>
  </View>
);

/**
 * One card of the list. It takes no part in loading and just hands the account id on to the next
 * scene.
 */
function PersonCard({ person }: { person: LegalPersonRepayment }) {
  const router = useRouter();
  // The account id is renamed to `id` because that is the prop name the instructions screen
  // expects.
  const { borrower_name, need_repay_amount, financial_credit_account_id: id } = person;
  // The link text is the same on each card, so the accessibility label puts the person's name in
  // front of it.
  return (
    <View style={local.person}>
      <Text style={local.name}>{borrower_name}</Text>
      <View style={local.repay}>
        <Text style={local.text}>
          需还金额：<Text style={local.amount}>{formatPlainMoney(need_repay_amount, '￥')}</Text>
        </Text>
        <Touchable
          accessibilityLabel={`${borrower_name}去还款`}
          hitSlop={10}
          onPress={() => router.open(paymentInstructionsScene, { id })}
        >
          <Text style={local.link}>去还款&gt;</Text>
        </Touchable>
      </View>
    </View>
  );
}

/**
 * The caller's props are spread first, so the fixed size, colour and styles below them take
 * precedence. The props type admits just the text and the press handler.
 */
const DownloadButton = (button: { text: string; onPress: () => void }) => (
  <Button
    {...button}
    size="small"
    color={Theme.PRIMARY_COLOR}
    style={local.download}
    textStyle={local.downloadText}
  />
);

/**
 * The usage section of the month figures opens this scene, without parameters, as the retailer
 * comes from the launch data.
 */
export const unpaidRepaymentsScene = scene({
  key: 'payExplain',
  title: '未及时回款明细',
  screen: UnpaidRepaymentsScreen,
});

/**
 * `download` uses `flex: 1`, so the two footer buttons share the row equally whatever the length
 * of their texts.
 */
const local = StyleSheet.create({
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  notice: { gap: 4, padding: Theme.PADDING_MD, borderRadius: 8, backgroundColor: '#FFF8E6' },
  text: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  owed: { color: Theme.DANGER_COLOR },
  person: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  name: { flexShrink: 1, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  repay: { alignItems: 'flex-end', gap: 6 },
  amount: { ...styles.number, fontSize: 16, color: Theme.TEXT_COLOR },
  link: { fontSize: 14, lineHeight: 20, color: Theme.PRIMARY_COLOR },
  empty: { padding: 40, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  foot: { ...styles.bt, flexDirection: 'row', backgroundColor: Theme.WHITE },
  download: { flex: 1, height: 40, margin: Theme.PADDING_SM, paddingHorizontal: 0 },
  downloadText: { fontSize: 13 },
});
