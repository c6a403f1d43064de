import { NativeModules, Platform } from 'react-native';

type Call = [plugin: string, action: string, args: unknown[]];

/**
 * Simulates the plugins of the host in tests. `answer` returns or throws what the native module would. Returns the
 * list of calls.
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

/** Simulates a host with only these native modules. */
export function playModules(OS: 'android' | 'ios', modules: Record<string, object>) {
  Object.assign(Platform, { OS });
  for (const name of Object.keys(NativeModules)) delete NativeModules[name];
  Object.assign(NativeModules, modules);
}
