/*
 * Tests the signing of a licence through its screen, and the list's state directly in the store.
 * Both tests build a store that has only the `licenseList` part, so the rest of the mini app isn't
 * needed. `playHost` comes first because the loads need a back-end that answers.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { expectText, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { licenseListScene } from './screens/LicenseListScreen';
import { licenseList } from './store/licenses';

test('the form asks for all fields of an unused licence, and then for a confirmation', async () => {
  playHost();
  drawMiniApp(createMiniAppStore({ parts: [licenseList] }), [licenseListScene]);
  const used = page.getByRole('button', { name: /已使用不可再次使用/ }).first();
  await expect.element(used).toBeDisabled();
  // Used licences are disabled, so this picks the first one that can still be signed.
  await page.getByRole('button', { disabled: false, name: /公司$/ }).first().click();
  await press('确认去签署');
  await expectText('请填写地址');
  await page.getByLabelText('地址').fill('云谷路 88 号');
  await page.getByLabelText('营业执照号').fill('12345678901'); // The field keeps only ten characters.
  await press('确认去签署');
  await expectText('请确认下面信息是否无误');
  // The pattern covers the whole text: eleven digits were typed, and only 1234567890 may remain.
  await expectText(/^1234567890$/);
  await press('需要修改');
  await expect.element(page.getByLabelText('地址')).toHaveValue('云谷路 88 号');
  await press('确认去签署');
  // The same button confirms the fields.
  await press('确认去签署');
  await expectText('确认签署结果');
  await press('我已签署');
  // The form has closed, and the list shows again.
  await expect.element(used).toBeVisible();
});

test('earlier licences show until the new answer comes', async () => {
  playHost();
  const store = createMiniAppStore({ parts: [licenseList] });
  // Reads the state anew at each call; a slice kept in a variable would not show later changes.
  const slice = () => store.getState().licenseList;
  store.dispatch(licenseList.load({ org_code: 'hebei001' }));
  await expect.poll(() => slice().loaded).toBe(true);
  const { records } = slice();
  // With an empty list the comparison below would prove nothing.
  expect(records).not.toHaveLength(0);
  store.dispatch(licenseList.load({ org_code: 'hebei001' }));
  // Checked without waiting, while the second request is still open: `loading` is true and the
  // records of the first answer are still there.
  expect(slice()).toMatchObject({ loading: true, records });
});
