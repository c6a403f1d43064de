import { useDispatch } from 'react-redux';
import { Toast } from '#components/popups/Toast.tsx';
import { openSpec, stockOf } from '../pricing';
import type { EosProduct } from '../records';
import { addToCart } from '../store/cart';

/** Puts what was chosen into the cart. Gives whether the choice says what to buy. */
export function useAddToCart() {
  const dispatch = useDispatch();
  return (product: EosProduct, choice: string, quantity: number): boolean => {
    const open = openSpec(product, choice);
    const stock = stockOf(product, choice);
    if (open || !stock) {
      Toast.info(open ? `请选择${open.name}` : '该规格组合暂无货，请重新选择');
      return false;
    }
    dispatch(addToCart.actions.addToCart({ product, stockId: stock.id, quantity }));
    return true;
  };
}
