import { useDispatch } from 'react-redux';
import { Audio } from '#shell/services/audio.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { ProductAction } from '../store/actions';
import type { InstalmentProduct } from '../store/records';

/** Returns a function that selects a product by its activity code. With `manual` the user types the code. */
export function useProductScan(products: InstalmentProduct[]) {
  const dispatch = useDispatch();
  return async function scan({ manual = false } = {}) {
    // Also spoken before the user types the code.
    Audio.speak('请扫描活动码');
    const code = await Scanner.scan(manual).catch(() => null);
    if (code === null) return;
    // An empty code would match a product without an activity code.
    const product = code && products.find(({ product_code }) => product_code === code);
    if (product) {
      dispatch(ProductAction.selectProduct(product));
      return;
    }
    const message = `找不到活动码为${code}的商品`;
    if (await Notification.confirm({ message, okText: '重新扫码' })) await scan({ manual });
  };
}
