/*
 * Works out which instalment of a loan to show, in one shape for both cases. Once there is a bill
 * the summary gives the amounts, and before that the first unbilled plan does.
 */
import dayjs from 'dayjs';
import type { PaymentSummary, RepaymentPlan } from '../order_records';

/** The current instalment of a loan. Values that the back-end didn't send are undefined. */
export const currentInstalment = (
  summary: PaymentSummary,
  instalments: RepaymentPlan[],
  today = dayjs(),
) => (summary.billed ? billedInstalment(summary, instalments, today) : nextInstalment(instalments));

function nextInstalment(instalments: RepaymentPlan[]) {
  // Takes the first match, so the plans must be in order of date. If all are billed, amount and
  // date are undefined.
  const next = instalments.find((instalment) => !instalment.billed);
  const date = next?.last_repay_date;
  return {
    amount: next?.amount,
    date,
    /** The bill comes on the first day of the month. */
    willBeBilledOn: date && dayjs(date).startOf('month').format('YYYY/MM/DD'),
    isRepaid: false,
    isPayable: false,
    daysLate: 0,
  };
}

function billedInstalment(
  summary: PaymentSummary,
  instalments: RepaymentPlan[],
  today: dayjs.Dayjs,
) {
  const { current_repay_date: dueDate, last_repay_date: endOfLoan } = summary;
  const amount = summary.current_repayment_amount;
  const repaidAmount = summary.current_repaid_amount;
  // Matches on the exact date string, and is needed only for its expired flag.
  const instalment = instalments.find((one) => one.last_repay_date === dueDate);
  // Whole days are counted: due on the 10th and seen on the 15th gives 5.
  return {
    amount,
    date: dueDate || endOfLoan,
    willBeBilledOn: undefined,
    isRepaid: amount === repaidAmount,
    isPayable: amount !== undefined && amount > repaidAmount,
    daysLate: instalment?.expired ? today.diff(dayjs(dueDate), 'day') : 0,
  };
}
