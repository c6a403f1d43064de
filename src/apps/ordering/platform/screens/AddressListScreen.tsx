import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { Consignee, Id } from '../records';
import { addresses } from '../store/addresses';
import { editAddressScene, newAddressScene } from './AddressFormScreen';

interface AddressListProps {
  /** Where the goods of an order are to go. */
  onChoose?: (id?: Id) => void;
}

function AddressListScreen({ onChoose }: AddressListProps) {
  const store = useLoaded(addresses, {});
  const router = useRouter();
  const records = store.result;
  const drawRow = useCallback(
    ({ item }: { item: Consignee }) => (
      <Cell
        center
        size="large"
        title={item.address}
        label={`${item.name}   ${item.phone}`}
        value={
          <Button
            circle
            link
            icon={<SvgIcon.Edit size={18} />}
            accessibilityLabel={`编辑${item.address}`}
            onPress={() => router.open(editAddressScene, { id: item.id })}
          />
        }
        onPress={() => {
          onChoose?.(item.id);
          router.back();
        }}
      />
    ),
    [onChoose, router],
  );
  return (
    <View style={styles.fullScreen}>
      <SimplePagedList
        store={{ ...store, loadMore: undefined, records, total: records.length }}
        itemView={drawRow}
        empty="您还没有添加收货地址"
        ListFooterComponent={null}
      />
      <View style={[local.foot, styles.safeAreaInsetBottom]}>
        <Button
          block
          type="primary"
          text="新建收货地址"
          onPress={() => router.open(newAddressScene)}
        />
      </View>
    </View>
  );
}

export const addressListScene = scene({
  key: 'addressList',
  title: '收货地址',
  screen: AddressListScreen,
});

const local = StyleSheet.create({
  foot: { padding: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
});
