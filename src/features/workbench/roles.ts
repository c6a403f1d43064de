import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { actionGroup, fields, noFields, withType } from '#store/actions.ts';
import { type Answer, asReceived, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { recordSlice } from '#store/loaded_slices.ts';
import { loadsRecord } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';

// A "super role" is any role of the signed-in user, not a special one. The user works in one role at a time.

const workbenchRole = record({ role_code: text, role_name: text });
export type WorkbenchRole = Answer<typeof workbenchRole>;

interface RoleChange {
  params: {
    /** The chosen `role_code`. */
    role: string;
    /** The tab on which the role's app is to open. */
    initial_tab?: string;
  };
}

/** Loads the roles of the user, and changes the role. */
export const SuperRoleActions = actionGroup({
  loadSuperRole: noFields,
  loadSuperRoleDone: fields('result'),
  // The misspelt type is a fixed name.
  loadSuperRoleFail: withType('LOAD_SUPER_ROLE_FAILE', fields('error')),
  changeSuperRole: fields<RoleChange>('params'),
  changeSuperRoleDone: fields('result'),
  changeSuperRoleFail: fields('error'),
  loadCurrentRole: noFields,
  loadCurrentRoleDone: fields('result'),
  loadCurrentRoleFail: fields('error'),
});

export const SuperRoleApi = {
  query: endpoint(null, 'GET /velora_mobile/roles_list.json').answers(rows(workbenchRole)),
  change: endpoint<RoleChange>(null, 'POST /velora_mobile/choose_role.json', {
    body: ({ params }) => params,
  }).answers(asReceived()),
  get: endpoint(null, 'GET /velora_mobile/current_role.json').answers(
    record({ role_code: required(text), role_name: text }),
  ),
};

/** The back-end answers with an action for the host app: to open the app of the chosen role. */
const watchChangeSuperRole = submitListener(SuperRoleActions, 'changeSuperRole', {
  call: SuperRoleApi.change,
  onSuccess: (action) => Page.processAction(action),
  running: '切换中...',
  failure: '切换岗位失败',
  showError: Toast.fail,
});

/** All roles of the signed-in user. */
export const superRole = loadsRecord(SuperRoleActions, 'SuperRole', SuperRoleApi.query, {
  empty: [],
  keepOnLoad: true,
});

/** The state of the last change of the role. */
export const changeSuperRole = recordSlice(
  // `recordSlice` finds the actions by names that begin with "load".
  {
    loadChange: SuperRoleActions.changeSuperRole,
    loadChangeDone: SuperRoleActions.changeSuperRoleDone,
    loadChangeFail: SuperRoleActions.changeSuperRoleFail,
  },
  'Change',
);

/** The role in which the user works now. */
export const currentRole = loadsRecord(SuperRoleActions, 'CurrentRole', SuperRoleApi.get, {
  keepOnLoad: true,
  handlers: {
    // The next load then doesn't keep the former role.
    CHANGE_SUPER_ROLE_DONE: () => ({ request: null }),
  },
});

export const rolesPart: StorePart = {
  parts: [superRole, currentRole],
  reducers: { changeSuperRole },
  listeners: [watchChangeSuperRole],
};
