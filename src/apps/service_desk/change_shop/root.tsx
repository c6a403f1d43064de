import { miniApp } from '#frame/mini_app.tsx';
import { PendingApplicationsScreen } from './screens/PendingApplicationsScreen';
import { applicationsPart } from './store/applications';

/** Lets staff decide whether members can pick their orders up in another shop. */
export default miniApp({
  parts: [applicationsPart],
  scenes: [{ key: 'list', title: '订单换店审批', screen: PendingApplicationsScreen }],
});
