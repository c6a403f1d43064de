/*
 * Sets up the ordering platform when it is launched. The constructor registers the parts of the
 * store and then builds the list of scenes, which `render` hands to the frame. The launch
 * parameters decide whether the credit guide is the initial scene, and also supply its props.
 */
import { BaseApp } from '#frame/BaseApp.tsx';
import type { LaunchProps } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { cartScene } from './screens/CartScreen';
import { creditGuideScene } from './screens/CreditGuideScreen';
import { orderDetailScene } from './screens/OrderDetailScreen';
import { productDetailScene } from './screens/ProductDetailScreen';
import { TabHomeScreen } from './screens/TabHomeScreen';
import { addressesPart } from './store/addresses';
import { cartPart } from './store/cart';
import { cataloguePart } from './store/catalogue';
import { checkoutPart } from './store/checkout';
import { creditPart } from './store/credit';
import { creditGuide } from './store/credit_guides';
import { distributorPart } from './store/distributor';
import { ordersPart } from './store/orders_part';

/**
 * The ordering platform. Shops buy goods from their distributors. Distributors process the orders, and preview their
 * own goods as shops see them.
 */
export default class OrderPlatformApp extends BaseApp.VeloraApp {
  private readonly scenes: Scene[];

  constructor(props: LaunchProps) {
    super(props);
    this.configureStore({
      parts: [
        cataloguePart,
        cartPart,
        checkoutPart,
        ordersPart,
        addressesPart,
        creditPart,
        creditGuide,
        distributorPart,
      ],
    });
    const { initialScene, code, financialCreditAccountId } = this.launch.params;
    // The list is built once, so parameters that change later don't affect it. `initial` and
    // `props` must stay behind the spread of `creditGuideScene`, or fields of the same name in it
    // would win. `initial` is true only for an `initialScene` of 'guide'; a missing or different
    // value makes it false.
    this.scenes = [
      { key: 'tabbar', screen: TabHomeScreen, hideNavBar: true },
      {
        ...creditGuideScene,
        initial: initialScene === 'guide',
        props: { code, creditAccountId: financialCreditAccountId },
      },
      productDetailScene,
      cartScene,
      orderDetailScene,
    ];
  }

  override render() {
    return this.drawScenes(this.scenes);
  }
}
