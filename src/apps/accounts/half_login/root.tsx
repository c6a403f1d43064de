import { miniApp } from '#frame/mini_app.tsx';
import { HalfLoginScreen } from './screens/HalfLoginScreen';

/** Opens after a sign-in with a phone number that has no staff account. */
export default miniApp({
  scenes: [{ key: 'halfLogin', screen: HalfLoginScreen, hideNavBar: true }],
});
