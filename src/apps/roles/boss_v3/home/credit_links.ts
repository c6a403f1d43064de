import { urlAppend } from '#shell/common/url.ts';
import type { FinancialSummary } from '../store/credit_summary';

export const ORDERING_URL = '/rn.html?app=OrderPlatformApp';

/** The link to the ordering platform's guide for applying for a credit or activating it. */
export function creditGuideUrl(summary: FinancialSummary): string | undefined {
  const guideUrl = (code: string, more?: object) =>
    urlAppend(ORDERING_URL, { initialScene: 'guide', code, ...more });
  switch (summary.quota_state) {
    case 'init':
    case 'applying':
      return guideUrl('edushenqing');
    case 'unactivated':
      return guideUrl('edujihuo', {
        financialCreditAccountId: summary.financial_credit_account_id,
        quotaAmount: summary.quota_amount,
      });
    default:
      return undefined;
  }
}
