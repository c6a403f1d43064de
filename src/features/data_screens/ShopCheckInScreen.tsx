import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { isSameId } from '#store/answer.ts';
import { useLoad, useLoaded } from '#store/hooks.ts';
import { guiderProductSharingTask, shopGuiderProductSharingTask } from '../shop_data/assessments';
import type { ShopAssessmentRow } from '../shop_data/people_records';
import type { Code, ScopeShop } from '../shop_data/records';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { ShopSelectBar } from '../shop_data/widgets/select_bars';
import { guideCheckInColumns } from './check_ins';
import { DataScreen } from './DataScreen';
import { DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard, MoreButton } from './figures';
import { type DashboardProps, useScope } from './scope';

const { ScopeAction } = ShopDataActions;

interface ShopProps {
  /** `month` is the first day of the month. If `taskId` is null, all activities of the month count. */
  params: { shop: ShopAssessmentRow; month: string; taskId: Code | null };
}

/** The check-in results of the guides of one shop, or of all shops in the district. */
function ShopCheckInScreen({ dashboard, params }: DashboardProps & ShopProps) {
  const scope = useScope(dashboard);
  const { shop_id, shop_name = '' } = params.shop;
  const dispatch = useDispatch();
  const shopInDistrict = scope.district?.shops.find(({ id }) => isSameId(id, shop_id));
  const [shop, setShop] = useState<ScopeShop>(
    // The code of a shop outside the district is unknown. Its id stands in: with null, the picker would mark "all
    // shops".
    shopInDistrict ?? { id: shop_id, code: String(shop_id), nickname: shop_name },
  );
  /** Shows the shop on the other screens of the dashboard too. */
  const setDashboardShop = (next: ScopeShop) => void dispatch(ScopeAction.setCurrentShop(next));
  useLoad(() => {
    if (shopInDistrict) setDashboardShop(shopInDistrict);
  });
  const choose = (next: ScopeShop) => {
    setShop(next);
    setDashboardShop(next);
  };
  const { month, taskId } = params;
  // The entry for all shops of the district has no id.
  const isSingleShop = !!shop.id;
  // This request takes the shop's id as `shopCode`.
  const shopQuery = { month, taskId, shopCode: shop.id };
  const districtQuery = { month, taskId, districtId: scope.district?.code };
  const shopGuides = useLoaded(shopGuiderProductSharingTask, isSingleShop ? shopQuery : null);
  const districtGuides = useLoaded(guiderProductSharingTask, isSingleShop ? null : districtQuery);
  const guides = isSingleShop ? shopGuides : districtGuides;
  return (
    <DataScreen
      scope={scope}
      title={`打卡考核-${shop.nickname}`}
      switchTarget={null}
      bar={<ShopSelectBar shop={shop} onChoose={choose} />}
      refreshes={[guides]}
    >
      <LoadedView store={guides}>
        <FiguresCard
          hideTitle
          CardFooterComponent={<MoreButton pages={guides} loadingText="加载中..." />}
        >
          <DataTable columns={guideCheckInColumns} rows={guides.records} />
        </FiguresCard>
      </LoadedView>
    </DataScreen>
  );
}

export const { district: shopCheckInScene } = dashboardScenes<ShopProps>({
  key: 'guideProductSharingTaskPerformance',
  title: '打卡考核',
  screen: ShopCheckInScreen,
});
