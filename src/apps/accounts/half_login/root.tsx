import { miniApp } from '#frame/mini_app.tsx';
import { HalfLoginScreen } from './screens/HalfLoginScreen';

/** Somebody has signed in with a phone number that no staff account has. */
export default miniApp({
  scenes: [{ key: 'halfLogin', screen: HalfLoginScreen, hideNavBar: true }],
});
