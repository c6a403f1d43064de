import { inspect } from 'node:util';
import { Utils } from '#shell/common/utils.ts';
import { seededRandom } from '../backend/random.ts';
import { bareTexts, missingContent, openMiniApp } from './first_screen.ts';
import { layoutFaults } from './layout/faults.ts';
import type { Album } from './layout/pictures.ts';
import { moodyBackend } from './moody_backend.ts';
import type { Phone } from './phone.ts';
import type { Screen } from './phone_modules.ts';
import type { Program } from './program.ts';
import { inFront, nodesIn, textOf, type ViewNode } from './view_tree.ts';

export interface Finding {
  key: string;
  /** The pressed buttons and the unusual answers, in order. */
  way: string[];
  what: string;
}

const mostPresses = 14;
const longestWait = 5000;
/** Longer than the time in which two presses count as one. */
const pause = 320;
const typed = ['13800138000', '12', '李'];
/** The text to type into an input, depending on its keyboard. */
const typedInto = ({ keyboardType }: ViewNode['props']) =>
  /numeric|decimal/.test(keyboardType) ? ['12'] : typed;

interface Walk {
  program: Program;
  key: string;
  seed: string;
  /** Share of requests with an unusual answer, from 0 to 1. */
  moody: number;
  /** Whether the back-end sends long names and large amounts. */
  isLong?: boolean;
  /** How often each button was pressed in earlier walks. Rarely pressed ones are preferred. */
  pressed: Map<string, number>;
  /** Called with each launch link that is opened. */
  onLink: (link: string, way: string[]) => void;
  size: Screen;
  /** Labels of the buttons to press one after the other, instead of random ones. */
  presses?: string[];
  album?: Album;
}

/** Opens a mini app and presses random buttons. The same seed presses the same ones. */
export async function walk({
  program,
  key,
  seed,
  pressed,
  onLink,
  size,
  presses,
  album,
  ...mood
}: Walk): Promise<Finding[]> {
  const { next, pick } = seededRandom(seed);
  const way: string[] = [];
  const findings: Finding[] = [];
  const backend = moodyBackend(seed, mood, (what) => way.push(`(${what})`));
  const { phone, open } = openMiniApp(program, key, {
    backend,
    jump: (path) => path.startsWith('/rn.html') && onLink(path, [...way]),
    screen: size,
  });
  const wishes = presses && [...presses];
  open();
  for (let step = 0; step < mostPresses; step++) {
    const screen = await settledScreen(phone);
    const faults = phone.faults.splice(0);
    const dialog = phone.dialogs.splice(0).at(-1);
    const hasEnded = !!dialog?.message.includes('请尝试杀掉应用');
    const found = hasEnded
      ? [`The mini app ended: ${faults.join('\n')}`]
      : [...faults, ...bareTexts(screen), ...oddValues(screen), ...stuck(screen)];
    const misplaced = hasEnded ? [] : layoutFaults(phone);
    found.push(...misplaced.map(({ what }) => what));
    const number = wishes ? step : `${seed}-${step}`;
    const picture = [key, program.platform, size.frame.width, number, ...way.slice(-1)].join(' ');
    album?.add(phone, picture, misplaced);
    findings.push(...found.map((what) => ({ key, way: [...way], what })));
    if (hasEnded) break;
    if (dialog) {
      const button = dialog.buttons.at(-1);
      way.push(`${dialog.message}: ${button?.text}`);
      button?.press();
      continue;
    }
    for (const input of screen.filter(({ view }) => !wishes && /TextInput/.test(view))) {
      if (next() < 0.3)
        phone.send(input, 'topChange', { text: pick(typedInto(input.props)), eventCount: 9 });
    }
    const title = nameOf(screen.find(({ props }) => props.accessibilityRole === 'header'));
    const buttons = screen.filter(isButton).map((node) => {
      const name = nameOf(node);
      const id = `${title} ${name.replace(/\d+/g, '#')}`;
      return { node, name, id, times: pressed.get(id) ?? 0 };
    });
    const wish = wishes?.shift();
    if (!buttons.length || (wishes && !wish)) break;
    const least = Math.min(...buttons.map(({ times }) => times));
    const fitting = wish
      ? buttons.filter((button) => button.name.includes(wish)).slice(0, 1)
      : buttons.filter(({ times }) => times === least);
    if (!fitting.length) {
      findings.push({ key, way, what: `No button says "${wish}"` });
      break;
    }
    const { node, name, id, times } = pick(fitting);
    pressed.set(id, times + 1);
    way.push(name);
    phone.touch(node);
    await Utils.delay(pause);
  }
  phone.switchOff();
  return findings;
}

async function settledScreen(phone: Phone) {
  const start = Date.now();
  let screen: ViewNode[];
  do {
    await phone.settled();
    screen = [...nodesIn(inFront(phone.views.slice(0, 1)))];
  } while (
    (stuck(screen).length || !phone.isStill) &&
    !phone.atRest &&
    Date.now() - start < longestWait
  );
  return screen;
}

const nameOf = (node?: ViewNode): string =>
  node
    ? (node.props.accessibilityLabel || textOf(node) || node.view).replace(/\s+/g, ' ').slice(0, 24)
    : '';

const isButton = ({ view, props }: ViewNode) =>
  props.onResponderRelease &&
  !props.accessibilityState?.disabled &&
  props.accessibilityLabel !== '返回' &&
  !/ScrollView|TextInput/.test(view);

const stuck = (views: ViewNode[]) => [
  // A popup without other content can still be used.
  ...(views.some(isButton) ? [] : missingContent({ views })),
  ...(views.some(({ props }) => props.text?.startsWith?.('加载中'))
    ? ['Something loads for ever']
    : []),
];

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
