/*
 * Drives the pickers and the help cards through the rendered app, with a played host in place of
 * the back-end. Each test draws a small home screen, dispatches a load, and waits for the store or
 * the page before it clicks. What a click did is then read from the store, from the marked radio
 * of a reopened picker, or from the recorded requests.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Text } from '#components/text/Text.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Id } from '#store/answer.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { DataCard } from './DataHelperModal';
import { guideSelectScene } from './pickers';
import { shopDataPart } from './shop_data';
import { ShopDataActions } from './shop_data_actions';
import { DistrictSelectBar, ShopSelectBar } from './widgets/select_bars';

/**
 * Draws `Home` as the sole initial scene over a fresh store, so tests share no selection. Without
 * `answers`, the data of the played host serve, such as the district 滨江大区.
 */
function open(Home: () => React.ReactNode, answers?: Area) {
  const { requests } = playHost({ answers });
  const store = createMiniAppStore(shopDataPart);
  drawMiniApp(store, [{ key: 'home', screen: Home }]);
  return { ...store, requests };
}

const press = (name: string) => page.getByRole('button', { name }).click();

test('choosing a district selects its entry "all shops", which a picker for a single shop leaves out', async () => {
  // The bars get fixed labels, so the test finds them by the same text whatever the store has
  // selected.
  const { dispatch, getState } = open(() => (
    <>
      <DistrictSelectBar district={{ nickname: '当前分区' }} />
      <ShopSelectBar required shop={{ code: 'S000', nickname: '当前门店' }} />
    </>
  ));
  dispatch(ShopDataActions.ScopeAction.loadScopes('GLOBAL'));
  await expect.poll(() => getState().scopes.loaded).toBe(true);
  await page.getByText('当前分区').click();
  await expect.element(page.getByRole('radio', { checked: true })).toHaveTextContent('全部分区');
  await page.getByRole('radio', { name: '滨江大区' }).click();
  // Choosing a district selects the first entry of its shops, whose name is the district's
  // nickname followed by 全部门店.
  expect(getState().scopes.currentShop.nickname).toBe('滨江大区全部门店');
  await page.getByText('当前门店').click();
  // The district's list still begins with its entry for all shops in the store. The required
  // picker drops it because its code is null, so a real shop comes first.
  await expect.element(page.getByRole('radio').first()).toHaveTextContent('江南店');
});

// With one district, the joined codes of "all districts" equal the code of that district, so codes
// can't tell the two apart. The picker compares ids instead, and the entry for all districts has
// none.
test('with a single district, "all districts" is still a choice of its own', async () => {
  const { dispatch, getState } = open(
    () => <DistrictSelectBar district={{ nickname: '当前分区' }} />,
    {
      'GET /super_data/global/districts.json': () => [{ id: '1', nickname: '城西大区' }],
    },
  );
  dispatch(ShopDataActions.ScopeAction.loadScopes('GLOBAL'));
  await expect.poll(() => getState().scopes.loaded).toBe(true);
  // The first round finds 全部分区 marked and picks the district; the second finds the district
  // marked.
  for (const checked of ['全部分区', '城西大区']) {
    await page.getByText('当前分区').click();
    await expect.element(page.getByRole('radio', { checked: true })).toHaveTextContent(checked);
    await page.getByRole('radio', { name: '城西大区' }).click();
    // Waits until the picker has closed, so the next round clicks the bar and reads the radios of
    // a newly opened picker.
    await expect.element(page.getByText('取消')).not.toBeInTheDocument();
  }
});

test('picking the current guide again calls onChoose again', async () => {
  const picked: (Id | null)[] = [];
  const { dispatch, getState } = open(() => {
    const router = useRouter();
    // The chosen guide lives in the home screen, not in the store, and goes to the picker anew at
    // each opening.
    const [guideId, setGuideId] = useState<Id | null>(null);
    const onChoose = (id: Id | null) => {
      picked.push(id);
      setGuideId(id);
    };
    return (
      <Pressable
        accessibilityRole="button"
        onPress={() =>
          router.open(guideSelectScene, { params: { shopCode: 'S001', guideId, onChoose } })
        }
      >
        <Text>导购</Text>
      </Pressable>
    );
  });
  dispatch(ShopDataActions.GuideAction.loadGuides({ shopCode: 'S001' }));
  await expect.poll(() => getState().guides.guides.S001.loaded).toBe(true);
  const [guide] = getState().guides.guides.S001.records;
  // The first round changes the choice from null to the guide. The second picks the guide that is
  // already marked, which must still reach `onChoose`, hence two equal ids in `picked`.
  for (const checked of ['所有导购', guide.name]) {
    await press('导购');
    await expect.element(page.getByRole('radio', { checked: true })).toHaveTextContent(checked);
    await page.getByRole('radio', { name: guide.name }).click();
    await expect.element(page.getByText('选择导购')).not.toBeInTheDocument();
  }
  expect(picked).toEqual([guide.id, guide.id]);
});

test('the help texts of a card can be loaded again after a failure', async () => {
  // The handler reads this flag at each request, so the same path fails at first and answers once
  // the flag is turned.
  let isDown = true;
  const topic = {
    scene: { column_name: '指标达成' },
    columns: [{ column_name: '销售', memo: '含税' }],
  };
  const { dispatch, requests } = open(
    () => (
      <>
        <DataCard title="指标" helperId="ZBDC" />
        <DataCard title="别的" helperId="X" />
      </>
    ),
    {
      'GET /super_data/global/load_helps.json': () => {
        if (isDown) refuse(500, '统计中');
        return { ZBDC: topic };
      },
    },
  );
  dispatch(ShopDataActions.HelpsAction.loadHelps('VovavIdorereApp'));
  await page.getByRole('button', { name: '数据解读' }).first().click();
  isDown = false;
  await press('重新加载');
  await expect.element(page.getByText('注释: 含税')).toBeVisible();
  // The retry must name the same app as the first load, though the button itself is pressed
  // without any argument.
  expect(requests.map(({ path }) => path.split('app=')[1])).toEqual([
    'VovavIdorereApp',
    'VovavIdorereApp',
  ]);
  await press('关闭');
  // The last card asks for the topic "X", which the answer lacks. A successful load without the
  // topic shows a text of its own, not the failure.
  await page.getByRole('button', { name: '数据解读' }).last().click();
  await expect.element(page.getByText('暂无数据解读')).toBeVisible();
});
