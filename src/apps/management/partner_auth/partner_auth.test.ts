import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import {
  answerWith,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';

const consent = page.getByRole('switch');

test('the switch shows what the back-end holds after a change that was refused', async () => {
  playHost({ answers: { 'PUT /retailer/update': () => refuse(403, '仅老板可以授权') } });
  await openMiniApp('PartnerAuthApp');
  await consent.click();
  await seen('仅老板可以授权');
  await press('确认');
  await expect.element(consent).not.toBeChecked();
});

test('a change that nobody has heard of isn’t denied by the switch', async () => {
  const comeRound = loseContact(playHost().backend, /^PUT/);
  await openMiniApp('PartnerAuthApp');
  await consent.click();
  await seen(/没有收到结果/);
  await press('确认');
  await expect.element(consent).not.toBeInTheDocument();
  comeRound();
  await press('重新加载');
  await expect.element(consent).toBeChecked();
});

test('the consent is given once, and can be taken back', async () => {
  const { requests } = playHost();
  await openMiniApp('PartnerAuthApp');
  await consent.click();
  await expect.element(consent).toBeChecked();
  await expect.element(consent).toBeEnabled();
  await consent.click();
  await expect.element(consent).not.toBeChecked();
  const sent = requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  expect(sent).toEqual(
    [true, false].map((is) => ({ retailer: { enable_non_sensitive_data: is } })),
  );
});

test('a consent that was given shows, though nothing can be read afterwards', async () => {
  const { backend, requests } = playHost();
  const isSaved = () => requests.some(({ method }) => method === 'PUT');
  answerWith(backend, /^GET/, (ask) => (isSaved() ? lost : ask()));
  await openMiniApp('PartnerAuthApp');
  await consent.click();
  await seen('更新成功');
  await expect.element(consent).toBeEnabled();
  await expect.element(consent).toBeChecked();
});
