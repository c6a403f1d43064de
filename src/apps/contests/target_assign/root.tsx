import { miniApp } from '#frame/mini_app.tsx';
import { TargetAssignScreen } from './screens/TargetAssignScreen';
import { monthTargetPart } from './store/month_target';

/** Splits the month targets of a shop over its guides. */
export default miniApp({
  parts: [monthTargetPart],
  scenes: [{ key: 'home', title: '指标拆分', screen: TargetAssignScreen }],
});
