import { useDispatch } from 'react-redux';
import { type Loadable, useSlice } from '#store/hooks.ts';

/** Reads data that an earlier screen has loaded, without loading it again. `reload()` does so after a failure. */
export function useLoadedEarlier<State>(loadable: Loadable<State, object>) {
  const dispatch = useDispatch();
  return { ...useSlice(loadable), reload: () => void dispatch(loadable.load({})) };
}
