import { miniApp } from '#frame/mini_app.tsx';
import { promotionsPart } from './promotions';
import { PromotionHomeScreen } from './screens/PromotionHomeScreen';

/** The results of the promotions, by month and district. */
export default miniApp({
  parts: [promotionsPart],
  scenes: [{ key: 'home', title: '活动分析', screen: PromotionHomeScreen }],
});
