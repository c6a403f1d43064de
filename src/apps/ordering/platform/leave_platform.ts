import { noop } from '#shell/common/noop.ts';
import { presentLaunch } from '#shell/present_launch.ts';
import { BackHandler } from '#shell/services/device.ts';
import { DeviceCart } from './store/device_cart';

/** What a distributor has tried in the cart goes with it. */
export async function leavePlatform() {
  if (presentLaunch()?.isCorvan) await DeviceCart.clear().catch(noop);
  BackHandler.exitApp();
}
