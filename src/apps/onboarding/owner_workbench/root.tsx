import { staffPart } from '#features/workbench/staff_part.ts';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';

const role = { role_code: 'region_legal_person', role_name: '法人' };

/** The workbench of a retailer's legal person. The user's other roles don't matter here. */
export default miniApp({
  parts: [staffPart],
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
        // Shows the name of the role as the title.
        change: true,
        addsUserToLinks: true,
      },
    },
  ],
});
