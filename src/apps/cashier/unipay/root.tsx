/*
 * Puts the cashier together as a mini app from the parts of its store and the scenes it can show.
 * The parts hold shops, payments, trades, instalments and refunds, and the screens reach them
 * through the shared store. The scenes are built from the launch data, which also decides how
 * codes are entered.
 */
import { miniApp } from '#frame/mini_app.tsx';
import { RuntimeSettings } from '#shell/common/runtime_settings.ts';
import type { Launch } from '#shell/launch.ts';
import { shops } from '../shared/current_shop';
import { refundScene } from '../shared/refund/RefundScreen';
import { refundPart } from '../shared/refund/refund';
import { shopSelectScene } from '../shared/ShopSelectScreen';
import { CashierHistoryScreen } from './screens/CashierHistoryScreen';
import { CashierHome } from './screens/CashierHome';
import { payResultScene, payScene } from './screens/CashierPayScreen';
import { instalmentFormScene } from './screens/InstalmentFormScreen';
import { instalmentPayScene } from './screens/InstalmentPayScreen';
import { instalmentTradeDetailScene } from './screens/InstalmentTradeDetailScreen';
import { instalmentTradeHistoryScene } from './screens/InstalmentTradeHistoryScreen';
import { cashierPart } from './store/cashier_part';
import { instalmentPayPart } from './store/instalment_pay';
import { instalmentSchemasPart } from './store/instalment_schemas';
import { instalmentTradesPart } from './store/instalment_trades';
import { trades } from './store/trades';

/** The cashier collects typed amounts by scanning the buyer's payment code, and sells products by instalments. */
export default miniApp({
  parts: [
    shops,
    cashierPart,
    trades,
    instalmentSchemasPart,
    instalmentPayPart,
    instalmentTradesPart,
    refundPart,
  ],
  // The flag is set before the scenes are returned, and nothing here sets it back to false. A
  // phone without a model name counts as a real one.
  scenes: ({ appInfo }: Launch) => {
    // A simulator has no camera, so codes are typed there.
    if (appInfo.phone_model?.includes('Simulator')) RuntimeSettings.isInSimulator = true;
    // The home screen opens `history` by its key, so the two must stay equal. Scenes such as
    // `refundScene` are passed to the router as objects instead.
    return [
      { key: 'home', title: '智慧收银', screen: CashierHome },
      { key: 'history', title: '收银历史', screen: CashierHistoryScreen },
      payScene,
      payResultScene,
      shopSelectScene,
      refundScene,
      instalmentFormScene,
      instalmentPayScene,
      instalmentTradeHistoryScene,
      instalmentTradeDetailScene,
    ];
  },
});
