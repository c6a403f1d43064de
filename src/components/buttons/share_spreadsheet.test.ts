/*
 * Checks that a failed share shows the reason it was rejected with, and that a share cancelled by
 * the user shows no toast at all.
 */
import { expect, test, vi } from 'vitest';
import { Toast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { shareSpreadsheet } from './share_spreadsheet';

test.each([
  ['用户取消了分享', []],
  ['微信未安装', [['微信未安装']]],
])('%s: shows %j', async (reason, shown) => {
  vi.spyOn(WeChatShare, 'share').mockRejectedValue(reason);
  const fail = vi.spyOn(Toast, 'fail').mockReturnValue();
  await shareSpreadsheet('账单明细.xls', 'https://example.test/bills.xls');
  expect(fail.mock.calls).toEqual(shown);
});
