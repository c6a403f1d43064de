import { miniApp } from '#frame/mini_app.tsx';
import { WorkCheckHome } from './screens/WorkCheckHome';
import { workChecksPart } from './store/work_checks';

/** Shows how the shops carry out their routine work. */
export default miniApp({
  parts: [workChecksPart],
  scenes: [{ key: 'home', title: '常态化工作检查', screen: WorkCheckHome }],
});
