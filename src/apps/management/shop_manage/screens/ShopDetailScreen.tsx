/*
 * Loads one shop by its id and shows it in two cards, above a button that leads to the form for
 * changing it. The screen component does the loading and the navigation, while `ShopFields` turns
 * the record into texts and `Line` lays out one of them. The form gets just the shop's id, not the
 * record loaded here.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { shortTime } from '#components/picker/TimePicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { type ShopProfile, shopTypes } from '#features/shop_records/shop_profile.ts';
import { shopDetail } from '#features/shop_records/shop_records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { managedShopFormScene } from './ManagedShopForm';
import { ManagerPhone } from './ManagerPhone';

/**
 * The id comes wrapped in `params`, so this scene is opened with `{ params: { id } }`, unlike the
 * payment scenes, which take `shop_id` directly.
 */
interface ShopDetailScreenProps {
  params: { id: Id };
}

export function ShopDetailScreen({ params: { id } }: ShopDetailScreenProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  return (
    <LoadedView store={useLoaded(shopDetail, { id, org_code })}>
      {(shop) => (
        <View style={styles.fullScreen}>
          <ScrollView contentContainerStyle={local.page}>
            <ShopFields shop={shop} />
          </ScrollView>
          <ActionBar>
            <Button
              type="primary"
              text="修改门店信息"
              onPress={() => router.open(managedShopFormScene, { params: { id } })}
            />
          </ActionBar>
        </View>
      )}
    </LoadedView>
  );
}

function ShopFields({ shop }: { shop: ShopProfile }) {
  const { nickname, buz_type, code, manager, floor_size, address, bus_hours: hours } = shop;
  // The record holds the type's value, and its label is looked up here. A value that isn't in
  // `shopTypes` finds nothing, and the tag is left out.
  const type = shopTypes.find(({ value }) => value === buz_type);
  // Parts of the region may be missing. They are filtered out before the join, so a province "A"
  // and a city "B" without an area give "A-B", with no dash at the end.
  const regions = [shop.province_name, shop.city_name, shop.area_name];
  // Serves the weekday and the weekend hours alike. A shop without `bus_hours` shows neither line.
  const formatHours = (opens?: string, closes?: string) =>
    `${shortTime(opens)} - ${shortTime(closes)}`;
  // A floor size of 120 reads "120m²". A missing size, or 0, leaves just the unit, so that
  // "undefined" doesn't appear on the screen.
  return (
    <>
      <View style={local.card}>
        <View style={local.heading}>
          <Text style={local.name}>{nickname}</Text>
          {type && <Tag style={local.type}>{type.label}</Tag>}
        </View>
        <Text style={local.text}>门店编码: {code}</Text>
        <ManagerPhone manager={manager} />
      </View>
      <View style={local.card}>
        <Line icon="view-grid-outline" title="门店面积" value={`${floor_size || ''}m²`} />
        <Line
          icon="map-marker-outline"
          title="门店地址"
          value={regions.filter(Boolean).join('-')}
        />
        <Line icon="storefront-outline" title="详细地址" value={address} />
        {hours && (
          <>
            <Line
              icon="clock-outline"
              title="营业时间"
              value={formatHours(hours.weekday_open_time, hours.weekday_close_time)}
            />
            <Line
              icon="weather-sunny"
              title="周末营业时间"
              value={formatHours(hours.weekend_open_time, hours.weekend_close_time)}
            />
          </>
        )}
      </View>
    </>
  );
}

/**
 * The value takes the width that the icon and the title leave, so a long address wraps in its own
 * column at the right.
 */
const Line = ({ icon, title, value }: { icon: GlyphName; title: string; value?: string }) => (
  <View style={local.row}>
    <Glyph name={icon} size={20} color={Theme.DEPUTY_COLOR} />
    <Text style={local.text}>{title}</Text>
    <Text style={local.value}>{value}</Text>
  </View>
);

export const shopDetailScene = scene({
  key: 'shopDetail',
  title: '门店详情',
  screen: ShopDetailScreen,
});

/**
 * `name` may shrink, so that a long shop name wraps instead of pushing the type's tag out of the
 * card.
 */
const local = StyleSheet.create({
  type: { alignSelf: 'center' },
  page: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  card: {
    gap: Theme.PADDING_XS,
    padding: Theme.PADDING_LG,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  heading: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  name: { flexShrink: 1, fontSize: 18, fontWeight: '600', color: Theme.TEXT_COLOR },
  row: { flexDirection: 'row', gap: Theme.PADDING_SM, paddingVertical: Theme.PADDING_SM },
  text: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: Theme.TEXT_COLOR },
});
