import type { Untyped } from '#shell/common/untyped.ts';
import { ShopDataConstants } from '../shop_data/constants';
import { CategoryScreen, type OfCategory } from './CategoryScreen';
import { DataTable } from './DataTable';
import { FiguresCard } from './figures';
import { type RankedListName, rankedLists } from './ranked_lists';
import type { Level, Reaching } from './scope';
import { twins } from './twins';

interface OfLevel {
  /** A manager sees a level of the district. */
  params?: OfCategory['params'] & { scopeType?: Level };
}
interface RankedListScreenProps extends Reaching, OfLevel {
  list: RankedListName;
  title: string;
}

/** The goods behind one figure of the stock. */
function RankedListScreen({ reach, list, title, params }: RankedListScreenProps) {
  const { name, card, topics, columns, ...goodsList } = rankedLists[list];
  const isDistrict = reach === 'district';
  const level = (isDistrict && params?.scopeType) || ShopDataConstants.SHOP;
  const levelName = level === ShopDataConstants.SHOP ? '门店级' : '采购级';
  return (
    <CategoryScreen
      {...goodsList}
      reach={reach}
      params={params}
      level={level}
      title={isDistrict ? levelName + name : title}
    >
      {(goods) => (
        <FiguresCard title={card} helperId={topics[isDistrict ? level : 'shop']}>
          <DataTable<Untyped> columns={columns[reach]} rows={goods.records} />
        </FiguresCard>
      )}
    </CategoryScreen>
  );
}

const sceneOf = (list: RankedListName, title: string) =>
  twins<OfLevel>({
    key: list,
    title,
    screen: (props) => <RankedListScreen {...props} list={list} />,
  });

export const rankedListScenes = {
  returnBacks: sceneOf('returnBacks', '退单排名'),
  hotReplenishes: sceneOf('hotReplenishes', '热销品待补货清单'),
  commonLacks: sceneOf('commonLacks', '常规品缺货清单'),
  slowSales: sceneOf('slowSales', '滞销商品'),
};
