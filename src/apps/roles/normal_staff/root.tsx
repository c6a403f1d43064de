import { staffShell } from '#features/workbench/staff_shell.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { NormalStaffHome } from './screens/NormalStaffHome';

/** For staff whose post has no app of its own. */
export default miniApp({
  ...staffShell,
  scenes: [{ key: 'home', screen: NormalStaffHome, hideNavBar: true }],
});
