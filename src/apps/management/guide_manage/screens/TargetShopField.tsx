import { Field } from '#components/form/Field.tsx';
import { type Shop, shopPickerScene } from '#components/picker/ShopPickerModal.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ManagedGuide, targetShops } from '../store/guides';

interface TargetShopFieldProps {
  guide: ManagedGuide;
  shop?: Shop;
  onChoose: (shop: Shop) => void;
}

/** Chooses the shop to which a guide moves. If the shops failed to load, a press loads them again. */
export function TargetShopField({ guide, shop, onChoose }: TargetShopFieldProps) {
  const router = useRouter();
  const shops = useLoaded(targetShops, {});
  const choose = () => {
    if (!shops.loaded) return shops.reload();
    router.open(shopPickerScene, {
      params: {
        shops: shops.result.filter(({ id }) => !isSameId(id, guide.shop_id)),
        currentShop: shop,
        onShopItemTap: onChoose,
      },
    });
  };
  return (
    <Field
      label="转移至"
      isLink
      readonly
      placeholder={shops.loading ? '加载中...' : '请选择目标门店'}
      value={shop?.nickname}
      onPress={choose}
    />
  );
}

// A `CellGroup` recognises its cells by `isCell`.
TargetShopField.isCell = true;
