import { miniApp } from '#shell/mini_app.tsx';
import { ChangePasswordScreen } from './screens/ChangePasswordScreen';
import { changePassword, watchSavePassword } from './store/change_password';

/** The signed-in user sets a new password. */
export default miniApp({
  reducers: { changePassword },
  listeners: [watchSavePassword],
  scenes: [{ key: 'deviceSelect', title: '修改密码', screen: ChangePasswordScreen }],
});
