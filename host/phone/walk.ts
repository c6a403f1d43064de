import { inspect } from 'node:util';
import { Utils } from '#shell/common/utils.ts';
import { seededRandom } from '../backend/random.ts';
import { bareTexts, missingContent, preparePhone, waitForScreen } from './first_screen.ts';
import { layoutFaults } from './layout/faults.ts';
import type { Album } from './layout/pictures.ts';
import type { Phone } from './phone.ts';
import type { Screen } from './phone_modules.ts';
import type { Program } from './program.ts';
import { type UnreliableOptions, unreliableBackend } from './unreliable_backend.ts';
import { textOf, type ViewNode } from './view_tree.ts';

export interface Finding {
  /** The pressed buttons and the unusual answers before the fault, in order. */
  steps: string[];
  fault: string;
}

type Random = ReturnType<typeof seededRandom>;

const maxPresses = 14;
/** Milliseconds between two presses. Faster ones would count as a double press. */
const pressInterval = 320;
const typedTexts = ['13800138000', '12', '李'];

interface WalkOptions extends UnreliableOptions {
  program: Program;
  key: string;
  /** The same seed leads to the same random presses and answers. */
  seed: string;
  size: Screen;
  /** Labels of the buttons to press one after the other, instead of random ones. */
  labels?: string[];
  /** How often each button was pressed, also in earlier walks. Rarely pressed ones are preferred. */
  pressCounts: Map<string, number>;
  /** Called with each launch link that the mini app opens. */
  onLink: (link: string, steps: string[]) => void;
  /** Keeps a picture of each screen. */
  album?: Album;
}

/** Opens a mini app and presses one button after the other. Returns the faults on the way. */
export async function walk({
  program,
  key,
  seed,
  size,
  labels,
  pressCounts,
  onLink,
  album,
  ...backendOptions
}: WalkOptions): Promise<Finding[]> {
  const random = seededRandom(seed);
  const steps: string[] = [];
  const findings: Finding[] = [];
  const report = (fault: string) => findings.push({ steps: [...steps], fault });
  const { phone, open } = preparePhone(program, key, {
    backend: unreliableBackend(seed, backendOptions, (answer) => steps.push(`(${answer})`)),
    jump: (path) => path.startsWith('/rn.html') && onLink(path, [...steps]),
    screen: size,
  });
  const remainingLabels = labels && [...labels];

  open();
  for (let step = 0; step < maxPresses; step++) {
    await waitForScreen(phone, () => !loadingFaults(phone.visibleViews).length);
    const views = phone.visibleViews;
    const errors = phone.faults.splice(0);
    const dialog = phone.dialogs.splice(0).at(-1);
    const hasCrashed = !!dialog?.message.includes('请尝试杀掉应用');
    const misplaced = hasCrashed ? [] : layoutFaults(phone);
    const number = labels ? step : `${seed}-${step}`;
    const caption = [key, program.platform, size.frame.width, number, ...steps.slice(-1)];
    album?.add(phone, caption.join(' '), misplaced);
    if (hasCrashed) {
      report(`The mini app ended: ${errors.join('\n')}`);
      break;
    }
    const faults = [...errors, ...bareTexts(views), ...oddValues(views), ...loadingFaults(views)];
    for (const fault of [...faults, ...misplaced.map(({ message }) => message)]) report(fault);

    if (dialog) {
      const button = dialog.buttons.at(-1);
      steps.push(`${dialog.message}: ${button?.text}`);
      button?.press();
      continue;
    }

    if (!labels) typeIntoSomeInputs(phone, views, random);
    const label = remainingLabels?.shift();
    const buttons = buttonsOn(views);
    if (!buttons.length || (labels && !label)) break;
    const button = label
      ? buttons.find(({ name }) => name.includes(label))
      : random.pick(leastPressed(buttons, pressCounts));
    if (!button) {
      report(`No button says "${label}"`);
      break;
    }
    pressCounts.set(button.id, (pressCounts.get(button.id) ?? 0) + 1);
    steps.push(button.name);
    phone.touch(button.node);
    await Utils.delay(pressInterval);
  }
  phone.switchOff();
  return findings;
}

function typeIntoSomeInputs(phone: Phone, views: ViewNode[], { next, pick }: Random) {
  const inputs = views.filter(({ view }) => /TextInput/.test(view));
  for (const input of inputs.filter(() => next() < 0.3)) {
    const isForNumbers = /numeric|decimal/.test(input.props.keyboardType);
    const text = isForNumbers ? '12' : pick(typedTexts);
    phone.send(input, 'topChange', { text });
  }
}

interface ScreenButton {
  node: ViewNode;
  name: string;
  /** Title of the screen and name of the button. Rows that differ only in their numbers share an id. */
  id: string;
}

function buttonsOn(views: ViewNode[]): ScreenButton[] {
  const header = views.find(({ props }) => props.accessibilityRole === 'header');
  const title = header ? nameOf(header) : '';
  return views.filter(isButton).map((node) => {
    const name = nameOf(node);
    return { node, name, id: `${title} ${name.replace(/\d+/g, '#')}` };
  });
}

function leastPressed(buttons: ScreenButton[], pressCounts: ReadonlyMap<string, number>) {
  const countOf = ({ id }: ScreenButton) => pressCounts.get(id) ?? 0;
  const lowestCount = Math.min(...buttons.map(countOf));
  return buttons.filter((button) => countOf(button) === lowestCount);
}

const nameOf = (node: ViewNode) =>
  (node.props.accessibilityLabel || textOf(node) || node.view).replace(/\s+/g, ' ').slice(0, 24);

/** Whether a view is a button that can be pressed. The back button doesn't count. */
const isButton = ({ view, props }: ViewNode) =>
  props.onResponderRelease &&
  !props.accessibilityState?.disabled &&
  props.accessibilityLabel !== '返回' &&
  !/ScrollView|TextInput/.test(view);

/** Reports a screen that is empty or still loading. */
function loadingFaults(views: ViewNode[]): string[] {
  const isLoading = views.some(({ props }) => props.text?.startsWith?.('加载中'));
  // A screen with a button can be used, even if it shows only a popup.
  const missing = views.some(isButton) ? [] : missingContent({ views });
  return isLoading ? [...missing, 'Something loads for ever'] : missing;
}

/** Texts and styles that show a wrong calculation, such as NaN. */
const oddValues = (views: ViewNode[]) =>
  views.flatMap(({ view, props }) =>
    Object.entries(props)
      .filter(([name, value]) => (name === 'text' ? isOddText(value) : isOdd(value)))
      .map(([name, value]) => `${view} has the ${name} ${inspect(value, { breakLength: 200 })}`),
  );

const isOddText = (text: unknown) =>
  /\b(NaN|undefined|null|Infinity|Invalid Date)\b|\[object /.test(String(text));

function isOdd(value: unknown): boolean {
  if (typeof value === 'number') return !Number.isFinite(value);
  if (typeof value === 'string') return /\bNaN\b/.test(value);
  return !!value && typeof value === 'object' && Object.values(value).some(isOdd);
}
