/*
 * Shows the shops of the chosen tab that match the search, and lets the user create a shop or open
 * one for business again. The tab and the keywords are local state and also parameters of the
 * `shops` loader, so a change of either asks for another list. One action sheet serves all rows: a
 * row first stores its shop in `sheetShop` and then shows the sheet, whose action sends that
 * shop's id.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { type ListedShop, shops } from '#features/shop_records/shop_records.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { reopenShop } from '../store/shop_manage';
import { managedShopFormScene } from './ManagedShopForm';
import { ShopRow } from './ShopRow';

/**
 * `index` identifies the tab and is also the filter sent as `buz_state`, with the states separated
 * by commas. The second tab names the same three states that `ShopRow` marks with `canOpen`.
 */
const tabs = [
  { label: '已上线', index: 'opened,resting' },
  { label: '已闭店', index: 'closed,closing,preparing' },
];

/** Lists the shops. Closed shops can be opened again. */
export function ShopHomeScreen() {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  const [buz_state, setBusinessState] = useState(tabs[0]!.index);
  const [keywords, setKeywords] = useState<string | null>(null);
  const sheet = useRef<ActionSheetRef>(null);
  const [sheetShop, setSheetShop] = useState<ListedShop>();
  const [reopen] = useSaving(reopenShop, { stay: true });
  // The empty dependency list is enough, because the row uses just a state setter and a ref, which
  // React keeps the same between renders.
  const drawRow = useCallback(
    ({ item }: { item: ListedShop }) => (
      <ShopRow
        shop={item}
        onMore={() => {
          setSheetShop(item);
          sheet.current?.show();
        }}
      />
    ),
    [],
  );
  return (
    <View style={styles.fullScreen}>
      <NavigationTabs tabs={tabs} currentTab={buz_state} toggleTab={setBusinessState} />
      <SimpleSearchBar keywords={keywords} search={setKeywords} />
      <SimplePagedList
        store={useLoaded(shops, { org_code, buz_state, keywords })}
        itemView={drawRow}
      />
      <ActionBar>
        <Button
          type="primary"
          text="新建门店"
          onPress={() => router.open(managedShopFormScene, {})}
        />
      </ActionBar>
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        title={sheetShop?.nickname}
        cancelText="取消"
        actions={[{ name: '开店' }]}
        onSelect={() => sheetShop && reopen({ org_code, id: sheetShop.id })}
      />
    </View>
  );
}
