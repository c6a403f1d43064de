/*
 * Joins the loaded orders, the actions that save them and the listener for paid orders into one
 * store part.
 */
import type { StorePart } from '#store/create_store.ts';
import { createOrder } from './new_order';
import { changeAmount } from './order_amounts';
import { operateOrder, watchReloadPaidOrder } from './order_operations';
import { loadedOrdersPart } from './orders';

export const ordersPart: StorePart = {
  parts: [loadedOrdersPart, operateOrder, changeAmount, createOrder],
  listeners: [watchReloadPaidOrder],
};
