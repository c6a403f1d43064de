import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { NavBar } from '../bars/NavBar';
import { ChoiceList } from './ChoiceList';

export interface Shop {
  id?: Id;
  code?: string;
  name?: string | null;
  nickname?: string | null;
}

export interface ShopPickerModalProps {
  params: {
    /** The shops to choose from. By default the shops of the store's slice `scope`. */
    shops?: Shop[];
    /** By default the current shop of the slice `scope`. */
    currentShop?: Shop | null;
    /** Called with the chosen shop. Declared as a method, so that handlers can expect more fields than `Shop` has. */
    onShopItemTap?(shop: Shop): void;
  };
}

/** The part of the slice `scope` that this scene reads. */
interface Scope {
  shops?: Shop[];
  currentShop?: Shop | null;
}

/** A scene to choose a shop. */
export function ShopPickerModal({ params }: ShopPickerModalProps) {
  const router = useRouter();
  const scope = useSelector((state: { scope?: Scope }) => state.scope);
  const shops = params.shops ?? scope?.shops;
  const current = params.currentShop ?? scope?.currentShop;
  return (
    <View style={local.page}>
      <NavBar
        title="选择门店"
        border={false}
        backButton={false}
        right="取消"
        onRightPress={() => router.back()}
      />
      <ChoiceList
        choices={shops}
        textOf={({ name, nickname }) => name || nickname}
        isCurrent={({ id }) => isSameId(id, current?.id)}
        onChoose={(shop) => {
          params.onShopItemTap?.(shop);
          router.back();
        }}
      />
    </View>
  );
}

/** Opens `ShopPickerModal` from below. */
export const shopPickerScene = scene({
  key: 'shopPicker',
  screen: ShopPickerModal,
  ...fromBelow,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
});
