import { useCommonData } from '#features/data_screens/common_data.ts';
import { districtDataScenes } from '#features/data_screens/scenes.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import { miniApp } from '#frame/mini_app.tsx';
import type { Launch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { ManagerIndex } from './ManagerIndex';

/** The screens that links open directly, by their `page`. Functions, because the home doesn't need them yet. */
const linked = new Map<string, () => Scene>([
  ['ShopEffort', () => districtDataScenes.shopEffort],
  ['GuiderPerformance', () => districtDataScenes.guiderPerformance],
]);

/** Loads the common data that the home would have loaded. */
const withoutHome = ({ screen: Screen, ...row }: Scene, params: Launch['params']): Scene => ({
  ...row,
  props: { ...row.props, params },
  screen: function LinkedScreen(props) {
    useCommonData('VovavIdorereApp');
    return <Screen {...props} />;
  },
});

/** The dashboard of district managers. */
export default miniApp({
  parts: [shopDataPart],
  scenes({ params }) {
    const scene = linked.get(params.page)?.();
    return [
      scene ? withoutHome(scene, params) : { key: 'index', screen: ManagerIndex, hideNavBar: true },
    ];
  },
});
