import { miniApp } from '#frame/mini_app.tsx';
import { StaffHomeScreen } from './screens/StaffHomeScreen';
import { staffManagePart } from './store/staff_manage';

/** Manages the accounts of a retailer's staff, with their roles and shops. */
export default miniApp({
  parts: [staffManagePart],
  scenes: [{ key: 'staffHome', title: '员工管理', screen: StaffHomeScreen }],
});
