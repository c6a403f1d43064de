import { Toast } from '#shell/services/toast.ts';
import { useSaving } from '#store/use_saving.ts';
import type { EosProduct } from '../product_records';
import { addToCart } from '../store/cart';
import { chosenStock, unchosenSpec } from './choice';

/** Returns a function that puts the chosen goods into the cart, and resolves to whether that has worked. */
export function useAddToCart() {
  const [add] = useSaving(addToCart, { stay: true });
  return async (product: EosProduct, choice: string, quantity: number): Promise<boolean> => {
    const missingSpec = unchosenSpec(product.specs, choice);
    const stock = chosenStock(product, choice);
    if (missingSpec || !stock) {
      Toast.info(missingSpec ? `请选择${missingSpec.name}` : '该规格组合暂无货，请重新选择');
      return false;
    }
    const outcome = await add({ product, stockId: stock.id, quantity });
    if (!outcome || outcome.error) return false;
    Toast.success('添加购物车成功');
    return true;
  };
}
