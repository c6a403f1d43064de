import { staffPart } from '#features/workbench/staff_part.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { SuperAdminHome } from './screens/SuperAdminHome';

/** For the super administrator of a retailer. */
export default miniApp({
  parts: [staffPart],
  scenes: [{ key: 'home', screen: SuperAdminHome, hideNavBar: true }],
});
