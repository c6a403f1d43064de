/*
 * Checks the drawing of single task items. `drawItem` puts a `StepItem` into a mini app as its
 * only scene, on a played host, so a test needs to give only the fields of its item type. The
 * tests then look at the texts on the page or at the calls that reached the host.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import type { TaskItemType } from '#features/routine_tasks/task_record.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { launchProps } from '#host/modules/launch.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import { tasksPart } from '../tasks_part';
import type { TaskItemProps } from './ItemCard';
import { StepItem } from './StepItem';

/**
 * The cast goes through `unknown` because the task and the item hold only a few of their fields.
 * `fields` is spread last, so a test can also replace the defaults. The returned host records its
 * calls, such as copying a text.
 */
function drawItem(type: TaskItemType, fields: object) {
  const host = playHost();
  const item = { id: 1, name: '任务项', state: 'finished', type, ...fields };
  const shop = { id: 7, code: 'S7', nickname: '古墩店' };
  const props = { task: { id: 5, shop }, item, shop, role: 'shopkeeper' };
  const screen = () => <StepItem {...(props as unknown as TaskItemProps)} />;
  const App = miniApp({ parts: [tasksPart], scenes: [{ key: 'item', screen }] });
  draw(<App {...launchProps({ platform: 'android', hostApp: 'velora' })} />);
  return host;
}

/**
 * Seven guides are one more than the folded table shows. Their results 0 to 6 add up to 21.
 */
const guides = Array.from({ length: 7 }, (_, index) => ({
  guide_name: `导购${index + 1}`,
  target: 10,
  current: index,
  rate_of_process: index / 10,
}));
/**
 * 99 and 0.5 differ from what the guides add up to, so the page reveals which source was used.
 */
const tab = { target: 84, current: 99, rate_of_process: 0.5, guide_datas: guides };

test('the tab for new members adds up the results of all guides, and lists the first six', async () => {
  const items = [{ ...tab, code: 'create_member_num', name: '新会员', format: 'person' }];
  drawItem('target_statistics', { targets: [{ profit_flag: 0, items }] });
  // The guides have 0 to 6 new members, together 21 of the target 84. The shop's own 99 and 50% don't count.
  await expectText('21人');
  // 21 / 84 = 0.25, shown with the two decimals that are the default.
  await expectText('25.00%');
  await expect.element(page.getByText('导购7')).not.toBeInTheDocument();
  await press('展开全部导购');
  await expectText('导购7');
});

test('if the profit is planned as a ratio, the ratio has no progress, and the amount has no target', async () => {
  const items = [
    { ...tab, code: 'gross_profit_ratio', name: '毛利率', format: 'rate', current: 0.2 },
    { ...tab, code: 'total_profit', name: '毛利额', format: 'amount' },
  ];
  // A `profit_flag` of 1 gives the target to the ratio, so the guide table appears on the first
  // tab only.
  drawItem('target_statistics', { targets: [{ profit_flag: 1, items }] });
  await expectText('20.00%');
  // The table is there although the progress is not: it depends on the target alone.
  await expectText('导购1');
  await expect.element(page.getByText('达成进度')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '毛利额' }).click();
  // The format `amount` has no case of its own in `formatFigure`, so it falls to yuan with one
  // decimal.
  await expectText('99.0元');
  await expect.element(page.getByText('本月目标')).not.toBeInTheDocument();
});

test('changes of the community figures show in percent, and a change of the rank in places', async () => {
  drawItem('circle_report', {
    detail: { new_user: { count: 8, variance: -0.29 }, rank: { count: 2, variance: -3 } },
  });
  // The sign is not in the text. The label of the arrow tells the direction, so two falling
  // figures give two labels.
  await expectText('29%');
  await expectText('3');
  await expect.poll(() => page.getByLabelText('下降').elements()).toHaveLength(2);
  // `detail` has no count of comments, and the sentence shows 0 for it.
  await expectText('您昨日收到了 0 条评论');
});

test('a remark with pictures but no text keeps its heading', async () => {
  drawItem('custom', { remark: { text: '', images: ['abc'] } });
  await expectText(/^备注:/);
});

test('a copied report leaves out missing parts', async () => {
  const detail = { report: '今日销售1万元', custom: null, suffix: null };
  const { calls } = drawItem('daily_report', { detail });
  await press('拷贝文字');
  // The text ends with a line break even though nothing follows it, and no `null` gets into it.
  await expect.poll(() => calls).toContainEqual(['copy', '今日销售1万元\n']);
});
