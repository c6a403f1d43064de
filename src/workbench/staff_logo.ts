import type { StaffsInfo } from '../shared_stores/mine';
import { recordSlice } from '../store/slices';
import { type AccessibleShop, AdminWorkBenchActions, SuperMineActions } from './workbench';

const { getStaffsLogo, getStaffsLogoDone, getStaffsLogoFail } = SuperMineActions;

/** The signed-in user's picture. The personal page shows already while it is on its way. */
export const superMine = recordSlice<typeof SuperMineActions, StaffsInfo, 'staffsInfo'>(
  SuperMineActions,
  'StaffsLogo' as never,
  {
    field: 'staffsInfo',
    read: ({ result }) => result,
    kinds: { refresh: getStaffsLogo, refreshDone: getStaffsLogoDone, loadFail: getStaffsLogoFail },
  },
);

/** The shops that the signed-in user may act on. */
export const shops = recordSlice<typeof AdminWorkBenchActions, AccessibleShop[], 'shops'>(
  AdminWorkBenchActions,
  'Shops',
  { field: 'shops', empty: [] },
);
