import { urlAppend } from '#shell/common/url.ts';

interface CreditQuery {
  org_code: string;
  /** Whether the page is for the bank's yearly check. */
  is_annual_verification?: true;
}

/**
 * The address of the bank's page for a legal person's credit. The page expects the name as it is written, so only the
 * characters that would cut it off are encoded.
 */
export function bankCreditPage(query: CreditQuery, owner_name: string): string {
  const address = urlAppend('/api/finance_account_dwm/api/dwm/dwm_credit', query);
  const name = owner_name.replace(/[&#]/g, encodeURIComponent);
  return urlAppend(`${address}&owner_name=${name}`, { showNavBar: true, banCrossWalk: true });
}
