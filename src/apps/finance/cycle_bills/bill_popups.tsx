/*
 * Describes a line of a bill in a popup, either by the texts of a repayment or by the facts of a
 * loan's order. The opener passes the content to `show` through a ref, and a shared frame draws it
 * in a scrolling box above a close button. The facts of a loan are first built as a table of
 * label, value and condition, and rows whose condition is false are dropped before drawing.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import type { LoanOrder } from './records';

interface Repayment {
  title?: string;
  description?: string;
  /**
   * Loaded before the popup is opened. With an empty array, only the title and description appear.
   */
  details: { repay_description: string }[];
}
export type RepaymentPopupRef = SubjectPopupRef<Repayment>;

export function RepaymentPopup({ ref }: { ref: Ref<RepaymentPopupRef> }) {
  return (
    <ContentPopup<Repayment> ref={ref}>
      {({ title, description, details }) => (
        <>
          <Text accessibilityRole="header" style={local.title}>
            {title}
          </Text>
          {!!description && <Text style={local.text}>{description}</Text>}
          {details.map(({ repay_description }, index) => (
            <Text key={index} style={local.text}>
              {repay_description}
            </Text>
          ))}
        </>
      )}
    </ContentPopup>
  );
}

interface Loan {
  order: LoanOrder;
  /** The `type` of the bill line. */
  type: string;
}
export type LoanPopupRef = SubjectPopupRef<Loan>;

/** Describes the loan and its order. */
export function LoanPopup({ ref }: { ref: Ref<LoanPopupRef> }) {
  // The labels serve as keys, so `describeLoan` must not use one twice. The plan list is drawn
  // only for `staging_cycle`, and a plan without an estimated date reads 历史已出账 before its amount.
  return (
    <ContentPopup<Loan> ref={ref}>
      {({ order, type }) => (
        <>
          {describeLoan(order, type).map(([label, value]) => (
            <Text key={label} style={local.text}>
              {label}
              {value}
            </Text>
          ))}
          {order.repayment_type === 'staging_cycle' && (
            <View>
              <Text style={local.text}>还款计划：</Text>
              <View style={local.plans}>
                {order.repay_plans.map(({ estimated_repay_date, amount }, index) => (
                  <Text key={index} style={local.text}>
                    {estimated_repay_date || '历史已出账'} {formatPlainMoney(amount, '￥')}
                  </Text>
                ))}
              </View>
            </View>
          )}
        </>
      )}
    </ContentPopup>
  );
}

/**
 * Looked up by `buz_type`. A type without an entry is called 流转金, so a new type needs an entry
 * here to get its own name.
 */
const businessNames: Record<string, string> = {
  eos: '采货台',
  eos_loan: '采货台',
  quota_activation: '额度激活保证金',
};
/** Who pays the interest, by `buz_type`. */
const interestPayers: Record<string, string> = {
  retailer_sales: '商户付息',
  quota_activation: '平台贴息',
};

/** Describes how a loan is repaid: after each sale, when it is due, or in instalments. */
function repaymentMode({ repayment_type, staging }: LoanOrder, type: string): string {
  // Checked first, so this repayment type wins even on a `refund_shipment` line.
  if (repayment_type === 'real_time_settlement') return '实销实结';
  // The type of the line can decide this alone: a `refund_shipment` line reads 到期退还 even if its
  // order is repaid in instalments.
  if (repayment_type === 'due_shipment' || type === 'refund_shipment') return '到期退还';
  // The remaining repayment types end here. A `staging` of 3 gives 分3期还款, and a missing one gives
  // 分-期还款.
  return `分${staging ?? '-'}期还款`;
}

function describeLoan(order: LoanOrder, type: string) {
  const { buz_type, real_partner, refunded_amount } = order;
  const isPlatformOrder = buz_type === 'eos' || buz_type === 'eos_loan';
  // A deposit has no rows for the billed and repaid amounts.
  const isDeposit = buz_type === 'quota_activation';
  // What was settled by returning goods counts as billed and repaid.
  const withRefund = (amount: number) => formatPlainMoney(amount + refunded_amount, '￥');
  // The third entry says whether the row is shown, and leaving it out means yes. The values are
  // computed even for hidden rows, so `confirm_receipt_at` may be empty but must be a string; its
  // first 10 characters are kept as the date. For the last two rows, a charge of 5000 with 1000
  // refunded is formatted as 6000.
  const lines: [label: string, value?: string, isShown?: boolean][] = [
    ['业务类型：', businessNames[buz_type] ?? '流转金'],
    ['经销商：', real_partner?.company, !!real_partner],
    ['铺货单号：', order.code],
    ['采货台单号：', order.source_code, isPlatformOrder],
    ['借款日期：', order.confirm_receipt_at.slice(0, 10), !!order.confirm_receipt_at],
    ['借款金额：', formatPlainMoney(order.amount, '￥')],
    ['借款人：', order.person_names],
    ['出账方式：', repaymentMode(order, type), !!order.repayment_type],
    ['付息方式：', interestPayers[buz_type] ?? '经销商贴息'],
    ['已出账金额：', withRefund(order.charge_retailer_amount), !isDeposit],
    ['已还款金额：', withRefund(order.charged_retailer_amount), !isDeposit],
  ];
  // The default replaces only undefined, so an explicit false hides the row. The value isn't
  // tested: a partner without a company name still leaves its label on screen.
  return lines.filter(([, , isShown = true]) => isShown);
}

/** A popup with a button to close it. `children` draws the content that was passed to `show`. */
function ContentPopup<Content>({
  ref,
  children,
}: {
  ref: Ref<SubjectPopupRef<Content>>;
  children: (content: Content) => ReactNode;
}) {
  // Two refs are at work: the caller's `ref` takes the content through `show`, while `popup`
  // controls the frame itself and lets the button hide it.
  const [content, popup] = usePopupSubject<Content, LegacyPopupRef>(ref);
  // The hook follows rotation and resizing. In a window 800 high, the content may grow to 480
  // before it scrolls.
  const { height } = useWindowDimensions();
  // `children` runs only once there is content, so the popups above can destructure it directly.
  return (
    <LegacyPopup ref={popup} popupStyle={local.box}>
      <ScrollView style={{ maxHeight: height * 0.6 }} contentContainerStyle={local.content}>
        {content !== undefined && children(content)}
      </ScrollView>
      <Button
        text="关闭"
        color="rgba(81, 126, 255, 0.08)"
        textColor={Theme.CORVAN_DEPUTY_COLOR}
        round
        size="small"
        style={local.close}
        onPress={() => popup.current?.hide()}
      />
    </LegacyPopup>
  );
}

const local = StyleSheet.create({
  box: { width: 310, padding: Theme.PADDING_LG },
  content: { gap: 6 },
  title: {
    marginBottom: 4,
    fontSize: 16,
    fontWeight: '600',
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  text: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  plans: {
    marginTop: 4,
    padding: Theme.PADDING_SM,
    borderRadius: 4,
    backgroundColor: Theme.GRAY_1,
  },
  close: { alignSelf: 'center', marginTop: Theme.PADDING_LG, paddingHorizontal: 40 },
});
