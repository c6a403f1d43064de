import VerifyCouponApp from './root';

/** Verifies the pickup proofs of orders that were placed with other retailers. */
export default class AcrossRetailersApp extends VerifyCouponApp {
  protected override acrossRetailers = true;
}
