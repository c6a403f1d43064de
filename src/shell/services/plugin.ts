import { NativeModules, Platform } from 'react-native';
import { noop } from '../common/noop';

/** Calls a native module of the host. Older hosts lack some; the call then rejects. */
export async function callNative(
  module: string,
  operation: string,
  ...args: unknown[]
): Promise<unknown> {
  const native = NativeModules[module];
  if (!native?.[operation]) throw new Error('当前版本暂不支持该功能，请升级到最新版本');
  return native[operation](...args);
}

/** Calls a plugin of the host. The answer and the failure come as the platform gives them. */
export function callPlugin(plugin: string, action: string, args: unknown[]): Promise<unknown> {
  const [module, operation] =
    Platform.OS === 'ios' ? ['RNManager', 'callPlugin'] : ['PluginManager', 'exec'];
  return callNative(module!, operation!, plugin, action, JSON.stringify(args));
}

/** Calls a plugin for its effect. Rejects with what the host says. */
export async function runPlugin(plugin: string, action: string, args: unknown[]): Promise<unknown> {
  try {
    return await callPlugin(plugin, action, args);
  } catch (error) {
    throw readFailure(error);
  }
}

/** Calls a plugin for its answer. Rejects with what the host says. */
export async function askPlugin(plugin: string, action: string, args: unknown[]): Promise<unknown> {
  return readAnswer(await runPlugin(plugin, action, args));
}

export function readAnswer(answer: unknown): unknown {
  return Platform.OS === 'ios' ? answer : openEnvelope(answer);
}

export function readFailure(error: unknown): unknown {
  const text = (error as { message?: string } | undefined)?.message ?? error;
  if (Platform.OS === 'ios') return text;
  try {
    return openEnvelope(text);
  } catch {
    return text;
  }
}

/** Android packs answers and failures as {message_type, message}, or as the JSON of that. */
function openEnvelope(result: unknown): unknown {
  const envelope = typeof result === 'string' ? JSON.parse(result || '{}') : result;
  // A text such as "502" is JSON as well.
  if (typeof envelope === 'number') return result;
  const { message_type, message }: { message_type?: number; message?: unknown } = envelope ?? {};
  if (message_type === 5) return null;
  return message_type === 2 && typeof message === 'string' ? JSON.parse(message) : message;
}

/** For calls that answer nothing and whose failure changes nothing. */
export function quietly(call: Promise<unknown>): void {
  call.catch(noop);
}
