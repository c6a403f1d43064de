import { type ReactNode, useState } from 'react';
import { useDispatch } from 'react-redux';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import type { Loads } from '#store/load_types.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { CategoryQuery } from '../shop_data/queries';
import type { ScopeShop } from '../shop_data/records';
import { categories } from '../shop_data/shop_data';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { DistrictSelectBar, ShopSelectBar } from '../shop_data/widgets/select_bars';
import { DataScreen, dailyCaption } from './DataScreen';
import { Bar, BarLabel } from './PeriodBar';
import {
  type DashboardProps,
  type Level,
  levelQuery,
  useScope,
  useSelectSingleShop,
} from './scope';

export interface CategoryProps {
  /**
   * `shop` is set if a routine task has opened the screen. Then the screen starts with that shop, and loads the
   * categories and help texts itself, as no home screen has loaded them.
   */
  params?: { categoryCode?: string; shop?: ScopeShop };
}

export interface GoodsProps<Row> {
  /** The slice with the goods of a category. */
  goods: Loads<RecordSlice<Row[], 'records'>, CategoryQuery>;
}

interface CategoryScreenProps<Row> extends DashboardProps, CategoryProps, GoodsProps<Row> {
  title: string;
  level: Level;
  children: (rows: Row[]) => ReactNode;
}

/** Lists goods of one standard category. */
export function CategoryScreen<Row>({
  dashboard,
  params,
  goods,
  title,
  level,
  children,
}: CategoryScreenProps<Row>) {
  const scope = useScope(dashboard, { defaultShop: params?.shop });
  const { options, categoryCode, choose, ...categoryLoad } = useCategory(params);
  const hasCategory = categoryCode != null;
  const query = levelQuery(scope, level);
  const list = useLoaded(goods, query && hasCategory && { ...query, categoryCode });
  const isDistrict = dashboard === 'district';
  const isShopLevel = level === ShopDataConstants.SHOP;
  useSelectSingleShop(scope, isShopLevel);
  const scopeBar = isShopLevel ? (
    <ShopSelectBar required shop={scope.singleShop} />
  ) : (
    <DistrictSelectBar district={scope.district} />
  );
  return (
    <DataScreen
      scope={scope}
      title={title}
      // For figures of a whole district, the bar below the title already offers the districts.
      switchTarget={isDistrict && !isShopLevel ? null : dashboard}
      bar={
        <>
          {isDistrict && scopeBar}
          <Bar>
            <BarLabel text="选择品类" />
            <ChoiceButton
              options={options}
              chosen={categoryCode}
              placeholder={categoryLoad.loaded || categoryLoad.error ? '-' : '加载中...'}
              onChoose={choose}
              onRepeat={list.reload}
            />
          </Bar>
        </>
      }
      captions={isDistrict ? [] : [dailyCaption]}
    >
      <LoadedView
        store={hasCategory ? list : categoryLoad}
        isEmpty={!hasCategory || !list.records.length}
      >
        {() => children(list.records)}
      </LoadedView>
    </DataScreen>
  );
}

/** The category that the user chose, or the first one. Loads the categories unless a home screen has done so. */
function useCategory({ categoryCode: initialCode, shop }: CategoryProps['params'] = {}) {
  const dispatch = useDispatch();
  const { standardCategories, loading, loaded, error } = useSlice(categories);
  const [chosen, choose] = useState(initialCode);
  const reload = () => void dispatch(ShopDataActions.CategoryAction.loadCategories());
  useLoad(() => {
    if (shop) dispatch(ShopDataActions.HelpsAction.loadHelps('SuperShopKeeperApp'));
    if (shop || !(loading || loaded)) reload();
  });
  return {
    options: standardCategories.map(({ code, name }) => ({ value: code, label: name })),
    categoryCode: chosen ?? standardCategories[0]?.code,
    choose,
    loading,
    loaded,
    error,
    reload,
  };
}
