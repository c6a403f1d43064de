/*
 * Builds the scene list of the mini app: the home screen plus one scene per catalogue item, keyed
 * by the item's `link`. The home screen opens demos by that same link, so links must be unique and
 * differ from 'home'.
 */
import { BaseApp } from '#frame/BaseApp.tsx';
import type { LaunchProps } from '#shell/launch.ts';
import { DemoCatalogue } from './catalogue';
import { DemoHomeScreen } from './screens/DemoHomeScreen';
import { datas } from './store/datas';

const scenes = [
  { key: 'home', title: 'Demo', screen: DemoHomeScreen, hideNavBar: true },
  ...DemoCatalogue.flatMap(({ items }) =>
    items.map(({ link, title, component }) => ({
      key: link,
      title,
      screen: component,
      hideNavBar: true,
    })),
  ),
];

/** Shows components of the kit. */
export default class DemoApp extends BaseApp.VeloraApp {
  constructor(props: LaunchProps) {
    super(props);
    this.configureStore(datas);
  }

  override render() {
    return this.drawScenes(scenes);
  }
}
