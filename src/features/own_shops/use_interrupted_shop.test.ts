import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { openMiniApp, playHost, press, seen } from '#host/testing.tsx';

const typed = '早八点把花篮搬进来，再把门口的地垫换成防滑的';

test.each([
  ['ShopMemorandumApp', '新建备忘项', '请输入备忘项内容, 最多100个字...'],
  ['GuideManageApp', '新增导购', '姓名'],
])(
  '%s opens at the shop for which something was being typed when the phone ended it',
  async (app, add, label) => {
    const field = page.getByRole('textbox', { name: label });
    playHost();
    await openMiniApp(app);
    await press('禾贝文新店');
    await page.getByText('禾贝古墩店').click();
    await seen('禾贝古墩店');
    await press(add);
    await field.fill(typed);
    closeMiniApp();
    await openMiniApp(app);
    await seen('禾贝古墩店');
    await press(add);
    await expect.element(field).toHaveValue(typed);
  },
);
