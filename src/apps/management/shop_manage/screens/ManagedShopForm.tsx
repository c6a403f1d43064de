import { ShopForm } from '#features/shop_records/ShopForm.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { licenceScene } from './LicencePicker';

interface ManagedShopFormProps {
  /** The shop to change. Left out to create a new shop. */
  params?: { id: Id };
}

/** Creates or changes a shop, and then returns to the list of shops. */
export function ManagedShopForm({ params }: ManagedShopFormProps) {
  const router = useRouter();
  const goHome = () => router.replace('shopHome');
  // The back button skips the shop's detail, from which the form was opened.
  if (params) return <ShopForm params={params} onBack={goHome} onSaved={goHome} />;
  return (
    <ShopForm
      onSaved={goHome}
      openLicences={(onChoose) => router.open(licenceScene, { onChoose })}
    />
  );
}

export const managedShopFormScene = scene({ key: 'addshop', screen: ManagedShopForm });
