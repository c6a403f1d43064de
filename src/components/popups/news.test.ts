import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openMiniApp, playHost, seen } from '#host/testing.tsx';
import { tellNews } from './news';

test('of two payments that end at the same moment both are told', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  await seen('收银门店');
  tellNews('之前的¥12.50收款成功');
  tellNews('之前的¥66.00收款失败');
  await expect.element(page.getByRole('alert')).toHaveTextContent(/12.50收款成功\s*之前的¥66.00/);
});
