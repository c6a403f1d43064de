import { StaffHome } from '#apps/roles/StaffHome.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { useRoles } from '#features/workbench/TabHome.tsx';
import { styles } from '#shell/common/styles.ts';

/** The home with the workbench for the user's current role. */
export function NormalStaffHome() {
  const { roleSlices, loadRoles, hasStartedLoading } = useRoles();
  const { result, loaded, error } = roleSlices.currentRole;
  if (!hasStartedLoading || !loaded) return <LoadingView />;
  // `loaded` is also true after a failure.
  if (!result.role_code) {
    return <ErrorIndicator message={error} onRetry={loadRoles} style={styles.fill} />;
  }
  // With `change`, the name of the role is the title.
  return <StaffHome roleSlices={roleSlices} workbench={{ type: result.role_code, change: true }} />;
}
