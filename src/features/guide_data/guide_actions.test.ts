import { expect, test } from 'vitest';
import { GuideStoreActions } from './guide_actions';

test('a list is asked for without conditions unless they are given', () => {
  const { MemberAction, OrderAction } = GuideStoreActions;
  expect(MemberAction.loadMembers('/members.json')).toEqual({
    type: 'LOAD_MEMBERS',
    url: '/members.json',
    params: {},
  });
  expect(OrderAction.refreshOrders('/orders.json', { state: 1 }, { id: 1 })).toEqual({
    type: 'REFRESH_ORDERS',
    url: '/orders.json',
    params: { state: 1 },
    user: { id: 1 },
    resetParams: false,
  });
});
