/*
 * Shows the loan behind a paid order: its period and amount, any sum still due from earlier
 * instalments, and the current instalment with its date. currentInstalment works out the values of
 * the instalment from the summary and the plans, and this component only chooses which tag, link
 * or date goes with them. Repaying leads to openBills with the order's credit account, and the
 * full plan opens in a RepaymentPlanPopup held by a ref.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { EosOrder, PaymentSummary } from '../order_records';
import { currentInstalment } from './current_instalment';
import { openBills } from './OrderOperations';
import { RepaymentPlanPopup, type RepaymentPlanPopupRef } from './RepaymentPlanPopup';

/**
 * Writes dates with slashes, the same form that willBeBilledOn already has.
 */
const formatDate = (date?: string) => Formatter.formatDateTime(date, 'YYYY/MM/DD');

interface OrderPaymentInfoProps {
  order: EosOrder;
  summary: PaymentSummary;
}

/** The loan that paid an order, with its current instalment. */
export function OrderPaymentInfo({ order, summary }: OrderPaymentInfoProps) {
  const popup = useRef<RepaymentPlanPopupRef>(null);
  const plans = order.repayment_plans;
  // No date is passed, so the days late are counted from the moment of each render.
  const instalment = currentInstalment(summary, plans);
  // The popup gets its plans when it is shown, not as props. isLoanTaken is true here because the
  // loan already exists, which adds the column of states.
  const showPlans = (title: string) => popup.current?.show({ plans, isLoanTaken: true, title });
  // Used for both the link and the popup it opens, so the two agree. The cell at the top always
  // opens the same popup as 还款计划.
  const plansTitle = instalment.isRepaid ? '还款记录' : '还款计划';
  const earlierDue = summary.legacy_repayment_amount;
  // One element serves two lines, the earlier debt and the current instalment, and both can show
  // it at once.
  const repayLink = <Link text="去还款" onPress={() => openBills(order.credit_account_id)} />;
  // Only an instalment that isn't billed yet has this date. A billed one that is already repaid
  // therefore shows neither a link nor a date on the right.
  const billingDate = !!instalment.willBeBilledOn && (
    <Text style={local.grey}>{instalment.willBeBilledOn}出账</Text>
  );
  const repaidTag = (
    <Tag size="small" type="success">
      本期已还清
    </Tag>
  );
  // Shown only if the instalment isn't repaid, as the repaid tag takes its place. With daysLate at
  // 0 this is false and nothing is drawn.
  const overdueTag = instalment.daysLate > 0 && (
    <Tag size="small" type="danger">
      已逾期{instalment.daysLate}天
    </Tag>
  );
  return (
    <CellGroup inset>
      <Cell
        title={`禾信金分期(${summary.credit_account_name})`}
        label={
          order.is_defer_order
            ? () => (
                <Tag plain round size="small">
                  月结订单
                </Tag>
              )
            : undefined
        }
        value={
          <View style={local.period}>
            <Text style={local.grey}>
              {formatDate(summary.pay_at)}-{formatDate(summary.last_repay_date)}
            </Text>
            <SvgIcon.History size={16} color={Theme.PRIMARY_COLOR} />
          </View>
        }
        onPress={() => showPlans('还款计划')}
      />
      <Line label="分期金额：" text={formatPlainMoney(summary.amount, '￥')} />
      <Line label="分期方案：" text={`${summary.period}期免息`} />
      {earlierDue > 0 && (
        <Line
          label="往期应还："
          text={formatPlainMoney(earlierDue, '￥')}
          color={Theme.IMPORTANT_COLOR}
          right={repayLink}
        />
      )}
      <Line
        label="本期应还："
        text={formatPlainMoney(instalment.amount, '￥')}
        tag={instalment.isRepaid ? repaidTag : overdueTag}
        right={instalment.isPayable ? repayLink : billingDate}
      />
      <Line
        label="本期还款日："
        text={instalment.date || '-'}
        right={<Link text={`查看${plansTitle}`} onPress={() => showPlans(plansTitle)} />}
      />
      <RepaymentPlanPopup ref={popup} />
    </CellGroup>
  );
}

interface LineProps {
  label: string;
  text: string;
  /**
   * Colours only the text. The label keeps its own grey, since the value is a nested Text.
   */
  color?: string;
  tag?: ReactNode;
  right?: ReactNode;
}

/**
 * The right-hand View is drawn even when empty. It grows to fill the line, which pushes a link or
 * date to the far edge.
 */
function Line({ label, text, color = Theme.TEXT_COLOR, tag, right }: LineProps) {
  return (
    <View style={local.line}>
      <Text style={local.text}>
        {label}
        <Text style={{ color }}>{text}</Text>
      </Text>
      {tag}
      <View style={local.right}>{right}</View>
    </View>
  );
}

/**
 * The text is small, so hitSlop lets presses up to 12 points outside it count as well.
 */
const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable hitSlop={12} onPress={onPress}>
    <Text style={local.link}>{text}</Text>
  </Touchable>
);

/**
 * minHeight gives lines without a tag or link the same least height as the others.
 */
const local = StyleSheet.create({
  period: { ...styles.layoutRowEndCenter, gap: Theme.PADDING_XS },
  grey: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  line: {
    ...styles.layoutRowStartCenter,
    flexWrap: 'wrap',
    gap: Theme.PADDING_XS,
    minHeight: 36,
    paddingHorizontal: Theme.CELL_HORIZONTAL_PADDING,
  },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  right: { flexGrow: 1, alignItems: 'flex-end' },
  link: { fontSize: Theme.FONT_SIZE_SM, color: Theme.PRIMARY_COLOR },
});
