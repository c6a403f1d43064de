import type { Reducer } from 'redux';

type Type = { type: string };

/**
 * Empties a slice on an action of its own. What was asked for before then brings nothing any more: until
 * one of the `asking` actions comes, the slice stays empty.
 */
export function clearedBy<State extends { request: object | null }>(
  clear: Type,
  asking: Type[],
  reducer: Reducer<State, any>,
): Reducer<State, any> {
  return (state, action) => {
    if (action.type === clear.type) return reducer(undefined, action);
    const isAsked = state?.request || asking.some(({ type }) => type === action.type);
    return state && !isAsked ? state : reducer(state, action);
  };
}
