import { useCommonData } from '#features/data_screens/common_data.ts';
import { districtDataScenes } from '#features/data_screens/scenes.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import { miniApp } from '#frame/mini_app.tsx';
import type { Launch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { ManagerIndex } from './ManagerIndex';

/** The screens that a boss's leaderboards lead to, by the `page` of the link. */
const linked = new Map<string, Scene>([
  ['ShopEffort', districtDataScenes.shopEffort],
  ['GuiderPerformance', districtDataScenes.guiderPerformance],
]);

/** Loads what the home, which is passed by, has loaded for its screens. */
const withoutHome = ({ screen: Screen, ...row }: Scene, params: Launch['params']): Scene => ({
  ...row,
  props: { ...row.props, params },
  screen: function LinkedScreen(props) {
    useCommonData('VovavIdorereApp');
    return <Screen {...props} />;
  },
});

/** The figures of districts and their shops, for those who manage them. */
export default miniApp({
  parts: [shopDataPart],
  scenes({ params }) {
    const scene = linked.get(params.page);
    return [
      scene ? withoutHome(scene, params) : { key: 'index', screen: ManagerIndex, hideNavBar: true },
    ];
  },
});
