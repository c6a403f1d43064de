/*
 * Lets the user tick one of the loaded shops and hands that shop to `onConfirm`. The rows come
 * from the `verificationShops` slice, which this screen reads but doesn't fill by itself; a new
 * attempt goes through the `reload` of the opener. The tick is local state, so a choice reaches
 * the opener only through the confirm button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceList } from '#components/picker/ChoiceList.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';
import { isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { type Shop, verificationShops } from '../store/coupons';

interface VerifyShopPickerProps {
  chosen?: Shop;
  /** Loads the shops again. The screen that opened this one loaded them first. */
  reload: () => void;
  onConfirm: (shop: Shop) => void;
}

/** Asks for the shop in which a coupon is verified. */
function VerifyShopPicker({ chosen, reload, onConfirm }: VerifyShopPickerProps) {
  const router = useRouter();
  const shops = useSlice(verificationShops);
  // Starts with the earlier choice, so a second try needs no new tick. Just the id is kept, and
  // the shop is looked up on confirmation.
  const [shopId, setShopId] = useState(chosen?.id);
  const confirm = () => {
    // The lookup uses the current list, so an earlier choice that is no longer in it counts as no
    // choice: the toast appears and the sheet stays open.
    const shop = shops.result.find(({ id }) => isSameId(id, shopId));
    if (!shop) return Toast.info('请选择核销门店');
    // Goes back before the callback runs. In the other order, `back` could close a screen that
    // `onConfirm` has just opened.
    router.back();
    onConfirm(shop);
  };
  return (
    <View style={local.page}>
      <SheetBar title="选择核销门店" button="取消" />
      <View style={styles.fill}>
        <LoadedView store={{ ...shops, reload }} isEmpty={!shops.result.length} empty="暂无门店">
          {(rows) => (
            <ChoiceList
              withCheckboxes
              choices={rows}
              textOf={({ name }) => name}
              isCurrent={({ id }) => isSameId(id, shopId)}
              onChoose={({ id }) => setShopId(id)}
            />
          )}
        </LoadedView>
      </View>
      <ActionBar border>
        <Button type="primary" text="确认" onPress={confirm} />
      </ActionBar>
    </View>
  );
}

export const verificationShopScene = scene({
  key: 'verifyShop',
  screen: VerifyShopPicker,
  ...fromBelow,
});

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.WHITE } });
