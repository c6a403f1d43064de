/*
 * Checks the texts, formula and colours of the pop-up that explains a sales figure. `show` draws
 * it, opens it through its ref and waits for its button, so the tests can look at the content at
 * once. They vary the shared `sales` record, and the test of comparison periods also fixes the
 * date.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { drawForRef } from '#components/testing.tsx';
import { Theme } from '#shell/common/theme.ts';
import { type SalesIndicator, SalesIndicatorPopup, type SalesPeriod } from './SalesIndicatorPopup';
import type { StoreSales } from './store_sales';

// Restores the real clock even after a failed test, so a fixed date cannot leak into the next one.
afterEach(() => void vi.useRealTimers());

async function show(indicator: SalesIndicator, time: SalesPeriod, sales: StoreSales) {
  const popup = await drawForRef<PopupRef>((ref) => (
    <SalesIndicatorPopup ref={ref} type={indicator} time={time} result={sales} />
  ));
  popup.show();
  await expect.element(page.getByText('知道了')).toBeVisible();
}

/**
 * The three growth rates are positive, negative and zero, one for each colour. The fractions show
 * the rounding: 12345.6 appears as 12346 and 23.456 as 23.5%.
 */
const sales: StoreSales = {
  total_sales: 12345.6,
  last_sale: 10000,
  compare_sales: 23.456,
  trade_member_num: 8,
  last_trade_member: 10,
  compare_trade_member_num: -20,
  create_member_num: 3,
  last_create_member: 3,
  compare_create_member_num: 0,
  day_type: 'daily',
  day: '15',
  compare_date: '2023-05-01',
  updated_at: '2024-05-15 14:05:00',
};

// Growth is red and a decline green, as is usual in China.
test.each([
  [
    'sales',
    '今日截止14:05门店交易额：12346元',
    '(12346 - 10000) / 10000 = 23.5%',
    Theme.DANGER_COLOR,
  ],
  ['trade_member', '今日截止14:05交易会员数：8', '(8 - 10) / 10 = -20.0%', Theme.SUCCESS_COLOR],
  // This formula alone has no spaces around its slash.
  ['create_member', '今日截止14:05发展新会员数：3', '(3 - 3)/3 = 0.0%', Theme.CAPTION_TEXT_COLOR],
] as const)(
  'the growth of %s is shown with its formula',
  async (indicator, figure, formula, color) => {
    await show(indicator, 'today', sales);
    await expect.element(page.getByText(figure)).toBeVisible();
    await expect.element(page.getByText(formula)).toBeVisible();
    // The pattern matches a text that is nothing but a percentage, which picks the coloured rate
    // and not the whole formula around it.
    await expect.element(page.getByText(/^-?[\d.]+%$/)).toHaveStyle({ color });
  },
);

// The clock stands at Wednesday, 15 May 2024, hence 上周三 for today and 上周二 for yesterday. 去年05月01日
// comes from `compare_date` instead, and the 15 in 1-15日 from `day`.
test.each([
  ['weekly', 'today', '上周三截止14:05门店交易额'],
  ['weekly', 'yesterday', '上周二全天门店交易额'],
  ['holiday', 'today', '去年05月01日截止14:05门店交易额'],
  ['member_day', 'yesterday', '上月会员日全天门店交易额'],
  ['weekly', 'current_month', '上月1-15日门店交易额'],
  ['monthly', 'current_month', '上月04月1-15日门店交易额'],
  ['yearly', 'current_month', '去年05月1-15日门店交易额'],
  // Here the earlier figure has no label.
  ['yearly', 'today', ''],
  ['', 'current_month', ''],
] as const)(
  'with %s comparisons, the figure of %s is compared with "%s"',
  async (day_type, time, basis) => {
    // A Wednesday.
    vi.useFakeTimers({
      toFake: ['Date'],
      shouldAdvanceTime: true,
      now: new Date('2024-05-15T16:00:00'),
    });
    await show('sales', time, { ...sales, day_type });
    await expect.element(page.getByText(`${basis}：10000元`, { exact: true })).toBeVisible();
  },
);

// 0.2 is not zero but is shown as 0, so the formula would appear to divide by zero. A missing
// figure counts as 0 too.
test.each([
  ['sales', { last_sale: 0.2 }, '昨天截止14:05门店交易额：0元'],
  ['trade_member', { last_trade_member: undefined }, '昨天截止14:05交易会员数：0'],
] as const)(
  'no growth is shown if the earlier figure of %s is missing or rounds to 0',
  async (indicator, earlier, compared) => {
    await show(indicator, 'today', { ...sales, ...earlier });
    await expect.element(page.getByText(compared, { exact: true })).toBeVisible();
    // The earlier figure is awaited first, so the growth is not missing merely because the pop-up
    // has yet to be drawn.
    await expect.element(page.getByText(/环比增长率/)).not.toBeInTheDocument();
  },
);

test('the button at the bottom closes the popup', async () => {
  await show('sales', 'today', sales);
  await page.getByText('知道了').click();
  await expect.element(page.getByText('知道了')).not.toBeInTheDocument();
});
