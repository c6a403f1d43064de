import { miniApp } from '#frame/mini_app.tsx';
import { ServiceFeeHomeScreen } from './screens/ServiceFeeHomeScreen';
import { serviceFeesPart } from './store/service_fees';
import { withdraw } from './store/withdrawals';

/** The account that the platform keeps for a retailer or a distributor. */
export default miniApp({
  parts: [serviceFeesPart, withdraw],
  scenes: [{ key: 'home', title: '平台账户', screen: ServiceFeeHomeScreen }],
});
