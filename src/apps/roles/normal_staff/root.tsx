import { miniApp } from '../../../shell/mini_app';
import { staffShell } from '../../../workbench/staff_shell';
import { NormalStaffHome } from './screens/NormalStaffHome';

/** For staff whose post has no app of its own. */
export default miniApp({
  ...staffShell,
  scenes: [{ key: 'home', screen: NormalStaffHome, hideNavBar: true }],
});
