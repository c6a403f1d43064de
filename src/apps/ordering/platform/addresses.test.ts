/*
 * Checks how delivery addresses are edited, deleted and saved, first on the checkout's screens and
 * then through the store alone. The screen tests open the form of one address, press buttons and
 * read the page or the requests that were sent. The store tests dispatch the actions and compare
 * the answers, the list and the number of loads.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { pressBackKey } from '#host/browser/react_native.ts';
import { expectText, loseAnswers, pauseBetweenPresses, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { dispatchAndWait } from '#store/submit.ts';
import type { Consignee } from './order_records';
import { addresses, addressesPart, deleteAddress, saveAddress } from './store/addresses';
import { button, openCheckout, sentBodies } from './testing';

/**
 * Presses the address on 文新路 in the checkout and then its edit button. The phone field is returned
 * because its absence also tells a test that the form has closed.
 */
async function openAddressForm() {
  const host = playHost();
  await openCheckout();
  await button(/文新路/).click();
  await button(/^编辑.*文新路/).click();
  return { host, phone: page.getByLabelText('手机号') };
}

test('a deleted address disappears from the checkout', async () => {
  const { phone } = await openAddressForm();
  await press('删除');
  await expectText(/是否确认删除该收货地址[\s\S]*文新路/);
  await press('确认');
  await expectText('删除成功');
  await expect.element(phone).not.toBeInTheDocument();
  await pauseBetweenPresses();
  await button('返回').last().click();
  await expect.element(button('提交订单')).toBeVisible();
  await expect.element(page.getByText(/文新路/)).not.toBeInTheDocument();
});

// With 取消 no `PUT` may be sent: `sent[0]` is then undefined, and so is its phone.
test.each([
  ['确认', '13600001111'],
  ['取消', undefined],
])('leaving a changed address asks whether to save it: %s', async (answer, savedPhone) => {
  const { host, phone } = await openAddressForm();
  await phone.fill('13600001111');
  pressBackKey();
  await expectText('是否保存本次修改的信息？');
  await press(answer);
  await expect.element(phone).not.toBeInTheDocument();
  const sent = sentBodies(host, /PUT .*consignees/) as Consignee[];
  expect(sent[0]?.phone).toBe(savedPhone);
});

test.each([
  ['a new address', 'POST /velora/:org/eos/consignees', {}],
  ['a changed address', 'PUT /velora/:org/eos/consignees/:id', { id: 31 }],
])('%s counts as saved even if the answer is empty', async (_, request, saved) => {
  const area = ['330000', '330100', '330106'];
  const address = { ...saved, name: '陈国栋', phone: '13805713507', address: '文新路 18 号', area };
  const { dispatch } = createMiniAppStore({ parts: [addressesPart] });
  // Neither an empty object nor null has a field of the address, so the action's answer has to be
  // what was sent.
  for (const empty of [{}, null]) {
    playHost({ answers: { [request]: () => empty } });
    const { answer } = await dispatchAndWait(dispatch, saveAddress.send(address));
    expect(answer).toEqual(address);
  }
});

test('a success changes the list, which is loaded again only after a failure or without an id', async () => {
  let hasId = true;
  const host = playHost({
    answers: { 'POST /velora/:org/eos/consignees': () => (hasId ? { id: 99 } : {}) },
  });
  const { dispatch, getState } = createMiniAppStore({ parts: [addressesPart] });
  const list = () => getState().addresses.result;
  const loadCount = () => sentBodies(host, /^GET .*consignees/).length;
  const send = (action: { type: string }) =>
    dispatchAndWait(dispatch, action, { endsAtOnce: true });
  // The list has to be there before the changes, which are applied to its three addresses.
  dispatch(addresses.load({}));
  await expect.poll(() => list().length).toBe(3);
  const [first, second, third] = list();

  const changed = { ...second!, name: '沈丽娟' };
  const created = { ...first!, id: undefined, name: '方志远' };
  await send(saveAddress.send(changed));
  await send(saveAddress.send(created));
  await send(deleteAddress.send({ id: third!.id! }));
  // The new address comes first with the id from the answer, the changed one keeps its place after
  // `first`, and the third is gone. The load at the start is still the only one.
  expect(list()).toEqual([{ ...created, id: 99 }, first, changed]);
  expect(loadCount()).toBe(1);

  // Without an id in the answer the new address can't simply be added, so the list is loaded a
  // second time.
  hasId = false;
  await send(saveAddress.send(created));
  await expect.poll(loadCount).toBe(2);
  // From here on a change or deletion gets no answer, and each of the two causes one more load:
  // the third and the fourth.
  loseAnswers(host.backend, /^(PUT|DELETE) /);
  await send(saveAddress.send(changed));
  await expect.poll(loadCount).toBe(3);
  await send(deleteAddress.send({ id: first!.id! }));
  await expect.poll(loadCount).toBe(4);
});
