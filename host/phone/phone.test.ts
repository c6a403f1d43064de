import { expect, test, vi } from 'vitest';
import { firstScreenFaults, preparePhone } from './first_screen.ts';
import { Phone } from './phone.ts';
import { buildProgram } from './program.ts';
import { nodesIn, textOf } from './view_tree.ts';

/** Waits up to 5 seconds, as a busy machine may need. */
const waitFor = (check: () => void) => vi.waitFor(check, 5000);

const program = await buildProgram('android', 'host/phone/samples/index.tsx');

/** Finds the view that draws a text. */
const textFinder = (phone: Phone) => (wanted: string) =>
  phone.views.find(
    ({ view, children }) =>
      view === 'RCTText' && [...nodesIn(children)].some(({ props }) => props.text === wanted),
  );

test('runs the libraries of the mini apps', async () => {
  const phone = new Phone(program);
  const findText = textFinder(phone);
  phone.open('Libraries');
  await waitFor(() => expect(findText('stored kept, faded in true, count 0, name ')).toBeTruthy());
  expect(findText('row 2')).toBeTruthy();

  phone.touch(findText('add')!);
  const input = phone.views.find(({ view }) => view === 'AndroidTextInput')!;
  phone.send(input, 'topChange', { text: 'Lin' });
  await waitFor(() =>
    expect(findText('stored kept, faded in true, count 1, name Lin')).toBeTruthy(),
  );

  phone.touch(findText('ask')!);
  phone.dialogs[0]!.buttons[0]!.press();
  await waitFor(() => expect(findText('second screen')).toBeTruthy());
  expect(phone.faults).toEqual([]);
  phone.switchOff();
});

test("the back key can't close a scene that sends a request, and a double press closes only one scene", async () => {
  const { phone, open } = preparePhone(program, 'Scenes');
  const findText = textFinder(phone);
  const pressBackKey = () => phone.emit('hardwareBackPress', {});
  open();
  for (const next of ['open list', 'open form']) {
    await waitFor(() => expect(findText(next)).toBeTruthy());
    phone.touch(findText(next)!);
  }
  await waitFor(() => expect(findText('sending')).toBeTruthy());
  pressBackKey();
  await waitFor(() => expect(findText('sent')).toBeTruthy());
  pressBackKey();
  pressBackKey();
  await waitFor(() => expect(findText('sent')).toBeFalsy());
  expect(findText('open form')).toBeTruthy();
  expect(phone.faults).toEqual([]);
  phone.switchOff();
});

test('no key is lost when two thumbs type at the same time', async () => {
  const phone = new Phone(program);
  const findText = textFinder(phone);
  phone.open('NumberPad');
  await waitFor(() => expect(findText('typed ')).toBeTruthy());
  const keys = ['1', '2', '8'].map((key) => findText(key)!);
  // Each key is pressed before the finger on the previous one is lifted.
  phone.touch(...keys);
  await waitFor(() => expect(findText('typed 128')).toBeTruthy());
  phone.touch(keys[0]!);
  await waitFor(() => expect(findText('typed 1281')).toBeTruthy());
  phone.switchOff();
});

test('two dialogs are shown one after the other, even if the user leaves the app meanwhile', async () => {
  const phone = new Phone(program);
  const shown = () => phone.dialogs.map(({ message }) => message);
  phone.leave();
  phone.open('TwoAlerts');
  await phone.settled();
  expect(shown()).toEqual([]);
  phone.comeBack();
  for (const message of ['one', 'two']) {
    await waitFor(() => expect(shown()).toEqual([message]));
    phone.leave();
    phone.comeBack();
    expect(shown()).toEqual([message]);
    phone.dialogs.pop()!.buttons[0]!.press();
  }
  phone.switchOff();
});

test.each([
  ['OffersRetry', 'ok', []],
  ['OffersRetry', 'fail', []],
  ['IgnoresFailure', 'ok', []],
  ['IgnoresFailure', 'fail', [/nothing .* says so/, /no way on/]],
  ['BareText', 'ok', [/outside a text component.*"0"/, /stays empty/]],
  ['Empty', 'ok', [/stays empty/]],
  [
    'Throws',
    'ok',
    [/^Error: thrown while drawing\n.*host\/phone\/samples\/index\.tsx:\d+/, /stays empty/],
  ],
  ['Broken', 'ok', [/^Error: thrown while loading/, /Element type is invalid/, /stays empty/]],
  ['ThrowsLater', 'ok', [/^Error: thrown by a timer/]],
  ['Rejects', 'ok', [/^Error: rejected/]],
  ['Logs', 'ok', [/^logged {"code":7}/]],
] as const)('judges the first screen of %s (network: %s)', async (key, network, expected) => {
  const faults = await firstScreenFaults(program, key, network);
  expect(faults).toEqual(expected.map((fault) => expect.stringMatching(fault)));
});

test.each([
  // The view grows from 40 to 50 points in height once it knows its position.
  [
    'Measured',
    'layout 30 25 180 40, window 30 25 180 40, layout 30 25 180 50, window 30 25 180 50',
  ],
  // Scrolled by 120 points, the row at 150 stands at 30.
  ['Scrolled', '120 30'],
])('reports the position of views to %s', async (key, position) => {
  const phone = new Phone(program);
  phone.open(key);
  await waitFor(() => expect(textOf(phone.views[0]!)).toBe(position));
  phone.switchOff();
});

test('touches the middle of a view, and tells the place in the view too', async () => {
  const phone = new Phone(program);
  const findText = textFinder(phone);
  phone.open('Touched');
  await waitFor(() => expect(findText('untouched')).toBeTruthy());
  phone.touch(findText('untouched')!);
  await waitFor(() => expect(textOf(phone.views[0]!)).toBe('70 40 40 20'));
  phone.switchOff();
});

test.each([
  ['TextWithoutWidth', ['"¥12.00" has 0 of the 44 points that it needs']],
  ['InputWithoutWidth', ['"改价" is 0 x 19 points large']],
  ['IgnoredFlexBasis', ['"姓名" has 0 of the 14 points that it needs']],
  ['WidthWithoutPadding', ['RCTView stands at 0 0 358 50, in the preview at 0 0 390 50']],
  ['CutText', ['"禾贝文新店" is cut: it has 40 points']],
  ['CutByBox', ['"合计" is cut by the edge of its box']],
  ['OutsideTheScreen', ['"删除" stands outside the screen, at 380, 0']],
  ['OverlappingText', ['"实收" lies on "应收"']],
  ['WellPlaced', []],
] as const)('sees how a phone places %s', async (key, expected) => {
  const faults = await firstScreenFaults(program, key, 'ok');
  // The first line tells the fault, the others are source lines.
  expect(faults.map((fault) => fault.split('\n')[0])).toEqual(expected);
});
