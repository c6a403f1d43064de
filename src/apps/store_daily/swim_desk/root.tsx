import { miniApp } from '#frame/mini_app.tsx';
import { poolReservationsScene } from './screens/PoolReservationsScreen';
import { SwimHomeScreen } from './screens/SwimHomeScreen';
import { settingPoolScene } from './screens/SwimPoolSettingsScreen';
import { SwimRecentScreen } from './screens/SwimRecentScreen';
import { shopSelectScene } from './screens/SwimShopPicker';
import { swimDeskPart } from './store/swim_desk';

/** The reservations of shops with baby pools. */
export default miniApp({
  parts: [swimDeskPart],
  scenes: [
    { key: 'home', title: '游泳馆预约', screen: SwimHomeScreen },
    { key: 'recent', title: '游泳馆预约详情', screen: SwimRecentScreen },
    settingPoolScene,
    poolReservationsScene,
    shopSelectScene,
  ],
});
