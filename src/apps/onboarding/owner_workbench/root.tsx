import { staffShell } from '#features/workbench/staff_shell.ts';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import type { Launch } from '#shell/launch.ts';

const role = { role_code: 'region_legal_person', role_name: '法人' };

/** The workbench of a retailer's legal person, whatever other posts the user holds. */
export default miniApp({
  parts: staffShell.parts,
  sceneProps: ({ staff, partner, contentHost }: Launch) => ({
    user: staff,
    contentHost,
    ...(staff.org.code ? { retailer: staff } : { partner }),
  }),
  scenes: [
    {
      key: 'workbench',
      screen: WorkbenchScreen,
      hideNavBar: true,
      props: {
        type: role.role_code,
        superRole: { result: [] },
        currentRole: { result: role },
        openChangeIdentity: false,
        change: true,
      },
    },
  ],
});
