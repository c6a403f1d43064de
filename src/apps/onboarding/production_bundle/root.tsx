import { productionBundlePart, productionList } from '#features/product_bundles/product_bundles.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { bundleChooserScene } from './BundleChooserPage';
import { buildSystem } from './build_system';

/** A new retailer chooses its product bundles, and gets its system built. */
export default miniApp({
  parts: [productionBundlePart, productionList, buildSystem],
  scenes: [bundleChooserScene],
});
