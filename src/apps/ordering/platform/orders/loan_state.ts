import dayjs from 'dayjs';
import type { PaymentSummary, RepaymentPlan } from '../order_records';

/** The state of a loan's current instalment. Values that the back-end didn't send are undefined. */
export function loanState(summary: PaymentSummary, plans: RepaymentPlan[], today = dayjs()) {
  const { billed, current_repay_date, last_repay_date } = summary;
  if (!billed) {
    const next = plans.find((plan) => !plan.billed);
    return {
      amount: next?.amount,
      date: next?.last_repay_date,
      billedOn:
        next?.last_repay_date && dayjs(next.last_repay_date).startOf('month').format('YYYY/MM/DD'),
      isRepaid: false,
      isDue: false,
      daysLate: 0,
    };
  }
  // Without its amount an instalment counts as open.
  const due = summary.current_repayment_amount;
  const repaid = summary.current_repaid_amount;
  const plan = plans.find((one) => one.last_repay_date === current_repay_date);
  return {
    amount: due,
    date: current_repay_date || last_repay_date,
    billedOn: undefined,
    isRepaid: due !== undefined && repaid === due,
    isDue: Number(due) > repaid,
    daysLate: plan?.expired ? today.diff(dayjs(current_repay_date), 'day') : 0,
  };
}
