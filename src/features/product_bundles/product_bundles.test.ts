/*
 * Runs the bundle code against a played host, without drawing a screen. The first test hands the
 * query one made-up answer and checks the order, the choice, the count and the tip that come out.
 * The second dispatches to a store and follows one slice through a successful load and then a
 * failing one.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { ProductionBundleActions, productionBundle, ServicePackageApi } from './product_bundles';

const packages = 'GET /api/rbj/velora/:org/retailer_subscribe/service_packages';
const notAdvisedTip = '以下产品包对门店规模及商家后台运营管理能力有一定要求，不推荐立即开通';

test('required bundles come first and are chosen, and a tip stands above those not advised', async () => {
  // A bundle of an unknown kind, such as "trial", is left out.
  const kinds = ['disable', 'optional', 'required', 'disable', 'optional', 'trial'];
  // The position in `kinds` becomes the id, so 2 is the required bundle and 5 the unknown kind.
  // All six arrive with `checked: true`, which shows that the received value is replaced. The
  // count '1' and the null list test the conversion of odd answers.
  playHost({
    answers: {
      [packages]: () => [
        {
          id: 1,
          count: 2,
          special_packages: kinds.map((alternative, id) => ({ id, alternative, checked: true })),
        },
        { id: 2, count: '1', special_packages: [{ id: 9, alternative: 'optional' }] },
        { id: 3, count: 1, special_packages: null },
      ],
    },
  });
  expect(await ServicePackageApi.query({ org_code: 'hebei001' })).toMatchObject([
    {
      count: 2,
      choosed: 1,
      special_packages: [
        { id: 2, alternative: 'required', checked: true },
        { id: 1, alternative: 'optional', checked: false },
        { id: 4, alternative: 'optional', checked: false },
        { id: 0, alternative: 'disable', checked: false, tip: notAdvisedTip },
        { id: 3, alternative: 'disable', checked: false },
      ],
    },
    {
      count: 1,
      choosed: 0,
      special_packages: [{ id: 9, alternative: 'optional', checked: false }],
    },
    { count: 1, choosed: 0, special_packages: [] },
  ]);
});

test("the retailer's bundles stay while they load again, and when loading fails", async () => {
  const { backend } = playHost();
  const store = createMiniAppStore(productionBundle);
  const slice = () => store.getState().productionBundle;
  const load = () =>
    store.dispatch(ProductionBundleActions.loadProductionBundle({ org_code: 'hebei001' }));
  load();
  await expect.poll(() => slice().loaded).toBe(true);
  const { result } = slice();
  // With empty lists, bundles that stay could not be told from bundles that were reset.
  expect(result.open).not.toHaveLength(0);
  backend.network = 'fail';
  load();
  expect(slice()).toMatchObject({ loading: true, result });
  await expect.poll(() => slice().error).toBeTruthy();
  expect(slice()).toMatchObject({ loading: false, loaded: true, result });
});
