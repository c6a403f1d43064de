/*
 * Puts the report together from its store parts and its scenes. The scenes are built by a function
 * of the launch data, which lets it set a run-time switch for simulators before any of these
 * screens is listed. Screens shared with other cashier apps come in as scene objects, and get
 * their title or colour here.
 */
import { miniApp } from '#frame/mini_app.tsx';
import { RuntimeSettings } from '#shell/common/runtime_settings.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Launch } from '#shell/launch.ts';
import { shops } from '../shared/current_shop';
import { refundScene } from '../shared/refund/RefundScreen';
import { refundPart } from '../shared/refund/refund';
import { shopSelectScene } from '../shared/ShopSelectScreen';
import { receiptListScene } from './screens/ReceiptListScreen';
import { ReceiptsHomeScreen } from './screens/ReceiptsHomeScreen';
import { refundExplainScene } from './screens/RefundExplainScreen';
import { tradeDetailScene } from './screens/TradeDetailScreen';
import { HelpButton, helperScene } from './screens/TradeHelpScreen';
import { receiptsPart } from './store/receipts';
import { tradeSummaries } from './store/summaries';
import { tradeLogPart } from './store/trade_log';

/** A report of the payments that the shops have received through wallets such as WeChat Pay. */
export default miniApp({
  parts: [shops, tradeSummaries, receiptsPart, tradeLogPart, refundPart],
  scenes: ({ appInfo }: Launch) => {
    // A simulator has no camera, so codes are typed there.
    if (appInfo.phone_model?.includes('Simulator')) RuntimeSettings.isInSimulator = true;
    // The shared scenes are spread into new objects, so the title and the colour set here do not
    // change the originals that other apps import.
    return [
      {
        key: 'home',
        title: '聚合支付 收款报表',
        screen: ReceiptsHomeScreen,
        right: <HelpButton />,
      },
      receiptListScene,
      tradeDetailScene,
      { ...refundScene, title: '开始退款' },
      helperScene,
      { ...shopSelectScene, props: { color: Theme.PRIMARY_COLOR } },
      refundExplainScene,
    ];
  },
});
