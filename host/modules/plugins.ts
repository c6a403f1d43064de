import type { HostOptions, NativeModule } from './index.ts';
import { describeCall } from './log.ts';

/** Pictures that the camera has stored on the phone, by path. */
export type LocalFiles = Map<string, string>;

type Plugins = Record<string, Record<string, (...values: any[]) => unknown>>;

function createPlugins(
  { platform, functions, backend, emit }: HostOptions,
  files: LocalFiles,
): Plugins {
  const processAction = (action: any) =>
    action.action === 'WechatShare'
      ? functions.shareToWeChat(action.args)
      : functions.processAction(action);

  // Doesn't wait for the end of the payment, which is sent as an event.
  const pay = (channel: 'wxpay' | 'alipay', orderNo: string, details: Record<string, unknown>) => {
    functions.pay({ channel, orderNo, details }).then((outcome) => {
      backend.paymentEnded(orderNo, outcome);
      // The mini apps know the event by this misspelt name.
      emit('usmpayFinish', { tarveloOrderNo: orderNo });
    });
  };

  const pages: Plugins[string] = {
    pageJump: (_, { path }) => functions.jump(path),
    pageBack: () => functions.back(),
    processAction,
  };

  return {
    ...(platform === 'android'
      ? { Page: pages }
      : { ApplicationStack: { ...pages, processResultAction: processAction } }),
    BarcodeScanner: { scan: () => functions.scan() },
    Camera: {
      async takePicture(_quality, destinationType, sourceType) {
        const isFromLibrary = sourceType === 0;
        const asData = destinationType === 0;
        const picture = await functions.takePicture({ from: isFromLibrary ? 'library' : 'camera' });
        if (asData) return picture;
        const path = `/storage/pictures/${files.size + 1}.jpg`;
        files.set(path, picture);
        // The parameter isn't part of the path. The mini apps have to drop it.
        return `file://${path}?t=${files.size}`;
      },
      async getVideo(_sourceType, limitSize) {
        const video = await functions.getVideo({ limitSize });
        return platform === 'ios' ? JSON.stringify(video) : video;
      },
    },
    UMSPay: {
      wechatPay: (_options, order) => pay('wxpay', order.tarvelo_order_no, order),
      aliPay: (order) => pay('alipay', order.tarveloOrderNo, order),
    },
    Clipboard: { copy: (text) => functions.copy(text) },
    FileStorage: { save: (kind, options) => functions.saveToAlbum(kind, options) },
    DrawerLayout: { toggle: () => functions.toggleDrawer() },
    OpenSms: { open: () => functions.openSms() },
    WeChatLaunchMiniProgram: { launch: (program) => functions.openMiniProgram(program) },
    Dudod: { uploadDudodInfo: () => undefined },
  };
}

/** Packs the answer of a plugin as Android does: type 2 is JSON, 5 empty, 1 a text. */
function envelope(value: unknown): string {
  if (value === undefined || value === null) {
    return JSON.stringify({ message_type: 5, message: '' });
  }
  return JSON.stringify({ message_type: typeof value === 'string' ? 1 : 2, message: value });
}

/** The plugins of the host: `exec` on Android, `callPlugin` on iOS. */
export function pluginModule(options: HostOptions, files: LocalFiles): NativeModule {
  const isAndroid = options.platform === 'android';
  const plugins = createPlugins(options, files);

  async function call(plugin: string, action: string, argumentText: string) {
    const name = `${plugin}.${action}`;
    const values = JSON.parse(argumentText);
    try {
      const operation = plugins[plugin]?.[action];
      if (!operation) throw new Error(`宿主没有插件 ${name}`);
      const value = await operation(...values);
      options.log?.(describeCall(name, values, 'ok'));
      return isAndroid ? envelope(value) : value;
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      options.log?.(describeCall(name, values, `failed: ${message}`));
      throw new Error(isAndroid ? envelope(message) : message);
    }
  }
  return isAndroid ? { exec: call } : { callPlugin: call };
}
