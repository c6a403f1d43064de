import { miniApp } from '#frame/mini_app.tsx';
import { promotionsPart } from './promotions';
import { PromotionHomeScreen } from './screens/PromotionHomeScreen';

/** What the promotions of a month have brought, district by district. */
export default miniApp({
  parts: [promotionsPart],
  scenes: [{ key: 'home', title: '活动分析', screen: PromotionHomeScreen }],
});
