import AsyncStorage from '@react-native-async-storage/async-storage';
import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import { presentRetailer } from '#shell/present_launch.ts';

// The bank takes a while to confirm a loan, and until then its payment reads unpaid. So the phone remembers which
// payments the retailer's people have made by loan today.

interface Loans {
  day: string;
  /** The payments that were made by loan. */
  payments: string[];
}

const keyOf = () => `todays_loans/${presentRetailer()}`;
const today = () => Formatter.formatDay(new Date());

async function readLoans(): Promise<string[]> {
  const text = await AsyncStorage.getItem(keyOf()).catch(noop);
  const loans: Loans | undefined = text ? JSON.parse(text) : undefined;
  return loans?.day === today() ? loans.payments : [];
}

export async function noteLoan(payment: string) {
  const loans: Loans = { day: today(), payments: [...(await readLoans()), payment] };
  await AsyncStorage.setItem(keyOf(), JSON.stringify(loans)).catch(noop);
}

/** Warns before the same payment is made again on that day; otherwise empty. */
export async function loanWarning(payment: string): Promise<string> {
  const isPaid = (await readLoans()).includes(payment);
  return isPaid ? '今天已付过这笔款，银行可能还在处理。再次付款，可能重复借款。\n' : '';
}
