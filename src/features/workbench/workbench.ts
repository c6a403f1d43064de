import { actionGroup, args, fields, noFields, withType } from '#store/actions.ts';
import { type Answer, id, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { slice } from '#store/slices.ts';
import { type AccessibleShop, queryOwnShops } from '../own_shops/own_shops';
import { MineActions, type StaffsInfo, staffsInfoHandlers, watchGetStaffsLogo } from './mine';
import { SuperRoleActions } from './roles';

const workbenchApp = record({
  id,
  label: text,
  /** A launch link or a web path. With ":shopId" the application needs a shop. */
  url: text,
  /** The name of the icon that stands in for a missing picture. */
  icon: text,
  /** The picture: a content id or an address. */
  icon_img: text,
});
export type WorkbenchApp = Answer<typeof workbenchApp>;
const workbenchGroup = record({ label: text, children: rows(workbenchApp) });

interface RoleQuery {
  params: {
    /** The code of a role. */
    role?: string;
  };
}

export const AdminWorkBenchActions = actionGroup({
  loadAdminWorkbench: withType('LOAD_ADMINWORKBENCH', fields<RoleQuery>('params')),
  loadAdminWorkbenchDone: withType('LOAD_ADMINWORKBENCH_DONE', fields('result')),
  loadAdminWorkbenchFail: withType('LOAD_ADMINWORKBENCH_FAILE', fields('error')),
  refreshAdminWorkbench: withType('REFRESH_ADMINWORKBENCH', fields<RoleQuery>('params')),
  refreshAdminWorkbenchDone: withType('REFRESH_ADMINWORKBENCH_DONE', fields('result')),
  loadShops: noFields,
  loadShopsDone: (shops: AccessibleShop[]) => ({ shops }),
  loadShopsFail: args('error'),
});

const { getStaffsLogo, getStaffsLogoDone, getStaffsLogoFail } = MineActions;
export const SuperMineActions = { getStaffsLogo, getStaffsLogoDone, getStaffsLogoFail };

/** The action groups of the role apps: the mini apps for one role each, such as boss or guide. */
export const WorkbenchShellActions = { SuperRoleActions, SuperMineActions, AdminWorkBenchActions };

export const AdminWorkbenchApi = {
  query: endpoint<RoleQuery>(null, 'GET /velora_mobile/workbench.json', {
    query: ({ params }) => params,
  }).answers(rows(workbenchGroup)),
};

export const adminworkbench = loadsRecord(
  AdminWorkBenchActions,
  'AdminWorkbench',
  async (request) => {
    const groups = await AdminWorkbenchApi.query(request);
    const withLink = (apps: WorkbenchApp[]) => apps.filter(({ url }) => url);
    return groups.map((group) => ({ ...group, children: withLink(group.children) }));
  },
  {
    sliceName: 'adminworkbench',
    empty: [],
    keepOnLoad: true,
    // Only a refresh shows a toast; the first load shows on the screen itself.
    toast: { refresh: '加载中...' },
  },
);

/** The signed-in user's picture and the retailer's logo, for `StaffMinePage`. */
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
export const shops = loadsRecord(AdminWorkBenchActions, 'Shops', () => queryOwnShops({}), {
  field: 'shops',
  empty: [],
  keepOnLoad: true,
  clearedBy: SuperRoleActions.changeSuperRoleDone,
});

export const workbenchPart: StorePart = {
  parts: [adminworkbench, shops],
  reducers: { superMine },
  listeners: [watchGetStaffsLogo],
};
