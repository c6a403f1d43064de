import { miniApp } from '#frame/mini_app.tsx';
import { ChangePasswordScreen } from './screens/ChangePasswordScreen';
import { savePassword } from './store/change_password';

/** The signed-in user sets a new password. */
export default miniApp({
  parts: [savePassword],
  scenes: [{ key: 'deviceSelect', title: '修改密码', screen: ChangePasswordScreen }],
});
