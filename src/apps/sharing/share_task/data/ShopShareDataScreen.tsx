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
import { orderedColumn, rateColumn, shoppedColumn, staffColumn, visitorsColumn } from './columns';
import { DataHint } from './DataHint';
import { ExportLink } from './ExportLink';
import { monthPeriod } from './figures';
import { MonthSwitch } from './MonthSwitch';
import { OverviewCards } from './OverviewCards';
import { FilterLine, ShareDataScreen, TableTitle } from './ShareDataScreen';
import { type DataColumn, useTableChoices } from './ShareDataTable';
import {
  allOf,
  backOffice,
  ChoiceFilter,
  type Chosen,
  ShareSearchPicker,
} from './ShareSearchPicker';

const columns: DataColumn<StaffFigures>[] = [
  { ...staffColumn('员工', 'share_task_data_shop_call_guide'), flexGrow: 1.2 },
  rateColumn,
  visitorsColumn,
  orderedColumn,
  shoppedColumn,
];

interface ShopShareDataScreenProps {
  shop_id?: Id;
  shop_name?: string;
}

/** How a shop, or the whole organisation, carried out a month's tasks, and each of its guides. */
function ShopShareDataScreen({ shop_id: firstId, shop_name = '' }: ShopShareDataScreenProps) {
  const { staff } = useLaunch();
  const [date, setDate] = useState(() => monthPeriod());
  const [shop, setShop] = useState<Chosen>(firstId ? { id: firstId, name: shop_name } : allOf.shop);
  const [guide, setGuide] = useState<Chosen>(allOf.staff);
  const choices = useTableChoices({ share_ratio: 'asc' });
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
  const ofAll = useLoaded(statistics, !shop_id && { staff, date, shop_id });
  const ofShop = useLoaded(shopData, !!shop_id && { staff, date, shop_id });
  const place = useLoaded(
    overview,
    !!shop_id && { staff, shop_id, month: date.start_date.slice(0, 7) },
  );
  const ownFigures = ofShop.records.find(({ shop }) => isSameId((shop ?? backOffice).id, shop_id));
  const totals = shop_id ? ofShop : ofAll;

  const filters = { shop_id, staff_id: guide.id ?? null };
  const query = { staff, date, ...filters, sort };
  const rows = useLoaded(staffData, query);
  return (
    <>
      <ShareDataScreen
        monthSwitch={
          <MonthSwitch setDate={setDate} event="share_task_data_shop" properties={{ shop_id }} />
        }
        others={[totals, place]}
        rows={rows}
        tableHead={columns}
        choices={choices}
        below={<DataHint title="导购数据与任务详情数据对不上？" />}
      >
        <View style={local.cards}>
          <LoadedView store={totals}>
            <OverviewCards
              result={shop_id ? (ownFigures ?? {}) : ofAll.result}
              shop_id={shop_id}
              shop_name={shop.name}
              overview={place.result}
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
              query={{ ...filters, ...date }}
              sort={sort}
            />
          }
        >
          <ChoiceFilter
            selectType="staff"
            shop_id={shop_id}
            selectedData={guide}
            selected={setGuide}
          />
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
  // Keeps the height while the cards load, so that nothing below jumps.
  cards: { minHeight: 300 },
});
