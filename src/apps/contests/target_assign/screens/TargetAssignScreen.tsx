import dayjs from 'dayjs';
import { useState } from 'react';
import { useTypedDrafts } from '#components/form/use_typed.ts';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLateReturn } from '#shell/router/use_today.ts';
import { useLoaded } from '#store/hooks.ts';
import { managedShops, monthTarget } from '../store/month_target';
import { type SplitDrafts, SplitForm } from './SplitForm';

const thisMonth = () => dayjs().format('YYYYMM');

/** For the shop of the link, or for those that the user manages. */
export function TargetAssignScreen() {
  const { shop } = useLaunch().params;
  // A split that goes on past midnight stays that of its month.
  const [year_month] = useState(thisMonth);
  const router = useRouter();
  useLateReturn(() => {
    if (year_month !== thisMonth()) router.leave(() => router.replace('home'));
  });
  const drafts: SplitDrafts | undefined = useTypedDrafts('typed_split', [year_month, shop?.id]);
  if (!drafts) return null;
  const typing = { year_month, drafts };
  return shop?.id ? <ShopTargets shops={[shop]} {...typing} /> : <ManagedShops {...typing} />;
}

interface Typing {
  year_month: string;
  drafts: SplitDrafts;
}

const ManagedShops = (typing: Typing) => (
  <LoadedView store={useLoaded(managedShops, {})}>
    {(shops) => <ShopTargets shops={shops} {...typing} />}
  </LoadedView>
);

function ShopTargets({ shops, year_month, drafts }: Typing & { shops: Shop[] }) {
  // Where the phone has ended the program, at the shop for which something was typed.
  const [shop, setShop] = useState(
    () => shops.find(({ id }) => drafts.typed[String(id)]) ?? shops[0]!,
  );
  const asked = { shop_id: shop.id!, year_month };
  const target = useLoaded(monthTarget, asked);
  return (
    <>
      <ShopSelect shops={shops} shop={shop} onShopItemTap={setShop} onQuickToggle={setShop} />
      <LoadedView store={target}>
        {(result) => (
          <SplitForm
            key={shop.id}
            shop={shop}
            target={result}
            asked={asked}
            store={target}
            drafts={drafts}
          />
        )}
      </LoadedView>
    </>
  );
}
