/*
 * Tests the backend mostly by agreement: figures that are reached by different requests, or before
 * and after a change, must match. Tests that send requests create their own backends, so a moved
 * guide or a merged card doesn't affect the next test. Where answers of separate backends are
 * compared, the tests rely on each backend starting with the same data.
 */
import { expect, test } from 'vitest';
import { contestOf, rankingOf } from './contests.ts';
import { day, month } from './dates.ts';
import { areas, type Backend, createBackend } from './index.ts';

test('each request is answered by one area only', () => {
  // Parameter names are blanked, so `/guides/:id` and `/guides/:guide` both become `/guides/:` and
  // count as one route. The method is part of the key, so GET and PUT on the same path don't
  // clash.
  const routes = areas.flatMap((area) => Object.keys(area).map((key) => key.replace(/:\w+/g, ':')));
  // A key is a repetition if its first position isn't its own. Comparing with an empty list makes
  // a failure print the repeated routes.
  expect(routes.filter((route, index) => routes.indexOf(route) !== index)).toEqual([]);
});

test('a guide and the shop keeper see the same sales', async () => {
  // Each call signs in to a new backend, so nothing that one user's request creates can help the
  // other's to agree.
  const get = async (user: string, path: string): Promise<any> =>
    (await createBackend({ user }).request({ method: 'GET', path })).body;
  const { staff } = createBackend({ user: 'guide' }).user;
  const ranking = await get('keeper', `/super_data/global/guides_sales.json?date=${month(-1)}`);
  const { total_sales } = ranking.items.find((row: any) => row.user_no === staff.no);
  const own = await get('guide', '/api/rodoz_areru/statistics_page');
  // Sums of fractions can differ in their last digits, so a difference below 0.005 is accepted.
  expect(own.SY_XSE).toBeCloseTo(total_sales);
  // Two zeros would agree as well, without proving anything.
  expect(total_sales).toBeGreaterThan(0);
});

test('the results of a shop stay when a guide moves to another shop with his members', async () => {
  const resultsOf = async (backend: Backend) => {
    const get = async (path: string): Promise<any> =>
      (await backend.request({ method: 'GET', path: `/super_data/global/${path}` })).body;
    const guides = await get(`guides_sales.json?shop_codes=S002&date=${month(-1)}`);
    const shop = await get('total_sales.json?shop_codes=S002&date=current_month');
    // This contest has no category, so its ranking counts recruited members instead of sales.
    // Level 1 ranks the shops.
    const newMemberContest = contestOf(6102);
    const rankedShops = rankingOf(backend.db, newMemberContest, 1);
    return [guides, shop.create_member_num, shop.last_create_member, rankedShops];
  };
  const backend = createBackend();
  const { id } = backend.db.world.guides.findLast(({ shop_id }) => shop_id === 102)!;
  const path = `/guides/${id}/change_shop`;
  const { status } = await backend.request({ method: 'PUT', path, body: { shop_id: 103 } });
  // A refused move would change nothing, and the comparison below would pass without testing the
  // move.
  expect(status).toBe(200);
  // A backend without the move supplies the expected results. The other one is asked for its
  // results only after the move, so sales and goals that are created on first reading must still
  // go to the former shop.
  expect(await resultsOf(backend)).toEqual(await resultsOf(createBackend()));
});

/** Asks a new back-end for figures of the shops. */
const getFigures = async (path: string): Promise<any> =>
  (await createBackend().request({ method: 'GET', path: `/super_data/global/${path}.json` })).body;

test('shops with higher sales have a higher score', async () => {
  const shops = await getFigures(`${month(-1)}/shops_sales`);
  // Sorting works in place, so both orders are made from copies.
  const bySales = [...shops].sort((one, other) => other.total_sales - one.total_sales);
  // Sorting is stable: shops with equal scores keep the order of the response, so a tie passes
  // only if that order also fits their sales.
  expect([...shops].sort((one, other) => other.score - one.score)).toEqual(bySales);
});

test('the categories have different profit rates', async () => {
  const categories = await getFigures(`${month(-1)}/category_sales_with_stock`);
  // Rates are compared as rounded texts, so 0.213 and 0.214 count as one. At least four different
  // rates are needed.
  expect(new Set(categories.map((row: any) => row.profit_rate.toFixed(2))).size).toBeGreaterThan(3);
});

test('the lists of slow and of popular products agree on the sold quantities', async () => {
  const categories = await getFigures('standard_categories');
  const productsOf = async (list: string) => {
    const lists = categories.map(({ code }: any) => getFigures(`${code}/${list}`));
    return (await Promise.all(lists)).flat();
  };
  const slow = await productsOf('slow_sales');
  const popular = await productsOf('hot_sales');
  const sold = new Map(popular.map(({ code, total_quantity }) => [code, total_quantity]));
  // With no slow products the loop below would check nothing and pass.
  expect(slow.length).toBeGreaterThan(0);
  // A slow product that is missing from the popular list must have sold nothing, hence the 0.
  for (const { code, ss_product_num } of slow) expect(ss_product_num).toBe(sold.get(code) ?? 0);
});

