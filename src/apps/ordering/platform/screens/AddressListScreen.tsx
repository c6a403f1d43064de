/*
 * Shows the saved delivery addresses so that the user can choose one for the scene that opened the
 * list. A press on a row passes the id to `onChoose` and goes back, while the buttons open the
 * form for a new or an existing address. The list and the form share the `addresses` slice, which
 * is loaded here and from which the form takes the record to edit.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { Consignee } from '../order_records';
import { addresses } from '../store/addresses';
import { editAddressScene, newAddressScene } from './AddressFormScreen';

interface AddressListProps {
  /** Called with the id of the address that the user presses. */
  onChoose: (id?: Id) => void;
}

function AddressListScreen({ onChoose }: AddressListProps) {
  const store = useLoaded(addresses, {});
  const router = useRouter();
  // The function stays the same until `onChoose` or `router` changes. An opener that passes a new
  // `onChoose` on each render makes a new row renderer each time too.
  const drawRow = useCallback(
    ({ item }: { item: Consignee }) => (
      <View style={local.row}>
        <Touchable
          onPress={() => {
            // The choice is handed over before the scene closes, so the opener has been told of it
            // by the time the user returns.
            onChoose(item.id);
            router.back();
          }}
          style={local.address}
        >
          <Text style={local.place}>{item.address}</Text>
          <Text style={local.person}>{`${item.name}   ${item.phone}`}</Text>
        </Touchable>
        <Button
          circle
          link
          icon={<SvgIcon.Edit size={18} />}
          accessibilityLabel={`编辑${item.address}`}
          onPress={() => router.open(editAddressScene, { id: item.id })}
        />
      </View>
    ),
    [onChoose, router],
  );
  // The paged list wants `records` and `total`, which the slice doesn't name that way. A total
  // equal to the number of records leaves no further page to fetch.
  return (
    <View style={styles.fullScreen}>
      <SimplePagedList
        // The back-end sends all addresses at once, without pages.
        store={{ ...store, records: store.result, total: store.result.length }}
        itemView={drawRow}
        empty="您还没有添加收货地址"
        ListFooterComponent={null}
      />
      <ActionBar>
        <Button type="primary" text="新建收货地址" onPress={() => router.open(newAddressScene)} />
      </ActionBar>
    </View>
  );
}

/**
 * Whoever opens this scene must pass `onChoose`, as a press on a row calls it without checking
 * that it is there.
 */
export const addressListScene = scene({
  key: 'addressList',
  title: '收货地址',
  screen: AddressListScreen,
});

const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    paddingRight: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  address: { flex: 1, gap: Theme.PADDING_XS, padding: Theme.PADDING_LG },
  place: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
  person: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
});
