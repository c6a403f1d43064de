/*
 * Checks the payloads that the list actions build when conditions are given and when they are left
 * out.
 */
import { expect, test } from 'vitest';
import { MemberAction, OrderListAction } from './guide_actions';

test('a list is asked for without conditions unless they are given', () => {
  // `toEqual` passes over undefined keys, so the absent `user` need not be listed.
  expect(MemberAction.loadMembers('/members.json')).toEqual({
    type: 'LOAD_MEMBERS',
    url: '/members.json',
    params: {},
  });
  const user = { id: 1, org: { code: 'HB' } };
  expect(OrderListAction.refreshOrders('/orders.json', { state: 1 }, user)).toEqual({
    type: 'REFRESH_ORDERS',
    url: '/orders.json',
    params: { state: 1 },
    user,
    resetParams: false,
  });
});
