/*
 * Runs the form that creates a new shop or edits an existing one, depending on whether an id is
 * given. `ShopForm` settles the title and the starting profile, loading it first when editing, and
 * `Form` then holds the unsaved copy. The field groups get that copy and send back partial
 * changes, which are merged into it. Saving checks the copy first, and only a profile without a
 * fault is sent.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { BackButton } from '#components/bars/BackButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  AddressFields,
  BusinessHoursFields,
  ProfileFields,
  type ProfileFieldsProps,
} from './shop_fields';
import { newShop, type ShopProfile, shopFault } from './shop_profile';
import { createShop, editShop, shopDetail } from './shop_records';

interface ShopFormProps extends Pick<ProfileFieldsProps, 'openLicences'> {
  /** The shop to edit. Without `params`, the form creates a shop. */
  params?: { id: Id };
  /** Runs when the user presses the back button. By default, the form closes. */
  onBack?: () => void;
  /** Runs once the shop is saved. By default, the form closes. */
  onSaved?: () => void;
}

/** Creates or edits a shop. */
export function ShopForm({ params, ...props }: ShopFormProps) {
  const org_code = useLaunch().staff.org.code;
  const id = params?.id;
  // The hook has to run on every render, so a new shop passes false in place of the query instead
  // of skipping the call. The comparison with undefined, here and below, makes an id of 0 count as
  // an existing shop.
  const shop = useLoaded(shopDetail, id !== undefined && { org_code, id });
  useSceneBar({
    title: id === undefined ? '新建门店' : '编辑门店',
    left: props.onBack && <BackButton onPress={props.onBack} />,
  });
  // A new shop needs no loading and starts from `newShop`. In the other case the key matters:
  // `Form` reads its starting profile only once, so without the key a change of id could leave the
  // previous shop's values in the fields.
  if (id === undefined) return <Form {...props} shop={newShop} />;
  return (
    <LoadedView store={shop}>
      {(loaded) => <Form key={id} {...props} id={id} shop={loaded} />}
    </LoadedView>
  );
}

interface FormProps extends Omit<ShopFormProps, 'params'> {
  id?: Id;
  shop: ShopProfile;
}

function Form({ id, shop: initial, onSaved, openLicences }: FormProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  // Used only on mount; a later `shop` prop doesn't replace what the user has typed.
  const [shop, setShop] = useState(initial);
  // Merges into the latest state, so two changes made in a row both survive. The merge is shallow:
  // a nested object such as `bus_hours` must arrive complete, or its other parts are lost. A key
  // that is present with undefined clears the old value.
  const change = (part: Partial<ShopProfile>) => setShop((last) => ({ ...last, ...part }));
  // `stay` is true only if the caller handles the saved shop itself, which keeps the form from
  // closing under a caller that decides what comes next.
  const options = { stay: !!onSaved, onSaved };
  // Both savers are set up on each render, as hooks can't depend on the mode; `save` picks one by
  // the id, and the button shows loading for either.
  const [create, isCreating] = useSaving(createShop, options);
  const [edit, isSavingEdit] = useSaving(editShop, options);

  const save = async () => {
    // A fault is shown to the user and ends the save before any request, with the input left as it
    // is.
    const fault = shopFault(shop);
    if (fault) return Notification.alert(fault);
    return id === undefined ? create({ org_code, shop }) : edit({ org_code, shop, id });
  };

  // With "handled", a tap on a button inside the scroll view works at once while the keyboard is
  // open, instead of only closing the keyboard.
  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        <ProfileFields shop={shop} onChange={change} openLicences={openLicences} />
        <AddressFields shop={shop} onChange={change} />
        <BusinessHoursFields shop={shop} onChange={change} />
      </ScrollView>
      <ActionBar>
        <Button text="取消" onPress={router.back} />
        <Button type="primary" text="保存" loading={isCreating || isSavingEdit} onPress={save} />
      </ActionBar>
    </View>
  );
}

/**
 * Has no title here, because `ShopForm` sets one that depends on creating or editing.
 */
export const shopFormScene = scene({ key: 'addshop', screen: ShopForm });
