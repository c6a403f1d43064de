/*
 * Makes the screens that list the goods behind a stock figure, one pair of scenes for each entry
 * of `rankedLists`. One generic screen serves them all: the list supplies the titles, help topics,
 * columns and goods, while the dashboard and `scopeType` decide the level.
 */
import { ShopDataConstants } from '../shop_data/constants';
import { type CategoryProps, CategoryScreen } from './CategoryScreen';
import { DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { type RankedList, rankedLists } from './ranked_lists';
import type { DashboardProps, Level } from './scope';

interface LevelProps {
  /** `scopeType` chooses what a manager sees: the goods of the whole district, or of one shop. */
  params?: CategoryProps['params'] & { scopeType?: Level };
}
interface RankedListScreenProps<Row> extends DashboardProps, LevelProps {
  list: RankedList<Row>;
  title: string;
}

/** Lists the goods behind a figure of the stock. */
function RankedListScreen<Row>({ dashboard, list, title, params }: RankedListScreenProps<Row>) {
  const { managerTitle, cardTitle, topics, columns, goods } = list;
  const isManager = dashboard === 'district';
  // `scopeType` counts on the district dashboard alone. A shop keeper gets the shop level whatever
  // the params say, and so does a manager who comes without a `scopeType`.
  const level = (isManager && params?.scopeType) || ShopDataConstants.SHOP;
  const levelName = level === ShopDataConstants.SHOP ? '门店级' : '采购级';
  return (
    <CategoryScreen
      goods={goods}
      dashboard={dashboard}
      params={params}
      level={level}
      title={isManager ? levelName + managerTitle : title}
    >
      {(rows) => (
        <FiguresCard title={cardTitle} helperId={topics[isManager ? level : 'shop']}>
          <DataTable columns={columns[dashboard]} rows={rows} />
        </FiguresCard>
      )}
    </CategoryScreen>
  );
}

/**
 * `Row` ties the columns of a list to its own goods. The screen component is created here, once
 * per list as the module loads; made during a render, it would be a new type each time and lose
 * its state.
 */
const scenesOf = <Row,>(key: string, title: string, list: RankedList<Row>) =>
  dashboardScenes<LevelProps>({
    key,
    title,
    screen: (props) => <RankedListScreen {...props} list={list} />,
  });

/**
 * The stock screen looks its scenes up here by the `list` of a metric, so these keys must match
 * the names used there.
 */
export const rankedListScenes = {
  returnBacks: scenesOf('returnBacks', '退单排名', rankedLists.returnBacks),
  hotReplenishes: scenesOf('hotReplenishes', '热销品待补货清单', rankedLists.hotReplenishes),
  commonLacks: scenesOf('commonLacks', '常规品缺货清单', rankedLists.commonLacks),
  slowSales: scenesOf('slowSales', '滞销商品', rankedLists.slowSales),
};
