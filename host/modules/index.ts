import type { Backend, PaymentOutcome } from '../backend/index.ts';
import { httpModules } from './http.ts';
import { describe } from './log.ts';
import type { LocalFiles } from './plugins.ts';
import { pluginModules } from './plugins.ts';

export type { Launch } from './launch.ts';
export { launchProps, linkKey, linkParams } from './launch.ts';

export type PhonePlatform = 'android' | 'ios';
export type HostApp = 'velora' | 'corvan';

export interface ScanAnswer {
  cancelled: boolean;
  text: string;
}

export interface VideoAnswer {
  imageData: string;
  videoData: string;
  videoName: string;
  duration: number;
}

export interface WalletOrder {
  channel: 'wxpay' | 'alipay';
  orderNo: string;
  details: Record<string, unknown>;
}

/**
 * Everything that a person sees or answers. A rejection with an `Error` is a failure whose
 * message the mini app gets, in its platform's form.
 */
export interface HostScreen {
  /** A launch link ("/rn.html?app=…") or a web page of the platform. */
  jump(path: string): unknown;
  /** Closes the mini app on top. */
  back(): void;
  /** An action that the back-end formed for the host. */
  processAction(action: any): unknown;
  /** `{ type: 'open' }` alone only brings WeChat up. */
  shareToWeChat(args: Record<string, any>): unknown;
  scan(): Promise<ScanAnswer>;
  /** Base64 data of a JPEG. */
  takePicture(options: { from: 'camera' | 'library' }): Promise<string>;
  getVideo(options: { limitSize: number }): Promise<VideoAnswer>;
  pay(order: WalletOrder): Promise<PaymentOutcome>;
  copy(text: string): unknown;
  saveToAlbum(kind: 'image' | 'video', options: Record<string, string>): unknown;
  toggleDrawer(): void;
  openSms(): void;
  openMiniProgram(program: { user_name: string; path: string }): unknown;
  /** The customer-service chat: its floating entry, or the chat itself with a first message. */
  chat(change: { entry: boolean } | { message: string }): void;
  speak(text: string): void;
}

export interface HostOptions {
  platform: PhonePlatform;
  hostApp: HostApp;
  screen: HostScreen;
  backend: Backend;
  /** Sends a native event to the script runtime. */
  emit(event: string, record: Record<string, unknown>): void;
  /** Gets one line for every request and plugin call; secrets are masked. */
  log?(line: string): void;
}

export type NativeModule = Record<string, (...values: any[]) => any>;

/** The native modules of the played platform, by name. */
export function createHostModules(options: HostOptions): Record<string, NativeModule> {
  const files: LocalFiles = new Map();
  const http = httpModules(options, files);
  const plugins = pluginModules(options, files);
  const { screen, log } = options;
  const called = (name: string, ...values: unknown[]) => log?.(describe(name, values, 'ok'));
  const chat = (name: string, change: Parameters<HostScreen['chat']>[0]) => {
    called(`XiaoNengPlugin.${name}`, change);
    screen.chat(change);
  };
  const shared: Record<string, NativeModule> = {
    XiaoNengPlugin: {
      openXN: () => chat('openXN', { entry: true }),
      closeXN: () => chat('closeXN', { entry: false }),
      openCustomerServiceWithMessage: (message) =>
        chat('openCustomerServiceWithMessage', { message }),
    },
    RNEventEmitter: { addListener: () => {}, removeListeners: () => {} },
    SmartEye: {
      initCamsgear: () => {},
      getImagecamsData: async () => {
        const timeline = {
          hours: [9, 10, 11].map((hour) => ({
            hour,
            resources: [{ path: `/cams/${hour}/00.jpg` }, `/cams/${hour}/30.jpg`],
          })),
          calibration: '',
        };
        return options.platform === 'android' ? JSON.stringify(timeline) : timeline;
      },
    },
  };
  const speak = (text: string) => {
    called('speak', text);
    screen.speak(text);
  };
  return options.platform === 'android'
    ? { ...shared, HttpClient: http, PluginManager: plugins, Audio: { speak } }
    : { ...shared, RNManager: { ...http, ...plugins, speak } };
}
