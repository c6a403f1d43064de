/*
 * Lists the accounts that share the phone number of the launch, and enters the one that is
 * pressed. The search text is part of the query given to `useLoaded`, so a new text loads the list
 * again without a separate call. `realm_type` decides the endpoint and the wording, and goes along
 * with the chosen id when `choose` sends it.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccountChoiceApi, useAccountChange } from '#apps/accounts/account_choice.ts';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { SearchBox } from '#components/search/SearchBox.tsx';
import { Text, type TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { type PickRetailerRecord, pickRetailers } from '../store/pick_retailers';
import { AccountRow } from './AccountRow';

/** Lets users choose one of their accounts at retailers or, if `realm_type` is "partner", at distributors. */
export function PickRetailerScreen() {
  const router = useRouter();
  const { params } = useLaunch();
  const { phone = '', realm_type: realmType } = params;
  // Any realm type but `partner`, even a missing one, counts as a retailer. `pickRetailers`
  // chooses its endpoint by the same test, so the two must change together.
  const party = realmType === 'partner' ? '经销商' : '商户';
  const [searchText, setSearchText] = useState('');
  // Lets the cancel button take the focus off the field, which a change of state can't do.
  const input = useRef<TextInput>(null);

  // The store leaves empty keywords out of the request, so an empty field lists all accounts of
  // the phone.
  const accounts = useLoaded(pickRetailers, { keywords: searchText, phone, realmType });
  const choose = useAccountChange(AccountChoiceApi.chooseRetailer, '选择商户失败');
  // Typing draws the screen again with each key. The list still gets the same `itemView` as long
  // as `choose` and the realm type stay the same, and both must be listed, or rows would send
  // outdated values.
  const drawAccount = useCallback(
    ({ item }: { item: PickRetailerRecord }) => (
      <AccountRow account={item} onPress={() => choose(realmType, item.id)} />
    ),
    [realmType, choose],
  );

  return (
    <View style={[local.page, styles.safeAreaInsetTop]}>
      <StatusBarColor color={Theme.WHITE} />
      <Touchable accessibilityLabel="关闭" onPress={router.back} style={local.close}>
        <Glyph name="close" />
      </Touchable>
      <View accessibilityRole="header" style={local.head}>
        <Text style={local.title}>
          手机号{phone}关联了多个{party}，
        </Text>
        <Text style={local.title}>请选择{party}登录</Text>
      </View>
      <View style={local.search}>
        <SearchBox
          ref={input}
          value={searchText}
          placeholder={`请输入${party}名称`}
          onChange={setSearchText}
          onClear={() => setSearchText('')}
        />
        <Button
          link
          text="取消"
          onPress={() => {
            // Clearing with `onClear` leaves the focus alone, but a cancel also ends the typing.
            input.current?.blur();
            // This changes the query, which brings the full list back.
            setSearchText('');
          }}
        />
      </View>
      <SimplePagedList
        store={accounts}
        onEndReachedThreshold={2}
        style={local.list}
        empty="暂无数据~"
        itemView={drawAccount}
      />
    </View>
  );
}

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  close: { width: 56, height: 48, ...styles.layoutCenterCenter },
  head: { paddingHorizontal: Theme.PADDING_LG, paddingVertical: Theme.PADDING_SM },
  title: { fontSize: 18, lineHeight: 28, fontWeight: 'bold', color: Theme.TEXT_COLOR },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
  },
  list: { backgroundColor: Theme.WHITE },
});
