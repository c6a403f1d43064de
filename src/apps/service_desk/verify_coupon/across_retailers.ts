import VerifyCouponApp from './root';

/** The same for the orders that customers placed with other retailers and pick up here. */
export default class AcrossRetailersApp extends VerifyCouponApp {
  protected override acrossRetailers = true;
}
