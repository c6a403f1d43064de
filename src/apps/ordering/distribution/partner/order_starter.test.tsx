/*
 * Drives the `OrderStarter` of a distributor's home through its ref, in a drawn mini app with a
 * played host. The scenes that a choice leads to are replaced by plain texts of the scene's key
 * and the retailer's name, so one expected text proves both that the right scene was opened and
 * that the chosen retailer was handed to it.
 */
import { createRef } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { launchProps } from '#host/modules/launch.ts';
import { expectText, pauseBetweenPresses, playHost, press } from '#host/testing.tsx';
import { distributionHomeScene } from '../screens/DistributionHomeScreen';
import { distributionPart } from '../store/distribution_part';
import type { OrderStarterRef } from './OrderStarter';

/** Opens a distributor's home. The result is the ref of its `OrderStarter`. */
async function openHome(partner: { properties: object | null }) {
  // The handler returns the caller's own object at each request, so a test can change what the
  // back-end answers by changing that object later.
  playHost({
    hostApp: 'corvan',
    answers: { 'GET /cbj/api/commerce_backend/partners/:id.json': () => partner },
  });
  const starter = createRef<OrderStarterRef>();
  const orderForm = (key: string) => ({
    key,
    screen: ({ retailer }: { retailer: { name: string } }) => (
      <Text>{`${key} ${retailer.name}`}</Text>
    ),
  });
  const App = miniApp({
    parts: [distributionPart],
    scenes: [
      { ...distributionHomeScene, props: { scene: 'distribution', starter } },
      orderForm('distribution_gift'),
      orderForm('refund_flush_all'),
    ],
  });
  draw(<App {...launchProps({ platform: 'android', hostApp: 'corvan' })} />);
  // Waits until the home is on screen. Before that the ref may still be null, and
  // `starter.current?.` would then silently do nothing.
  await expectText('全部商户');
  return starter;
}

test('a new order asks for its kind and retailer, unless the platform forbids the distributor to place goods', async () => {
  const partner: { properties: object | null } = { properties: { disable_purchase: true } };
  const starter = await openHome(partner);
  starter.current?.startOrder();
  // The message must end in a name and a mobile number of eleven digits, a 1 followed by ten more.
  await expectText(/^平台禁止了您的铺货业务，您可联系您的大客户经理（.+ - 1\d{10}）重新开通$/);
  await press('知道了');
  // Closing the alert must not let the order go on to the choice of its kind.
  await expect.element(page.getByText('选择铺货方式')).not.toBeInTheDocument();

  // Lifts the ban in the object that the host answers with. The second start succeeds only if the
  // distributor is requested again instead of being remembered from the first.
  partner.properties = null;
  await pauseBetweenPresses();
  starter.current?.startOrder();
  await expectText('选择铺货方式');
  await press(/^赠品铺货/);
  await expectText(/^若商户存在回款风险/);
  // This retailer is listed but can't be chosen for a gift order.
  await expect.element(page.getByRole('radio', { name: /青藤贝/ })).toBeDisabled();
  await page.getByText('小禾苗母婴生活馆(沈丽娟)').click();
  await expectText('distribution_gift 小禾苗母婴生活馆');
});

test('a return asks for its kind and retailer', async () => {
  const starter = await openHome({ properties: null });
  starter.current?.startReturn();
  await expectText('选择清场方式');
  // A return of several orders can't be started here.
  await expect.element(page.getByText('批量退货')).not.toBeInTheDocument();
  await press(/^整单清场/);
  await page.getByText('小禾苗母婴生活馆(沈丽娟)').click();
  await expectText('refund_flush_all 小禾苗母婴生活馆');
});
