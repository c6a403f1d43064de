import { staffPart } from '#features/workbench/staff_part.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { SuperAdminHome } from './screens/SuperAdminHome';

/** The app of a retailer's super administrator. */
export default miniApp({
  parts: [staffPart],
  scenes: [{ key: 'home', screen: SuperAdminHome, hideNavBar: true }],
});
