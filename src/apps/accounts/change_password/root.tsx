import { miniApp } from '#frame/mini_app.tsx';
import { ChangePasswordScreen } from './screens/ChangePasswordScreen';
import { savePassword } from './store/change_password';

/** Sets a new password for the signed-in user. Despite its key, the scene doesn't select a device. */
export default miniApp({
  parts: [savePassword],
  scenes: [{ key: 'deviceSelect', title: '修改密码', screen: ChangePasswordScreen }],
});
