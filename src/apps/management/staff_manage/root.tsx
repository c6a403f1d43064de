import { miniApp } from '#frame/mini_app.tsx';
import { StaffHomeScreen } from './screens/StaffHomeScreen';
import { staffManagePart } from './store/staff_manage';

/** A retailer's office looks after the accounts of its staff, with their roles and shops. */
export default miniApp({
  parts: [staffManagePart],
  scenes: [{ key: 'staffHome', title: '员工管理', screen: StaffHomeScreen }],
});
