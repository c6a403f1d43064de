import { useCommonData } from '#features/data_screens/common_data.ts';
import { districtDataScenes } from '#features/data_screens/scenes.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import { miniApp } from '#frame/mini_app.tsx';
import type { Launch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { ManagerIndex } from './ManagerIndex';

/**
 * The scenes that a link can open directly, by its parameter `page`. A phone loads an imported module when it is first
 * used: here, when one of these functions is called.
 */
const linkedScenes = new Map<string, () => Scene>([
  ['ShopEffort', () => districtDataScenes.shopEffort],
  ['GuiderPerformance', () => districtDataScenes.guiderPerformance],
]);

/** Lets a linked scene open without the home, which usually loads the common data. */
const withoutHome = ({ screen: Screen, ...linked }: Scene, params: Launch['params']): Scene => ({
  ...linked,
  props: { ...linked.props, params },
  screen: function LinkedScreen(props) {
    useCommonData('VovavIdorereApp');
    return <Screen {...props} />;
  },
});

/** The dashboard of district managers. */
export default miniApp({
  parts: [shopDataPart],
  scenes({ params }) {
    const scene = linkedScenes.get(params.page)?.();
    return [
      scene ? withoutHome(scene, params) : { key: 'index', screen: ManagerIndex, hideNavBar: true },
    ];
  },
});
