import { type Backend, type BackendRequest, createBackend } from '../backend/index.ts';
import { areas } from '../browser/mini_apps.ts';
import {
  createHostModules,
  type HostFunctions,
  type HostOptions,
  launchProps,
  linkParams,
} from '../modules/index.ts';
import { layoutFaults } from './layout/faults.ts';
import { Phone } from './phone.ts';
import type { Screen } from './phone_modules.ts';
import type { Program } from './program.ts';
import { textOf, type ViewNode } from './view_tree.ts';

/** The functions of a host app that nobody operates: scans, photos and payments are cancelled. */
const unattendedHost: HostFunctions = {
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

interface PhoneOptions {
  backend?: Backend;
  /** The launch link. By default the one in the launcher of the preview. */
  link?: string;
  /** Called with each link that the mini app opens. */
  jump?: (link: string) => void;
  screen?: Screen;
}

/** Prepares a new phone with a host app. `open` opens the mini app, and `requests` lists its requests. */
export function preparePhone(
  program: Program,
  key: string,
  { backend = createBackend({}), link, jump = unattendedHost.jump, screen }: PhoneOptions = {},
) {
  const host = { platform: program.platform, hostApp: 'velora' } as const;
  const requests: BackendRequest[] = [];
  const recordRequest: typeof backend.request = (request) => {
    requests.push(request);
    return backend.request(request);
  };
  const hostModules = (emit: HostOptions['emit']) =>
    createHostModules({
      ...host,
      emit,
      functions: { ...unattendedHost, jump },
      backend: { ...backend, request: recordRequest },
    });
  const phone = new Phone(program, hostModules, screen);
  const apps = Object.values(areas).flat();
  const [, , usualParams = ''] = apps.find(([other]) => other === key) ?? [];
  const params = linkParams(link ?? `?${usualParams}`);
  const props = launchProps({ ...host, params }, backend.db.world);
  return { phone, requests, open: () => phone.open(key, props) };
}

/** Milliseconds until a screen has to be complete. */
const maxWait = 5000;

/** Waits until the screen is complete and no animation runs. Gives up when nothing will change any more. */
export async function waitForScreen(phone: Phone, isComplete: () => boolean) {
  const end = Date.now() + maxWait;
  do await phone.settled();
  while ((!isComplete() || phone.isAnimating) && !phone.isIdle && Date.now() < end);
}

/** Mini apps whose first screen is empty after a failure, because it shows only cards with content. */
const emptyAfterFailure = ['SuperBossApp'];

/** Finds faults on the first screen of a mini app. */
export async function firstScreenFaults(
  program: Program,
  key: string,
  network: 'ok' | 'fail',
  { link, screen }: Pick<PhoneOptions, 'link' | 'screen'> = {},
) {
  const backend = createBackend({ network });
  const { phone, requests, open } = preparePhone(program, key, { backend, link, screen });
  const missing = () => {
    const hasFailure = network === 'fail' && requests.length > 0;
    if (!hasFailure) return missingContent(phone);
    return emptyAfterFailure.includes(key) ? [] : missingAfterFailure(phone);
  };
  open();
  await waitForScreen(phone, () => !missing().length);
  phone.switchOff();
  const misplaced = layoutFaults(phone).map(({ message }) => message);
  return [...phone.faults, ...bareTexts(phone.views), ...missing(), ...misplaced];
}

/** Reports a screen that shows nothing, or only that it is loading. */
export function missingContent({ views }: Pick<Phone, 'views'>): string[] {
  const { texts, picturesAndFields } = lastingContent(views);
  // Beside the text "加载中", a picture only shows that something is loading.
  const hasContent = texts.length
    ? texts.some((text) => !text.startsWith('加载中'))
    : picturesAndFields > 0;
  return hasContent ? [] : ['The screen stays empty'];
}

/** Reports a screen that doesn't tell of a failure, or that leaves the user without a button. */
function missingAfterFailure({ views, dialogs }: Phone): string[] {
  const { texts, buttons } = lastingContent(views);
  const dialogTexts = dialogs.map(({ title, message }) => `${title} ${message}`);
  const tellsFailure = [...texts, ...dialogTexts].some((text) =>
    /失败|错误|异常|断开|不给力|重试|重新/.test(text),
  );
  const faults: string[] = [];
  if (!tellsFailure) faults.push('The back-end failed, and nothing on the first screen says so');
  if (!buttons && !dialogs.length) {
    faults.push('The back-end failed, and the first screen offers no way on');
  }
  return faults;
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

/** Finds the texts of a screen, and counts what else it shows. The title, the back button and toasts don't count. */
function lastingContent(views: ViewNode[]) {
  const texts: string[] = [];
  let picturesAndFields = 0;
  let buttons = 0;
  const visit = (node: ViewNode) => {
    const { view, props, children } = node;
    if (['header', 'alert'].includes(props.accessibilityRole)) return;
    if (props.display === 'none' || props.accessibilityLabel === '返回') return;
    if (/Image|TextInput|RNSVGSvgView/.test(view)) picturesAndFields++;
    if (props.onResponderRelease && !props.accessibilityState?.disabled) buttons++;
    if (view === 'RCTText') texts.push(textOf(node));
    else children.forEach(visit);
  };
  // The first view contains all others.
  if (views[0]) visit(views[0]);
  return { texts: texts.filter((text) => text.trim()), picturesAndFields, buttons };
}
