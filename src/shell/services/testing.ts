import { NativeModules, Platform } from 'react-native';

type Call = [plugin: string, action: string, args: unknown[]];

/**
 * Simulates the plugins of the host. `answer` returns the answer of the native module, or throws its error. Returns a
 * list to which all calls are added.
 */
export function simulatePlugins(
  OS: 'android' | 'ios',
  answer: (...call: Call) => unknown = () => null,
) {
  const calls: Call[] = [];
  const callPlugin = async (plugin: string, action: string, args: string) => {
    const call: Call = [plugin, action, JSON.parse(args)];
    calls.push(call);
    return answer(...call);
  };
  simulateModules(
    OS,
    OS === 'ios' ? { RNManager: { callPlugin } } : { PluginManager: { exec: callPlugin } },
  );
  return calls;
}

/** Simulates a host that has only these native modules. */
export function simulateModules(OS: 'android' | 'ios', modules: Record<string, object>) {
  Object.assign(Platform, { OS });
  for (const name of Object.keys(NativeModules)) delete NativeModules[name];
  Object.assign(NativeModules, modules);
}
