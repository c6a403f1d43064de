/*
 * Draws `Tabs` in a browser and checks which tab is selected, how high the content is and how far
 * the row scrolls. A press calls `onChange` and selects nothing by itself, so the tests pass a new
 * `value` through `redraw`, as a parent would.
 */
import { ScrollView } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { Tab, Tabs } from './Tabs';

const data = [1, 2, 3, 4, 5].map((value) => ({ title: `标签${value}`, value }));
const selected = () => page.getByRole('tab', { selected: true });

test('the tab of the current value is selected, and a press reports value and index', async () => {
  const onChange = vi.fn();
  const { redraw } = draw(<Tabs data={data} value={2} onChange={onChange} />);
  await expect.element(selected()).toHaveTextContent('标签2');
  await page.getByText('标签4').click();
  expect(onChange.mock.calls).toEqual([[{ value: 4, index: 3 }]]);
  redraw(<Tabs data={data} value={4} />);
  await expect.element(selected()).toHaveTextContent('标签4');
});

test('the content of the selected tab stays inside the given height', async () => {
  const content = (value: number) => (
    <Tabs value={value} style={{ height: 200 }}>
      <Tab title="甲" value={1}>
        <Text>甲的内容</Text>
      </Tab>
      {false /* a tab that a condition leaves out */}
      <Tab title="乙" value={2}>
        <ScrollView testID="rows">
          <Text style={{ height: 1000 }}>乙的内容</Text>
        </ScrollView>
      </Tab>
    </Tabs>
  );
  const { redraw } = draw(content(1));
  await expect.element(page.getByText('甲的内容')).toBeVisible();
  redraw(content(2));
  await expect.element(page.getByTestId('rows')).toBeVisible();
  // Just the selected tab's content is drawn, so the first content leaves the page instead of
  // being hidden.
  await expect.element(page.getByText('甲的内容')).not.toBeInTheDocument();
  const tabRowHeight = 44;
  const { height } = page.getByTestId('rows').element().getBoundingClientRect();
  // The rows get 200 - 44 = 156 pixels. Their 1000 pixels of text scroll inside that and don't
  // stretch the box.
  expect(height).toBe(200 - tabRowHeight);
});

test('tabs that are wider than the screen scroll to the selected one', async () => {
  const places = ['新疆维吾尔自治区', '克孜勒苏柯尔克孜自治州', '阿克陶县', '请选择'];
  const tabs = places.map((title, value) => ({ title, value }));
  const { redraw } = draw(<Tabs shrink data={tabs.slice(0, 1)} value={0} />);
  const edges = () => selected().element().getBoundingClientRect();
  await expect.element(selected()).toHaveTextContent('新疆');
  // Adds three tabs and selects the last of them in one go. That tab has no measured position yet,
  // so the scroll has to wait for its layout.
  redraw(<Tabs shrink data={tabs} value={3} />);
  await expect.element(selected()).toHaveTextContent('请选择');
  // Polled because the row may still be moving.
  await expect.poll(() => edges().right).toBeLessThanOrEqual(innerWidth);
  redraw(<Tabs shrink data={tabs} value={0} />);
  await expect.element(selected()).toHaveTextContent('新疆');
  // The scroll target is the tab's middle minus half the row's width, but at least 0. With a
  // middle of 60 and a row of 400, 60 - 200 = -140 becomes 0, so the first tab ends flush with the
  // left edge.
  await expect.poll(() => edges().left).toBe(0);
});
