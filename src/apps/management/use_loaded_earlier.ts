import { useDispatch } from 'react-redux';
import { type Loadable, useSlice } from '#store/hooks.ts';

/** Reads data that an earlier screen has loaded. Only `reload()` loads it again, such as after a failure. */
export function useLoadedEarlier<State>(loadable: Loadable<State, object>) {
  const dispatch = useDispatch();
  return { ...useSlice(loadable), reload: () => void dispatch(loadable.load({})) };
}
