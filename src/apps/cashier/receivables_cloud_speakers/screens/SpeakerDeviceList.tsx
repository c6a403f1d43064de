import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useRef, useState } from 'react';
import { DeviceEventEmitter, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { SearchPicker, type SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { type SpeakerDevice, speakers } from '../store/devices';
import { ShopsAction, type SpeakerShop, shops } from '../store/speaker_shops';
import { bindWizardScene } from './SpeakerBindWizard';
import { SpeakerPicture } from './SpeakerPicture';

/** A shop, or the entry for all shops, which only has a name. */
type ShopChoice = Pick<SpeakerShop, 'name'> & Partial<SpeakerShop>;
const allShops: ShopChoice = { name: '全部门店' };

const STORAGE_KEY = 'currentShop';

/** Stores the shop that the user chooses in another mini app, for the next opening of this list. */
function useRememberChangedShop() {
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener('changeShop', (shop) => {
      AsyncStorage.setItem(STORAGE_KEY, JSON.stringify(shop)).catch(noop);
    });
    return () => subscription.remove();
  }, []);
}

/** Reads the stored shop and removes it from the storage. A stored `""` stands for the user's first shop. */
async function takeStoredShop(firstShop?: SpeakerShop): Promise<ShopChoice | null> {
  try {
    const shop = JSON.parse((await AsyncStorage.getItem(STORAGE_KEY)) || 'null');
    if (shop === null) return null;
    await AsyncStorage.removeItem(STORAGE_KEY);
    return shop || firstShop;
  } catch {
    return null;
  }
}

/** The speakers of one shop, or of all shops. */
function SpeakerDeviceList() {
  const { staff } = useLaunch();
  const shopStore = useSlice(shops);
  const dispatch = useDispatch();
  const router = useRouter();
  const picker = useRef<SearchPickerRef>(null);
  useRememberChangedShop();
  /** Null until the shops are loaded. */
  const [chosenShop, setChosenShop] = useState<ShopChoice | null>(null);

  /** Starts the list with the stored shop, otherwise with all shops. A choice of the user stays. */
  const chooseInitialShop = useLatestCallback(async ([firstShop]: SpeakerShop[]) => {
    if (chosenShop) return;
    const storedShop = await takeStoredShop(firstShop);
    setChosenShop((current) => current ?? storedShop ?? allShops);
  });
  const loadShops = () => dispatch(ShopsAction.loadShops({ getFirstShopFn: chooseInitialShop }));
  useLoad(loadShops);
  // The number of all speakers is unknown during a search: the store then holds only the shops found.
  const isSearch = !!shopStore.request?.keywords;
  const speakerCount = isSearch
    ? undefined
    : shopStore.records.reduce((sum, { amount }) => sum + amount, 0);
  const query = { org_code: staff.retailer.code, shop_id: chosenShop?.id };
  const store = useLoaded(speakers, chosenShop && query);
  // The user may have bound a speaker in the wizard.
  useSceneReturn(store.refreshInPlace);

  const drawSpeakers = () => {
    if (!chosenShop) {
      const { error } = shopStore;
      if (!error) return <LoadingView />;
      return <ErrorIndicator message={error} onRetry={loadShops} style={local.body} />;
    }
    return <SimplePagedList store={store} empty="暂无数据..." itemView={drawSpeaker} />;
  };
  return (
    <View style={local.page}>
      <Touchable onPress={() => picker.current?.show()} style={local.head}>
        <Text numberOfLines={1} style={local.shop}>
          {(chosenShop ?? allShops).name || '-'}
        </Text>
        <Glyph name="chevron-down" size={20} color={Theme.GRAY_6} />
      </Touchable>
      <View style={local.body}>{drawSpeakers()}</View>
      <ActionBar>
        <Button
          round
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="添加设备"
          onPress={() => router.open(bindWizardScene)}
        />
      </ActionBar>
      <SearchPicker
        ref={picker}
        source={shops}
        // If the first load of the shops has failed, the picker's load also chooses the initial shop.
        queryOf={(keywords) => ({ keywords, getFirstShopFn: chooseInitialShop })}
        allLabel={allShops.name}
        amount={speakerCount}
        selectedData={chosenShop}
        selectedItem={setChosenShop}
      />
    </View>
  );
}

const drawSpeaker = ({ item }: { item: SpeakerDevice }) => (
  <View style={local.card}>
    <SpeakerPicture width={52} height={66} />
    <View style={local.lines}>
      <Text numberOfLines={1} style={local.name}>
        {item.shop_name}
      </Text>
      <Line label="收款码编号" value={item.payment_num} />
      <Line label="设备SN码" value={item.device_code} />
    </View>
  </View>
);

const Line = ({ label, value }: { label: string; value: string }) => (
  <View style={local.line}>
    <Text style={[local.text, local.label]}>{label}</Text>
    <Text selectable style={local.text}>
      {value}
    </Text>
  </View>
);

export const speakerListScene = scene({
  key: 'home',
  title: '收款云音箱',
  screen: SpeakerDeviceList,
  ...lightBar,
});

const local = StyleSheet.create({
  page: { flex: 1 },
  head: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_XS,
    height: 44,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
    ...styles.bt,
  },
  shop: { flexShrink: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  body: { flex: 1 },
  card: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_LG,
    marginTop: Theme.PADDING_MD,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  lines: { flex: 1, gap: Theme.PADDING_XS },
  name: { fontSize: Theme.BASE_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  line: { flexDirection: 'row' },
  text: { fontSize: Theme.FONT_SIZE_SM, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  label: { width: 84 },
});
