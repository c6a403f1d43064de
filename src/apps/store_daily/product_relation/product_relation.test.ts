/*
 * Browser tests of the product relation mini app against a played host, which answers the app's
 * requests and records them. Two tests feed barcodes through a fake scanner, and the third checks
 * the layout on a small screen. A test sets up its host before it opens the app, then presses
 * buttons by their labels and waits for the texts that should follow.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

/** Plays a phone that scans these codes one after the other. */
function playScanner(...codes: string[]) {
  // Every scan takes one code off the front, so a test must pass at least as many codes as it
  // scans.
  return playHost({
    functions: { scan: async () => ({ text: codes.shift()!, cancelled: false }) },
  });
}

test('each scanned barcode loads the goods that are bought with it, and an invalid one changes nothing', async () => {
  const { requests } = playScanner(
    '6901234500000',
    '690123450001x',
    '6901234500017',
    '6901234500017',
  );
  await openMiniApp('ProductRelationApp');
  await press('扫码');
  await expectText('SKU: 6901234500000');
  await expectText('商品关联度-禾贝文新店');
  await press('扫码');
  await expectText('"690123450001x"不是有效的商品条码');
  await press('知道了');
  await expectText('SKU: 6901234500000');
  await press('扫码');
  await expectText('SKU: 6901234500017');
  // The product on the screen loads again.
  await press('扫码');
  // The filter runs anew at each poll, so late requests count too. Four scans less the invalid one
  // make 3: the bad code asks for nothing, and the repeated code asks again.
  const searches = () => requests.filter(({ path }) => path.includes('detail.json'));
  await expect.poll(searches).toHaveLength(3);
});

test('an unknown barcode shows a message', async () => {
  playScanner('690000000000');
  await openMiniApp('ProductRelationApp');
  await press('扫码');
  await expectText(/^查询不到条码为690000000000的商品/);
  await expect.element(page.getByText('商品基础信息')).not.toBeInTheDocument();
});

test('on a narrow phone the button beside each product is in sight', async () => {
  const { innerWidth, innerHeight } = window;
  // Registered before the size changes, so the old size comes back even if the test fails.
  // Otherwise later tests would run at 320 pixels.
  onTestFinished(() => page.viewport(innerWidth, innerHeight));
  await page.viewport(320, 568);
  playHost();
  await openMiniApp('ProductRelationApp');
  await press('选择品类');
  await press('奶粉');
  await expectText('品类热销TOP20');
  const button = page.getByRole('button', { name: '分析' }).first();
  await expect.poll(() => button.element().getBoundingClientRect().right).toBeLessThan(320);
  await button.click();
  await expectText('商品关联度(30天)TOP10');
});
