/*
 * Shows one consent switch, above an explanation and two sample pictures of what partners see. The
 * switch saves at once, without a confirm button. Its value comes from the loaded retailer, except
 * while a change is being saved or the store refreshes, when the user's own choice is shown. A
 * refused change therefore falls back to the saved value without any extra code.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Switch } from '#components/form/Switch.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { PartnerExample } from './PartnerExample';
import { retailer, updateRetailer } from './retailer';

/**
 * Used both as the visible text and as the switch's accessibility label, so the two can't drift
 * apart.
 */
const consentText = '授权岚拓对合伙人开放非敏感数据';

/** Lets a retailer allow partners to see totals, but no data of single members. */
export function PartnerAuthScreen() {
  const store = useLoaded(retailer, {});
  const [save, isSaving] = useSaving(updateRetailer, { stay: true });
  // Undefined until the first press, so a refresh before that leaves the saved value on show. If
  // the saved value is off and the user switches it on, `chosen` is true and shows during the
  // save. After a failure it is ignored and the switch goes back to off. Choosing off works too,
  // since `??` lets false through.
  const [chosen, setChosen] = useState<boolean>();
  // The switch shows the chosen value until the saved one is loaded again.
  const pendingValue = isSaving || store.refreshing ? chosen : undefined;
  return (
    <LoadedView store={store}>
      {({ enable_non_sensitive_data: isOn }) => (
        <ScrollView contentContainerStyle={local.page} refreshControl={pullToRefresh(store)}>
          <View style={local.row}>
            <Text style={local.consent}>{consentText}</Text>
            <Switch
              accessibilityLabel={consentText}
              value={pendingValue ?? isOn}
              disabled={isSaving}
              trackColor={{ true: Theme.CORVAN_DEPUTY_COLOR, false: Theme.GRAY_5 }}
              onValueChange={(next) => {
                // Set along with the save, so that the switch has the new value to show while the
                // save runs.
                setChosen(next);
                void save({ enable_non_sensitive_data: next });
              }}
            />
          </View>
          <Text style={[local.text, local.promise]}>
            所有可查看数据都是基于商户与合伙人合作品牌的数据，非商户所有销售数据，数据为汇总数据，不涉及具体会员信息
          </Text>
          <View>
            <Text style={local.text}>授权后，合伙人可查看如下数据：</Text>
            <Text style={[local.text, local.data]}>
              门店数，有购门店数、有购会员数、有购小票数、销售额、销售量、退票小票数、退货额、退货量、商品客单价
            </Text>
          </View>
          <Text accessibilityRole="header" style={local.title}>
            合伙人页面示例图
          </Text>
          <PartnerExample
            title="合作品牌销售"
            figures={{ 销售额: '¥128,600.00', 销售量: '1,286', 商品客单价: '¥100.00' }}
          />
          <PartnerExample
            title="合作门店"
            figures={{ 门店数: '8', 有购门店数: '7', 有购会员数: '412' }}
          />
        </ScrollView>
      )}
    </LoadedView>
  );
}

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_LG, padding: 15, backgroundColor: Theme.WHITE },
  row: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_MD, minHeight: 44 },
  consent: { flex: 1, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  text: { fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  promise: { color: Theme.CORVAN_DEPUTY_COLOR },
  data: { color: Theme.CAPTION_TEXT_COLOR },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
});
