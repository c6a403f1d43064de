/*
 * Checks how presses are reported to the analytics, for the two trackable components and for the
 * navigation tabs. The upload is replaced by a mock, so nothing is sent.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Dudod } from '#shell/services/device.ts';
import { NavigationTabs } from '../bars/NavigationTabs';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { TrackableText } from './TrackableText';
import { TrackableTouchableOpacity } from './TrackableTouchableOpacity';

/**
 * Records both reports and handler calls in one list, so that a comparison also proves their
 * order.
 */
const calls = vi.fn();
vi.spyOn(Dudod, 'uploadDudodInfo').mockImplementation((...event) => calls('event', ...event));
// Clears only the recorded calls; the replaced upload stays in place for the next test.
beforeEach(() => calls.mockClear());

test.each([TrackableText, TrackableTouchableOpacity])(
  'a press is reported before its handler runs, and only if it has an event name',
  async (Trackable) => {
    const label = <Text>分享</Text>;
    const { redraw } = draw(
      <Trackable event="share" properties={{ id: 1 }} onPress={() => calls('press')}>
        {label}
      </Trackable>,
    );
    await page.getByText('分享').click();
    expect(calls.mock.calls).toEqual([['event', 'share', { id: 1 }], ['press']]);

    calls.mockClear();
    // Without an event name the report is skipped, but the handler must still run.
    redraw(<Trackable onPress={() => calls('press')}>{label}</Trackable>);
    await page.getByText('分享').click();
    expect(calls.mock.calls).toEqual([['press']]);
  },
);

test('a press that waits for an answer ignores further presses', async () => {
  // The promise never settles, which keeps the button busy for the rest of the test.
  const neverAnswered = () => {
    calls('press');
    return new Promise(() => {});
  };
  draw(
    <TrackableTouchableOpacity onPress={neverAnswered}>
      <Text>保存</Text>
    </TrackableTouchableOpacity>,
  );
  await page.getByText('保存').click();
  await page.getByText('保存').click({ force: true });
  expect(calls).toHaveBeenCalledOnce();
});

test('tabs report presses and run the handler, except for the current tab', async () => {
  const tabs = [
    { label: '全部', index: 0, event: 'all' },
    { label: '进行中', index: 1, event: 'running' },
  ];
  // Index 1 is the current tab, so its press leaves no trace; the other tab reports `all` without
  // properties and then passes its index 0.
  draw(<NavigationTabs tabs={tabs} currentTab={1} toggleTab={(tab) => calls('tab', tab)} />);
  // Without `force` the click would wait until the current tab can be pressed.
  await page.getByText('进行中').click({ force: true });
  await page.getByText('全部').click();
  expect(calls.mock.calls).toEqual([
    ['event', 'all', undefined],
    ['tab', 0],
  ]);
});
