type State = 'active' | 'inactive' | 'background';
type Listener = (state: State) => void;

const listeners = new Set<Listener>();

/** The state of the mini apps. On Android they are in the background while a page of the host app covers them. */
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
