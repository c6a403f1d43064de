/*
 * Runs the consent switch in a browser against a played host, once with a refusal and once with
 * two accepted changes.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { clearList, expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

const consent = page.getByRole('switch');

test('after a refused change the switch shows the saved value', async () => {
  playHost({ answers: { 'PUT /retailer/update': () => refuse(403, '仅老板可以授权') } });
  await openMiniApp('PartnerAuthApp');
  await consent.click();
  await expectText('仅老板可以授权');
  await press('确认');
  await expect.element(consent).not.toBeChecked();
});

test('each press on the switch sends one change', async () => {
  const { requests } = playHost();
  await openMiniApp('PartnerAuthApp');
  await expect.element(consent).toBeVisible();
  // Drops the requests made while opening, so that only those caused by the presses are compared.
  clearList(requests);
  await consent.click();
  await expect.element(consent).toBeChecked();
  // The switch is disabled during a save, so the second press has to wait for this.
  await expect.element(consent).toBeEnabled();
  await consent.click();
  await expect.element(consent).not.toBeChecked();
  // Polls, because the last GET may still be on its way. Each save is followed by a reload.
  await expect
    .poll(() => requests.map(({ method }) => method))
    .toEqual(['PUT', 'GET', 'PUT', 'GET']);
  const sent = requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  expect(sent).toEqual(
    [true, false].map((isOn) => ({ retailer: { enable_non_sensitive_data: isOn } })),
  );
});
