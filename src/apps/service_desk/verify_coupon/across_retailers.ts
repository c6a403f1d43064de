import VerifyCouponApp from './root';

/** Verifies pickup proofs of any retailer, but no coupons. */
export default class AcrossRetailersApp extends VerifyCouponApp {
  protected override acrossRetailers = true;
}
