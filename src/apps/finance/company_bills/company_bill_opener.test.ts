/*
 * Dispatches each of the two actions that carry a bill and checks which scene the router is asked
 * to open, and with what. The store is a real one with both openers, so the path from action
 * through listener to router is covered.
 */
import { expect, test, vi } from 'vitest';
import { CycleBillStore } from '#apps/finance/cycle_bills/bills.ts';
import {
  OwnerBillDetailAction,
  ownerBillOpener,
} from '#apps/finance/cycle_bills/owner_bill_opener.ts';
import { cycleBill } from '#apps/finance/cycle_bills/records.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { CompanyBillDetailAction, companyBillOpener } from './company_bill_opener';

/**
 * Both actions get the same data. The company's scene receives just the choice, while the owner's
 * also needs the account id, passed as `id`, and the name.
 */
const overviewData = {
  ...cycleBill.read({
    id: 9,
    bill_month: '2026-11-16',
    repay_plans: [{ id: 5, repay_date: '2026-12-05', total_ship_amount: 100 }],
  })!,
  financial_credit_account_id: 7,
  person_name: '陈国栋',
};
/** The month is that of the repayment, not of the bill. */
const choice = { billId: 9, planId: 5, month: '2026-12' };

test.each([
  [
    'setCompanyOverviewData',
    CompanyBillDetailAction.setCompanyOverviewData({ overviewData }),
    'companyBillDetail',
    { choice },
  ],
  [
    'setOwnerOverviewData',
    OwnerBillDetailAction.setOwnerOverviewData({ overviewData }),
    'ownerBillDetail',
    { id: 7, person_name: '陈国栋', choice },
  ],
])('%s opens the bill that it carries', (_, action, key, props) => {
  const store = createMiniAppStore({
    parts: [CycleBillStore, companyBillOpener, ownerBillOpener],
  });
  // The spy replaces `open`, so no screen is really opened and the arguments alone count.
  const open = vi.spyOn(store.router, 'open').mockReturnValue();
  store.dispatch(action);
  expect(open).toHaveBeenCalledWith(expect.objectContaining({ key }), props);
});
