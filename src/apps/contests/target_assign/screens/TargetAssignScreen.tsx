import dayjs from 'dayjs';
import { useState } from 'react';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import { useLaunch } from '#shell/launch.ts';
import { useRefreshOnReturn } from '#shell/router/use_today.ts';
import { useLoaded } from '#store/hooks.ts';
import { managedShops, monthTarget } from '../store/month_target';
import { SplitForm } from './SplitForm';

const currentMonth = () => dayjs().format('YYYYMM');

/** Splits the targets of a shop: the shop in the link, otherwise one that the user chooses among the managed shops. */
export function TargetAssignScreen() {
  const { shop } = useLaunch().params;
  return shop?.id ? <ShopTargets shops={[shop]} /> : <ManagedShops />;
}

const ManagedShops = () => (
  <LoadedView store={useLoaded(managedShops, {})}>
    {(shops) => <ShopTargets shops={shops} />}
  </LoadedView>
);

/** Takes at least one shop: loading the managed shops fails if there are none. */
function ShopTargets({ shops }: { shops: Shop[] }) {
  const [shop, setShop] = useState(shops[0]!);
  const [year_month, setMonth] = useState(currentMonth);
  useRefreshOnReturn(() => setMonth(currentMonth()));
  const query = { shop_id: shop.id!, year_month };
  const store = useLoaded(monthTarget, query);
  return (
    <>
      <ShopSelect shops={shops} shop={shop} onShopItemTap={setShop} onQuickToggle={setShop} />
      <LoadedView store={store}>
        {(target) => <SplitForm shop={shop} target={target} query={query} store={store} />}
      </LoadedView>
    </>
  );
}
