import { miniApp } from '#frame/mini_app.tsx';
import { RuntimeSettings } from '#shell/common/runtime_settings.ts';
import type { Launch } from '#shell/launch.ts';
import { shops } from '../shared/current_shop';
import { shopSelectScene } from '../shared/ShopSelectScreen';
import { BigOrderHome } from './screens/BigOrderHome';
import { payScenes } from './screens/PayScreen';
import { rewardScene } from './screens/RewardQRCodePage';
import { couponSelectScene, productSelectScene } from './screens/select_scenes';
import { tradeDetailScene } from './screens/TradeDetailScreen';
import { tradeHistoryScene } from './screens/TradeHistoryScreen';
import { trade, trades } from './store/big_order_trades';
import { formDataPart } from './store/form_data';
import { payPart } from './store/pay_part';

/** Collects a member's payment for a large order, in instalments or at once. */
export default miniApp({
  parts: [shops, formDataPart, payPart, trades, trade],
  scenes: ({ appInfo }: Launch) => {
    // A simulator has no camera, so the scanner asks for the code as text.
    if (appInfo.phone_model?.includes('Simulator')) RuntimeSettings.isInSimulator = true;
    return [
      { key: 'home', title: '大单收款', screen: BigOrderHome },
      tradeHistoryScene,
      tradeDetailScene,
      shopSelectScene,
      productSelectScene,
      couponSelectScene,
      ...payScenes,
      rewardScene,
    ];
  },
});
