import { districtDataScenes } from '../../../data_screens/scenes';
import { miniApp } from '../../../shell/mini_app';
import { shopDataPart } from '../../../shop_data/shop_data';
import { dashboardShell } from '../dashboards/shell';
import { ManagerIndex } from './ManagerIndex';

/** The screens that a boss's leaderboards lead to. */
const firstScenes = {
  ShopEffort: districtDataScenes.shopEffort,
  GuiderPerformance: districtDataScenes.guiderPerformance,
};

/** The figures of districts and their shops, for those who manage them. */
export default miniApp({
  ...dashboardShell,
  parts: [shopDataPart],
  scenes: (launch) => {
    const { params } = launch;
    const first = new Map(Object.entries(firstScenes)).get(params.page);
    return first
      ? [{ ...first, props: { ...first.props, params } }]
      : [dashboardShell.indexScene(ManagerIndex, launch)];
  },
});
