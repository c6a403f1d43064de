type State = 'active' | 'inactive' | 'background';
type Listener = (state: State) => void;

const listeners = new Set<Listener>();

/** Whether the played phone shows the host app, or on Android one of its pages that isn't ours. */
export const AppState = {
  currentState: 'active' as State,
  addEventListener(event: string, listener: Listener) {
    if (event === 'change') listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};

export function changeAppState(state: State) {
  if (state === AppState.currentState) return;
  AppState.currentState = state;
  for (const listener of [...listeners]) listener(state);
}
