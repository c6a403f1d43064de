import { NativeModules, Platform } from 'react-native';

type Call = [plugin: string, action: string, args: unknown[]];

/**
 * Plays the host's plugins in tests: `answer` gives or throws what the platform's native module
 * would. Returns the calls that have come in.
 */
export function playPlugins(
  OS: 'android' | 'ios',
  answer: (...call: Call) => unknown = () => null,
) {
  const calls: Call[] = [];
  const take = async (plugin: string, action: string, args: string) => {
    const call: Call = [plugin, action, JSON.parse(args)];
    calls.push(call);
    return answer(...call);
  };
  playModules(
    OS,
    OS === 'ios' ? { RNManager: { callPlugin: take } } : { PluginManager: { exec: take } },
  );
  return calls;
}

/** Plays a host that has just these native modules. */
export function playModules(OS: 'android' | 'ios', modules: Record<string, object>) {
  Object.assign(Platform, { OS });
  for (const name of Object.keys(NativeModules)) delete NativeModules[name];
  Object.assign(NativeModules, modules);
}
