import {
  collection,
  watchLoadCollection,
  watchLoadHome,
  watchLoadMoreHome,
  watchLoadOperate,
  watchRefreshArticle,
  watchRefreshCollection,
  watchRefreshHome,
  watchSearchCollection,
  watchSearchHome,
  watchSetBrowseHistory,
} from '../articles/documents';
import { ShopPickerModal } from '../components/ShopPickerModal';
import type { Launch } from '../shell/mini_app';
import type { Scene } from '../shell/router/router';
import { dashboard, watchLoadUnreadCount } from './dashboard';
import { watchGetStaffsLogo } from './mine';
import {
  changeSuperRole,
  currentRole,
  superRole,
  watchChangeSuperRole,
  watchLoadCurrentRole,
  watchLoadSuperRole,
} from './roles';
import {
  adminworkbench,
  shops,
  superMine,
  watchLoadAdminWorkbench,
  watchLoadShops,
  watchRefreshAdminWorkbench,
} from './workbench';

/** What the mini apps around a workbench and a personal page are made of. */
export const staffShell = {
  reducers: {
    adminworkbench,
    dashboard,
    collection,
    superMine,
    superRole,
    changeSuperRole,
    currentRole,
    shops,
  },
  listeners: [
    watchLoadAdminWorkbench,
    watchRefreshAdminWorkbench,
    watchLoadShops,
    watchLoadUnreadCount,
    watchLoadHome,
    watchRefreshHome,
    watchLoadMoreHome,
    watchSearchHome,
    watchSetBrowseHistory,
    watchRefreshArticle,
    watchLoadCollection,
    watchRefreshCollection,
    watchSearchCollection,
    watchLoadOperate,
    watchGetStaffsLogo,
    watchLoadSuperRole,
    watchChangeSuperRole,
    watchLoadCurrentRole,
  ],
  sceneProps: ({ appInfo, params, staff, contentHost }: Launch) => ({
    appInfo,
    params,
    staff,
    org: staff.retailer,
    user: staff,
    contentHost,
  }),
};

/** Where the workbench asks for a shop. */
export const shopPickerScene: Scene = {
  key: 'shopPicker',
  screen: ShopPickerModal,
  hideNavBar: true,
  fromBelow: true,
  swipeBack: false,
};
