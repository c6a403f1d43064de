/*
 * Loads the first page of many lists through a real store, removes two rows from the simulated
 * back-end, and loads the next page. The rows shown must still be an unbroken sequence. The lists
 * differ in their query, action and state, so the test brings these into one form first.
 */
import { expect, test } from 'vitest';
import { receipts } from '#apps/cashier/unipay_trade/store/receipts.ts';
import { amountUsedDetailed } from '#apps/finance/credit_lines/store/credit_lines.ts';
import { needMergeMembers } from '#apps/members/member_change/store/member_changes.ts';
import { plusMembers } from '#apps/members/plus_unsubscribe/store/plus_member_lists.ts';
import { refundOrders } from '#apps/ordering/distribution/store/refund_orders.ts';
import { orders } from '#apps/ordering/platform/store/orders.ts';
import { managedTasksPart } from '#apps/sharing/tasks/managed_tasks.ts';
import { listHome } from '#apps/sharing/tasks/staff_tasks.ts';
import { backlog } from '#features/boss_home/todos.ts';
import { distributions } from '#features/purchase_orders/requests.ts';
import type { AnyAction } from '#store/actions.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { paged } from './backend/area.ts';
import { answerWith, playHost } from './testing.tsx';

const partner = { code: 'TP701' };
const staff = { id: 1, retailer: { code: 'hebei001' } };
const going = { staff: staff as never, state: 'going' as const };
const day = '2024-05-01';

// Each row holds the words for the title, the list with its `load`, and the query to send.
test.each([
  ['a distributor reviews', distributions, { scene: 'review', partner, state: 'auditing' }],
  ['a retailer receives', distributions, { scene: 'retailer', orgCode: 'hebei001', state: '' }],
  ['a distributor takes back', refundOrders, { partner, state: 'auditing' }],
  ['a shop orders', orders, { state: 'WAIT_PAY' }],
  ['are to be merged', needMergeMembers, { q: '' }],
  ['wait for the boss', backlog, { user: staff }],
  ['hold PLUS', plusMembers, { keywords: '' }],
  ['are to be repaid', amountUsedDetailed, { org_code: 'hebei001', account_id: 1 }],
  [
    'are to be verified',
    receipts,
    { keywords: '', shopCode: 'S1', receiptType: 'failed', beginDate: day, endDate: day },
  ],
  ['staff are to share', listHome, going],
  ['a boss has given out', { ...managedTasksPart, load: { type: 'LOAD_MANAGE_HOME' } }, going],
])(
  'of those that %s, the next page skips and repeats none that colleagues left',
  async (...given) => {
    const [, list, query] = given;
    const numbers = Array.from({ length: 45 }, (_, index) => index + 1);
    const { backend } = playHost();
    // The handler reads `numbers` anew for each request, so later answers lack the removed rows.
    answerWith(backend, /^GET/, (_, { path }) => {
      const rows = numbers.map((id) => ({ id, trade_no: `${id}`, bank_loan_no: `${id}` }));
      // The base only makes the relative path parseable. The parameters decide which page is cut.
      const asked = new URL(path, 'https://host').searchParams;
      return { status: 200, body: { ...paged(rows, Object.fromEntries(asked)), result: true } };
    });
    const { load, ...part } = list;
    const store = createMiniAppStore({ parts: [part] });
    // The first reducer has to be the one that holds the list.
    const [name] = Object.keys(part.reducers!);
    const slice = () => {
      const held = store.getState()[name!];
      // Some lists keep their records one level deeper, under `going`.
      return held.going ?? held;
    };
    // `load` is either an action creator or a plain object with a type. Both end up as one action.
    const ask = typeof load === 'function' ? (load as (query: object) => AnyAction)(query) : query;
    store.dispatch({ ...ask, type: load.type });
    await expect.poll(() => slice().loaded).toBe(true);
    const size = slice().records.length;
    // Removes 2 and 3. With 20 rows per page, the second page would now start at 23, and 21 and 22
    // would be missing.
    numbers.splice(1, 2);
    // 'LOAD_MANAGE_HOME' becomes 'LOAD_MORE_MANAGE_HOME', for example.
    store.dispatch({ ...ask, type: load.type.replace('LOAD_', 'LOAD_MORE_'), page: 2 });
    const shown = () => slice().records.map((row: any) => Number(row.id));
    // `loadingMore` may still be false before loading starts, so growth is awaited first.
    await expect.poll(() => shown().length).toBeGreaterThan(size);
    await expect.poll(() => slice().loadingMore).toBe(false);
    // Rows 2 and 3 stay in the list, as they were loaded before their removal.
    expect(shown()).toEqual(Array.from({ length: shown().length }, (_, index) => index + 1));
  },
);
