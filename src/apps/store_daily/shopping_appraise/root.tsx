import { miniApp } from '#frame/mini_app.tsx';
import { AppraiseHomeScreen } from './screens/AppraiseHomeScreen';
import { appraisalsPart } from './store/appraisals';

/** A shop answers what its members wrote about their orders. */
export default miniApp({
  parts: [appraisalsPart],
  scenes: [{ key: 'home', title: '订单评价管理', screen: AppraiseHomeScreen }],
});
