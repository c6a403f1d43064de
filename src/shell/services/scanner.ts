import { Platform } from 'react-native';
import { Regex } from '../common/regex';
import { RuntimeSettings } from '../common/runtime_settings';
import { customDialogs } from './custom_dialogs';
import { asRequestError } from './http';
import { Notification } from './notification';
import { askPlugin } from './plugin';
import { Toast } from './toast';

export const Scanner = {
  /**
   * Scans a code, or rejects with the reason why there is none. A failure is also shown in a toast. With `manual` the
   * user types the code, and the promise never ends if they cancel.
   */
  scan(manual = false): Promise<string> {
    if (manual) return typeCode();
    if (Platform.OS === 'ios' && RuntimeSettings.isInSimulator) {
      return Notification.prompt('使用模拟器调试请输入条码内容');
    }
    return scanCode();
  },
};

function typeCode(): Promise<string> {
  return new Promise((resolve) => {
    customDialogs.prompt({
      title: '提示',
      message: '请手动输入条码',
      defaultValue: '',
      placeholder: '请输入',
      onConfirm(typed) {
        // Printed barcodes have spaces between their digits.
        const code = Regex.formatCode(typed);
        // iOS can't open anything while the prompt is closing.
        if (Platform.OS === 'ios') setTimeout(() => resolve(code), 1000);
        else resolve(code);
      },
    });
  });
}

/**
 * The longest time in milliseconds that a phone takes to open the camera. If the button can still be pressed after this
 * time, the attempt has failed, and the press opens the camera again.
 */
const LONGEST_OPENING = 10_000;

/** The code that the open camera will scan. Null if the camera is closed. */
let pendingCode: Promise<string> | null = null;
let openedAt = 0;
let newestCall = {};

/**
 * Opens the camera, and returns the code. Some phones take seconds to open it, and users press again meanwhile. The
 * camera then opens once, and the code goes to the last caller.
 */
async function scanCode(): Promise<string> {
  const thisCall = {};
  newestCall = thisCall;
  if (!pendingCode || performance.now() - openedAt > LONGEST_OPENING) {
    openedAt = performance.now();
    pendingCode = openCamera().finally(() => {
      pendingCode = null;
    });
  }
  const code = await pendingCode;
  if (newestCall !== thisCall) throw '取消了';
  return code;
}

async function openCamera(): Promise<string> {
  const scanned = await askPlugin('BarcodeScanner', 'scan', []).catch((failure) => {
    // Shown here, because callers treat a failure like a scanner that the user has closed.
    Toast.fail(asRequestError(failure).message || '扫码失败');
    throw failure;
  });
  const answer = scanned as { cancelled?: boolean; text: string } | null;
  if (!answer || answer.cancelled) throw '取消了';
  return answer.text;
}
