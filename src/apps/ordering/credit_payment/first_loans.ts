import AsyncStorage from '@react-native-async-storage/async-storage';
import type { StepTexts } from './StepGuideMask';

/** The storage key that remembers, for each kind of business, that its first loan was explained. */
const keys: Record<string, string> = {
  partner_purchase: 'firstPartnerPurchaseLoan',
  retailer_sales: 'firstRetailerSalesLoan',
  quota_activation: 'firstQuotaActivationLoan',
  eos_loan: 'firstEosLoan',
};

/** Returns whether a loan is the first of its kind on this phone, and marks the kind as explained. */
export async function markFirstLoan(buzType = ''): Promise<boolean> {
  const key = keys[buzType];
  if (!key || (await AsyncStorage.getItem(key).catch(() => null)) === 'true') return false;
  await AsyncStorage.setItem(key, 'true').catch(() => null);
  return true;
}

/** What is said about the interest if the distributor doesn't pay it, by kind of business. */
const interestTexts: Record<string, string> = {
  retailer_sales: '借款利息由商户按实际用款天数承担',
  quota_activation: '保证金免息，额度激活后即可用于采购',
};

/** The three steps that explain a loan. */
export const loanTexts = (buzType = ''): Required<StepTexts> => ({
  helpContentStep1:
    buzType === 'quota_activation'
      ? '核对法人和保证金金额，点击“立即支付”。'
      : '核对付款法人和采购金额，点击“立即支付”。',
  helpContentStep2: '在银行页面由法人本人核对借款信息，完成验证后提交。',
  helpContentStep3: `银行放款后款项直接付给收款方，${interestTexts[buzType] ?? '贴息期内的利息由经销商承担'}。`,
});
