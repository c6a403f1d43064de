import { NativeModules, Platform } from 'react-native';
import { noop } from '../common/noop';

/** Calls a native module of the host. Rejects if the host is too old to have it. */
export async function callNative(
  module: string,
  operation: string,
  ...args: unknown[]
): Promise<unknown> {
  const native = NativeModules[module];
  if (!native?.[operation]) throw new Error('当前版本暂不支持该功能，请升级到最新版本');
  return native[operation](...args);
}

/** Calls a plugin of the host. Passes on its answer or error as received, in a form that differs by platform. */
export function callPluginRaw(plugin: string, action: string, args: unknown[]): Promise<unknown> {
  const [module, operation] =
    Platform.OS === 'ios' ? ['RNManager', 'callPlugin'] : ['PluginManager', 'exec'];
  return callNative(module!, operation!, plugin, action, JSON.stringify(args));
}

/** Calls a plugin, and returns its answer unread. Rejects with the message of the host. */
export async function runPlugin(plugin: string, action: string, args: unknown[]): Promise<unknown> {
  try {
    return await callPluginRaw(plugin, action, args);
  } catch (error) {
    throw readFailure(error);
  }
}

/** Calls a plugin, and reads its answer. Rejects with the message of the host. */
export async function askPlugin(plugin: string, action: string, args: unknown[]): Promise<unknown> {
  return readAnswer(await runPlugin(plugin, action, args));
}

/** Reads an answer of `callPluginRaw`. */
export function readAnswer(answer: unknown): unknown {
  return Platform.OS === 'ios' ? answer : openEnvelope(answer);
}

function readFailure(error: unknown): unknown {
  const text = (error as { message?: string } | undefined)?.message ?? error;
  if (Platform.OS === 'ios') return text;
  try {
    return openEnvelope(text);
  } catch {
    return text;
  }
}

/** Special values of `message_type`. With any other type, `message` is the value itself. */
const NO_VALUE = 5;
const JSON_VALUE = 2;

/** Reads an answer or error of Android. It is a record `{ message_type, message }`, or the JSON of such a record. */
function openEnvelope(result: unknown): unknown {
  const envelope = typeof result === 'string' ? JSON.parse(result || '{}') : result;
  // A text such as "502" is valid JSON too.
  if (typeof envelope === 'number') return result;
  const { message_type, message }: { message_type?: number; message?: unknown } = envelope ?? {};
  if (message_type === NO_VALUE) return null;
  return message_type === JSON_VALUE && typeof message === 'string' ? JSON.parse(message) : message;
}

/** Ignores the failure of a call that returns nothing. */
export function ignoreFailure(call: Promise<unknown>): void {
  call.catch(noop);
}
