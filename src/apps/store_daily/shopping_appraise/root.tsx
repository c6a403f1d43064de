import { miniApp } from '#frame/mini_app.tsx';
import { AppraiseHomeScreen } from './screens/AppraiseHomeScreen';
import { appraisalsPart } from './store/appraisals';

/** A shop replies to its members' appraisals. */
export default miniApp({
  parts: [appraisalsPart],
  scenes: [{ key: 'home', title: '订单评价管理', screen: AppraiseHomeScreen }],
});
