import type { Backend, PaymentOutcome } from '../backend/index.ts';
import { httpModule } from './http.ts';
import { describeCall } from './log.ts';
import { type LocalFiles, pluginModule } from './plugins.ts';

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
 * The functions of the host that a user sees or answers. To fail, a function rejects with an `Error`; the mini app gets
 * its message in the format of the platform.
 */
export interface HostFunctions {
  /** Opens a launch link ("/rn.html?app=…") or a web page of the platform. */
  jump(path: string): unknown;
  /** Closes the mini app in front. */
  back(): void;
  /** Runs an action that the back-end has described, such as signing out. */
  processAction(action: any): unknown;
  /** Shares to WeChat. `{ type: 'open' }` only opens WeChat. */
  shareToWeChat(args: Record<string, any>): unknown;
  scan(): Promise<ScanAnswer>;
  /** Takes a photo, or lets the user choose one. Returns the base64 data of a JPEG. */
  takePicture(options: { from: 'camera' | 'library' }): Promise<string>;
  getVideo(options: { limitSize: number }): Promise<VideoAnswer>;
  pay(order: WalletOrder): Promise<PaymentOutcome>;
  copy(text: string): unknown;
  saveToAlbum(kind: 'image' | 'video', options: Record<string, string>): unknown;
  toggleDrawer(): void;
  openSms(): void;
  openMiniProgram(program: { user_name: string; path: string }): unknown;
  /** Shows or hides the button of the customer-service chat, or opens the chat with a message. */
  chat(change: { entry: boolean } | { message: string }): void;
  speak(text: string): void;
}

export interface HostOptions {
  platform: PhonePlatform;
  hostApp: HostApp;
  functions: HostFunctions;
  backend: Backend;
  /** Sends a native event to the program. */
  emit(event: string, record: Record<string, unknown>): void;
  /** Logs a request or a call of a plugin, with secrets masked. */
  log?(line: string): void;
}

export type NativeModule = Record<string, (...values: any[]) => any>;

/** Creates the native modules of the simulated platform, by name. */
export function createHostModules(options: HostOptions): Record<string, NativeModule> {
  const files: LocalFiles = new Map();
  const http = httpModule(options, files);
  const plugins = pluginModule(options, files);
  const { functions, log } = options;
  const logCall = (name: string, ...values: unknown[]) => log?.(describeCall(name, values, 'ok'));
  const changeChat = (name: string, change: Parameters<HostFunctions['chat']>[0]) => {
    logCall(`XiaoNengPlugin.${name}`, change);
    functions.chat(change);
  };
  const shared: Record<string, NativeModule> = {
    XiaoNengPlugin: {
      openXN: () => changeChat('openXN', { entry: true }),
      closeXN: () => changeChat('closeXN', { entry: false }),
      openCustomerServiceWithMessage: (message) =>
        changeChat('openCustomerServiceWithMessage', { message }),
    },
    RNEventEmitter: { addListener: () => {}, removeListeners: () => {} },
    SmartEye: {
      initCamsgear: () => {},
      getImagecamsData: async () => {
        const timeline = {
          hours: [9, 10, 11].map((hour) => ({
            hour,
            // Some pictures come as records, others as plain paths.
            resources: [{ path: `/cams/${hour}/00.jpg` }, `/cams/${hour}/30.jpg`],
          })),
          calibration: '',
        };
        return options.platform === 'android' ? JSON.stringify(timeline) : timeline;
      },
    },
  };
  const speak = (text: string) => {
    logCall('speak', text);
    functions.speak(text);
  };
  return options.platform === 'android'
    ? { ...shared, HttpClient: http, PluginManager: plugins, Audio: { speak } }
    : { ...shared, RNManager: { ...http, ...plugins, speak } };
}
