import { miniApp } from '#frame/mini_app.tsx';
import { AdjustmentOrderSearchScreen } from './screens/AdjustmentOrderSearchScreen';
import { ordersPart } from './store/orders';

/** Lowers the price of a member's order before it is paid. */
export default miniApp({
  parts: [ordersPart],
  scenes: [{ key: 'home', title: '订单改价', screen: AdjustmentOrderSearchScreen }],
});
