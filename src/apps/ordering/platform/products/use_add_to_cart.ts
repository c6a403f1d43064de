import { Toast } from '#shell/services/toast.ts';
import { useSaving } from '#store/use_saving.ts';
import type { EosProduct } from '../product_records';
import { addToCart } from '../store/cart';
import { openSpec, stockOf } from './choice';

/** Puts the chosen goods into the cart, and tells whether that has worked. */
export function useAddToCart() {
  const [add] = useSaving(addToCart, { stay: true });
  return async (product: EosProduct, choice: string, quantity: number): Promise<boolean> => {
    const open = openSpec(product, choice);
    const stock = stockOf(product, choice);
    if (open || !stock) {
      Toast.info(open ? `请选择${open.name}` : '该规格组合暂无货，请重新选择');
      return false;
    }
    const outcome = await add({ product, stockId: stock.id, quantity });
    if (!outcome || outcome.error) return false;
    // The screen can be used meanwhile.
    Toast.success('添加购物车成功');
    return true;
  };
}
