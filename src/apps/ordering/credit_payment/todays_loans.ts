import AsyncStorage from '@react-native-async-storage/async-storage';
import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import { presentRetailer } from '#shell/present_launch.ts';

// The bank takes a while to answer, and until then what was paid reads unpaid. So the phone remembers what the retailer's
// people have borrowed for today.

interface Loans {
  day: string;
  /** What was paid with them. */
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

/** Stands before the question whether to pay the same again; empty where nothing was borrowed for it today. */
export async function loanWarning(payment: string): Promise<string> {
  const isPaid = (await readLoans()).includes(payment);
  return isPaid ? '今天已付过这笔款，银行可能还在处理。再次付款，可能重复借款。\n' : '';
}
