import { type Backend, type BackendRequest, createBackend } from '../backend/index.ts';
import { areas } from '../browser/mini_apps.ts';
import {
  createHostModules,
  type HostOptions,
  type HostScreen,
  launchProps,
  linkParams,
} from '../modules/index.ts';
import { layoutFaults } from './layout/faults.ts';
import { Phone } from './phone.ts';
import type { Screen } from './phone_modules.ts';
import type { Program } from './program.ts';
import { nodesIn, type ViewNode } from './view_tree.ts';

/** A host without a user. Dialogs and sheets are cancelled. */
const untouched: HostScreen = {
  jump: () => {},
  back: () => {},
  processAction: () => {},
  shareToWeChat: () => {},
  scan: async () => ({ cancelled: true, text: '' }),
  takePicture: () => Promise.reject(new Error('cancelled')),
  getVideo: () => Promise.reject(new Error('cancelled')),
  pay: async () => 'cancelled',
  copy: () => {},
  saveToAlbum: () => {},
  toggleDrawer: () => {},
  openSms: () => {},
  openMiniProgram: () => {},
  chat: () => {},
  speak: () => {},
};

interface Opening {
  backend?: Backend;
  /** The launch link. By default that of the launcher. */
  link?: string;
  /** Called with each link that the mini app opens. */
  jump?: (path: string) => void;
  screen?: Screen;
}

/** Opens a mini app on a new phone, as a host app does. */
export function openMiniApp(
  program: Program,
  key: string,
  { backend = createBackend({}), link, jump = untouched.jump, screen }: Opening = {},
) {
  const host = { platform: program.platform, hostApp: 'velora' } as const;
  const requests: BackendRequest[] = [];
  const request: typeof backend.request = (wanted) => {
    requests.push(wanted);
    return backend.request(wanted);
  };
  const hostModules = (emit: HostOptions['emit']) =>
    createHostModules({
      ...host,
      emit,
      screen: { ...untouched, jump },
      backend: { ...backend, request },
    });
  const phone = new Phone(program, hostModules, screen);
  const [, , params = ''] =
    Object.values(areas)
      .flat()
      .find(([other]) => other === key) ?? [];
  const props = launchProps(
    { ...host, params: linkParams(link ?? `?${params}`) },
    backend.db.world,
  );
  return { phone, requests, open: () => phone.open(key, props) };
}

const longestWait = 5000;

/** Mini apps whose first screen is empty after a failure, because it shows only cards with content. */
const silent = ['SuperBossApp'];

/** Finds faults on the first screen of a mini app. */
export async function firstScreenFaults(
  program: Program,
  key: string,
  network: 'ok' | 'fail',
  { link, screen }: Pick<Opening, 'link' | 'screen'> = {},
) {
  const backend = createBackend({ network });
  const { phone, requests, open } = openMiniApp(program, key, { backend, link, screen });
  const missing = () => {
    if (network === 'ok' || !requests.length) return missingContent(phone);
    return silent.includes(key) ? [] : missingAfterFailure(phone);
  };
  const start = Date.now();
  open();
  do await phone.settled();
  while ((missing().length || !phone.isStill) && !phone.atRest && Date.now() - start < longestWait);
  phone.switchOff();
  const misplaced = layoutFaults(phone).map(({ what }) => what);
  return [...phone.faults, ...bareTexts(phone.views), ...missing(), ...misplaced];
}

export function missingContent({ views }: Pick<Phone, 'views'>): string[] {
  const { texts, pictures } = lastingContent(views);
  const ready = texts.filter((text) => !text.startsWith('加载中'));
  return ready.length || (pictures && !texts.length) ? [] : ['The screen stays empty'];
}

function missingAfterFailure({ views, dialogs }: Phone): string[] {
  const { texts, buttons } = lastingContent(views);
  const said = [...texts, ...dialogs.map(({ title, message }) => `${title} ${message}`)];
  return [
    ...(said.some((text) => /失败|错误|异常|断开|不给力|重试|重新/.test(text))
      ? []
      : ['The back-end failed, and nothing on the first screen says so']),
    ...(buttons || dialogs.length
      ? []
      : ['The back-end failed, and the first screen offers no way on']),
  ];
}

/** Texts outside a text component. Phones crash on them, browsers only warn. */
export const bareTexts = (views: ViewNode[]) =>
  views
    .filter(({ view }) => !/^RCT(Virtual)?Text$/.test(view))
    .flatMap(({ view, children }) =>
      children
        .filter((child) => child.view === 'RCTRawText')
        .map(({ props }) => `A text stands outside a text component, in ${view}: "${props.text}"`),
    );

/** The lasting content of a screen, without its title, the back button and toasts. */
function lastingContent(views: ViewNode[]) {
  const texts: string[] = [];
  let pictures = 0;
  let buttons = 0;
  const visit = (node: ViewNode) => {
    const { view, props, children } = node;
    if (['header', 'alert'].includes(props.accessibilityRole)) return;
    if (props.display === 'none' || props.accessibilityLabel === '返回') return;
    if (/Image|TextInput|RNSVGSvgView/.test(view)) pictures++;
    if (props.onResponderRelease && !props.accessibilityState?.disabled) buttons++;
    if (view === 'RCTText') {
      texts.push([...nodesIn(children)].map((child) => child.props.text ?? '').join(''));
    } else children.forEach(visit);
  };
  views.slice(0, 1).forEach(visit);
  return { texts: texts.filter((text) => text.trim()), pictures, buttons };
}
