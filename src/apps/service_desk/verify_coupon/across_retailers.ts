import VerifyCouponApp from './root';

/** Verifies pickup proofs, also for orders of other retailers. */
export default class AcrossRetailersApp extends VerifyCouponApp {
  protected override acrossRetailers = true;
}
