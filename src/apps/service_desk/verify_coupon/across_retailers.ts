import VerifyCouponApp from './root';

/** Verifies only pickup proofs, but also those of other retailers. */
export default class AcrossRetailersApp extends VerifyCouponApp {
  protected override acrossRetailers = true;
}
