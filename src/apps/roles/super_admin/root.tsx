import { miniApp } from '../../../shell/mini_app';
import { staffShell } from '../../../workbench/staff_shell';
import { SuperAdminHome } from './screens/SuperAdminHome';

/** For the super administrator of a retailer. */
export default miniApp({
  ...staffShell,
  scenes: [{ key: 'home', screen: SuperAdminHome, hideNavBar: true }],
});
