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
import { guideCheckIns } from './check_ins';
import { DataScreen } from './DataScreen';
import { DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard, MoreButton } from './figures';
import { type DashboardProps, useScope } from './scope';

const { ScopeAction } = ShopDataActions;

interface OfShop {
  /**
   * `month` is the first day of the month. Without a `taskId` all activities of the month count.
   */
  params: { shop: ShopAssessmentRow; month: string; taskId: Code | null };
}

/** The check-in results of the guides of one shop, or of all shops in the district. */
function ShopCheckInScreen({ dashboard, params }: DashboardProps & OfShop) {
  const scope = useScope(dashboard);
  const { shop_id, shop_name = '' } = params.shop;
  const dispatch = useDispatch();
  const known = scope.district?.shops.find(({ id }) => isSameId(id, shop_id));
  const [shop, setShop] = useState<ScopeShop>(
    known ?? { id: shop_id, code: String(shop_id), nickname: shop_name },
  );
  /** The other screens of the dashboard change to this shop too. */
  const share = (next: ScopeShop) => void dispatch(ScopeAction.setCurrentShop(next));
  useLoad(() => {
    if (known) share(known);
  });
  const choose = (next: ScopeShop) => {
    setShop(next);
    share(next);
  };
  const { month, taskId } = params;
  const ofShop = { month, taskId, shopCode: shop.id };
  const ofDistrict = { month, taskId, districtId: scope.district?.code };
  const own = useLoaded(shopGuiderProductSharingTask, shop.id ? ofShop : null);
  const all = useLoaded(guiderProductSharingTask, shop.id ? null : ofDistrict);
  const guides = shop.id ? own : all;
  return (
    <DataScreen
      scope={scope}
      title={`打卡考核-${shop.nickname}`}
      switchButton={null}
      bar={<ShopSelectBar shop={shop} onChoose={choose} />}
      refreshes={[guides]}
    >
      <LoadedView store={guides}>
        <FiguresCard
          hideTitle
          CardFooterComponent={<MoreButton pages={guides} loadingText="加载中..." />}
        >
          <DataTable columns={guideCheckIns} rows={guides.records} />
        </FiguresCard>
      </LoadedView>
    </DataScreen>
  );
}

export const { district: shopCheckInScene } = dashboardScenes<OfShop>({
  key: 'guideProductSharingTaskPerformance',
  title: '打卡考核',
  screen: ShopCheckInScreen,
});
