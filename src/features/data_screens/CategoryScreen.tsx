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
import { type DashboardProps, type Level, levelQuery, useScope, useSingleShop } from './scope';

export interface OfCategory {
  /**
   * With a `shop` the screen loads its own common data, and shows that shop unless another is
   * chosen.
   */
  params?: { categoryCode?: string; shop?: ScopeShop };
}

/** The slice with the goods of a category. */
export interface GoodsList<Row> {
  goods: Loads<RecordSlice<Row[], 'records'>, CategoryQuery>;
}

interface CategoryScreenProps<Row> extends DashboardProps, OfCategory, GoodsList<Row> {
  title: string;
  level: Level;
  children: (rows: Row[]) => ReactNode;
}

/** Lists goods of one standard category. */
export function CategoryScreen<Row>({
  dashboard,
  params,
  goods: list,
  title,
  level,
  children,
}: CategoryScreenProps<Row>) {
  const scope = useScope(dashboard, { shop: params?.shop });
  const { options, categoryCode, choose, ...categoryLoad } = useCategory(params);
  const hasCategory = categoryCode != null;
  const query = levelQuery(scope, level);
  const goods = useLoaded(list, query && hasCategory && { ...query, categoryCode });
  const isDistrict = dashboard === 'district';
  const isShopLevel = level === ShopDataConstants.SHOP;
  useSingleShop(scope, isShopLevel);
  return (
    <DataScreen
      scope={scope}
      title={title}
      switchButton={isDistrict && !isShopLevel ? null : dashboard}
      bar={
        <>
          {isDistrict &&
            (isShopLevel ? (
              <ShopSelectBar required shop={scope.singleShop} />
            ) : (
              <DistrictSelectBar district={scope.district} />
            ))}
          <Bar>
            <BarLabel text="选择品类" />
            <ChoiceButton
              options={options}
              chosen={categoryCode}
              placeholder={categoryLoad.loaded || categoryLoad.error ? '-' : '加载中...'}
              onChoose={choose}
              onRepeat={goods.reload}
            />
          </Bar>
        </>
      }
      captions={isDistrict ? [] : [dailyCaption]}
    >
      <LoadedView
        store={hasCategory ? goods : categoryLoad}
        isEmpty={!hasCategory || !goods.records.length}
      >
        {() => children(goods.records)}
      </LoadedView>
    </DataScreen>
  );
}

/** The chosen category, at first the first one. Loads the categories if the home hasn't. */
function useCategory({ categoryCode: given, shop }: OfCategory['params'] = {}) {
  const dispatch = useDispatch();
  const { standardCategories, loading, loaded, error } = useSlice(categories);
  const [chosen, choose] = useState(given);
  const reload = () => void dispatch(ShopDataActions.CategoryAction.loadCategories());
  useLoad(() => {
    if (shop) dispatch(ShopDataActions.HelpsAction.loadHelps('SuperShopKeeperApp'));
    if (shop || !(loading || loaded)) reload();
  });
  return {
    options: standardCategories.map(({ code, name }) => ({ value: code, label: name })),
    categoryCode: chosen ?? standardCategories[0]?.code,
    choose,
    loading: !error,
    loaded,
    error,
    reload,
  };
}
