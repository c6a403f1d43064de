import { StaffHome } from '#apps/roles/StaffHome.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { useRoles } from '#features/workbench/TabHome.tsx';
import { styles } from '#shell/common/styles.ts';

/** The home with the workbench for the user's current role. */
export function NormalStaffHome() {
  const { roleSlices, loadRoles, hasStartedLoading } = useRoles();
  const { result, error } = roleSlices.currentRole;
  if (!hasStartedLoading || !result.role_code) {
    return error ? (
      <ErrorIndicator message={error} onRetry={loadRoles} style={styles.fill} />
    ) : (
      <LoadingView />
    );
  }
  // With `change`, the name of the role is the title.
  return <StaffHome roleSlices={roleSlices} workbench={{ type: result.role_code, change: true }} />;
}
