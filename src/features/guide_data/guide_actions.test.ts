import { expect, test } from 'vitest';
import { GuideStoreActions } from './guide_actions';

test('a list is asked for without conditions unless they are given', () => {
  const { MemberAction, OrderAction } = GuideStoreActions;
  expect(MemberAction.loadMembers('/members.json')).toEqual({
    type: 'LOAD_MEMBERS',
    url: '/members.json',
    params: {},
  });
  const user = { id: 1, org: { code: 'HB' } };
  expect(OrderAction.refreshOrders('/orders.json', { state: 1 }, user)).toEqual({
    type: 'REFRESH_ORDERS',
    url: '/orders.json',
    params: { state: 1 },
    user,
    resetParams: false,
  });
});