test('the order and the PLUS membership of merged cards are found by the phone of the remaining card', async () => {
  const backend = createBackend();
  const ask = async (method: string, path: string, body?: unknown): Promise<any> =>
    (await backend.request({ method, path, body })).body;
  const findOrder = async (codeOrPhone: string) => {
    const query = `type=proof&multiple_retailer=1&code=${codeOrPhone}`;
    return (await ask('GET', `/coupons/coupon_info.json?${query}`)).records[0];
  };
  const findMembership = async (phone: string) =>
    (await ask('GET', `/plus_member/member_info.json?keywords=${phone}`)).items[0];

  const { members } = backend.db.world;
  const order = await findOrder('TH30001');
  const buyer = members.find(({ phone }) => phone === order.phone)!;
  const others = members.filter((member) => member !== buyer);
  // This card belongs to neither the buyer nor the PLUS member, so its phone can lead to their
  // order and membership only through the merge.
  const remaining = others.find(({ level }) => level === '普通会员')!;
  const plusMember = others.find(({ level }) => level === '金卡会员')!;
  // Read before the merge, so that the end of the test can tell the same membership from another
  // one.
  const { id } = await findMembership(plusMember.phone);
  const cards = [remaining, buyer, plusMember].map(({ id, phone }) => ({
    member_no: String(id),
    phone,
  }));
  const detail = { type: 'combine', params: { members: cards, retain: cards[0] } };
  await ask('POST', '/user_changes.json', { detail });
  const { phone } = remaining;
  expect(await findOrder(phone)).toMatchObject({ id: order.id, phone });
  expect(await findMembership(phone)).toMatchObject({ id, phone });
});

test('a new share task reminds only the staff of its shops, until they share it', async () => {
  const backend = createBackend();
  const ask = async (method: string, path: string, body?: unknown): Promise<any> =>
    (await backend.request({ method, path: `/api/vireon/hebei001/share/${path}`, body })).body;
  const boss = backend.user;
  // The test needs this guide to work in another shop than the boss, whose shop is the task's only
  // target.
  const guideOfOtherShop = backend.db.world.guides.at(-1)!;
  const task = {
    name: '圣诞派对',
    begin_date: day(),
    end_date: day(7),
    alert: true,
    execute: true,
    share_text: '来玩',
    share_params_type: 'image',
    share_params: { images: [] },
    target_type: 'shop_staffs',
    targets: { shop_ids: [boss.staff.shop_id] },
    reward_config: {},
  };
  const { id } = await ask('POST', 'tasks.json', { task });
  // Looks for the new task by its id, as the lists may hold other tasks too.
  const findTask = ({ items }: { items: { id: number }[] }) => items.find((one) => one.id === id);
  expect(findTask(await ask('GET', 'tasks.json?state=going'))).toMatchObject({
    shared_staffs_num: 0,
    shared_num: 0,
  });
  const findReminder = async () =>
    findTask(await ask('GET', 'staff_tasks.json?state=going&alert=true'));
  expect(await findReminder()).toBeTruthy();
  // Only the staff member is replaced. The role and the backend with its new task stay, so the
  // shop makes the difference.
  backend.user = { ...boss, staff: guideOfOtherShop };
  expect(await findReminder()).toBeUndefined();
  // The boss has to return before sharing, because the reminder was already absent for the other
  // guide.
  backend.user = boss;
  await ask('POST', `staff_tasks/${id}/share.json`);
  expect(await findReminder()).toBeUndefined();
});

test('a gift that was received is listed as received, not as paid', async () => {
  const backend = createBackend();
  const ask = async (method: string, path: string): Promise<any> =>
    (await backend.request({ method, path })).body;
  const { org, staff } = backend.db.world;
  const todos = `/api/rbj/v2/retailers/${org.code}/staffs/${staff[0]!.id}/todos`;
  // Takes the first gift among at most 100 records. Without one the result is undefined, and
  // reading its properties fails the test.
  const findGift = async (path: string) =>
    (await ask('GET', `${path}?catalog=purchase_order&limit=100`)).records.find(
      ({ properties }: any) => properties.purchase_type === 'gift',
    );
  const { properties } = await findGift(todos);
  const orders = `/cbj/api/commerce_backend/retailers/${org.code}/purchase_orders`;
  await ask('PUT', `${orders}/${properties.purchase_order_id}/confirm_receipt.json`);
  expect((await findGift(`${todos}/histories.json`)).content).toMatch(/赠品已收货$/);
});
