import { staffPart } from '#features/workbench/staff_part.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { NormalStaffHome } from './screens/NormalStaffHome';

/** The app for staff whose post has no app of its own. */
export default miniApp({
  parts: [staffPart],
  scenes: [{ key: 'home', screen: NormalStaffHome, hideNavBar: true }],
});
