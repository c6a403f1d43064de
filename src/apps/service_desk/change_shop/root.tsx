import { miniApp } from '#frame/mini_app.tsx';
import { PendingApplicationsScreen } from './screens/PendingApplicationsScreen';
import { applicationsPart } from './store/applications';

/** Decides whether members may pick up their orders in another shop. */
export default miniApp({
  parts: [applicationsPart],
  scenes: [{ key: 'list', title: '订单换店审批', screen: PendingApplicationsScreen }],
});
