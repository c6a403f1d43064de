/*
 * Shows a month's share results for one shop or for all shops, with cards of totals above a table
 * of staff. The chosen shop decides where the cards get their figures: with a shop, from its row
 * in `shopData` and its ranking in `overview`; without one, from the result of `statistics`. The
 * staff rows come from `staffData` in both cases, narrowed by the staff filter. The shop is
 * changed through a picker that the navigation bar opens, and the title, cards, rows and export
 * all follow that one `shop` state.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { overview, shopData, staffData, statistics } from '#apps/sharing/tasks/statistics.ts';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { SearchPickerModalRef } from '#components/picker/SearchPickerModal.tsx';
import type { StaffFigures } from '#features/share_tasks/figures.ts';
import { ImageIcon } from '#features/shop_data/widgets/pictures.tsx';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  onlineSalesColumn,
  rateColumn,
  shopSalesColumn,
  staffColumn,
  visitorsColumn,
} from './columns';
import { DataHint } from './DataHint';
import { ExportLink } from './ExportLink';
import { monthPeriod } from './figures';
import { MonthSwitch } from './MonthSwitch';
import { OverviewCards } from './OverviewCards';
import { FilterLine, ShareDataScreen, TableTitle } from './ShareDataScreen';
import { type DataColumn, useTableChoices } from './ShareDataTable';
import {
  backOffice,
  FilterButton,
  type FilterChoice,
  ShareSearchPicker,
  unfiltered,
} from './ShareSearchPicker';

const columns: DataColumn<StaffFigures>[] = [
  { ...staffColumn('员工', 'share_task_data_shop_call_guide'), flexGrow: 1.2 },
  rateColumn,
  visitorsColumn,
  onlineSalesColumn,
  shopSalesColumn,
];

interface ShopShareDataScreenProps {
  shop_id?: Id;
  shop_name?: string;
}

/** A month's results of one shop or of all shops: totals, and a table of the staff. */
function ShopShareDataScreen({ shop_id: openedShopId, shop_name = '' }: ShopShareDataScreenProps) {
  const { staff } = useLaunch();
  const [period, setPeriod] = useState(() => monthPeriod());
  // The opening parameters only give the initial state, and a later choice in the picker replaces
  // it. The id -1 of the back office is truthy, so it counts as a chosen shop in the tests below.
  const [shop, setShop] = useState<FilterChoice>(
    openedShopId ? { id: openedShopId, name: shop_name } : unfiltered.shop,
  );
  const [guide, setGuide] = useState<FilterChoice>(unfiltered.staff);
  const choices = useTableChoices({ share_ratio: 'asc' });
  // Lets the button in the navigation bar open the picker at the end of the screen. Its
  // `setVisible(true)` also dispatches the load of the shop list before it shows the modal.
  const shopPicker = useRef<SearchPickerModalRef>(null);
  useSceneBar({
    title: shop.id ? `${shop.name}分享数据` : '分享数据',
    right: (
      <NavBarButton
        accessibilityLabel="切换门店"
        onPress={() => shopPicker.current?.setVisible(true)}
      >
        <ImageIcon.ChangeStore />
      </NavBarButton>
    ),
  });

  const { sort } = choices;
  const shop_id = shop.id ?? null;
  // Exactly one of the next two calls gets a query, and the other gets `false`. React needs hooks
  // to be called in the same order on each render, so the condition belongs in the argument and
  // not around the call.
  const allShopsData = useLoaded(statistics, !shop_id && { staff, date: period, shop_id });
  const oneShopData = useLoaded(shopData, !!shop_id && { staff, date: period, shop_id });
  // This query takes a month instead of a period: the first seven characters of a YYYY-MM-DD
  // `start_date` are its YYYY-MM part.
  const ranking = useLoaded(
    overview,
    !!shop_id && { staff, shop_id, month: period.start_date.slice(0, 7) },
  );
  // Figures without a shop are those of the back office.
  const shopFigures = oneShopData.records.find((row) =>
    isSameId((row.shop ?? backOffice).id, shop_id),
  );
  // `LoadedView` waits for this store, so it must be picked by the same test as the `result` given
  // to the cards. Otherwise the cards could appear before their own figures have arrived.
  const totals = shop_id ? oneShopData : allShopsData;

  // Shared by the table's query and the export, so that both are limited to the same shop and
  // guide.
  const filters = { shop_id, staff_id: guide.id ?? null };
  const query = { staff, date: period, ...filters, sort };
  const rows = useLoaded(staffData, query);
  return (
    <>
      <ShareDataScreen
        monthSwitch={
          <MonthSwitch setDate={setPeriod} event="share_task_data_shop" properties={{ shop_id }} />
        }
        separateTotals={[totals, ranking]}
        rows={rows}
        tableHead={columns}
        choices={choices}
        below={<DataHint title="导购数据与任务详情数据对不上？" />}
      >
        <View style={local.cards}>
          <LoadedView store={totals}>
            <OverviewCards
              result={shop_id ? (shopFigures ?? {}) : allShopsData.result}
              shop_id={shop_id}
              shop_name={shop.name}
              ranking={ranking.result}
              source="门店执行情况"
            />
          </LoadedView>
        </View>
        <DataHint title="门店与导购数据对不上？" />
        <TableTitle title="导购执行数据" topic="tableStaff" source="门店执行情况-导购执行数据" />
        <FilterLine
          right={
            <ExportLink
              name="门店分享数据"
              path="staff_tasks/statistics_by_staff.xls"
              query={{ ...filters, ...period }}
              sort={sort}
            />
          }
        >
          <FilterButton selectType="staff" shop_id={shop_id} chosen={guide} onChoose={setGuide} />
        </FilterLine>
      </ShareDataScreen>
      <ShareSearchPicker
        ref={shopPicker}
        selectType="shop"
        selectedData={shop}
        selected={setShop}
      />
    </>
  );
}

export const shopShareDataScene = scene({
  key: 'shareDetail',
  title: '门店分享数据',
  screen: ShopShareDataScreen,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  // Reserves the height of the cards while they load, so that the table doesn't jump.
  cards: { minHeight: 300 },
});
