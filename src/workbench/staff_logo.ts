import { type StaffsInfo, staffsInfoHandlers } from '../shared_stores/mine';
import { recordSlice, slice } from '../store/slices';
import { type AccessibleShop, AdminWorkBenchActions, SuperMineActions } from './workbench';

/** The signed-in user's picture. The personal page shows already while it is on its way. */
export const superMine = slice(
  SuperMineActions,
  {
    loading: false,
    loaded: false,
    refreshing: false,
    error: null as string | null,
    staffsInfo: {} as StaffsInfo,
  },
  staffsInfoHandlers,
);

/** The shops that the signed-in user may act on. */
export const shops = recordSlice<typeof AdminWorkBenchActions, AccessibleShop[], 'shops'>(
  AdminWorkBenchActions,
  'Shops',
  { field: 'shops', empty: [] },
);
