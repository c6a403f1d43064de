import { staffShell } from '#features/workbench/staff_shell.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { SuperAdminHome } from './screens/SuperAdminHome';

/** For the super administrator of a retailer. */
export default miniApp({
  ...staffShell,
  scenes: [{ key: 'home', screen: SuperAdminHome, hideNavBar: true }],
});
