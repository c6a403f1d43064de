import { noop } from '#shell/common/noop.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { BackHandler } from '#shell/services/device.ts';
import { DeviceCart } from './store/device_cart';

/** Empties a distributor's trial cart, and closes the mini app. */
export async function leavePlatform() {
  const isDistributor = currentLaunch()?.isCorvan;
  if (isDistributor) await DeviceCart.clear().catch(noop);
  BackHandler.exitApp();
}
