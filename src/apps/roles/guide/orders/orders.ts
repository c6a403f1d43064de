import { GuideStoreActions } from '../../../../guide/guide_actions';
import type { StorePart } from '../../../../store/create_store';
import { listSlice, recordSlice } from '../../../../store/slices';

const { OrderAction } = GuideStoreActions;

/** The guide's orders of one period. */
export const orders = listSlice(OrderAction, 'Orders', {
  read: ({ result: { records, total } }) => ({ rows: records, total }),
});

export const order = recordSlice(OrderAction, 'Order', { field: 'record', empty: null });

export const ordersPart: StorePart = { reducers: { orders, order }, listeners: [] };
